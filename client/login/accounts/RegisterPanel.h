#pragma once

#include "client/ui/BasePanel.h"

/// Asks how the player wants to get an account.
class PANEL(RegisterPanel, "UI/LoginPanel/RegisterPanel") RegisterPanel : public BasePanel {
public:
    CHILD Ref<Node> btnRegMobile;
    CHILD Ref<Node> btnRegNormal;
    CHILD Ref<Node> btnLogin;
    CHILD Ref<Node> btnVisitorLogin;

    void BtnClick(Ref<Node> clicked);
    void Confirm(Value);

    void OnStart() override;
};
