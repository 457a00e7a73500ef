/*
 * Describes the dungeon levels, each with its enemies, texts and drops, and the table that finds
 * them by type and level.
 */
#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class StaticEnemyConfigVo;

/// A level of the figure hall's dungeons.
class StaticLaXiangFubenVo : public Object {
public:
    COLUMN(0) int fubenType = 0;
    COLUMN(1) int level = 0;
    COLUMN(2, Cell::Enemies) RefList<StaticEnemyConfigVo> enemys;
    COLUMN(8) std::string mapName;
    COLUMN(9) std::string levelName;
    COLUMN(10) std::string levelDesc;
    COLUMN(11) std::string firstDrop;
    COLUMN(12) std::string saodangDrop;
};

/// The dungeons of the figure hall.
class StaticLaXiangFuBenPool : public TablePool<StaticLaXiangFubenVo> {
public:
    Ref<StaticLaXiangFubenVo> GetStaticDataVo(int type, int level);
    // The list is new on each call, so changing its order leaves the table alone; the rows in it
    // are the table's own.
    RefList<StaticLaXiangFubenVo> GetStaticDataArr(int type);
};
