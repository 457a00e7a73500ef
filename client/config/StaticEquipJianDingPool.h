#pragma once

#include "client/config/StaticPool.h"

/// What an appraisal costs at a level.
class StaticEquipJianDingVo : public Object {
public:
    COLUMN(0) int level = 0;  // the player's
    COLUMN(1) int ronglianzhi = 0;
};

/// The prices of appraisals.
class StaticEquipJianDingPool : public TablePool<StaticEquipJianDingVo> {
public:
    Ref<StaticEquipJianDingVo> GetStaticDataVo(int id);
};
