#pragma once

#include "engine/prelude.h"

class HeroVo;

/// For heroes who leave, for the collection hall or for good, and must not take their equipment along.
class Wardrobe {
public:
    /// One request for each piece.
    static void TakeAllOff(Ref<HeroVo> hero);
};
