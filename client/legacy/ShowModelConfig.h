#pragma once

#include "engine/prelude.h"

/// Keeps a light turned as it was while its model turns.
class ShowModelConfig : public Component {
public:
    Ref<Node> lightTs;
    float qt = 0;  // how the light was turned in the world

    void OnStart() override;
    void OnFrame() override;
};
