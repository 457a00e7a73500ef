#pragma once

#include "engine/prelude.h"

class HeroVo;

/// For panels whose arrows go round a formation.
class HeroPaging {
public:
    /// Its heroes in the order of their slots, in a new list.
    static RefList<HeroVo> Formation(int sysId);
    /// The hero `step` places from `position`, round the ends; none in an empty list. From -1, where a hero outside the
    /// formation stands, the way leads to the first or the last.
    static Ref<HeroVo> Beside(RefList<HeroVo> heroes, int position, int step);
};
