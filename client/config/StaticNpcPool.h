#pragma once

#include "client/config/StaticPool.h"

/// Somebody who stands in the world.
class StaticNpcVo : public Object {
public:
    COLUMN(0) int templeteId = 0;
    COLUMN(1) std::string heroName;
    COLUMN(2) std::string resName;
    COLUMN(3) std::string animateName;
    COLUMN(4) int px = 0;
    COLUMN(5) std::string dialog;
    COLUMN(6) int systemId = 0;
};

/// The people of the world. No file fills the table.
class StaticNpcPool : public TablePool<StaticNpcVo> {
public:
    Ref<StaticNpcVo> GetStaticDataVo(int id);
};
