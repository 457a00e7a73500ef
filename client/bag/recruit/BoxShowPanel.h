#pragma once

#include "client/ui/BasePanel.h"

/// The odds of recruiting, by quality.
class PANEL(BoxShowPanel, "UI/ZhaoMuPanel/BoxShowPanel") BoxShowPanel : public BasePanel {
public:
    CHILD Ref<Widget> container;

    void OnStart() override;
    /// The manager calls it before the start, too; the odds are drawn from the start on.
    void Show() override;

private:
    bool started = false;
};
