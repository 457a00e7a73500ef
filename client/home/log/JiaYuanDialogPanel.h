#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class LogVo;

/// An entry of the home's log.
class TEMPLATE("UI/JiaYuanPanel/JiaYuanDialogPanel/JiaYuanDialogBar") JiaYuanDialogBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTime;
    CHILD Ref<Label> txtDesc;
    Ref<LogVo> logVo;

    void Create(Value data) override;
};

/// The home's log as it was when the panel opened, the latest entry first.
class PANEL(JiaYuanDialogPanel, "UI/JiaYuanPanel/JiaYuanDialogPanel/JiaYuanDialogPanel") JiaYuanDialogPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> objEmpty;

    void OnStart() override;
    void ShowView();
};
