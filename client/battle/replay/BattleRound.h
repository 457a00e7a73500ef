#pragma once

#include "engine/prelude.h"

/// The rounds of a battle that is replayed, as the event `ShowBattleRound` tells them: "kind of battle|number".
class BattleRound {
public:
    /// Which round it is in a battle of this kind; 0 when another one is shown.
    static int Of(Value event, int battleType);
    static void ShowBanner(Ref<Node> parent, int number);
};
