#pragma once

#include "engine/prelude.h"

class SimpleHeroVo;
class HeroIcon;

/// What chat, friend lists and rankings show alike of another player.
class PlayerLook {
public:
    /// A hero whom the table lacks leaves the old head.
    static void ShowHead(Ref<Image> head, int templateId);
    /// Fills the icons in order, without the main character and without stars. Those left over are hidden.
    static void ShowHeroes(RefList<HeroIcon> icons, RefList<SimpleHeroVo> heroes);
    /// Whether the name gets the team's badge; the last of the member list never does.
    static bool IsTeamMate(std::string name);
};
