/*
 * Describes a floor of the tower as one table row, with its enemies, texts and drops, and the pool
 * that finds it by level.
 */
#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class StaticEnemyConfigVo;

/// A floor of the endless tower.
class StaticWuJinVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1, Cell::Enemies) RefList<StaticEnemyConfigVo> enemys;
    // The numbers are positions in the table's line, not the order of the fields, so adding a
    // field here must not shift them.
    COLUMN(7) std::string mapName;
    COLUMN(8) std::string levelName;
    COLUMN(9) std::string levelDesc;
    COLUMN(10) std::string firstDrop;
    COLUMN(11) std::string saodangDrop;
};

/// The endless tower.
class StaticWuJinPool : public TablePool<StaticWuJinVo> {
public:
    Ref<StaticWuJinVo> GetStaticDataVo(int level);
};
