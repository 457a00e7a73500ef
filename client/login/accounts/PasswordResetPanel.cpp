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
    if (Refused(Text::Length(phone) != 11, "手机号格式不正确") || MustWaitForCode()) return;
    SendPkt(AccountRequest::Address("/FindMobileMiMa", {{"MOBILE", phone}}));
}

void PasswordResetPanel::Reset() {
    std::string password = inputPassword->GetValue();
    if (Refused(password.empty(), "密码不能为空") ||
        Refused(password != inputConfirm->GetValue(), "密码与确认密码不同"))
        return;
    SendPkt(AccountRequest::Address(
        "/FindMobileCheck",
        {{"MOBILE", inputPhone->GetValue()}, {"CODE", inputCode->GetValue()}, {"password", password}}));
}

Task PasswordResetPanel::SendPkt(std::string url) {
    Ref<AccountRequest> request = AccountRequest::Send(url);
    co_await request;
    if (request->Failed()) co_return;
    std::string code = request->Told("code");
    if (code == "find") {
        Tip("验证码已发送");
        CodeWasSent();
    } else if (code == "findcheck") {
        if (Refused(request->Told("state") != "success", "验证码有误")) co_return;
        if (Ref<Node> opener = Panels().GetPanelById(PANEL_ID::LoginPanel))
            opener->Get<Login>()->ChangeUserName(request->Told("userName"), request->Told("passWord"));
        Tip("修改密码成功");
        Panels().Destroy(intPanelId);
    }
}

void PasswordResetPanel::InputSelect(Ref<Node> input, bool selected) {
    bool isPassword = input == inputPassword->GetNode();
    if (!isPassword && input != inputCode->GetNode()) return;
    if (selected) return Show(isPassword ? txtWarn1 : txtWarn2, false);
    if (isPassword) WarnOfLength(inputPassword->GetValue(), "密码长度不足");
    if (inputPassword->GetValue() != inputConfirm->GetValue()) Show(txtWarn2, true);
}
