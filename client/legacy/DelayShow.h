#pragma once

#include "client/core/TimeLine.h"

/// Switches a component on some time after it was shown.
class DelayShow : public Component {
public:
    Ref<Component> component;
    float delay = 0;

    void OnEnable() override;

private:
    void Show(Value);
};
