#pragma once

#include "client/ui/BasePanel.h"

/// Makes a visitor's account, for which the server chooses name and password.
class PANEL(VisitorConfirmPanel, "UI/LoginPanel/VisitorConfirmPanel") VisitorConfirmPanel : public BasePanel {
public:
    CHILD Ref<Node> btnVisitorLogin;  // plays at once
    CHILD Ref<Node> btnFill;          // ties the new account to a phone or another account
    std::string nickName;
    std::string passward;
    bool ifFill = false;

    void ClosePanel() override;
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    Task SendPkt(std::string url);
};
