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
    void OnFrame() override;

private:
    // In pixels, in the frame before.
    int screenWidth_ = 0;
    int screenHeight_ = 0;
};
