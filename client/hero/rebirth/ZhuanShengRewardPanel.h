#pragma once

#include "client/ui/BasePanel.h"

class HeroStarComponent;

/// After a rebirth: the new badge, what it brings, and its rewards.
class PANEL(ZhuanShengRewardPanel, "UI/HeroPanel/ZhuanShengTaskPanel/ZhuanShengRewardPanel") ZhuanShengRewardPanel
    : public BasePanel {
public:
    CHILD Ref<Widget> rewardGroup;
    CHILDREN(8) RefList<Node> descs = NewList();  // from the first rebirth on
    // What only the first, the second and the third bring.
    CHILD Ref<Node> desc150;
    CHILD Ref<Node> desc160;
    CHILD Ref<Node> desc170;
    CHILD Ref<HeroStarComponent> heroStar;
    std::string dropReward;

    void OnStart() override;

private:
    void ShowRewards();
};
