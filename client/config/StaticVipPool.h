#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// What a VIP level needs and gives.
class StaticVipVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int rmb = 0;  // the recharge total that reaches it
    COLUMN(2) std::string rewardFree;
    COLUMN(3) int diamondCost = 0;  // of the paid reward
    COLUMN(4) std::string rewardPay;
    COLUMN(5) int countsQuickBattleEveryDay = 0;
    COLUMN(6) int countsTianFuDot = 0;
    COLUMN(7) int countsXiLianEquipEveryDay = 0;
    COLUMN(8) int discountStore = 0;
    COLUMN(9) int StrongCostReduce = 0;
    COLUMN(10) int SiLianChouCostReduce = 0;
    COLUMN(11) int countsContinuousBattle = 0;
    COLUMN(12) std::string desc;
    COLUMN(13) OPTIONAL std::string mainItem;
    COLUMN(14, Cell::Escaped{","}) OPTIONAL std::string mainItemDesc;
    COLUMN(15) OPTIONAL std::string icon;
};

/// The VIP levels.
class StaticVipPool : public TablePool<StaticVipVo> {
public:
    Ref<StaticVipVo> GetStaticDataVo(int level);
    /// The level that a recharge total reaches.
    Ref<StaticVipVo> GetVipLevel(int rmb);
};
