/*
 * Answers questions about chains and progress by joining two sources: the static table says which
 * steps exist, and the model's entries say how far the player is. Nothing is kept between calls,
 * so an answer reflects the model at that moment.
 */
#include "client/tasks/achievements/Achievements.h"

#include "client/config/StaticAchievementPool.h"
#include "client/config/StaticDataPool.h"
#include "client/model/ChengJiuModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

namespace {
RefList<StaticAchievementVo> ChainOf(const Ref<StaticAchievementVo>& step) {
    return Tables().staticAchievementPool->GetStaticDataVoByType(step->type);
}
}

int Achievements::ProgressOf(Ref<StaticAchievementVo> step) {
    Ref<ChengJiuVo> entry = Data().chengjiuModel->GetActive(step->id);
    return entry ? entry->num : 0;
}

bool Achievements::IsReached(Ref<StaticAchievementVo> step) {
    Ref<ChengJiuVo> entry = Data().chengjiuModel->GetActive(step->id);
    // Without an entry a step is not reached, even if its target were 0.
    return entry && entry->num >= step->targetNum;
}

Ref<StaticAchievementVo> Achievements::After(Ref<StaticAchievementVo> step) {
    RefList<StaticAchievementVo> chain = ChainOf(step);
    // In a chain of 3, the step at index 1 gives next = 2 and so the last step; the step at index
    // 2 gives 3, which is past the end, and the result is null.
    const int next = chain->IndexOf(step) + 1;
    return next < chain->Count() ? chain->At(next) : nullptr;
}

Ref<StaticAchievementVo> Achievements::FinalOf(Ref<StaticAchievementVo> step) { return ChainOf(step)->Last(); }

RefList<List<Ref<StaticAchievementVo>>> Achievements::ChainsOf(int group) {
    RefList<List<Ref<StaticAchievementVo>>> chains = NewList();
    RefList<StaticAchievementVo> steps = Tables().staticAchievementPool->GetStaticDataVoByGroup(group);
    for (const Ref<StaticAchievementVo>& step : *steps) {
        // A chain gets its first step as soon as it is added, so First() has something to return.
        // Steps of types 4, 7, 4 become two chains: both steps of type 4, then the one of type 7.
        RefList<StaticAchievementVo> chain =
            chains->Find([&](const auto& known) { return known->First()->type == step->type; });
        if (!chain) {
            chain = NewList();
            chains->Add(chain);
        }
        chain->Add(step);
    }
    return chains;
}
