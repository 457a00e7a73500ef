#pragma once

#include "client/login/accounts/AccountForm.h"

/// Registers an account with a phone number, or ties a visitor's account to one.
class PANEL(RegisterMobilePanel, "UI/LoginPanel/RegisterMobilePanel") RegisterMobilePanel : public AccountForm {
public:
    CHILD Ref<Node> btnCode;
    CHILD Ref<Node> btnReg;
    CHILD Ref<InputField> inputPhone;
    CHILD Ref<InputField> inputPassword;
    CHILD Ref<InputField> inputCode;
    CHILD Ref<InputField> inputConfirm;
    std::string nickName;  // the visitor's account, or none

    void CreateNickName(std::string nm);
    void BtnClick(Ref<Node> clicked) override;
    void InputSelect(Ref<Node> input, bool selected) override;

    void OnStart() override;

private:
    void AskForCode();
    void Register();
    Task SendPkt(std::string url);
    void Registered(Ref<AccountRequest> request);
};
