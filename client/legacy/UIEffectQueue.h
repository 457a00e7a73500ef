#pragma once

#include "engine/prelude.h"

/// Keeps its node's effect or figure in front of a widget, or behind it.
class UIEffectQueue : public Component {
public:
    Ref<Widget> basewidget;  // its own node's, when the template names no other
    int rendererOffset = 0;  // in render queues; 0 is right in front of it
    bool runOnce = false;

    void OnFrame() override;
};
