#pragma once

#include "client/ui/BasePanel.h"

class SelfCheckBox;

/// The way into the game once the account is known: the chosen server and a button.
class PANEL(LoginPanel2, "UI/LoginPanel/LoginPanel2") LoginPanel2 : public BasePanel {
public:
    CHILD Ref<Node> serverList;
    CHILD Ref<Label> serverName;
    CHILD Ref<Label> txtState;
    CHILD Ref<Sprite> imgState;
    CHILD Ref<Node> btnLogin;
    CHILD Ref<Node> btnAgreement;
    CHILD Ref<Node> btnPrivateRule;
    CHILD Ref<Node> btnAccountCenter;
    CHILD Ref<SelfCheckBox> checkAgreement;

    static void SaveConfig();
    static std::string RandString();

    void ChangeServerState();
    void LinkServer();
    /// The publisher's account was changed.
    void Logout(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void ServerPicked(Value);
    void Enter(Value);
};
