#pragma once

#include "engine/prelude.h"

/// Marks the shadow below a figure.
class HeiDi : public Component {
public:
    Ref<ClipPanel> panel;  // for templates that give it one of its own
};
