#pragma once

#include "client/model/UnlockTask.h"

/// The mastery of skills; all ids are hero templates.
class SkillZhuanJingModel : public Object {
public:
    KEY("tasks", ReadUnlockTasks) Ref<List<Ref<Active7Vo>>> tasks = New<List<Ref<Active7Vo>>>();
    KEY("heroId") int heroId = -1;                           // whose task runs
    KEY("heroIds") Ref<List<int>> heros = New<List<int>>();  // masters

    /// Message 1127.
    READS_KEYS void Update(Ref<Json> message);
};
