#pragma once

#include "client/ui/BasePanel.h"

/// Tells when recruiting brings more crystals, and leads there.
class PANEL(XueJingUpPanel, "UI/ActivePanel/XueJingUpPanel") XueJingUpPanel : public BasePanel {
public:
    CHILD Ref<Node> btnZhaoMu;
    CHILD Ref<Label> txtStartTime;
    CHILD Ref<Label> txtEndTime;

    void SuperAwake() override;
    void Show() override;
    void Remove() override;
    void BtnClick(Ref<Node> clicked);
};
