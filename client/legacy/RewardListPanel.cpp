/*
 * Merges a reward text into rows and shows them; rows of an earlier call are destroyed first, or
 * both lists would show together.
 */
#include "client/legacy/RewardListPanel.h"

#include "client/ui/rewards/BattleResultBar.h"
#include "client/ui/rewards/RewardRows.h"

void RewardListPanel::ShowRewards(const std::string& rewards) {
    if (rows)
        for (const Ref<BattleResultBar>& row : *rows) row->GetNode()->Destroy();
    dropReward = rewards;
    rows = RewardRows::Show(RewardRows::Merge(rewards), "UI/BattlePanel/ResultPanel/BattleResultBar1",
                            rewardGroup->GetNode(), false);
}
