#pragma once

#include "engine/prelude.h"

/// A monster that comes up in a stage.
class StaticLevelMonsterVo : public Object {
public:
    StaticLevelMonsterVo() = default;
    /// Takes the parts of an entry: time, monster, place, reward and its rate.
    explicit StaticLevelMonsterVo(Ref<List<std::string>> parts);

    int flashTime = 0;
    int monsterId = 0;
    int px = 0;
    int py = 0;
    std::string reward;
    int rate = 100;
};

/// The course of a stage that is walked through. The game itself builds none; scripts may.
class StaticLevelProsessVo : public Object {
public:
    StaticLevelProsessVo() = default;
    /// Takes the way's ends with the boss, "left|right|boss", and the monsters, joined by "$".
    explicit StaticLevelProsessVo(Ref<List<std::string>> fields);

    int plx = 0;
    int prx = 0;
    int bossId = 0;
    RefList<StaticLevelMonsterVo> monsters = NewList();
};
