#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class StaticLaXiangRenWuVo;
class TaskVo;

/// One task of the figure dungeon.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangFuBenTaskBar") LaXiangFuBenTaskBar : public EndlessScrollerBar {
public:
    Ref<StaticLaXiangRenWuVo> staticVo;
    Ref<TaskVo> taskVo;  // none once it is claimed
    CHILD Ref<Label> imgTitle;
    CHILD Ref<Label> dropNum;
    CHILD Ref<Node> btnGet;
    CHILD Ref<Node> imgPt;
    CHILD Ref<Node> yilingqu;

    void Create(Value row) override;
    void Claim(Ref<Node>);

    void OnStart() override;

private:
    OpenRequest claiming;
};

/// The tasks of the figure dungeon.
class PANEL(LaXiangFuBenTaskPanel, "UI/LaXiangGuanPanel/LaXiangFuBenTaskPanel") LaXiangFuBenTaskPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtCoin;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Label> txtFuBenTime;
    CHILD Ref<Label> txtWinTime;

    /// Sorts the task table itself.
    void Show(Value);
    /// What can be claimed, then what is under way, then what was claimed.
    static int SortTask(Ref<StaticLaXiangRenWuVo> a, Ref<StaticLaXiangRenWuVo> b);
    static bool CanClaim(Ref<StaticLaXiangRenWuVo> row);

    void OnStart() override;
};
