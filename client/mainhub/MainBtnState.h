#pragma once

#include "engine/prelude.h"

/// The name plate of a feature on the main screen.
class TEMPLATE("UI/MainPanel/MainBtnState") MainBtnState : public Component {
public:
    CHILD Ref<Sprite> imgDi;
    CHILD Ref<Sprite> imgIcon;
    CHILD Ref<Label> text;

    void SetStateOpen(bool bl);
};
