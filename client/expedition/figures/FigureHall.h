#pragma once

#include "engine/prelude.h"

class EndlessScrollView;
class LaXiangVo;
class SkillAttributeVo;
class StaticHeroVo;
class StaticLaXiangVo;

/// The rules of figures, and what the hall's panels draw alike.
class FigureHall {
public:
    static constexpr int TopGrade = 15;

    static Ref<LaXiangVo> StateOf(Ref<StaticLaXiangVo> row);
    /// How many of the figure's items are in the bag.
    static int Items(Ref<StaticLaXiangVo> row);
    static bool CanActivate(Ref<StaticLaXiangVo> row);
    static bool CanBreakThrough(Ref<StaticLaXiangVo> row);
    static float BreakthroughBonus(Ref<SkillAttributeVo> entry, Ref<LaXiangVo> figure);
    /// The hero whose figure an item raises; none for any other item.
    static Ref<StaticHeroVo> HeroOfItem(int itemId);

    static void ShowCoins(Ref<Label> label);
};
