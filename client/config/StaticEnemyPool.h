#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class SkillVo;

/// An enemy with values of its own, as the simulated battle and the hero details show it.
class StaticEnemyVo : public Object {
public:
    COLUMN(0) int enemyId = 0;
    COLUMN(1) int level = 0;
    COLUMN(2) int liliang = 0;
    COLUMN(3) int minjie = 0;
    COLUMN(4) int zhili = 0;
    COLUMN(5) int tizhi = 0;
    COLUMN(6) int renxing = 0;
    COLUMN(7) int shengming = 0;
    COLUMN(8) int wugong = 0;
    COLUMN(9) int fagong = 0;
    COLUMN(10) int wufang = 0;
    COLUMN(11) int fafang = 0;
    COLUMN(12) int sudu = 0;
    COLUMN(13) int baoji = 0;
    COLUMN(14) int kangbao = 0;
    COLUMN(15, StaticEnemyVo::ReadSkills) RefList<SkillVo> skills = NewList();
    COLUMN(16) int heroId = 0;  // whose figure and portrait it has
    COLUMN(17) int ifJueXing = 0;
    COLUMN(18) std::string heroName;
    COLUMN(19) int pos = 0;
    int star = 6;
    int jie = 6;

    NOT_FOR_SCRIPTS static void ReadSkills(const Cells& in, int column, RefList<SkillVo>& field);
};

/// The enemies.
class StaticEnemyPool : public TablePool<StaticEnemyVo> {
public:
    Ref<StaticEnemyVo> GetStaticDataVo(int enemyId);
};
