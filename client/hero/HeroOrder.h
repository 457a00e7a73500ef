#pragma once

#include "engine/prelude.h"

class HeroVo;

/// The orders in which lists show heroes, by quality, stars and template: below 0 when the first comes first. The
/// material hero is worth least.
class HeroOrder {
public:
    static int BestFirst(Ref<HeroVo> a, Ref<HeroVo> b);
    /// As material is offered.
    static int CheapestFirst(Ref<HeroVo> a, Ref<HeroVo> b);
};
