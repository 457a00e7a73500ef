#pragma once

#include "engine/prelude.h"

/// The discount boxes of the special-offer event.
class TeHuiModel : public Object {
public:
    KEY("a") Ref<List<int>> rewardIds = NewList();  // taken
    KEY("b") Ref<List<int>> todayCzs = NewList();   // bought today
    KEY("c") int64_t startTime = 0;
    KEY("d") int64_t endTime = 0;

    /// Message 3002.
    READS_KEYS void Update(Ref<Json> message);
};
