#pragma once

#include "client/planewar/selection/WeiMianZhanVSPanel.h"

/// A player of the own faction, with the best score that the other faction made against him.
class WeiMianZhanXuanBaVSBar : public WeiMianZhanVSBar {
public:
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Node> btnZuiJia;
    CHILD Ref<Node> objTianQi;
    CHILD Ref<Node> objFeiLun;

    void ShowView() override;
    void BtnClick(Ref<Node>);
    void Reset() override;

    void OnStart() override;
};

/// The players who hold the stages for the player's faction.
class PANEL(WeiMianZhanXuanBaVSPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanVSPanel1/WeiMianZhanXuanBaVSPanel") WeiMianZhanXuanBaVSPanel
    : public BasePanel {
public:
    CHILDREN(10) RefList<WeiMianZhanXuanBaVSBar> bars = NewList();
    CHILD Ref<Label> txtZhenYing;

    void ShowView(Value);

    void OnStart() override;
};
