/*
 * Ties a visitor's account to a phone or to an account of another app. The phone button hands over
 * to RegisterMobilePanel. The other two only send a message to the phone's side, and the id comes
 * back later as an event, from which a name is built and sent to the server with the old one. On
 * success the new account is taken over and saved, and the panels that led here are destroyed.
 */
#include "client/login/accounts/VisitorLoginPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/login/accounts/AccountRequest.h"
#include "client/login/accounts/Login.h"
#include "client/login/accounts/RegisterMobilePanel.h"
#include "client/net/MobileMessageTool.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/storage/Settings.h"
#include "engine/ui/Anchor.h"

void VisitorLoginPanel::CreateNickName(std::string nm) { nickName = nm; }

void VisitorLoginPanel::OnStart() {
    OnClick(Bind(this, &VisitorLoginPanel::BtnClick), btnRegMobile, btnRegWeixin, btnRegQQ);
    // The label is filled only here, so CreateNickName has to be called before this runs. A later
    // call changes the name that is sent but not the one that is shown.
    txtNow->SetText(Literal(nickName));
    listening.Add(GameEventTypeDefine::OnQQLogin, Bind(this, &VisitorLoginPanel::OnQQLogin));
    listening.Add(GameEventTypeDefine::OnWeixinLogin, Bind(this, &VisitorLoginPanel::OnWeixinLogin));
    StackButtons();
}

// Stacks the shown buttons from y = 0 downwards and shrinks the window by the height of the hidden
// ones. With three buttons 80 high and QQ hidden, Weixin lies at 0 and the phone at -80. Spare is
// then 80, so Grow gets -40 twice.
void VisitorLoginPanel::StackButtons() {
    btnRegQQ->GetNode()->Active(PlatConfig::ShowQQ());
    btnRegWeixin->GetNode()->Active(PlatConfig::ShowWeiXin());
    int height = 0, spare = 0;
    // The order of this list is the order from top to bottom. The buttons must be switched on or
    // off before it, since a hidden one takes no place and counts as spare.
    for (const Ref<Sprite>& button : {btnRegQQ, btnRegWeixin, btnRegMobile}) {
        Ref<Node> node = button->GetNode();
        if (node->Active()) node->Position({node->Position().x, static_cast<float>(-height), 0});
        (node->Active() ? height : spare) += button->Height();
    }
    // The window ends below them.
    GetNode()->Get<Room>()->Grow({-0.5f * static_cast<float>(spare), -0.5f * static_cast<float>(spare)});
}

void VisitorLoginPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRegMobile->GetNode()) Panels().Open<RegisterMobilePanel>()->CreateNickName(nickName);
    else if (clicked == btnRegWeixin->GetNode())
        MobileMessageTool::SendMessage(MobileMessageTool::Request_WeixinLogin, "");
    else if (clicked == btnRegQQ->GetNode()) MobileMessageTool::SendMessage(MobileMessageTool::Request_QQLogin, "");
}

void VisitorLoginPanel::OnQQLogin(Value id) {
    // The prefix keeps the ids of the two apps apart, so equal ids still give different account
    // names.
    SendLoginPkt("qqopenid_" + id.ToText(), Settings::Text("linkedAccountPassword"), "reg");
}

void VisitorLoginPanel::OnWeixinLogin(Value id) {
    SendLoginPkt("weixinopenid_" + id.ToText(), Settings::Text("linkedAccountPassword"), "reg");
}

void VisitorLoginPanel::SendLoginPkt(std::string nickName, std::string password, std::string) {
    // When MayLink refuses the password, nothing is sent.
    if (!AccountRequest::MayLink(password)) return;
    // The parameter hides the field of the same name: nickName is the new account, this->nickName
    // the visitor's old one.
    SendPkt(AccountRequest::Address(
        "/YouKeZhangHaoCheck",
        {{"nickName", nickName}, {"password", password}, {"quickReg", "reg"}, {"oldnickName", this->nickName}}));
}

Task VisitorLoginPanel::SendPkt(std::string url) {
    Ref<AccountRequest> request = AccountRequest::Send(url);
    co_await request;
    if (request->Failed({"reg", "YouKeZhangHaoCheck"})) co_return;
    if (request->Told("state") == "success") Bound(request);
    else Tip(Tr("denglu0130"));
}

void VisitorLoginPanel::Bound(Ref<AccountRequest> request) {
    const std::string name = request->Told("userName");
    request->TakeAccount(name, name, name);
    // Saving has to follow TakeAccount, or the visitor's old account would be written.
    Login::SaveConfig();
    // The same panel serves before and during play. LoginPanel2 is created only if MainPanel has
    // not been open, so a player who ties his account from the settings stays in the game.
    if (!Panels().HadOpenPanel(static_cast<int>(PANEL_ID::MainPanel))) Panels().Create(PANEL_ID::LoginPanel2);
    for (PANEL_ID panel :
         {PANEL_ID::VisitorLoginPanel, PANEL_ID::VisitorConfirmPanel, PANEL_ID::SetPanel, PANEL_ID::NewLoginPanel})
        Panels().Destroy(panel);
    Tip(Tr("denglu0131"));
}
