#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// Goods of a shop.
class StaticShopVo : public Object {
public:
    COLUMN(0) int recordId = 0;
    COLUMN(1) int shopId = 0;
    COLUMN(2) int itemId = 0;
    COLUMN(3) int itemType = 0;  // a reward type
    COLUMN(4) int costType = 0;
    COLUMN(5) int costValue = 0;
    COLUMN(6) int maxNum = 0;  // how many are bought at once, each for the price
    COLUMN(7) int shuaxin = 0;
    COLUMN(8, Cell::Escaped{",\""}) std::string desc;
    COLUMN(9) int costType2 = 0;
    COLUMN(10) int costValue2 = 0;
    COLUMN(12) OPTIONAL int zhuanshen = 0;   // the player's rebirths that the row is for
    COLUMN(13) OPTIONAL int costValue3 = 0;  // the suit shop's price once the player can wear the piece
};

/// The goods of all shops.
class StaticShopPool : public TablePool<StaticShopVo> {
public:
    Ref<StaticShopVo> GetStaticDataVo(int id);
    /// What a shop offers to a player of these rebirths, and to no other.
    RefList<StaticShopVo> GetStaticDataVoByType(int type);
};
