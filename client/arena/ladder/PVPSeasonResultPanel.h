#pragma once

#include "client/ui/BasePanel.h"

class DropItem;

/// The end of a season: where the player stood, where he starts again, and the reward.
class PANEL(PVPSeasonResultPanel, "UI/PVPPanel/PVPSeasonResultPanel") PVPSeasonResultPanel : public BasePanel {
public:
    CHILD Ref<Label> txtJiFen0;
    CHILD Ref<Label> txtJiFen1;
    CHILD Ref<Node> btnGet;
    CHILD Ref<Widget> rewardGroup;
    CHILD Ref<Image> imgRank0;
    CHILD Ref<Image> imgRank1;
    CHILD Ref<Label> imgRankName0;
    CHILD Ref<Label> imgRankName1;
    RefList<DropItem> drops = NewList();  // for scripts
    std::string dropReward;

    void Show() override;
    void ClickBtn(Ref<Node> clicked);

    void OnStart() override;

private:
    void ShowRewards();
};
