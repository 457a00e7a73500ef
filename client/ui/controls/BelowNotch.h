#pragma once

#include "engine/prelude.h"

/// Moves its node down by the height of the phone's notch, as the resource bar does.
class BelowNotch : public Component {
public:
    void OnCreate() override;
};
