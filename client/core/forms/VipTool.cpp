/*
 * Reads the VIP table by the sum of purchases or by level. The discounts share one helper, which
 * finds the reached row, picks the column through a member pointer and gives 0 without a row.
 */
#include "client/core/forms/VipTool.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticVipPool.h"
#include "client/prelude.h"

namespace {
int Reached(int rmb, int StaticVipVo::*reduction) {
    Ref<StaticVipVo> row = VipTool::GetVip(rmb);
    return row ? row.Get()->*reduction : 0;
}
}

// Counts on levels that start at 0 and have no gaps.
int VipTool::GetMaxVipLevel() { return Tables().staticVipPool->datapool->Count() - 1; }
Ref<StaticVipVo> VipTool::GetVip(int rmb) { return Tables().staticVipPool->GetVipLevel(rmb); }
Ref<StaticVipVo> VipTool::GetVipByLevel(int level) { return Tables().staticVipPool->GetStaticDataVo(level); }
int VipTool::GetShopDiscount(int rmb) { return Reached(rmb, &StaticVipVo::discountStore); }
int VipTool::GetStrongDiscount(int rmb) { return Reached(rmb, &StaticVipVo::StrongCostReduce); }
int VipTool::GetShiLianDiscount(int rmb) { return Reached(rmb, &StaticVipVo::SiLianChouCostReduce); }
