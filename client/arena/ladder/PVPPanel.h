#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class EndlessScrollView;

/// The arena: the player's score and record, the daily chest, and the opponents whom he may challenge.
class PANEL(PVPPanel, "UI/PVPPanel/PVPPanel") PVPPanel : public BasePanel {
public:
    LIVES_WITH(Scene) static int lastJiFen;  // the score before the latest challenge

    CHILD Ref<Node> btnShop;
    CHILD Ref<Node> btnBuZhen;
    CHILD Ref<Node> btnDuanWei;
    CHILD Ref<Node> btnBox;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Label> txtLianShengJiangLi;
    CHILD Ref<Label> txtLianSheng;
    CHILD Ref<Label> txtBattleNum;
    CHILD Ref<Label> txtTime;  // fights towards the chest
    CHILD Ref<Node> btnFlesh;
    CHILD Ref<Label> txtFleshTime;
    CHILD Ref<Label> txtWin;
    CHILD Ref<Label> txtFail;
    CHILD Ref<Sprite> imgBox;
    CHILD Ref<Node> eftTrans;
    CHILD Ref<Image> imgRank;
    CHILD Ref<Label> txtRankName;
    CHILD Ref<Label> txtChallengeTime;
    CHILD Ref<Node> groupAdd;
    CHILD Ref<EndlessScrollView> myScroller;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD_OR_NONE Ref<Node> topPoint;
    Ref<List<int>> lianShengArray = NewList();
    int64_t shuaxinTime = 0;  // when other opponents are due
    bool shuaxin = false;     // they were asked for
    bool ifShowTime = false;
    std::string txtRankNameLast;  // the tier that the player knows of

    void Show(Value);
    void UpdateTime(Value);
    void ShowZhanLi(Value);
    /// For scripts.
    void ClickItem(Value);
    void ClosePVPResultPanel(Value);
    int64_t GetZhanLi();
    void ShowTime();
    void BtnClick(Ref<Node> clicked);
    /// Claims the chest.
    void OnTimeLineFunc(Value);
    void OnShuaXinConfirm(Value);
    void OnBuyConfirm(Value count);

    void SuperAwake() override;
    void OnFrame() override;
    void Remove() override;

private:
    void ShowRecord();
    void BuyAttempts();
    void BuyRefresh();
    void OpenChest();

    /// One challenge at a time: every row is locked until the server answers.
    void AwaitFight(Value);
    void OnBattle(Value message);
    void ShowOpponents(Value);

    OpenRequest chestClaim, challenging, refreshing;
};
