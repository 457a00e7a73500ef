#pragma once

#include "engine/prelude.h"

/// How far the player has come, as the hero screens ask it.
class HeroGates {
public:
    // The stages after which features open.
    static constexpr int EquipmentStage = 21;
    static constexpr int SkillStage = 35;

    static constexpr int RebirthLevel = 140;

    /// Tells the player which stage to clear.
    static void TipStage(int stage);
    static bool IsAwakened(int templateId);
    /// Whether the hero's name carries the awakening mark, lit or not.
    static bool ShowsAwakeningMark(int templateId);
};
