#pragma once

#include "engine/prelude.h"

class Active7Vo;

/// The seven-day event.
class Active7Model : public Object {
public:
    KEY("startTime") int64_t startTime = 0;
    KEY("nowDay") int nowDay = 1;
    KEY("endTime") int64_t endTime = 0;
    KEY("als") RefList<Active7Vo> cells = NewList();

    READS_KEYS void Update(Ref<Json> message);
    Ref<Active7Vo> GetActive(int id);
    /// Today's day of the event, as the clock tells it and never beyond the table's last; 0 without a table.
    int OverDay();
};
