/*
 * Declares the task list of the battle pass and the bar used for its rows. The panel hands a table
 * row to a bar through Create, which stores it, finds the matching server entry and then draws
 * both.
 */
#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class StaticActive15Vo;
class ZhanLingVo;

/// The tasks that bring points for the battle pass.
class PANEL(ZhanLingProgressPanel, "UI/ZhanLingPanel/ZhanLingProgressPanel") ZhanLingProgressPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scrollView;

    void ShowView(Value message);

    void OnStart() override;
};

/// One of these tasks.
class TEMPLATE("UI/ZhanLingPanel/ZhanLingProgressBar") ZhanLingProgressBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Node> btnGo;
    CHILD Ref<Node> objYiWanCheng;
    // ShowView reads this and staticActive15Vo unchecked, so Create must have set them before.
    Ref<ZhanLingVo> zhanlingVo;
    Ref<StaticActive15Vo> staticActive15Vo;

    void Create(Value data) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
};
