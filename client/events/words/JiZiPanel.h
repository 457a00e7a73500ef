/*
 * Declares the hub window, whose labels, red points and stack references are refreshed together by
 * ShowView.
 */
#pragma once

#include "client/ui/DrawerPanel.h"

class PackageVo;

/// The hub of the word event: what the player has collected, and the ways to tasks, synthesis and exchange.
class PANEL(JiZiPanel, "UI/JiZiPanel/JiZiPanel") JiZiPanel : public DrawerPanel {
public:
    CHILD Ref<Node> btnDuiHuan;
    CHILD Ref<Node> btnHeCheng;
    CHILD Ref<Node> btnTask;
    CHILD Ref<Node> btnRule;
    CHILD Ref<Node> btnInfo2;
    CHILD Ref<Node> btnCloseInfo2;
    // Played forward by btnInfo2 and in reverse by btnCloseInfo2.
    CHILD Ref<TweenScale> tsInfo2;
    CHILD Ref<Label> txtSuiPian;
    CHILD Ref<Label> txtItemGu;
    CHILD Ref<Label> txtItemDai;
    CHILD Ref<Label> txtItemZhan;
    CHILD Ref<Label> txtItemZheng;
    // Red points, set by UpdateRedPoint at the end of each ShowView.
    CHILD Ref<Node> heChengPt;
    CHILD Ref<Node> taskPt;
    CHILD Ref<Node> duiHuanPt;
    CHILD Ref<Label> txtEndTime;
    // These five are looked up anew on each ShowView and are null when no stack is found.
    Ref<PackageVo> packageSuiPian;
    Ref<PackageVo> packageVoGu;
    Ref<PackageVo> packageVoDai;
    Ref<PackageVo> packageVoZhan;
    Ref<PackageVo> packageVoZheng;

    void OnStart() override;
    void ShowView(Value message);
    void UpdateRedPoint(Value message);
    void BtnClick(Ref<Node> clicked);

private:
    void OpenExchange();
};
