#pragma once

#include "engine/prelude.h"

class TaskVo;

/// The old task list. No panel shows it.
class TaskModel : public Object {
public:
    KEY("task") RefList<TaskVo> cells = NewList();

    /// Message 1032.
    READS_KEYS void Update(Ref<Json> message);
};
