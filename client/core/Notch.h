#pragma once

#include "engine/prelude.h"

/// The strip at the top of the screen that the device's notch covers.
class Notch {
public:
    /// Where the device keeps the height that it told or the player chose.
    static inline const std::string Key = "NotichHeight";

    /// 0 without a height that makes sense.
    static float StoredHeight();
    /// From now on all screens keep this height free; a number of any kind.
    static void Choose(Value height);
};
