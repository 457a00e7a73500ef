/*
 * Maps the columns of a dungeon level to fields and offers a lookup by type and level.
 */
#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class StaticEnemyConfigVo;

/// One level of a daily dungeon.
class StaticFuBenVo : public Object {
public:
    COLUMN(0) int fubenType = 0;
    COLUMN(1) int level = 0;
    // Columns 3 to 7 have no field of their own here; the next field reads column 8.
    COLUMN(2, Cell::Enemies) RefList<StaticEnemyConfigVo> enemys;
    COLUMN(8) std::string mapName;
    COLUMN(9) std::string levelName;
    COLUMN(10) std::string levelDesc;
    COLUMN(11) std::string firstDrop;
    COLUMN(12) std::string saodangDrop;
};

/// The daily dungeons.
class StaticFuBenPool : public TablePool<StaticFuBenVo> {
public:
    Ref<StaticFuBenVo> GetStaticDataVo(int type, int level);
};
