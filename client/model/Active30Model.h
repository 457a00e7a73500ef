#pragma once

#include "engine/prelude.h"

class Active15Vo;

/// The 30-day event.
class Active30Model : public Object {
public:
    KEY("startTime") int64_t startTime = 0;
    KEY("nowTime") int64_t nowTime = 0;
    KEY("nowDay") int nowDay = 1;
    RefList<Active15Vo> cells = NewList();

    void Update(Ref<Json> message);
    Ref<Active15Vo> GetActive(int id);
    /// Whole days since the start.
    float OverDay();
};
