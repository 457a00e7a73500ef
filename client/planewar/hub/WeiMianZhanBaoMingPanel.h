#pragma once

#include "client/ui/BasePanel.h"

/// The plane war's hub: the phase with its countdown, and the way to every other screen of the war.
class PANEL(WeiMianZhanBaoMingPanel, "UI/WeiMianZhanPanel/WeiMianZhanBaoMingPanel") WeiMianZhanBaoMingPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Label> txtTarget;
    CHILD Ref<Image> imgHeadTianQi;
    CHILD Ref<Image> imgHeadFeiLun;
    CHILD Ref<Node> btnChengHao;
    CHILD Ref<Node> btnMingRenTang;
    CHILD Ref<Node> btnShangCiZhanKuang;  // the last war's finals
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnVS;
    CHILD Ref<Node> transEft;
    CHILD Ref<Node> btnBaoMing;
    CHILD Ref<Node> btnXiuGai;  // other teams, during the sign-up
    CHILD Ref<Node> btnXuanBa;
    CHILD Ref<Node> btnJueSai;
    CHILD Ref<Node> btnXiuGai1;  // another order, during the finals
    CHILD Ref<Node> btnWeiMianJiangLi;
    CHILD Ref<Node> weiMianJiangLiPt;
    CHILD Ref<Node> groupBaoMing;
    CHILD Ref<Node> groupXuanBa;
    CHILD Ref<Node> groupJueSai;
    CHILD Ref<Node> groupBaoMing0;
    CHILD Ref<Node> groupXuanBa0;
    CHILD Ref<Node> groupJueSai0;
    CHILD Ref<Node> huiguPt;
    CHILD Ref<Node> baomingPt;
    CHILD Ref<Node> xuanbaPt;
    CHILD Ref<Node> jueSaiPt;
    CHILD Ref<Node> btnGroup;  // the phase's card
    CHILD_OR_NONE Ref<Node> imgMain;
    CHILD_OR_NONE Ref<Node> btmPot;
    int64_t targetTime = 0;

    void ShowView(Value);
    void UpdateTime();
    /// Shows the running phase and gives its end. Between two phases it changes nothing and gives 0.
    int64_t GetTargetTime();
    /// 1 shows the sign-up, 2 the selection, 3 the finals.
    void ChangeGroupState(int i);
    void UpdateRedPoint(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void OnFrame() override;

private:
    void CompareOncePerDay();
    void ShowFaction();
    void OpenSignUp();
    void OpenSelection();
    void OpenFinals();
    void OpenLastFinals();
    void OpenFinalistTeams();
};
