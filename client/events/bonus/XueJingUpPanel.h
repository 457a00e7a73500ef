#pragma once

#include "client/ui/DrawerPanel.h"

/// Tells when recruiting brings more crystals, and leads there.
class PANEL(XueJingUpPanel, "UI/ActivePanel/XueJingUpPanel") XueJingUpPanel : public DrawerPanel {
public:
    CHILD Ref<Node> btnZhaoMu;
    CHILD Ref<Label> txtStartTime;
    CHILD Ref<Label> txtEndTime;

    void SuperAwake() override;
    void Show() override;
    void BtnClick(Ref<Node> clicked);
};
