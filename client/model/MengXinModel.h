#pragma once

#include "engine/prelude.h"

/// The rebates for newcomers: rows that were claimed and rows that were paid for.
class MengXinModel : public Object {
public:
    KEY("a") Ref<List<int>> todayRewardIds = NewList();
    KEY("b") Ref<List<int>> todayCzs = NewList();
    KEY("c") int64_t startTime = 0;
    KEY("d") int64_t endTime = 0;
    KEY("e") Ref<List<int>> xfRewardIds = NewList();  // by the amount that had to be spent
    KEY("f") int xiaofeiRmb = 0;
    KEY("g") Ref<List<int>> kfRewardIds = NewList();
    KEY("h") Ref<List<int>> kfCzs = NewList();

    /// Message 3003.
    READS_KEYS void Update(Ref<Json> message);
};
