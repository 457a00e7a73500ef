#pragma once

#include "client/config/StaticPool.h"

/// A setting of the team battles.
class StaticGroupBattleConfigVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string desc;
    COLUMN(2) int param1 = 0;
    COLUMN(3) std::string reward;
};

/// The settings of the team battles. No file fills the table.
class StaticGroupBattleConfigPool : public TablePool<StaticGroupBattleConfigVo> {
public:
    Ref<StaticGroupBattleConfigVo> GetStaticDataVo(int id);
};
