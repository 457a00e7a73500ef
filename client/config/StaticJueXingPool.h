#pragma once

#include "client/config/StaticPool.h"

/// A hero's awakening: the task before it, the skin and the skill that come with it.
class StaticJueXingVo : public Object {
public:
    COLUMN(0) int heroId = 0;  // the hero's template
    COLUMN(1) std::string param;
    COLUMN(2) int taskId = 0;  // in the tasks of the artifacts
    COLUMN(3) int skinId = 0;
    COLUMN(4) int addPercent = 0;
    COLUMN(5) std::string name;
    COLUMN(6) std::string desc;
    COLUMN(7) std::string icon;
    COLUMN(8) int skillId = 0;
    COLUMN(9) int skillType = 0;
};

/// The awakenings.
class StaticJueXingPool : public TablePool<StaticJueXingVo> {
public:
    Ref<StaticJueXingVo> GetStaticDataVo(int templateId);
    /// The awakening that brings this skill, or none.
    Ref<StaticJueXingVo> ifJuXingSkill(int skillId);
};
