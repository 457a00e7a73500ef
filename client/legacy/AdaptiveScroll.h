#pragma once

#include "engine/prelude.h"

/// Lets the window of a panel grow with the adapted width of the screen.
class AdaptiveScroll : public Component {
public:
    Ref<ClipPanel> uiPanel;
    Region authoredClip;

    void AdaptiveResetUI();

    void OnCreate() override;
    void OnStart() override;
};
