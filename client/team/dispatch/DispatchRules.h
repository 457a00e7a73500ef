#pragma once

#include "engine/prelude.h"

class HeroVo;
class StaticZuDuiTaskVo;
class ZuDuiTaskVo;

/// The states of a team's task, who may go on one, and the damage that the client expects of them.
class DispatchRules {
public:
    static constexpr int PartySize = 3;
    static constexpr int TeamShare = 30;  // shown as the team's damage of any party

    /// Nobody was sent yet.
    static bool IsOpen(Ref<ZuDuiTaskVo> task);
    static bool IsRunning(Ref<ZuDuiTaskVo> task);
    /// Its reward waits.
    static bool HasEnded(Ref<ZuDuiTaskVo> task);

    /// Owned heroes, then assisting ones, of quality S or better and not out on a task; never the main character.
    static RefList<HeroVo> FreeHeroes();
    /// Those of the indexes that the player has, owned or assisting.
    static RefList<HeroVo> HeroesOf(Ref<List<int>> indexes);
    static Ref<List<int>> IndexesOf(RefList<HeroVo> heroes);
    static Ref<List<int>> TemplatesOf(RefList<HeroVo> heroes);
    /// -1 when the table lacks the hero.
    static int TypeOfHero(int templateId);
    /// The first candidates who meet the types that the task needs, joined by the first of the others. Whoever is
    /// planned for a task stays out, so the party may be too small.
    static RefList<HeroVo> PickParty(Ref<ZuDuiTaskVo> task, RefList<HeroVo> candidates);

    static int RarityBonus(Ref<StaticZuDuiTaskVo> row, int templateId);
    /// For each type that the task needs, whether a hero of the party meets it. Nobody meets two.
    static Ref<List<bool>> TypesMet(Ref<ZuDuiTaskVo> task, Ref<List<int>> templates);
    static int TypeBonus(Ref<ZuDuiTaskVo> task, Ref<StaticZuDuiTaskVo> row, Ref<List<int>> templates);
    /// For rarities and types together.
    static int Bonus(Ref<ZuDuiTaskVo> task, Ref<StaticZuDuiTaskVo> row, Ref<List<int>> templates);
    /// "150 (+40)".
    static std::string DamageText(int base, int bonus);
    /// None, with a line in the log, when the table lacks the task.
    static Ref<StaticZuDuiTaskVo> Row(int taskId);
};
