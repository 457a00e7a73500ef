#pragma once

#include "client/ui/BasePanel.h"

/// Asks for a review on the community's page.
class PANEL(TapTapPanel, "UI/GuidePanel/TapTapPanel") TapTapPanel : public BasePanel {
public:
    CHILD Ref<Node> btnGo;
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtDesc;

    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void Remove() override;
};
