#pragma once

#include "engine/prelude.h"

class Active15Vo;

/// The 15-day event.
class Active15Model : public Object {
public:
    KEY("startTime") int64_t startTime = 0;
    KEY("nowTime") int64_t nowTime = 0;
    KEY("nowDay") int nowDay = 1;
    RefList<Active15Vo> cells = NewList();

    void Update(Ref<Json> message);
    Ref<Active15Vo> GetActive(int id);
    /// The day, and 15 at most.
    int OverDay();
    /// Three days after the last task, which are left to claim rewards.
    int64_t EndTime();
};
