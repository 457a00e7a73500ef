#pragma once

#include "engine/prelude.h"

class StaticVipVo;

/// What a player's purchases reached. `rmb` is the sum of all of them.
class VipTool {
public:
    static int GetMaxVipLevel();
    /// The row that was reached; none below the first.
    static Ref<StaticVipVo> GetVip(int rmb);
    static Ref<StaticVipVo> GetVipByLevel(int level);

    // Reductions; 0 below the first row.
    static int GetShopDiscount(int rmb);
    static int GetStrongDiscount(int rmb);
    static int GetShiLianDiscount(int rmb);
};
