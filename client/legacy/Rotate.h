#pragma once

#include "engine/prelude.h"

/// Turns its node about the upright axis.
class Rotate : public Component {
public:
    Vector3 angle;  // degrees

    void OnStart() override;
    void OnFrame() override;
};
