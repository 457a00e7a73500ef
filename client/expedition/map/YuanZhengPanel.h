#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class YuanZhengEventBar;
class YuanZhengHeroCell;

/// The expedition: three lines of the maze, the formation with its wounds, and the ways to all else.
class PANEL(YuanZhengPanel, "UI/YuanZhengPanel/YuanZhengPanel") YuanZhengPanel : public BasePanel {
public:
    // At rest: the current line, the next, the one after it, and nothing. Their tweens move each one row on.
    CHILD Ref<YuanZhengEventBar> eventBar3;
    CHILD Ref<YuanZhengEventBar> eventBar2;
    CHILD Ref<YuanZhengEventBar> eventBar1;
    CHILD Ref<YuanZhengEventBar> eventBar0;
    Ref<TweenPosition> tp3;
    Ref<TweenPosition> tp2;
    Ref<TweenPosition> tp1;
    Ref<TweenPosition> tp0;
    Ref<TweenScale> ts3;
    Ref<TweenScale> ts2;
    Ref<TweenScale> ts1;
    Ref<TweenScale> ts0;
    bool firstInit = true;
    // Before a run.
    CHILD Ref<Node> groupStart;
    CHILD Ref<Node> btnConfig;
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> startPt;
    CHILD Ref<Node> peizhiPt;
    // The formation.
    CHILDREN(6) RefList<YuanZhengHeroCell> heros;
    CHILD Ref<Node> btnBuZhen;
    CHILD Ref<Node> buzhenPt;
    // The drawer.
    CHILD Ref<Node> groupButtons;
    CHILD Ref<Node> btnButtons;
    CHILD Ref<TweenPosition> buttonTp;
    CHILD Ref<Node> btnjiantoushang;
    CHILD Ref<Node> btnjiantouxia;
    CHILD Ref<Node> jiantouPt;   // a box is due
    CHILD Ref<Node> jiantouPt1;  // it was never opened
    Vector3 from;
    Vector3 to;
    bool ifUp = false;
    // The box of every hundred steps.
    CHILD Ref<Node> btnBox;
    CHILD Ref<Node> imgBox;
    CHILD Ref<Node> eftBox;
    CHILD Ref<Node> boxPt;
    CHILD Ref<Label> txtStep;

    CHILD Ref<Node> btnSaoDang0;
    CHILD Ref<Node> btnSaoDang1;
    CHILD Ref<Node> btnShop;
    CHILD Ref<Node> btnReward;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnInfo0;
    CHILD Ref<Node> btnBuff;
    CHILD Ref<Node> btnBack0;
    CHILD Ref<Label> txtCoin;
    CHILD Ref<Label> txtTime;

    void Show(Value);
    /// Lays the rows out at rest.
    void InitEventBar();
    /// Moves the map on by one line, once one is finished and nothing that tells of it is open any more. The event
    /// `YuanZhengEventBarUpdate` asks for that whenever such a panel has closed.
    void UpdateEventBar(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void BindRows(int nearest);
    /// The line shown is finished, and nothing of it is open.
    bool IsBehind();
    void CatchUp(Value);
    RefList<Tween> RowTweens();
    void ShowCoins(Value);
    void ShowBox();
    void AskToStart();
    void StartRun(Value);
    void ClickBox();
    void AskToSweep();
    void Sweep(Value);
    void ToggleDrawer();
    void ShowArrows();

    bool running = false;  // as the rows were last laid out
    OpenRequest claimingBox;
};
