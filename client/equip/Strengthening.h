#pragma once

#include "engine/prelude.h"

class EquipVo;
class StaticStrengPriceVo;

/// What it costs to strengthen a piece. No piece grows beyond the player's level.
class Strengthening {
public:
    /// In whole percent, by the player's VIP level.
    static int Discount();
    /// The row of the piece's next level; none at the end of the table.
    static Ref<StaticStrengPriceVo> NextPrice(Ref<EquipVo> piece);
    static bool IsAtCap(Ref<EquipVo> piece);
    /// Of the next level, after the discount; 0 at the end of the table.
    static float Cost(Ref<EquipVo> piece);
    /// What one-key strengthening shows: the levels up to the first that the gold does not cover, that one included.
    static int64_t OneKeyPreview(Ref<EquipVo> piece);
    /// How many levels one-key strengthening asks for. It is an estimate from the next level's price alone; the
    /// server stops where the gold ends.
    static int OneKeyLevels(Ref<EquipVo> piece);
};
