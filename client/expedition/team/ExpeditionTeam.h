#pragma once

#include "engine/prelude.h"

class HeroVo;
class StaticHeroVo;
class YuanZhengHeroCell;

/// Reads the team's parallel lists by a hero's index. Whom a list does not reach counts as fallen and unknown.
class ExpeditionTeam {
public:
    static constexpr int Size = 18;
    static constexpr int FullLife = 100;

    /// In percent.
    static int Life(int index);
    static int LastLife(int index);
    static bool Lives(int index);
    static int Power(int index);
    static Ref<StaticHeroVo> RowOf(int index);
    /// The same, or a stand-in for a member who is gone. None for who is no member.
    static Ref<HeroVo> Member(int index);
    /// Somebody who lives could take an empty place or that of a fallen hero.
    static bool CanImproveFormation();
    static void ShowFormation(RefList<YuanZhengHeroCell> cells);
};
