#pragma once

#include "client/core/EventCenter.h"

/// A picture that flies straight from one place in the world to another.
class TEMPLATE("UI/FlyEffect") FlyEffect : public Component {
public:
    CHILD Ref<Image> tex;
    float waitTime = 0.1f;
    Vector3 from;
    Vector3 delta;  // of a fixed step
    float duration = 0;
    float startTime = 0;
    CallBackFunctionWithObject cb;
    Value param;
    bool start = false;

    void Create(Ref<Picture> texture, float duration, Vector3 from, Vector3 to,
                CallBackFunctionWithObject callback = nullptr, Value param = {});

    void OnFixedStep() override;
};
