#pragma once

#include "engine/prelude.h"

/// Shows how many frames a second the game makes.
class FPSShow : public Component {
public:
    CHILD Ref<Label> txtFps;
    float updateInterval = 0.5f;
    float lastInterval = 0;
    float frames = 0;
    float fps = 0;

    void OnStart() override;
    void OnFrame() override;
};
