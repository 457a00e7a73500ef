#pragma once

#include "engine/prelude.h"

/// Lies over a panel that opened by itself: whoever was tapping on must not buy what happens to stand there. It goes
/// once half a second has passed without a tap.
class TEMPLATE("UI/PublicPanel/TapShield") TapShield : public Component {
public:
    static void Cover(Ref<Node> panel);

    void OnFrame() override;

private:
    float quiet = 0, age = 0;  // seconds
};
