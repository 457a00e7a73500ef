#pragma once

#include "engine/prelude.h"

/// A number that rolls up to the gold that was won.
class ResultGoldFly : public Component {
public:
    float changeTime = 0.1f;
    float totalTime = 0.8f;
    CHILD Ref<Label> txtGoldNum;
    int nowNum = 0;
    int toNum = 0;
    float startTime = 0;
    float originTime = 0;

    void Create(int goldNum);

    void OnFrame() override;
};
