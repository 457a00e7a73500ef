#pragma once

#include "engine/prelude.h"

/// The continuous challenge: boss fights in a row along the stage map. `DataPool::lianXuTiaoZhanTime` counts them and
/// changes only here.
class BossSeries {
public:
    /// The fights still to come, one that is under way included. Below 1 no challenge runs.
    static int Left();
    static void Start(int fights);
    /// The heroes have met the next enemies.
    static void CountDown();
    /// The player or a tutorial stops it; the count goes on showing 0.
    static void Cancel();
    /// Something else came in its way.
    static void End();
};
