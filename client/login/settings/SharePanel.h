#pragma once

#include "client/ui/BasePanel.h"

/// Tells others of the game; the first time there is a reward.
class PANEL(SharePanel, "UI/SharePanel/SharePanel") SharePanel : public BasePanel {
public:
    CHILD Ref<Node> btnFaceBook;
    CHILD Ref<Node> btnGooglePlay;
    std::string shareMsg;  // the link

    void Create(std::string msg);
    void BtnClick(Ref<Node> clicked);
    void ShareSuccess(Value);
    void ShareFail(Value);

    void OnStart() override;
};
