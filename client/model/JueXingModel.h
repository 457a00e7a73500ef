#pragma once

#include "client/model/UnlockTask.h"

/// The awakening of heroes; all ids are hero templates.
class JueXingModel : public Object {
public:
    JueXingModel();

    KEY("task", ReadUnlockTask) Ref<Active7Vo> task;  // the same record for good
    KEY("id") int id = -1;                            // whose task runs
    KEY("heros") Ref<List<int>> heros = NewList();    // awakened

    /// Message 1108.
    READS_KEYS void Update(Ref<Json> message);
};
