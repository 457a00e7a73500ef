#pragma once

#include "engine/prelude.h"

/// The size, in units, that lists fit their windows to.
class AdaptiveUI : public Component {
public:
    static constexpr int ManualWidth = 720;
    static constexpr int ManualHeight = 1280;

    static int width;
    static int height;
    static float manualHeight;

    void AdaptiveResetUI();
    void ScreenSizeChanged();

    void OnCreate() override;
};
