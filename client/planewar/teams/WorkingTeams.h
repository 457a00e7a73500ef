#pragma once

#include "engine/prelude.h"

class HeroVo;
class WarSlotIcon;

/// How the plane war's working teams (`WarTeams::PlaneWar`) come from the server and go back to it. The sign-up, the
/// challenge and the order of the teams all edit this one set.
class WorkingTeams {
public:
    static constexpr int PickerRows = 10;  // a picker shows at least so many

    /// Replaces them by the registered teams.
    static void Load();
    /// False before the server has told any team, also after a relink. Sending them then would wipe the real ones.
    static bool Loaded();
    static RefList<HeroVo> Heroes();
    /// Sends their order, by templates.
    static void SendOrder();
    /// Puts the hero into that slot of a team. The slot's former hero takes the place that he had, if any.
    static void Replace(int team, Ref<WarSlotIcon> slot, Ref<HeroVo> hero);
};
