#pragma once

#include "engine/prelude.h"

/// Lies over a panel that opened by itself: whoever was tapping on must not buy what happens to stand there. It goes
/// once the finger has rested for half a second, however long that takes.
class TEMPLATE("UI/PublicPanel/TapShield") TapShield : public Component {
public:
    static void Cover(Ref<Node> panel);

    void OnFrame() override;

private:
    float quiet = 0;  // seconds
};
