#pragma once

#include "client/login/accounts/AccountForm.h"

/// Gives an account a new password by a code sent to its phone.
class PANEL(PasswordResetPanel, "UI/LoginPanel/PasswordResetPanel") PasswordResetPanel : public AccountForm {
public:
    CHILD Ref<Node> btnReg;
    CHILD Ref<Node> btnYanZhengMa;
    CHILD Ref<InputField> inputPhone;
    CHILD Ref<InputField> inputPassword;
    CHILD Ref<InputField> inputCode;
    CHILD Ref<InputField> inputConfirm;

    void BtnClick(Ref<Node> clicked) override;
    void InputSelect(Ref<Node> input, bool selected) override;

    void OnStart() override;

private:
    void AskForCode();
    void Reset();
    Task SendPkt(std::string url);
};
