/*
 * Shows what a claimed mail gave: the reward bar stays hidden and the text empty until OnStart
 * merges the rewards from the shared tip data into the bar and Create sets the text.
 */
#include "client/planewar/finals/WeiMianZhanEmailRewardPanel.h"

#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/ui/rewards/BattleResultBar.h"
#include "client/ui/rewards/RewardRows.h"

void WeiMianZhanEmailRewardPanel::SuperAwake() {
    battleResultBar->GetNode()->Active(false);
    txtDesc->SetText("");
}

void WeiMianZhanEmailRewardPanel::Create(std::string desc) { txtDesc->SetText(desc); }

void WeiMianZhanEmailRewardPanel::OnStart() {
    battleResultBar->GetNode()->Active(true);
    battleResultBar->Create(RewardRows::Merge(Data().tipData->param2), false);
}
