#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// One level of a world boss or an event boss.
class StaticBossBattleVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int templateId = 0;  // the hero whose figure, name and story it has
    COLUMN(2, Cell::Cut) int64_t hp = 0;
    COLUMN(3, Cell::Cut) int wugong = 0;
    COLUMN(4, Cell::Cut) int wufang = 0;
    COLUMN(5, Cell::Cut) int fagong = 0;
    COLUMN(6, Cell::Cut) int fafang = 0;
    COLUMN(7, Cell::Cut) int sudu = 0;
    COLUMN(8, Cell::Items{'#', Cell::Empty::Skip}) Ref<List<int>> skillId;  // each once
    COLUMN(9, Cell::Items{'#', Cell::Empty::Skip}) Ref<List<int>> invalidBuff;
    COLUMN(10) std::string rewardLow;
    COLUMN(11) std::string rewardFinish;
    COLUMN(12) std::string rewardEachChallenge;
    COLUMN(13, StaticBossBattleVo::ReadSkillInfo) Ref<List<std::string>> skillInfo;  // three entries

    NOT_FOR_SCRIPTS static void ReadSkillInfo(const Cells& in, int column, Ref<List<std::string>>& field);
    void AfterRead();
};

/// The bosses: one pool for the world boss, another for those of events.
class StaticBossBattlePool : public TablePool<StaticBossBattleVo> {
public:
    Ref<StaticBossBattleVo> GetStaticDataVo(int templateId, int level);
};
