#pragma once

#include "engine/prelude.h"

class HeroVo;

/// The orders in which lists show heroes: below 0 when the first comes first. Heroes are compared by the first of an
/// order's keys in which they differ.
class HeroOrder {
public:
    /// By quality, stars and template. The material hero is worth least.
    static int BestFirst(Ref<HeroVo> a, Ref<HeroVo> b);
    /// As material is offered.
    static int CheapestFirst(Ref<HeroVo> a, Ref<HeroVo> b);
    /// As bond points are taken: the grade counts before the stars.
    static int LeastGrownFirst(Ref<HeroVo> a, Ref<HeroVo> b);
    /// For a formation: who is awakened, and how far he has grown, counts before the stars.
    static int ReadiestFirst(Ref<HeroVo> a, Ref<HeroVo> b);
    /// Then the best.
    static int MainRoleFirst(Ref<HeroVo> a, Ref<HeroVo> b);
    /// Those whom the team sent against a boss, then the highest quality.
    static int AppointedFirst(Ref<HeroVo> a, Ref<HeroVo> b);

    // By power, the last two among equals only.
    static int StrongestFirst(Ref<HeroVo> a, Ref<HeroVo> b);
    static int HighestGradeFirst(Ref<HeroVo> a, Ref<HeroVo> b);
    static int MostStarsFirst(Ref<HeroVo> a, Ref<HeroVo> b);
};
