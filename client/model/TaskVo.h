#pragma once

#include "engine/prelude.h"

/// How often a task was done.
class TaskVo : public Object {
public:
    KEY("taskId") int taskId = 0;
    KEY("times") int complateTimes = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// A daily task or daily chest.
class EveryDayTaskVo : public TaskVo {};

/// An old achievement.
class AchievementVo : public TaskVo {};
