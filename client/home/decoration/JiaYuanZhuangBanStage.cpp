/*
 * Builds the floor of a home from the map table and the furniture records, and lets the player
 * move pieces on it. `Build` fills the layer maps first, then makes tiles and pieces from them.
 * `StartDrag` frees the cells of a placed piece, and `EndDrag` either takes new ones or sends the
 * piece back. Moves show at once; when the server refuses one, the stage is compared with the
 * records and built anew if they differ.
 */
#include "client/home/decoration/JiaYuanZhuangBanStage.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanMapPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/decoration/JiaYuanMovableCell.h"
#include "client/home/decoration/JiaYuanZhuangBanObj.h"
#include "client/home/decoration/Map.h"
#include "client/home/street/HomeVisit.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JieQuModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/Refusal.h"

namespace {
// Calls `call` for the cells of a piece, with `origin` as the lowest column and row. Origin (3, 4)
// with width 2 and height 1 gives (3, 4) and (4, 4).
template <class F>
void ForCells(const Vector3& origin, const Ref<StaticJiaYuanZhuangBanVo>& row, F call) {
    int x = Number::ToInt(origin.x), y = Number::ToInt(origin.y);
    for (int column = 0; column < row->width; ++column)
        for (int line = 0; line < row->height; ++line) call(x + column, y + line);
}
}

void JiaYuanZhuangBanStage::OnCreate() {
    listening.Add(GameEventTypeDefine::JiaYuanZhuangBanUp, Bind(this, &JiaYuanZhuangBanStage::JiaYuanZhuangBanUp));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &JiaYuanZhuangBanStage::OnResult));
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanZhuangBanStage::OnHome));
}

// ---- building

void JiaYuanZhuangBanStage::Create(Ref<JiaYuanModel> home, int type) {
    nowModel = home;
    // The other source is cleared, because later steps tell a home from a neighbour by whether
    // `nowModel` is set.
    nowJieQuVo = nullptr;
    Build(type);
}

void JiaYuanZhuangBanStage::Create(Ref<JieQuRoleVo> neighbour, int type) {
    nowModel = nullptr;
    nowJieQuVo = neighbour;
    Build(type);
}

void JiaYuanZhuangBanStage::Rebuild(Ref<JiaYuanModel> home, int type) {
    // Read beforehand, since `Build` ends with `SetEnable(false)`, which resets the mode.
    bool arranging = ZhuangBanMode;
    Create(home, type);
    if (arranging) SetEnable(true);
}

void JiaYuanZhuangBanStage::Build(int type) {
    this->type = type;
    maps = New<List<Ref<Map>>>();
    for (int layer : {0, 1}) {
        maps->Add(New<Map>());
        maps->Last()->Init(layer);
    }
    // Emptied before `SetEnable(false)` below, so that it finds no loose pieces to report or
    // destroy; their nodes go with the children of `tsJiaJu`.
    cells->Clear();
    tempCells->Clear();
    Tools::ClearTransFormChild(tsJiaJu);
    // The order matters: tiles are made from the map cells, pieces look their cells up in the
    // maps, and `SetEnable` goes through the finished pieces.
    initConfig();
    InitMap();
    ShowView();
    SetEnable(false);
}

void JiaYuanZhuangBanStage::initConfig() {
    // An expansion of 2 admits cells up to level 2. A neighbour counts as 0, so cells of a higher
    // level are left out for him.
    int expansion = nowModel ? nowModel->kuozhan : 0;
    for (const Ref<StaticJiaYuanMapVo>& cell : *Tables().staticJiaYuanMapPool->GetStaticDataVosByType(type))
        if (expansion >= cell->kuojianLevel)
            for (const Ref<Map>& map : *maps) map->AddPos(cell->x, cell->y, cell->state);
}

void JiaYuanZhuangBanStage::InitMap() {
    Tools::ClearTransFormChild(stage);
    selected->Clear();
    mapWidget = New<MyDictionary<int, Ref<MyDictionary<int, Ref<JiaYuanZhuangBanObj>>>>>();
    // For a neighbour `mapWidget` stays empty, so `TileAt` finds nothing and no tile is ever
    // highlighted.
    if (!nowModel) return;
    Ref<MyDictionary<int, Ref<MyDictionary<int, int>>>> rows = maps->At(1)->map;
    for (int y : *rows->key) {
        Ref<MyDictionary<int, Ref<JiaYuanZhuangBanObj>>> tiles = New<MyDictionary<int, Ref<JiaYuanZhuangBanObj>>>();
        mapWidget->Set(y, tiles);
        Ref<MyDictionary<int, int>> row = rows->Get(y);
        for (int i = 0; i < row->Count(); ++i) {
            int x = row->key->At(i);
            Ref<JiaYuanZhuangBanObj> tile =
                Tools::CreateGameObjectByObject(mapObj, stage, MiddleOf(x, y), {1, 1, 1})->Get<JiaYuanZhuangBanObj>();
            // The label gives the row before the column: column 3 in row 5 reads "5,3".
            tile->Create(y, x);
            // Pieces are added after this, so the mark reflects the map table and not the
            // furniture.
            if (row->value->At(i) == Map::BLOCKED) tile->Enable(false);
            tiles->Set(x, tile);
        }
    }
}

void JiaYuanZhuangBanStage::ShowView() {
    RefList<JiaJuVo> furniture =
        nowModel ? nowModel->GetUsedJiaJuVosByType(type) : nowJieQuVo->GetUsedJiaJuVosByType(type);
    for (const Ref<JiaJuVo>& record : *furniture) AddPiece(record);
    if (!nowModel) return;
    // What visitors left is kept apart from the furniture records, and is added for a home but not
    // for a neighbour.
    for (const Ref<JiaYuanItemVo>& item : *nowModel->useItemList)
        if (item->type == type) AddPiece(item);
}

/// A piece that stands beside the grid, as after a change of the map, is hidden, and its owner gets it back.
void JiaYuanZhuangBanStage::AddPiece(Ref<JiaJuVo> record) {
    Ref<StaticJiaYuanZhuangBanVo> row = RowOf(record);
    if (!row) return;
    Ref<Map> map = MapOf(row->layer);
    Vector3 sum;
    bool outside = false;
    ForCells(record->pos, row, [&](int x, int y) {
        if (map->Has(x, y)) {
            // Marked even when other cells of the piece lie outside, so those inside count as
            // occupied although the piece is hidden.
            map->AddPos(x, y, Map::TAKEN);
            sum = sum + MiddleOf(x, y);
            return;
        }
        outside = true;
        if (Home::IsOwn(nowModel)) HomeRequest::SendPiece(HomeRequest::TAKE_PIECE, record);
    });
    // The piece is centred on the mean of its cells. With the default sizes, cells (0, 0) and (1,
    // 0) have their middles at (-5, -1.5) and (0, -1.5), which puts it at (-2.5, -1.5). If a cell
    // was outside, the sum is incomplete, but then the piece is hidden.
    Ref<JiaYuanMovableCell> piece = MakePiece(row, record, sum * (1.0f / static_cast<float>(row->width * row->height)));
    if (outside) piece->GetNode()->Active(false);
}

Ref<StaticJiaYuanZhuangBanVo> JiaYuanZhuangBanStage::RowOf(Ref<JiaJuVo> record) {
    Ref<StaticJiaYuanZhuangBanVo> row = Tables().staticJiaYuanZhuangBanPool->GetStaticDataVo(record->id);
    // There are maps for layers 0 and 1, so a row with another layer is treated like an unknown
    // id.
    return row && MapOf(row->layer) ? row : nullptr;
}

Ref<JiaYuanMovableCell> JiaYuanZhuangBanStage::MakePiece(Ref<StaticJiaYuanZhuangBanVo> row, Ref<JiaJuVo> record,
                                                         Vector3 position) {
    Ref<JiaYuanMovableCell> piece = Make<JiaYuanMovableCell>(tsJiaJu, position);
    // A piece fresh from the store goes into `tempCells` as well, which therefore holds a part of
    // `cells`.
    cells->Add(piece);
    piece->Create(this, row, record, nowModel, !nowModel);
    return piece;
}

// ---- the grid

Ref<Map> JiaYuanZhuangBanStage::MapOf(int layer) {
    return maps->Find([&](const Ref<Map>& map) { return map->id == layer; });
}

Ref<JiaYuanZhuangBanObj> JiaYuanZhuangBanStage::TileAt(int x, int y) {
    Ref<MyDictionary<int, Ref<JiaYuanZhuangBanObj>>> row = mapWidget->Get(y);
    return row ? row->Get(x) : nullptr;
}

Vector3 JiaYuanZhuangBanStage::MiddleOf(int x, int y) {
    // With width 5, height 3 and `tan` 0.3, cell (2, 1) gives `down` = -3 * 1.5 = -4.5 and x = 10
    // - 15 = -5. `CalculateBlock` must remain the inverse of this.
    float down = -blockHeigth * (static_cast<float>(y) + 0.5f);
    return {blockWidth * static_cast<float>(x) + down / tan, down};
}

Vector3 JiaYuanZhuangBanStage::GetMapPos(int x, int y) { return TileAt(x, y) ? MiddleOf(x, y) : Vector3(); }

Ref<MyDictionary<int, Ref<MyDictionary<int, Vector3>>>> JiaYuanZhuangBanStage::mapWidgetPos() {
    auto middles = New<MyDictionary<int, Ref<MyDictionary<int, Vector3>>>>();
    Ref<Map> map = MapOf(1);
    if (!map) return middles;
    // Worked out from the map and not from the tiles, so it also gives results for a neighbour.
    for (int y : *map->map->key) {
        middles->Set(y, New<MyDictionary<int, Vector3>>());
        for (int x : *map->map->Get(y)->key) middles->Get(y)->Set(x, MiddleOf(x, y));
    }
    return middles;
}

/// The cell at a point. Halfway between two the even one counts.
Vector2 JiaYuanZhuangBanStage::CalculateBlock(Vector2 point) {
    // Undoes `MiddleOf`: (-5, -4.5) gives column (-5 + 15) / 5 = 2, and (-4.5 - 1.5) / 3 = -2
    // gives row 2 - 1 = 1. Points off the grid give cells that the map lacks, and these are
    // dropped as not free.
    return {std::nearbyint((point.x - point.y / tan) / blockWidth),
            -std::nearbyint((point.y - blockHeigth * 0.5f) / blockHeigth) - 1};
}

Ref<List<Vector2>> JiaYuanZhuangBanStage::CalculateCanPlacedBlocks(Ref<List<Vector2>> blocks, Vector3 position,
                                                                   int layer) {
    Ref<List<Vector2>> free = NewList();
    Ref<Map> map = MapOf(layer);
    if (!map) return free;
    for (const Vector2& block : *blocks) {
        Vector2 cell = CalculateBlock(position.Flat() + block);
        // Blocks over taken or missing cells are left out, so a caller learns whether the whole
        // piece fits by comparing counts.
        if (map->IsFree(Number::ToInt(cell.x), Number::ToInt(cell.y))) free->Add(cell);
    }
    return free;
}

/// Only tiles that change are touched: the others need not be drawn anew while the finger moves.
Ref<List<Vector2>> JiaYuanZhuangBanStage::PlacedJugement(Ref<List<Vector2>> blocks, Vector3 position, int layer) {
    Ref<List<Vector2>> free = CalculateCanPlacedBlocks(blocks, position, layer);
    RefList<JiaYuanZhuangBanObj> now = NewList();
    for (const Vector2& cell : *free)
        if (Ref<JiaYuanZhuangBanObj> tile = TileAt(Number::ToInt(cell.x), Number::ToInt(cell.y))) now->Add(tile);
    for (const Ref<JiaYuanZhuangBanObj>& tile : *selected)
        if (!now->Contains(tile)) tile->Select(false);
    for (const Ref<JiaYuanZhuangBanObj>& tile : *now) tile->Select(true);
    // Remembered so that the next call can switch off the tiles that the piece has left.
    selected = now;
    return free;
}

// Ends the highlighting; the states in `maps` stay as they are.
void JiaYuanZhuangBanStage::ResetMap() {
    for (const Ref<JiaYuanZhuangBanObj>& tile : *selected) tile->Select(false);
    selected = New<List<Ref<JiaYuanZhuangBanObj>>>();
}

void JiaYuanZhuangBanStage::SetCells(Ref<JiaYuanMovableCell> piece, int state) {
    Ref<Map> map = MapOf(piece->staticZhuangBanVo->layer);
    if (!map) return;
    ForCells(piece->jiaJuVo->pos, piece->staticZhuangBanVo, [&](int x, int y) {
        // `AddPos` would create a missing cell, and so enlarge the grid beyond its edge.
        if (map->Has(x, y)) map->AddPos(x, y, state);
    });
}

// ---- carrying

void JiaYuanZhuangBanStage::StartDrag(Ref<JiaYuanMovableCell> piece) {
    if (!MapOf(piece->staticZhuangBanVo->layer)) return;
    for (const Ref<JiaYuanMovableCell>& other : *cells)
        if (other != piece) other->ChangeSelect(false);
    piece->ChangeSelect(true);
    nowDragCell = piece;
    // Its own cells must not block it, or it could not be moved by less than its own size.
    if (piece->IsPlaced()) SetCells(piece, Map::FREE);
}

void JiaYuanZhuangBanStage::EndDrag(Ref<JiaYuanMovableCell> piece) {
    Ref<Map> map = MapOf(piece->staticZhuangBanVo->layer);
    // A piece that was taken away under the finger must not be put down any more.
    if (!map || !cells->Contains(piece)) return;
    ResetMap();
    Ref<List<Vector2>> free = CalculateCanPlacedBlocks(piece->blocks, piece->GetNode()->Position(), map->id);
    // Broken off, as by a call, the drag ends where it began.
    bool moved = piece->GetNode()->Position() != piece->initPos;
    // All blocks need a free cell: with four blocks and three free cells the piece goes back. The
    // check for an empty list also protects `First` and the division below.
    bool fits = moved && !free->IsEmpty() && free->Count() == piece->blocks->Count();
    piece->ChangeSelect(false);
    if (!fits) return piece->ResetPos();
    Vector3 sum;
    for (const Vector2& cell : *free) {
        int x = Number::ToInt(cell.x), y = Number::ToInt(cell.y);
        map->AddPos(x, y, Map::PLACED);
        sum = sum + MiddleOf(x, y);
    }
    // The first block decides the cell that is recorded, so the order of `blocks` matters.
    piece->nowPos = free->First();
    piece->ApplyPos(sum * (1.0f / static_cast<float>(free->Count())));
    // Once put down, it is no longer among the pieces that `SetEnable(false)` destroys.
    tempCells->Remove(piece);
    // Makes `OnResult` ask for the visited home again if this move is refused.
    leftItem = !Home::IsOwn(nowModel);
}

/// The server answers a gift with the own home, whose store has one piece less.
void JiaYuanZhuangBanStage::OnHome(Value) {
    leftItem = false;
    // What was on its way together with a refused move was undone with it, and may have been accepted since.
    if (!undone) return;
    if (StandsAsRecorded()) undone = false;
    else Rebuild(nowModel, type);
}

/// A piece is put down before the server agrees. When it does not, all stands as it knows it. The record of a visited
/// home lacks what the player left there, so that home is asked for again.
void JiaYuanZhuangBanStage::OnResult(Value) {
    if (!WasRefused(Opcodes::REQUEST_JIAYUAN)) return;
    // Reading and clearing in one step makes one refusal ask just once.
    if (std::exchange(leftItem, false)) return HomeVisit::Ask(GetNode(), nowModel->roleName);
    if (!Home::IsOwn(nowModel)) return;
    // Must come before the comparison, which would otherwise run against the state that includes
    // the refused move.
    nowModel->ResetFurniture();
    if (StandsAsRecorded()) return;
    undone = true;
    Rebuild(nowModel, type);
}

// Pairs placed pieces with records: the count must come out at zero, and each piece needs a record
// with its id and position. Three records and two matching pieces leave 1, so the answer is false.
bool JiaYuanZhuangBanStage::StandsAsRecorded() {
    RefList<JiaJuVo> records = nowModel->GetUsedJiaJuVosByType(type);
    int missing = 0;
    // Records that cannot be shown never got a piece; counting them would make the comparison fail
    // for good.
    for (const Ref<JiaJuVo>& record : *records) missing += RowOf(record) ? 1 : 0;
    for (const Ref<JiaYuanMovableCell>& piece : *cells) {
        // Pieces not yet put down are unknown to the server, and visitors' items are not among
        // these records.
        if (!piece->IsPlaced() || piece->staticZhuangBanVo->jiajuType == Home::VISITORS_ITEM) continue;
        --missing;
        const JiaJuVo& here = *piece->jiaJuVo;
        if (!Any(records, [&](const Ref<JiaJuVo>& record) { return record->id == here.id && record->pos == here.pos; }))
            return false;
    }
    return missing == 0;
}

// Frees the cells and forgets the piece, but leaves its node for the caller to destroy. `EndDrag`
// then ignores it, as it is no longer in `cells`.
void JiaYuanZhuangBanStage::RemoveCell(Ref<JiaYuanMovableCell> piece) {
    if (!MapOf(piece->staticZhuangBanVo->layer)) return;
    if (piece->IsPlaced()) SetCells(piece, Map::FREE);
    else tempCells->Remove(piece);
    cells->Remove(piece);
}

// ---- arranging

void JiaYuanZhuangBanStage::SetEnable(bool enable) {
    bool own = Home::IsOwn(nowModel);
    for (const Ref<JiaYuanMovableCell>& piece : *cells) {
        bool left = piece->staticZhuangBanVo->jiajuType == Home::VISITORS_ITEM;
        // In the own home furniture gets both permissions while arranging and neither otherwise. A
        // visitor's item never gets the first and has the second at all times. In another home
        // both are refused.
        piece->Allow(enable && own && !left, own && (enable || left));
    }
    if (!enable && !tempCells->IsEmpty()) Tip(Tr("homePutBack"));
    if (!enable)
        for (int i = tempCells->Count() - 1; i >= 0; --i) {
            Ref<JiaYuanMovableCell> piece = tempCells->At(i);
            RemoveCell(piece);
            piece->GetNode()->Destroy();
        }
    stage->Active(enable);
    ZhuangBanMode = enable;
}

/// The player took a decoration out of his store.
void JiaYuanZhuangBanStage::JiaYuanZhuangBanUp(Value value) {
    if (!ZhuangBanMode) return;
    Ref<StaticJiaYuanZhuangBanVo> row = value.As<StaticJiaYuanZhuangBanVo>();
    if (!row || !MapOf(row->layer)) return;
    if (!HasRoom()) return Tip(Tr("dishipi0136"));
    if (!HasCopy(row->id)) return Tip(Tr("dishipi0137"));
    Ref<JiaJuVo> record = New<JiaJuVo>();
    record->id = row->id;
    // Marks the piece as not on the grid until `EndDrag` gives it a cell.
    record->pos = {JiaYuanMovableCell::NOWHERE, JiaYuanMovableCell::NOWHERE};
    record->type = type;
    tempCells->Add(MakePiece(row, record, tsJiaJu->ToLocal({})));
}

bool JiaYuanZhuangBanStage::HasRoom() {
    int taken = 0;
    for (const Ref<JiaYuanMovableCell>& piece : *cells) {
        Ref<StaticJiaYuanZhuangBanVo> row = piece->staticZhuangBanVo;
        if (row->layer == 1) taken += row->width * row->width;
    }
    return taken < limit;
}

bool JiaYuanZhuangBanStage::HasCopy(int id) {
    // The copies come from the player's own store, even when he stands in another home.
    Ref<JiaYuanModel> own = Data().jiaYuanModel;
    int used = own->GetUsedJiaJusById(id)->Count();
    // Pieces taken out but not put down count as used. With 3 owned, 1 placed and 1 loose there is
    // one left; after that 3 < 3 refuses.
    for (const Ref<JiaYuanMovableCell>& piece : *tempCells) used += piece->staticZhuangBanVo->id == id;
    return used < own->GetJiaJusById(id)->Count();
}
