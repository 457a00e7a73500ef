#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A section of the stage line as the story review tells it.
class StaticMiaoShuVo : public Object {
public:
    COLUMN(0) int startLevel = 0;
    COLUMN(1) int endLevel = 0;  // belongs to the section
    COLUMN(2, Cell::Escaped{","}) std::string desc;
    COLUMN(3) OPTIONAL int charpterId = 1;
};

/// The sections of the stage line.
class StaticMiaoShuPool : public TablePool<StaticMiaoShuVo> {
public:
    /// The section of a stage.
    Ref<StaticMiaoShuVo> GetStaticDataVo(int level);
    RefList<StaticMiaoShuVo> GetStaticDataVoArrByCharpter(int charpterId);
    /// The sections that a player at this stage has reached.
    RefList<StaticMiaoShuVo> GetStaticDataVoArr(int level);
};
