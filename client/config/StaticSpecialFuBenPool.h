#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class StaticEnemyConfigVo;

/// A level of a special dungeon.
class StaticSpecialFubenVo : public Object {
public:
    COLUMN(0) int fubenType = 0;  // 1 to 3
    COLUMN(1) int level = 0;
    COLUMN(2, Cell::Enemies) RefList<StaticEnemyConfigVo> enemys;
    COLUMN(8) std::string mapName;
    COLUMN(9) std::string levelName;
    COLUMN(10) std::string levelDesc;
    COLUMN(11) std::string firstDrop;
    COLUMN(12) std::string saodangDrop;
    COLUMN(13, Cell::Items{'#'}) Ref<List<int>> heroIds;  // whom the dungeon's info lists
};

/// The special dungeons.
class StaticSpecialFuBenPool : public TablePool<StaticSpecialFubenVo> {
public:
    Ref<StaticSpecialFubenVo> GetStaticDataVo(int type, int level);
};
