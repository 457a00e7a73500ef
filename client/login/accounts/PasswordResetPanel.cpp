#include "client/login/accounts/PasswordResetPanel.h"

#include "client/login/accounts/AccountRequest.h"
#include "client/login/accounts/Login.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/ui/InputField.h"

void PasswordResetPanel::OnStart() { Wire({btnReg, btnYanZhengMa}, {inputPassword, inputCode, inputConfirm}); }

void PasswordResetPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnYanZhengMa) AskForCode();
    else if (clicked == btnReg) Reset();
}

void PasswordResetPanel::AskForCode() {
    std::string phone = inputPhone->GetValue();
    if (Refused(Text::Length(phone) != 11, "denglu0133") || MustWaitForCode()) return;
    SendPkt(AccountRequest::Address("/FindMobileMiMa", {{"MOBILE", phone}}));
}

void PasswordResetPanel::Reset() {
    std::string password = inputPassword->GetValue();
    if (Refused(password.empty(), "denglu0116") || Refused(password != inputConfirm->GetValue(), "denglu0123")) return;
    SendPkt(AccountRequest::Address(
        "/FindMobileCheck",
        {{"MOBILE", inputPhone->GetValue()}, {"CODE", inputCode->GetValue()}, {"password", password}}));
}

Task PasswordResetPanel::SendPkt(std::string url) {
    Ref<AccountRequest> request = AccountRequest::Send(url);
    co_await request;
    if (request->Failed({"find", "findcheck"})) co_return;
    if (request->Told("code") == "find") {
        Tip(Tr("denglu0136"));
        CodeWasSent();
    } else if (!Refused(request->Told("state") != "success", "denglu0139")) {
        Panels().Open<Login>()->ChangeUserName(request->Told("userName"), request->Told("passWord"));
        Tip(Tr("denglu0125"));
        Panels().Destroy(intPanelId);
    }
}

void PasswordResetPanel::InputSelect(Ref<Node> input, bool selected) {
    bool isPassword = input == inputPassword->GetNode();
    if (!isPassword && input != inputCode->GetNode()) return;
    if (selected) return Show(isPassword ? txtWarn1 : txtWarn2, false);
    if (isPassword) WarnOfLength(inputPassword->GetValue(), "denglu0119");
    if (inputPassword->GetValue() != inputConfirm->GetValue()) Show(txtWarn2, true);
}
