/*
 * Shows one piece in a home and carries it between the player's hand, the stage and the server.
 * `Create` draws it and sets its depth; a drag then asks the stage which cells are free, and the
 * release hands the piece back to the stage. `ApplyPos` settles it on `nowPos` and reports that,
 * while `ResetPos` returns it to `initPos`. The record's `pos` tells whether the piece stands
 * anywhere, and much of the behaviour turns on that. Removal by button, by expiry or by clearing
 * ends in `Leave`.
 */
#include "client/home/decoration/JiaYuanMovableCell.h"

#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/decoration/JiaYuanDepthTool.h"
#include "client/home/decoration/JiaYuanItemClearObj.h"
#include "client/home/decoration/JiaYuanZhuangBanObj.h"
#include "client/home/decoration/JiaYuanZhuangBanStage.h"
#include "client/home/decoration/Map.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/prelude.h"
#include "engine/ui/TouchArea.h"

namespace {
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
    if (small) return;  // a street has hundreds of miniatures, and none can be touched
    ::OnClick(Bind(this, &JiaYuanMovableCell::BtnClick), btnRemove);
    listening.Add(GameEventTypeDefine::JiaYuanZhuangBanClick, Bind(this, &JiaYuanMovableCell::HideBtn));
}

void JiaYuanMovableCell::OnDestroy() { listening.RemoveAll(); }

void JiaYuanMovableCell::Create(Ref<JiaYuanZhuangBanStage> stage, Ref<StaticJiaYuanZhuangBanVo> row,
                                Ref<JiaJuVo> record, Ref<JiaYuanModel> home, bool small) {
    this->small = small;
    this->stage = stage;
    staticZhuangBanVo = row;
    jiaJuVo = record;
    nowModel = home;
    initPos = GetNode()->Position();
    // Must come before `ShowDepth`: an effect adds its widgets to the depth tool here, and they
    // are put in order only by the next `Create` of that tool.
    ShowView();
    if (IsPlaced()) nowPos = jiaJuVo->pos.Flat();
    ShowDepth();
    if (!IsPlaced()) {
        // A piece that stands nowhere starts on red tiles, until a drag finds room for it.
        ChangeSelect(true);
        ColorBlocks(false);
    }
    // Locks a visitor's item once it stands. One not yet placed can still be carried, because
    // `Allow` and `OnDragStart` both make an exception for it.
    if (row->jiajuType == Home::VISITORS_ITEM) Allow(false, false);
    if (Home::IsOwn(home)) ScheduleExpiry();
}

void JiaYuanMovableCell::Allow(bool move, bool click) {
    movable = move;
    clickable = click;
    box->Enabled(move || click || !IsPlaced());
}

/// The coordinates of a piece that stands nowhere must not be counted with.
bool JiaYuanMovableCell::IsPlaced() { return jiaJuVo->pos.x != NOWHERE || jiaJuVo->pos.y != NOWHERE; }

void JiaYuanMovableCell::ShowView() {
    float width = static_cast<float>(staticZhuangBanVo->width), height = static_cast<float>(staticZhuangBanVo->height);
    Ref<Node> picture = ShowPicture();
    picture->Rotation(pictureTurn);
    // For a 1X1 piece the size terms vanish and x is just the shift of 15. Each further column
    // moves the picture half a block to the right.
    picture->Position(
        {stage->blockWidth * (width - 1) / 2 - stage->blockHeigth * (height - 1) / (2 * stage->tan) + pictureShift,
         -stage->blockHeigth * height / 2});
    // The area grows with the footprint: a 2X1 piece is touched within 136 by 65.
    box->SetArea({0, 0, touchedCell.x * width, touchedCell.y * height});
    box->AddPicture(picture->GetFirstBelow<Image>());
}

Ref<Node> JiaYuanMovableCell::ShowPicture() {
    const std::string& effectName = staticZhuangBanVo->eft;
    // The word "null" in the table counts as no effect, just like an empty name. Miniatures use a
    // still picture even where an effect exists.
    if (small || effectName.empty() || effectName == "null") {
        Home::ShowPicture(icon, staticZhuangBanVo->icon + (small ? "-0" : ""));
        return icon->GetNode();
    }
    icon->GetNode()->Active(false);
    Ref<Node> effect = Make("Effects/jiayuan/zhuangshi/" + effectName, icon->GetNode()->Parent());
    if (!effect) return icon->GetNode();
    for (const Ref<Widget>& widget : *effect->GetBelow<Widget>()) depthTool->AddWidget(widget);
    return effect;
}

void JiaYuanMovableCell::ShowDepth() {
    if (!IsPlaced()) return SetDepth(carriedCell, carriedCell, 1);
    // Depth is taken from the middle cell, with halves rounded down: a piece 3 wide at column 4
    // counts as standing on column 5, and one 1 wide stays on its own.
    SetDepth(Number::ToInt(jiaJuVo->pos.x) + staticZhuangBanVo->width / 2,
             Number::ToInt(jiaJuVo->pos.y) + staticZhuangBanVo->height / 2, staticZhuangBanVo->layer);
}

void JiaYuanMovableCell::SetDepth(int x, int y, int layer) {
    depthTool->Create(x, y, JiaYuanDepthTool::COLUMN_STEP, stage->width, layer);
    // The clear button has a depth tool of its own, so it has to be moved along with the piece.
    if (clearObj) clearObj->depthTool->Create(x, y, JiaYuanDepthTool::COLUMN_STEP, stage->width, layer);
}

// ---- the tiles below it

void JiaYuanMovableCell::ChangeSelect(bool selected) {
    groupBtn->Active(false);
    Tools::ClearTransFormChild(groupBlocks);
    blocks->Clear();
    blocksWidget->Clear();
    if (!selected) return;
    int width = staticZhuangBanVo->width, height = staticZhuangBanVo->height;
    for (int column = 0; column < width; ++column)
        for (int row = 0; row < height; ++row) {
            // Centres the tiles on the piece. With a height of 2, row 0 lies half a block above
            // the middle and row 1 half a block below. Dividing y by `tan` then slants the
            // columns.
            float y = stage->blockHeigth * 0.5f * static_cast<float>(height - 1) -
                      stage->blockHeigth * static_cast<float>(row);
            float x = stage->blockWidth * 0.5f * static_cast<float>(1 - width) +
                      stage->blockWidth * static_cast<float>(column) + y / stage->tan;
            Ref<JiaYuanZhuangBanObj> tile =
                Tools::CreateGameObjectByObject(stage->mapObj, groupBlocks, {x, y}, {1, 1, 1})
                    ->Get<JiaYuanZhuangBanObj>();
            // One below the piece's last widget, so the depth of the piece must be set before its
            // tiles are made.
            tile->select->Depth(depthTool->depth - 1);
            tile->noSelect->Depth(depthTool->depth - 1);
            tile->Select(true);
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
    takesDrags = movable || !IsPlaced();
    if (!takesDrags) return;
    DragItem::OnDragStart();
    // Drops the answer of the last drag. A release without any move then finds no free cells and
    // leaves `nowPos` alone.
    canPlaceBlocks = New<List<Vector2>>();
    SetDepth(carriedCell, carriedCell, 1);
    stage->StartDrag(this);
}

void JiaYuanMovableCell::OnDragMove(Vector2 step) {
    DragItem::OnDragMove(step);
    canPlaceBlocks = stage->PlacedJugement(blocks, GetNode()->Position(), staticZhuangBanVo->layer);
    // Green needs a free cell for every tile: a 2X1 piece with one free cell stays red.
    ColorBlocks(canPlaceBlocks->Count() == blocks->Count());
}

void JiaYuanMovableCell::OnDragRelease() {
    if (!takesDrags) return;
    DragItem::OnDragRelease();
    // The counts alone would also agree at 0 of 0, and there would be no first cell to take.
    if (!canPlaceBlocks->IsEmpty() && canPlaceBlocks->Count() == blocks->Count()) nowPos = canPlaceBlocks->First();
    stage->EndDrag(this);
}

void JiaYuanMovableCell::ApplyPos(Vector3 position) {
    GetNode()->Position(position);
    bool own = staticZhuangBanVo->jiajuType == Home::FURNITURE;
    // Furniture that moves is first taken from its old cell, which the record holds only until
    // `pos` is overwritten below. A first placing skips this, and so does a visitor's item.
    if (own && IsPlaced()) HomeRequest::SendPiece(HomeRequest::TAKE_PIECE, jiaJuVo);
    jiaJuVo->pos = nowPos;
    HomeRequest::SendPiece(own ? HomeRequest::PLACE_PIECE : HomeRequest::LEAVE_ITEM, jiaJuVo);
    initPos = position;
    ShowDepth();
}

void JiaYuanMovableCell::ResetPos() {
    GetNode()->Position(initPos);
    ShowDepth();
    // A piece that stood somewhere claims its cells on the stage again. One that never stood has
    // none to claim and gets its red tiles back.
    if (IsPlaced()) return stage->SetCells(this, Map::PLACED);
    ChangeSelect(true);
    ColorBlocks(false);
}

// ---- touched

void JiaYuanMovableCell::OnClick() {
    if (!clickable) return;
    DragItem::OnClick();
    Events().CallEvent(GameEventTypeDefine::JiaYuanZhuangBanClick, Ref<JiaYuanMovableCell>(this));
}

void JiaYuanMovableCell::HideBtn(Value clicked) {
    // Every full-size piece hears each click, so the one clicked shows its controls and the others
    // put theirs away.
    bool chosen = clicked.As<JiaYuanMovableCell>() == Ref<JiaYuanMovableCell>(this);
    bool furniture = staticZhuangBanVo->jiajuType == Home::FURNITURE;
    groupBtn->Active(chosen && furniture);
    // The field is emptied before the button is destroyed, so `SetDepth` and the test below do not
    // find a dead button.
    if (!chosen && clearObj) std::exchange(clearObj, nullptr)->GetNode()->Destroy();
    if (!chosen || furniture || clearObj) return;
    clearObj = Make<JiaYuanItemClearObj>(groupBtn->Parent(), groupBtn->Position());
    clearObj->Create(jiaJuVo, Bind(this, &JiaYuanMovableCell::Clear), depthTool);
}

void JiaYuanMovableCell::BtnClick(Ref<Node>) { DestroyItem(); }

// ---- taken away

/// What a visitor left goes at its own time.
void JiaYuanMovableCell::ScheduleExpiry() {
    // Plain furniture is no `JiaYuanItemVo`, so the cast gives none and it has no expiry.
    Ref<JiaYuanItemVo> item = Cast<JiaYuanItemVo>(jiaJuVo);
    if (!item) return;
    // Counted in milliseconds, while `itemTime` is in seconds. Left at 1000000 with an `itemTime`
    // of 60, an item has 15000 left at 1045000, and the timeline is given 15 seconds. The 64-bit
    // factor keeps the product from overflowing.
    int64_t left = item->time + staticZhuangBanVo->itemTime * int64_t{1000} - Data().GetServerTime();
    if (left <= 0) return;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiaYuanMovableCell::Expire), static_cast<float>(left) / 1000, {},
                                          GetNode());
}

void JiaYuanMovableCell::Expire(Value) { DestroyItem(); }

void JiaYuanMovableCell::DestroyItem() { Leave(HomeRequest::TAKE_PIECE); }

void JiaYuanMovableCell::Clear() { Leave(HomeRequest::CLEAR_ITEM); }

void JiaYuanMovableCell::Leave(int operate) {
    // A piece that was never put down has no cell to report, so it goes without a message.
    if (IsPlaced()) HomeRequest::SendPiece(operate, jiaJuVo);
    stage->RemoveCell(this);
    GetNode()->Destroy();
}
