#pragma once

#include "engine/prelude.h"

/// The seven-day pack, one reward a day.
// TODO: sell the pack, list the days and claim today's reward.
class QiRiComponent : public Component {
public:
    /// The last claim was on an earlier day of the server's calendar.
    static bool CheckTime();
};
