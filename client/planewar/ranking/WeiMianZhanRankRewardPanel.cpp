/*
 * Fills the eleven reward bands once at the start: `ShowBand` looks up the row for a band's first
 * rank and spreads its rewards over the cells the template provides.
 */
#include "client/planewar/ranking/WeiMianZhanRankRewardPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticWeiMianZhanRankRewardPool.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

namespace {
/// Cells that the reward does not fill are hidden.
void ShowBand(const Ref<Node>& band, int rank) {
    Ref<StaticWeiMianZhanRankRewardVo> row = Tables().staticWeiMianZhanRankRewardPool->GetStaticDataVo(rank);
    std::vector<Reward> rewards = Reward::ParseAll(row ? row->reward : "");
    RefList<DropItem> cells = band->GetBelow<DropItem>();
    // With five cells and three rewards, the first three are filled and the last two hidden.
    // Rewards beyond the number of cells are not shown.
    for (int i = 0; i < cells->Count(); ++i) {
        cells->At(i)->GetNode()->Active(i < std::ssize(rewards));
        if (i < std::ssize(rewards)) cells->At(i)->Create(rewards[i].ToText(), false);
    }
}
}

void WeiMianZhanRankRewardPanel::OnStart() {
    // The number is the first rank of a band, which reaches to the one before the next: `itemObj4`
    // stands for ranks 4 to 10, `itemObj11` for 1001 and below.
    const std::pair<Ref<Node>, int> bands[] = {{itemObj1, 1},   {itemObj2, 2},    {itemObj3, 3},    {itemObj4, 4},
                                               {itemObj5, 11},  {itemObj6, 31},   {itemObj7, 51},   {itemObj8, 101},
                                               {itemObj9, 301}, {itemObj10, 501}, {itemObj11, 1001}};
    for (const auto& [band, firstRank] : bands) ShowBand(band, firstRank);
}
