#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// The skill that a hero can master.
class StaticZhuanSheng6Vo : public Object {
public:
    COLUMN(0) int heroTempelateId = 0;
    COLUMN(1, Cell::Items{'#'}) Ref<List<int>> taskIds;  // what starts the mastery
    COLUMN(2) int64_t costJiBan = 0;
    COLUMN(3) int costId = 0;  // its lines in the skill costs
    COLUMN(4) float add = 0;   // the bonus of each level
};

/// The skill mastery; heroes without a row have none.
class StaticZhuanSheng6Pool : public TablePool<StaticZhuanSheng6Vo> {
public:
    Ref<StaticZhuanSheng6Vo> GetStaticDataVo(int heroTempelateId);
};
