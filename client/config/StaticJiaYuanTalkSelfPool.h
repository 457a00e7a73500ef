#pragma once

#include "client/config/StaticPool.h"

/// What a hero says alone in the home.
class StaticJiaYuanTalkSelfVo : public Object {
public:
    COLUMN(0) int heroid = 0;
    COLUMN(1) std::string talks;
};

/// The heroes' thoughts in the home.
class StaticJiaYuanTalkSelfPool : public TablePool<StaticJiaYuanTalkSelfVo> {
public:
    Ref<StaticJiaYuanTalkSelfVo> GetStaticDataVo(int heroid);
};
