#pragma once

#include "client/ui/BasePanel.h"

class BattleResultBar;

/// The base of panels that show nothing but rewards, five in a row.
class RewardListPanel : public BasePanel {
public:
    CHILD Ref<Widget> rewardGroup;
    std::string dropReward;

protected:
    void ShowRewards(const std::string& rewards);

private:
    RefList<BattleResultBar> rows;
};
