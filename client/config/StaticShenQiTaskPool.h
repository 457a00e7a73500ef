#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A task that unlocks something: an artifact, an awakening, a mastery, an assist slot or a rebirth.
class StaticShenQiTaskVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int type = 0;
    COLUMN(2, Cell::Part{1}) int target = 0;  // the progress that completes it
    COLUMN(4, Cell::Escaped{"n,\"."}) std::string desc;
    COLUMN(5) std::string icon;
};

/// The tasks that unlock something.
class StaticShenQiTaskPool : public TablePool<StaticShenQiTaskVo> {
public:
    Ref<StaticShenQiTaskVo> GetStaticDataVo(int id);
};
