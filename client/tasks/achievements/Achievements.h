#pragma once

#include "engine/prelude.h"

class StaticAchievementVo;

/// Achievements that count the same thing form a chain, in the order of their table.
class Achievements {
public:
    /// 0 while the server has told nothing of that step.
    static int ProgressOf(Ref<StaticAchievementVo> step);
    static bool IsReached(Ref<StaticAchievementVo> step);
    /// None at the end of the chain.
    static Ref<StaticAchievementVo> After(Ref<StaticAchievementVo> step);
    static Ref<StaticAchievementVo> FinalOf(Ref<StaticAchievementVo> step);
    /// The chains of a tab, in the order of their first steps.
    static RefList<List<Ref<StaticAchievementVo>>> ChainsOf(int group);
};
