#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A piece of music.
class StaticMusicVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string name;
    COLUMN(2) std::string path;
    COLUMN(3, Cell::Is{"1"}) bool inPlayList = false;
};

/// The music of the game.
class StaticMusicPool : public TablePool<StaticMusicVo> {
public:
    Ref<StaticMusicVo> GetStaticDataVo(int id);
    /// What the player can choose from.
    RefList<StaticMusicVo> GetPlayList();
};
