#pragma once

#include "client/ui/rewards/RewardListPanel.h"

/// What the opened lucky boxes held, as the results arrive.
// TODO: merge the results as they arrive, and its own layout.
class TEMPLATE("UI/LuckyBoxPanel/LuckyBoxGetRewardPanel") LuckyBoxGetRewardPanel : public RewardListPanel {
public:
    int maxNum = 0;

    /// How many results will come.
    void Init(int num);
    void AddReward(std::string reward);
};
