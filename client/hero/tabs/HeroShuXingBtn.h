#pragma once

#include "engine/prelude.h"

/// An attribute's row that explains the attribute while it is held.
class HeroShuXingBtn : public Component {
public:
    int type = 0;  // as `HeroShuXingDescPanel` counts them

    void OnPress(bool pressed);
    void OnStart() override;

private:
    void Press(Ref<Node>, bool down);
};
