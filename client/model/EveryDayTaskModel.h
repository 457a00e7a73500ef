#pragma once

#include "engine/prelude.h"

class EveryDayTaskVo;

/// Today's tasks and chests.
class EveryDayTaskModel : public Object {
public:
    KEY("task") RefList<EveryDayTaskVo> cells = NewList();
    bool tip = false;  // one has reached its target

    /// Message 1033.
    void Update(Ref<Json> message);
    /// Without the chests.
    RefList<EveryDayTaskVo> GetTask();
    Ref<EveryDayTaskVo> GetTaskById(int id);
};
