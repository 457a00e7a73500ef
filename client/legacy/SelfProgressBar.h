#pragma once

#include "engine/prelude.h"

/// A bar with its value in words, and what it would be after a choice.
class SelfProgressBar : public Component {
public:
    int maxValue = 100;
    int nowValue = 0;
    int startSize = 20;  // the bar's width at 0
    CHILD Ref<Sprite> imgBar;
    CHILD_OR_NONE Ref<Sprite> imgDi;
    CHILD_OR_NONE Ref<Label> txtProgress;
    CHILD_OR_NONE Ref<Sprite> imgPre;

    void SetValue(int value, int maxValue, bool percent, int maxWidth);
    void SetPre(int value);

    void OnStart() override;
};
