#pragma once

#include "engine/prelude.h"

class LightBase;

/// The lights that belong to a figure's attacks.
class AttackLightConfig : public Component {
public:
    // Side by side: an animation and a light that goes with it.
    Ref<List<std::string>> animationNames = NewList();
    RefList<LightBase> lights = NewList();

    void PlayLight(std::string name);

    void OnDestroy() override;
};
