/*
 * Lets the player carry a decoration over the grid, put it down and take it back. Create ties the
 * piece to its stage, table row and record. During a drag the piece asks the stage which cells lie
 * under its tiles and colours them; on release it remembers the cell and hands over to the stage.
 * ApplyPos and ResetPos are the two outcomes: the first records and reports the new cell, the
 * second returns the piece to where it was. A click is spread as an event, so that pieces can show
 * or hide their remove buttons.
 */
#include "client/home/JiaYuanMovableCell.h"

#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/home/JiaYuanDepthTool.h"
#include "client/home/JiaYuanZhuangBanObj.h"
#include "client/home/JiaYuanZhuangBanStage.h"
#include "client/home/Map.h"
#include "client/model/JiaYuanModel.h"
#include "client/net/HomePackets.h"
#include "client/prelude.h"
#include "engine/ui/TouchArea.h"

namespace {
// What the server is asked for.
constexpr int placePiece = 14, takePiece = 15, leaveItem = 22;
constexpr int furniture = 1, visitorsItem = 2;
/// A carried piece is drawn as if it stood there, in front of all others.
constexpr int carriedCell = 50;
constexpr float pictureTurn = 26.45f;
constexpr float pictureShift = 15;
constexpr Vector2 touchedCell{68, 65};
}

void JiaYuanMovableCell::OnCreate() {
    box = GetNode()->GetOrAdd<TouchArea>();
    depthTool = GetNode()->GetOrAdd<JiaYuanDepthTool>();
}

void JiaYuanMovableCell::OnStart() {
    DragItem::OnStart();
    groupBtn->Active(false);
    ::OnClick(Bind(this, &JiaYuanMovableCell::BtnClick), btnRemove);
    listening.Add(GameEventTypeDefine::JiaYuanZhuangBanClick, Bind(this, &JiaYuanMovableCell::HideBtn));
}

void JiaYuanMovableCell::OnDestroy() { listening.RemoveAll(); }

void JiaYuanMovableCell::Create(Ref<JiaYuanZhuangBanStage> stage, Ref<StaticJiaYuanZhuangBanVo> row,
                                Ref<JiaJuVo> record, Ref<JiaYuanModel> home) {
    this->stage = stage;
    staticZhuangBanVo = row;
    jiaJuVo = record;
    nowModel = home;
    initPos = GetNode()->Position();
    ShowView();
    if (IsPlaced()) nowPos = jiaJuVo->pos.Flat();
    // Must run before ChangeSelect, which draws the tiles one below the depth that is set here.
    ShowDepth();
    if (!IsPlaced()) {
        ChangeSelect(true);
        // A new piece has no cell yet, so its tiles start out red.
        ColorBlocks(false);
    }
    // A visitor's item can still be dragged while it stands nowhere, since OnDragStart lets
    // unplaced pieces through; once placed it stays.
    if (row->jiajuType == visitorsItem) movable = clickable = false;
}

/// The coordinates of a piece that stands nowhere must not be counted with.
bool JiaYuanMovableCell::IsPlaced() { return jiaJuVo->pos.x != NOWHERE || jiaJuVo->pos.y != NOWHERE; }

void JiaYuanMovableCell::ShowView() {
    float width = static_cast<float>(staticZhuangBanVo->width), height = static_cast<float>(staticZhuangBanVo->height);
    icon->SetPicture(ResourceManager::instance->GetJiaYuan(staticZhuangBanVo->icon));
    icon->MakePixelPerfect();
    icon->GetNode()->Rotation(pictureTurn);
    // For a piece of one cell both size terms vanish and x is just pictureShift; a second column
    // adds half a blockWidth.
    icon->GetNode()->Position(
        {stage->blockWidth * (width - 1) / 2 - stage->blockHeigth * (height - 1) / (2 * stage->tan) + pictureShift,
         -stage->blockHeigth * height / 2});
    // A piece 2 wide and 1 high gets an area of 136 by 65.
    box->SetArea({0, 0, touchedCell.x * width, touchedCell.y * height});
}

void JiaYuanMovableCell::ShowDepth() {
    if (!IsPlaced()) return depthTool->Create(carriedCell, carriedCell, 2, stage->width, 1);
    // The depth is taken from the middle cell, with halves cut off: a piece 3 wide at x 10 is
    // sorted as if at 11.
    depthTool->Create(Number::ToInt(jiaJuVo->pos.x) + staticZhuangBanVo->width / 2,
                      Number::ToInt(jiaJuVo->pos.y) + staticZhuangBanVo->height / 2, 2, stage->width,
                      staticZhuangBanVo->layer);
}

// ---- the tiles below it

void JiaYuanMovableCell::ChangeSelect(bool selected) {
    groupBtn->Active(false);
    Tools::ClearTransFormChild(groupBlocks);
    // blocks and blocksWidget are emptied and filled together, so entry i of one belongs to entry
    // i of the other.
    blocks->Clear();
    blocksWidget->Clear();
    if (!selected) return;
    int width = staticZhuangBanVo->width, height = staticZhuangBanVo->height;
    for (int column = 0; column < width; ++column)
        for (int row = 0; row < height; ++row) {
            // The tiles are centred on the piece: with 2 rows, row 0 lies half a block above the
            // middle and row 1 half a block below. The term y / tan then shifts each row sideways
            // to follow the slant of the grid.
            float y = stage->blockHeigth * 0.5f * static_cast<float>(height - 1) -
                      stage->blockHeigth * static_cast<float>(row);
            float x = stage->blockWidth * 0.5f * static_cast<float>(1 - width) +
                      stage->blockWidth * static_cast<float>(column) + y / stage->tan;
            Ref<JiaYuanZhuangBanObj> tile =
                Tools::CreateGameObjectByObject(stage->mapObj, groupBlocks, {x, y}, {1, 1, 1})
                    ->Get<JiaYuanZhuangBanObj>();
            tile->select->Depth(depthTool->depth - 1);
            tile->noSelect->Depth(depthTool->depth - 1);
            tile->Select(true);
            // The tile of column 0 and row 0 comes first.
            blocks->Add({x, y});
            blocksWidget->Add(tile);
        }
}

void JiaYuanMovableCell::ColorBlocks(bool fits) {
    for (const Ref<JiaYuanZhuangBanObj>& tile : *blocksWidget)
        tile->ChangeColor(fits ? Color{0, 1, 0, 1} : Color{1, 0, 0, 1});
}

// ---- carried

void JiaYuanMovableCell::OnDragStart() {
    // Kept for OnDragRelease, so that a drag refused here is not finished there.
    takesDrags = movable || !IsPlaced();
    if (!takesDrags) return;
    DragItem::OnDragStart();
    // Starts empty, so a release without any move finds no cells and leaves nowPos as it was.
    canPlaceBlocks = New<List<Vector2>>();
    depthTool->Create(carriedCell, carriedCell, 2, stage->width, 1);
    stage->StartDrag(this);
}

void JiaYuanMovableCell::OnDragMove(Vector2 step) {
    DragItem::OnDragMove(step);
    canPlaceBlocks = stage->PlacedJugement(blocks, GetNode()->Position(), staticZhuangBanVo->layer);
    // The piece fits only if every tile found a cell: a 2 by 2 piece needs 4, and 3 turn all tiles
    // red.
    ColorBlocks(canPlaceBlocks->Count() == blocks->Count());
}

void JiaYuanMovableCell::OnDragRelease() {
    if (!takesDrags) return;
    DragItem::OnDragRelease();
    // Set before EndDrag, because ApplyPos records and sends nowPos. The test for empty guards
    // First, as two empty lists have equal counts.
    if (!canPlaceBlocks->IsEmpty() && canPlaceBlocks->Count() == blocks->Count()) nowPos = canPlaceBlocks->First();
    stage->EndDrag(this);
}

void JiaYuanMovableCell::ApplyPos(Vector3 position) {
    GetNode()->Position(position);
    bool own = staticZhuangBanVo->jiajuType == furniture;
    // The old cell must be given back while the record still holds it. Moving furniture from (3,
    // 4) to (5, 4) sends takePiece for (3, 4), then placePiece for (5, 4). Furniture that stood
    // nowhere has nothing to give back.
    if (own && IsPlaced()) Send(takePiece, jiaJuVo->pos.Flat());
    jiaJuVo->pos = nowPos;
    Send(own ? placePiece : leaveItem, nowPos);
    initPos = position;
    ShowDepth();
}

void JiaYuanMovableCell::ResetPos() {
    GetNode()->Position(initPos);
    ShowDepth();
    // A placed piece marks its former cells as occupied again; one without a cell gets its red
    // tiles back instead.
    if (IsPlaced()) return stage->SetCells(this, Map::PLACED);
    ChangeSelect(true);
    ColorBlocks(false);
}

void JiaYuanMovableCell::Send(int operate, Vector2 cell) {
    // The cell is a parameter because ApplyPos sends both the old and the new one. The type from
    // the record is added to both coordinates.
    int raised = JiaJuVo::UPPER_LAYER * jiaJuVo->type;
    Ref<JiaYuanPacket> pkt = New<JiaYuanPacket>();
    pkt->operate = operate;
    pkt->x = Number::ToInt(cell.x) + raised;
    pkt->y = Number::ToInt(cell.y) + raised;
    pkt->index = staticZhuangBanVo->id;
    if (operate == leaveItem) pkt->cwName = Data().fJiaYuanModel->roleName;
    GameMain::Send(pkt);
}

// ---- touched

void JiaYuanMovableCell::OnClick() {
    if (!clickable) return;
    DragItem::OnClick();
    Events().CallEvent(GameEventTypeDefine::JiaYuanZhuangBanClick, Ref<JiaYuanMovableCell>(this));
}

void JiaYuanMovableCell::HideBtn(Value clicked) {
    // The event reaches the other listening pieces too, so touching one closes the buttons of the
    // rest. Only furniture offers removal.
    groupBtn->Active(clicked.As<JiaYuanMovableCell>() == Ref<JiaYuanMovableCell>(this) &&
                     staticZhuangBanVo->jiajuType == furniture);
}

void JiaYuanMovableCell::BtnClick(Ref<Node>) { DestroyItem(); }

void JiaYuanMovableCell::DestroyItem() {
    // A piece that was never put down was never sent, so there is nothing to take back.
    if (IsPlaced()) Send(takePiece, jiaJuVo->pos.Flat());
    stage->RemoveCell(this);
    GetNode()->Destroy();
}
