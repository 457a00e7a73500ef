#pragma once

#include "client/config/StaticPool.h"

/// The chance to recruit a hero.
class StaticBoxShowVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int color = 0;     // the quality
    COLUMN(2) std::string rate;  // with its "%"
};

/// The chances of recruiting.
class StaticBoxShowPool : public TablePool<StaticBoxShowVo> {
public:
    /// The heroes of a quality.
    RefList<StaticBoxShowVo> GetStaticDataVo(int color);
};
