#pragma once

#include "engine/prelude.h"

/// The lucky boxes.
class XinYunBoxModel : public Object {
public:
    KEY("a") int boxNums = 0;  // to be opened
    KEY("b") int getBoxNums = 0;
    KEY("c") int64_t startTime = 0;
    KEY("d") int64_t endTime = 0;

    /// Message 3001.
    READS_KEYS void Update(Ref<Json> message);
};
