/*
 * Holds an attribute's label and its gain, which Create sets and OnFrame rolls into place.
 */
#pragma once

#include "engine/prelude.h"

/// What one attribute gained, below the gain in power.
class TEMPLATE("UI/GameLevelPanel/ShuXingUpTip") ShuXingUpTip : public Component {
public:
    CHILD Ref<Label> txtShuXing;
    CHILD Ref<Label> txtNumber;
    CHILD Ref<Node> bg;
    int attType = 0;
    int addValue = 0;
    bool ifUpdate = false;
    // Seconds rolled so far; a second Create does not reset it.
    float nowSpeedIndex = 0;

    void Create(int attType, int addValue, bool showBg);

    void OnFrame() override;

private:
    void ShowNumber(int64_t number);
};
