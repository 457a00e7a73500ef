/*
 * Cuts each result to its first "#" entry and shows it after those in dropReward.
 */
#include "client/events/LuckyBoxGetRewardPanel.h"

void LuckyBoxGetRewardPanel::Init(int num) { maxNum = num; }

void LuckyBoxGetRewardPanel::AddReward(std::string reward) {
    std::string first = Text::Split(reward, "#")[0];
    ShowRewards(dropReward.empty() ? first : dropReward + "#" + first);
}
