#pragma once

#include "client/config/StaticPool.h"

/// The reward of a chapter.
class StaticChaperRewardVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string reward;
    COLUMN(2) std::string name;
    COLUMN(3) std::string desc;
};

/// The chapters' rewards.
class StaticChapterRewardPool : public TablePool<StaticChaperRewardVo> {
public:
    Ref<StaticChaperRewardVo> GetStaticDataVo(int id);
};
