#pragma once

#include "client/login/accounts/AccountForm.h"

/// Changes the password of a player who knows the old one.
class PANEL(ZhuCeResetPanel, "UI/LoginPanel/ZhuCeResetPanel") ZhuCeResetPanel : public AccountForm {
public:
    CHILD Ref<InputField> txtOld;
    CHILD Ref<InputField> txtPassWord;
    CHILD Ref<InputField> txtPasswordConfirm;
    CHILD Ref<Node> btnZhuChe;

    void BtnClick(Ref<Node> clicked) override;
    void InputSelect(Ref<Node> input, bool selected) override;

    void OnStart() override;

private:
    Task SendPkt(std::string url);
};
