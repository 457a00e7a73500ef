#pragma once

#include "engine/prelude.h"

class HeroVo;

/// The plan: the heroes that the player chose for his tasks and has not sent yet. It lives while the task panel does.
class ZuDuiTaskTaskTempData : public Object {
public:
    static Ref<ZuDuiTaskTaskTempData> instance;

    // The planned tasks, and the hero indexes of each at the same place.
    Ref<List<int>> ZuDuiTaskList = NewList();
    Ref<List<Ref<List<int>>>> ZuDuiTaskHeroList = NewList();

    /// Takes the place of the plan before it.
    ZuDuiTaskTaskTempData();
    /// Empties and drops the plan.
    static void ClearZuDuiTaskData();
    /// Whether there is a plan that counts on the hero.
    static bool Holds(Ref<HeroVo> hero);
    /// None when the task is not planned.
    static Ref<List<int>> PartyOf(int taskId);

    void ClearList();
    bool ToolFindIfHave(int heroIndex);
    void ToolClearOneSel(int taskId);
    /// Drops the first task that counts on the hero.
    void ToolClearOneHero(int heroIndex);
    void ToolThreeHeroId(int taskId, int h0, int h1, int h2);
    /// Plans the open tasks anew, in their order, for as long as the heroes last.
    void ToolCreateAllWaitHero();
    /// The rarer hero first.
    static int ToolSortHero(Ref<HeroVo> a, Ref<HeroVo> b);

private:
    int PlaceOfHero(int heroIndex);
    void RemoveAt(int place);
};
