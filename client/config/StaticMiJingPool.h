#pragma once

#include "client/config/StaticPool.h"

/// A level of the secret realm.
class StaticMiJingVo : public Object {
public:
    COLUMN(0) int mijingType = 0;
    COLUMN(1) int level = 0;
    COLUMN(2) int heroTemplateId = 0;
};

/// The secret realm. No file fills the table.
class StaticMiJingPool : public TablePool<StaticMiJingVo> {
public:
    Ref<StaticMiJingVo> GetStaticDataVo(int mijingType, int level);
};
