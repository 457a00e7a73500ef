#pragma once

#include "client/ui/rewards/Reward.h"

class StaticJjcVo;

/// What the arena's screens draw alike.
class ArenaLook {
public:
    static Ref<StaticJjcVo> TierOf(int score);
    /// The medal and the name of a tier; nothing for none.
    static void ShowTier(Ref<Image> medal, Ref<Label> name, Ref<StaticJjcVo> tier);
    /// The rewards of a result, equal ones summed, without the player's experience.
    NOT_FOR_SCRIPTS static std::vector<Reward> Totals(const std::string& rewards);
};
