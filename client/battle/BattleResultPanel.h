#pragma once

#include "client/ui/BasePanel.h"

class BattleHero;
class BattleResultBar;
class BattleRewardUpPanel;
class DropItem;
class GuideTipPanel;
class ScrollView;
class SelfCheckBox;

/// Victory or defeat, with the rewards, which fly to the top bar when it closes. It takes the battle screen with it.
/// The tutorial and the tip bubbles wait for it to close.
class PANEL(BattleResultPanel, "UI/BattlePanel/ResultPanel/BattleResultPanel") BattleResultPanel : public BasePanel {
public:
    CHILD Ref<Node> groupWin;
    CHILD Ref<Node> groupFail;
    CHILD Ref<Node> btnEquip;
    CHILD Ref<Node> btnHero;
    CHILD Ref<Node> btnMe;
    CHILD Ref<Node> btnGongLve;
    CHILD Ref<Node> btnQQ;
    CHILD Ref<Node> btnQQ2;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Label> txtCountDown;
    CHILD Ref<SelfCheckBox> groupCheck;  // not again today
    CHILD Ref<Widget> bg;
    Ref<Tween> twbg;
    CHILD Ref<Widget> rewardGroup;
    CHILD Ref<Node> groupBtm;
    CHILD Ref<ScrollView> scroller;
    CHILD Ref<Widget> imgZhanDouShengLi;
    CHILD Ref<Label> txtDropTitle;
    CHILD Ref<Image> imgHead;  // where there are no rewards
    CHILD Ref<Label> txtHead;
    CHILD Ref<GuideTipPanel> guideTip135;
    // A piece of the newcomer's suit is shown by itself first.
    CHILD Ref<Node> groupXinShouReward;
    CHILD Ref<Node> xinshouEftGroup;
    CHILD Ref<Sprite> xinShouRewardIcon;
    CHILD Ref<DropItem> xinShouRewardDrop;
    CHILD Ref<Node> eft;
    bool boxXinShou = false;  // it takes a touch

    bool ifWin = true;
    int battleType = 0;
    RefList<BattleHero> role = NewList();
    std::string dropReward;
    bool autoClose = false;
    double tm = 0;      // when the countdown began
    bool skip = false;  // the opener is going to close it at once
    RefList<BattleResultBar> bars = NewList();
    Ref<BattleRewardUpPanel> battleRewardUpPanel;

    /// The rewards are those in `DataPool::tipData`.
    void Create(bool ifWin, int battleType);
    /// The fighters for the statistics.
    void ShowInfo(RefList<BattleHero> role);
    void AddRewardUpPanel();
    void SendGuideTipPkt();
    /// Lets the rewards fly.
    void ShowEft();
    void Select(int);
    void SelectDisable();
    void BtnClick(Ref<Node> clicked);

    void SuperAwake() override;
    void OnStart() override;
    void OnFrame() override;
    void RemovePanel() override;
    void Remove() override;

private:
    void ShowView();
    void ShowRewards();
    void ShowNewcomerPiece();
    void ShowNewcomerEffect(Value second);
    void AllowNewcomerTouch(Value);
    void SettleEarlyTips();
    void LeaveBattleScreen();
};
