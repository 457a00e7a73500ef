#include "client/planewar/finals/WeiMianZhanEmailRewardPanel.h"

#include "client/battle/BattleResultBar.h"
#include "client/core/constants/ResourceType.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/ui/rewards/Reward.h"

namespace {
/// The stakes' two currencies count as one reward each, whatever ids they come with.
Ref<List<std::string>> MergedEntries(const std::string& text) {
    std::vector<Reward> rewards = Reward::ParseWhole(text);
    for (Reward& reward : rewards)
        if (reward.type == ResourceType::DROP_RMB || reward.type == ResourceType::DROP_XUEJING)
            reward.id = -reward.type;
    Ref<List<std::string>> entries = NewList();
    for (const Reward& reward : Reward::Merge(rewards)) entries->Add(reward.ToText());
    return entries;
}
}

void WeiMianZhanEmailRewardPanel::SuperAwake() {
    battleResultBar->GetNode()->Active(false);
    txtDesc->SetText("");
}

void WeiMianZhanEmailRewardPanel::Create(std::string desc) { txtDesc->SetText(desc); }

void WeiMianZhanEmailRewardPanel::OnStart() {
    battleResultBar->GetNode()->Active(true);
    battleResultBar->Create(MergedEntries(Data().tipData->param2), false);
}
