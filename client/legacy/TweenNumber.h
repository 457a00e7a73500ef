#pragma once

#include "engine/prelude.h"

/// Rolls the number of a label up to another one in a second and a half.
class TweenNumber : public Component {
public:
    Ref<Label> txtNumber;
    int startNumber = 0;
    int endNumber = 0;
    float lastTime = 0;
    float cdTime = 0;  // seconds for one

    static void Begin(Ref<Label> label, int start, int end);
    void Create(Ref<Label> label, int start, int end);

    void OnFrame() override;
};
