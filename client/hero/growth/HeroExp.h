#pragma once

#include "engine/prelude.h"

class HeroVo;

/// The experience table's arithmetic, for the previews of a level-up.
class HeroExp {
public:
    /// Counting levels uses this row for all higher levels.
    static constexpr int LastCountedLevel = 200;

    /// How many levels a hero gains with this much experience, his own included. The count ends at a level that has no
    /// row or needs nothing.
    static int LevelsGained(int level, int64_t total);
    /// What he lacks to reach a level; 0 or less when he is there.
    static int64_t MissingTo(Ref<HeroVo> hero, int level);
    /// What `fed` gives to a hero of that level.
    static int64_t Worth(Ref<HeroVo> fed, int level);
};
