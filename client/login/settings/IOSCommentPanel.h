#pragma once

#include "client/ui/BasePanel.h"

/// Asks for a rating in the phone's store.
class PANEL(IOSCommentPanel, "UI/GuidePanel/IOSCommentPanel") IOSCommentPanel : public BasePanel {
public:
    CHILD Ref<Node> btnGo;

    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void Remove() override;
};
