#pragma once

#include "engine/prelude.h"

/// A hint about loadouts that slides in and leaves after a second.
class EquipConfigTip : public Component {
public:
    CHILD Ref<Label> txtDesc;
    Ref<Tween> tw;  // forward shows the strip

    void Create(std::string text);
    void Hide(Value = {});

    void OnCreate() override;
};
