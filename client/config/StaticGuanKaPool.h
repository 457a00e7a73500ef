#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// The dialogue after a stage is cleared for the first time.
class StaticGuanKaJuQingVo : public Object {
public:
    COLUMN(0) int systemId = 0;  // the stage
    COLUMN(1, Cell::EscapedItems{'#', ",\""})
    Ref<List<std::string>> dialog;  // the speaker's hero template, "|" and the words
};

/// The story of the stages.
class StaticGuanKaPool : public TablePool<StaticGuanKaJuQingVo> {
public:
    Ref<StaticGuanKaJuQingVo> GetStaticDataVo(int id);
    Ref<StaticGuanKaJuQingVo> GetLastStaticDataVo(int id);
    /// All stories from stage `start` to stage `end`.
    RefList<StaticGuanKaJuQingVo> GetLastStaticDataVoByLevel(int start, int end);
};
