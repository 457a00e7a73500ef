#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// An item.
class StaticItemVo : public Object {
public:
    COLUMN(0) int recordId = 0;
    COLUMN(1) int subType = 0;         // a `ResourceType::ITEM_SUBTYPE_...`
    COLUMN(2) std::string itemReward;  // what using it gives
    COLUMN(3) int useLevel = 0;
    COLUMN(4, Cell::Escaped{",\""}) std::string name;
    COLUMN(5, Cell::Escaped{",\""}) std::string desc;
    COLUMN(6) std::string icon;
    COLUMN(7) int sellPrice = 0;
    COLUMN(8, Cell::IsOne) bool canUse = false;
    COLUMN(9, Cell::IsOne) bool canSell = false;
    COLUMN(10) int needItem = 0;
    COLUMN(11) int color = 1;
    COLUMN(12, Cell::IsOne) bool canLianZhi = false;  // it can be refined
    COLUMN(13) int lianzhiNum = 0;
    COLUMN(14) int lianzhiExp = 0;

    Ref<List<std::string>> rewards = NewList();  // the entries of `itemReward`
    // The one entry, when there is only one.
    int itemType = 0;
    int itemId = 0;
    int itemValue = 0;

    void AfterRead();
};

/// The items.
class StaticItemPool : public TablePool<StaticItemVo> {
public:
    Ref<StaticItemVo> GetStaticDataVo(int id);
};
