#pragma once

#include "client/config/StaticPool.h"

/// A star in the sky of constellations.
class StaticStarVo : public Object {
public:
    COLUMN(0) int starId = 0;
    COLUMN(1) int attributeType = 0;
    COLUMN(2) int param = 0;
    COLUMN(3) int color = 0;
    COLUMN(4) int rate = 0;
    COLUMN(5) std::string icon;
    COLUMN(6) float scale = 0;
};

/// The constellations. No file fills the table.
class StaticStarPool : public TablePool<StaticStarVo> {
public:
    Ref<StaticStarVo> GetStaticDataVo(int starId);
};
