#pragma once

#include "engine/prelude.h"

/// The rewards of the first recharge, one a day.
// TODO: list the days and claim today's reward.
class ShouChongComponent : public Component {
public:
    /// The last claim was on an earlier day of the server's calendar.
    static bool CheckTime();
};
