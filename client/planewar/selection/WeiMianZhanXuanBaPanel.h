#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class SelectGroup;
class WeiMianZhanXuanBaBar;
class WeiMianZhanXuanBaBox;

/// The selection: today's opponents as a carousel of cards, the player's score and the boxes for his first challenges.
class PANEL(WeiMianZhanXuanBaPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanXuanBaPanel/WeiMianZhanXuanBaPanel") WeiMianZhanXuanBaPanel
    : public BasePanel {
public:
    CHILD Ref<Node> boxLeft;
    CHILD Ref<Node> boxRight;
    CHILD Ref<Node> btnRank;
    CHILD Ref<Node> btnTip;
    CHILD Ref<Node> btnVS;
    CHILD Ref<Node> boxTiaoZhan;  // the card nearest to it is in focus
    CHILD Ref<Label> txtChallengeTime;
    CHILD Ref<Label> txtChallengeTime1;
    CHILD Ref<Label> txtTodayJiFen;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<EndlessScrollView> scrollView;
    CHILDREN(3) RefList<WeiMianZhanXuanBaBox> boxes = NewList();
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Sprite> imgProgress;
    CHILD Ref<SelectGroup> selectGroupsmall;
    CHILD Ref<SelectGroup> selectGroupBig;
    CHILD Ref<Node> btnRankBenFu;
    CHILDREN(10) RefList<Node> objYiTiaoZhan = NewList();  // the marks of the opponents who were challenged
    bool spring = false;                                   // the carousel is gliding
    int nowIndex = 0;
    bool battled = false;  // since the challenge opened
    bool ifStart = true;   // nothing was drawn yet
    int lastIndex = 0;

    void ShowView(Value);
    void BattleData(Value);
    /// After a challenge the next opponent comes into focus.
    void PnClose(Value closed);
    void BtnClick(Ref<Node> clicked);
    void CallBackClickCircle(int index);
    void SpringOnStarted(Value);
    void SpringOnFinished(Value);

    void OnStart() override;

private:
    RefList<WeiMianZhanXuanBaBar> Cards();
    void ShowProgress();
    void FocusFirstUnbeaten();
    void ShowPlace();
    void TurnPage(int pages);
    void Challenge();
};
