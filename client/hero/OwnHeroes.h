#pragma once

#include "engine/prelude.h"

class HeroVo;

/// All heroes of the player: those in the roster, and those who left it to assist.
class OwnHeroes {
public:
    /// None when the player has no hero of this index.
    static Ref<HeroVo> Find(int index);
    /// The present record of a hero, since a relink replaces all. One who left the roster stays as last seen.
    static Ref<HeroVo> Current(Ref<HeroVo> hero);
};
