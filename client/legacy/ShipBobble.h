#pragma once

#include "engine/prelude.h"

/// Rocks its node like a ship at anchor.
class ShipBobble : public Component {
public:
    Vector3 mOffset;  // so that two ships don't rock alike
    Vector2 mTime;

    void OnStart() override;
    void OnFrame() override;
};
