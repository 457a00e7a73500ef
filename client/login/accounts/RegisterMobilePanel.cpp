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
    if (MustWaitForCode() || Refused(Text::Length(phone) != 11, "denglu0134")) return;
    SendPkt(AccountRequest::Address(nickName.empty() ? "/LoginMobileYanZheng" : "/YouKePhoneYanZheng",
                                    {{"MOBILE", phone}}));
}

void RegisterMobilePanel::Register() {
    std::string password = inputPassword->GetValue();
    if (Refused(password.empty(), "denglu0116") || Refused(password != inputConfirm->GetValue(), "denglu0123")) return;
    AccountRequest::Keys keys{
        {"MOBILE", inputPhone->GetValue()}, {"CODE", inputCode->GetValue()}, {"password", password}};
    if (!nickName.empty()) keys.push_back({"nickName", nickName});
    SendPkt(AccountRequest::Address(nickName.empty() ? "/LoginMobileCheck" : "/YouKePhoneCheck", keys));
}

Task RegisterMobilePanel::SendPkt(std::string url) {
    Ref<AccountRequest> request = AccountRequest::Send(url);
    co_await request;
    if (request->Failed({"yanzheng", "YouKePhoneYanZheng", "yanzhengcheck", "YouKePhoneCheck"})) co_return;
    const std::string code = request->Told("code"), state = request->Told("state");
    const bool phoneCode = code == "yanzheng" || code == "YouKePhoneYanZheng";
    if (state == "hadUser") {
        Tip(Tr(phoneCode ? "denglu0135" : "denglu0138"));
    } else if (state != "success") {
        Tip(Tr(state == "error" ? "denglu0139" : state == "nicknameerror" ? "denglu0128" : "denglu0071"));
    } else if (phoneCode) {
        Tip(Tr("denglu0137"));
        CodeWasSent();
    } else {
        Registered(request);
    }
}

void RegisterMobilePanel::Registered(Ref<AccountRequest> request) {
    const std::string name = request->Told("userName");
    // To the game server a guest who plays keeps the name that he came with.
    request->TakeAccount(name, GameMain::instance->loginName, "");
    Login::SaveConfig();
    Tip(Tr("denglu0102"));
    Close({PANEL_ID::RegisterMobilePanel, PANEL_ID::RegisterPanel, PANEL_ID::VisitorLoginPanel,
           PANEL_ID::VisitorConfirmPanel, PANEL_ID::SetPanel});
    if (!Panels().HadOpenPanel(static_cast<int>(PANEL_ID::MainPanel)))
        Panels().Open<Login>()->ChangeUserName(name, request->Told("passWord"));
}

void RegisterMobilePanel::InputSelect(Ref<Node> input, bool selected) {
    std::string password = inputPassword->GetValue();
    bool differ = password != inputConfirm->GetValue();
    if (input == inputConfirm->GetNode()) return Show(txtWarn2, !selected && differ);
    if (input != inputPassword->GetNode()) return;
    if (selected) {
        if (password.empty() && txtWarn1) txtWarn1->SetText(Tr("denglu0122"));
        return Show(txtWarn1, password.empty());
    }
    WarnOfLength(password, "denglu0119");
    if (differ) Show(txtWarn2, true);
}
