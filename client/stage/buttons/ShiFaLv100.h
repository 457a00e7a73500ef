#pragma once

#include "engine/prelude.h"

/// A hint on the cast rate that slides out at a touch, and back after two seconds or at the next.
class ShiFaLv100 : public Component {
public:
    CHILD Ref<Node> btnShiFa;
    CHILD Ref<TweenPosition> tw;
    bool bl = false;  // it is out

    void BtnClick(Ref<Node> clicked);
    void SlideBack(Value);

    void OnStart() override;
};
