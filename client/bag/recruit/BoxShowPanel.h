#pragma once

#include "client/ui/BasePanel.h"

/// The odds of recruiting, by quality.
class TEMPLATE("UI/ZhaoMuPanel/BoxShowPanel") BoxShowPanel : public BasePanel {
public:
    CHILD Ref<Widget> container;

    void OnStart() override;
    void Show() override;
};
