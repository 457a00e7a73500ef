#pragma once

#include "client/login/accounts/AccountForm.h"

/// Registers an account with a name, or gives a visitor's account one.
class PANEL(ZhuCePanel, "UI/LoginPanel/ZhuCePanel") ZhuCePanel : public AccountForm {
public:
    CHILD Ref<InputField> inputUserName;
    CHILD Ref<InputField> inputPassword;
    CHILD Ref<InputField> inputConfirm;
    CHILD Ref<Node> btnZhuChe;
    std::string nickName;  // the visitor's account, or none

    void CreateNickName(std::string nm);
    void BtnClick(Ref<Node> clicked) override;
    void InputSelect(Ref<Node> input, bool selected) override;

    void OnStart() override;

private:
    Task SendPkt(std::string url);
    void Registered(Ref<AccountRequest> request);
};
