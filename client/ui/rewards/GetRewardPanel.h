#pragma once

#include "client/ui/BasePanel.h"

class BattleResultBar;

/// What the last request brought, in rows of five. The player closes it, then the icons fly to their places.
class PANEL(GetRewardPanel, "UI/PublicPanel/GetRewardPanel") GetRewardPanel : public BasePanel {
public:
    std::string dropReward;
    CHILD Ref<Widget> rewardGroup;
    RefList<BattleResultBar> bars = NewList();
    CHILD Ref<Widget> imgZhanDouShengLi;  // the title
    CHILD Ref<Node> groupBtm;
    CHILD Ref<Node> scroller;
    CHILD Ref<Widget> bg;
    CHILD Ref<Label> txtItemNum;
    CHILD Ref<Label> txtJiaYuanJingYan;
    CHILD Ref<Label> txtLaXiangNum;
    int rewardNum = 0;
    bool laxiangBl = false;

    /// Opens it for the last result. While it still shows others, this one joins them.
    static void ShowResult();

    void SuperAwake() override;
    void ClosePanel() override;
    void Remove() override;
    void ShowView();
    /// Shows the last result once more.
    void DirectShowView();
    void ShowLaXiangNum();
    void SuccessTip(Value);

private:
    void ShowRewards();
};
