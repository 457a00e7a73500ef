#include "client/core/forms/VipTool.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticVipPool.h"

namespace {
int Reached(int rmb, int StaticVipVo::*reduction) {
    Ref<StaticVipVo> row = VipTool::GetVip(rmb);
    return row ? row.Get()->*reduction : 0;
}
}

int VipTool::GetMaxVipLevel() { return StaticDataPool::instance->staticVipPool->datapool->Count() - 1; }
Ref<StaticVipVo> VipTool::GetVip(int rmb) { return StaticDataPool::instance->staticVipPool->GetVipLevel(rmb); }
Ref<StaticVipVo> VipTool::GetVipByLevel(int level) {
    return StaticDataPool::instance->staticVipPool->GetStaticDataVo(level);
}
int VipTool::GetShopDiscount(int rmb) { return Reached(rmb, &StaticVipVo::discountStore); }
int VipTool::GetStrongDiscount(int rmb) { return Reached(rmb, &StaticVipVo::StrongCostReduce); }
int VipTool::GetShiLianDiscount(int rmb) { return Reached(rmb, &StaticVipVo::SiLianChouCostReduce); }
