/*
 * Splits an item's reward text after its row is read, and finds items by id.
 */
#include "client/config/StaticItemPool.h"

void StaticItemVo::AfterRead() {
    if (itemReward == "0|0") return;
    Cell::ForPieces(itemReward, '#', [&](std::string_view reward) { rewards->Add(std::string(reward)); });
    // With several entries the three numbers stay 0, so callers must go through `rewards`. A lone
    // "3|1001|5" gives type 3, id 1001 and value 5.
    if (rewards->Count() != 1) return;
    Cells::Parse(Cell::PieceOf(itemReward, 0), itemType);
    Cells::Parse(Cell::PieceOf(itemReward, 1), itemId);
    Cells::Parse(Cell::PieceOf(itemReward, 2), itemValue);
}

Ref<StaticItemVo> StaticItemPool::GetStaticDataVo(int id) { return First(&StaticItemVo::recordId, id); }
