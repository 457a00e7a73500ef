#include "client/login/accounts/RegisterMobilePanel.h"

#include "client/login/accounts/AccountRequest.h"
#include "client/login/accounts/Login.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/ui/InputField.h"

void RegisterMobilePanel::OnStart() { Wire({btnCode, btnReg}, {inputPhone, inputPassword, inputCode, inputConfirm}); }

void RegisterMobilePanel::CreateNickName(std::string nm) { nickName = nm; }

void RegisterMobilePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnCode) AskForCode();
    else if (clicked == btnReg) Register();
}

void RegisterMobilePanel::AskForCode() {
    std::string phone = inputPhone->GetValue();
    if (MustWaitForCode() || Refused(Text::Length(phone) != 11, "手机号输入有误")) return;
    SendPkt(AccountRequest::Address(nickName.empty() ? "/LoginMobileYanZheng" : "/YouKePhoneYanZheng",
                                    {{"MOBILE", phone}}));
}

void RegisterMobilePanel::Register() {
    std::string password = inputPassword->GetValue();
    if (Refused(password.empty(), "密码不能为空") ||
        Refused(password != inputConfirm->GetValue(), "密码与确认密码不同"))
        return;
    AccountRequest::Keys keys{
        {"MOBILE", inputPhone->GetValue()}, {"CODE", inputCode->GetValue()}, {"password", password}};
    if (!nickName.empty()) keys.push_back({"nickName", nickName});
    SendPkt(AccountRequest::Address(nickName.empty() ? "/LoginMobileCheck" : "/YouKePhoneCheck", keys));
}

Task RegisterMobilePanel::SendPkt(std::string url) {
    Ref<AccountRequest> request = AccountRequest::Send(url);
    co_await request;
    if (request->Failed()) co_return;
    std::string code = request->Told("code"), state = request->Told("state");
    if (code == "yanzheng" || code == "YouKePhoneYanZheng") {
        if (state == "success") {
            Tip("验证码已发送，请等待短信");
            CodeWasSent();
        } else if (state == "hadUser") {
            Tip("该手机已注册");
        }
    } else if (code == "yanzhengcheck" || code == "YouKePhoneCheck") {
        if (state == "success") Registered(request);
        else if (state == "hadUser") Tip("验证码获取失败，手机号已存在");
        else if (state == "error") Tip("验证码有误");
        else if (state == "nicknameerror") Tip("游客账号有误");
    }
}

void RegisterMobilePanel::Registered(Ref<AccountRequest> request) {
    const std::string name = request->Told("userName");
    request->TakeAccount(name, name, "");
    Login::SaveConfig();
    Tip("注册成功");
    Close({PANEL_ID::RegisterMobilePanel, PANEL_ID::RegisterPanel, PANEL_ID::VisitorLoginPanel,
           PANEL_ID::VisitorConfirmPanel, PANEL_ID::SetPanel});
    if (!Panels().HadOpenPanel(static_cast<int>(PANEL_ID::MainPanel))) Panels().Create(PANEL_ID::LoginPanel);
}

void RegisterMobilePanel::InputSelect(Ref<Node> input, bool selected) {
    std::string password = inputPassword->GetValue();
    bool differ = password != inputConfirm->GetValue();
    if (input == inputConfirm->GetNode()) return Show(txtWarn2, !selected && differ);
    if (input != inputPassword->GetNode()) return;
    if (selected) {
        if (password.empty() && txtWarn1) txtWarn1->SetText("为您的账号设置6~15位的密码");
        return Show(txtWarn1, password.empty());
    }
    WarnOfLength(password, "密码长度不足");
    if (differ) Show(txtWarn2, true);
}
