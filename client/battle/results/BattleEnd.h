#pragma once

#include "engine/prelude.h"

class BattleModel;
class BattlePanel;

/// What follows each kind of battle: which result opens, what is revealed, which story goes on.
class BattleEnd {
public:
    static void Show(Ref<BattlePanel> stage);
    /// Tells the analytics who won, for the kinds that they follow.
    static void Report(Ref<BattleModel> battle);
    /// A boss of the stage map that the player challenged, as against an idle fight.
    static bool IsStageBoss(Ref<BattleModel> battle);

    /// Whether the player chose not to see this result. The choice holds until 05:00 UTC of the next day.
    static bool IsMuted(bool won, int battleType);
    static void Mute(bool won, int battleType, bool muted);
};
