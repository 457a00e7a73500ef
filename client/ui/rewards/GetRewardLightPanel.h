#pragma once

#include "client/ui/BasePanel.h"

class BattleResultBar;

/// Rewards that show for a moment and fly away by themselves.
class PANEL(GetRewardLightPanel, "UI/PublicPanel/GetRewardLightPanel") GetRewardLightPanel : public BasePanel {
public:
    std::string dropReward;
    CHILD Ref<Widget> rewardGroup;
    CHILD Ref<Widget> band;  // the shade behind the rows
    float flyTime = 0.3f;

    void Create(std::string drop);
    void ItemFly(Value bars);
    void DestroyPanel(Value);

private:
    RefList<BattleResultBar> standing = NewList();
};
