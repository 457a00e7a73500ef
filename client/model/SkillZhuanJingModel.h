#pragma once

#include "client/model/UnlockTask.h"

/// The mastery of skills; all ids are hero templates.
class SkillZhuanJingModel : public Object {
public:
    KEY("tasks", ReadUnlockTasks) RefList<Active7Vo> tasks = NewList();
    KEY("heroId") int heroId = -1;                    // whose task runs
    KEY("heroIds") Ref<List<int>> heros = NewList();  // masters

    /// Message 1127.
    READS_KEYS void Update(Ref<Json> message);
};
