/*
 * Gets a visitor's account from the server and then either hands it to the login screen or leads
 * on to tying it. The two buttons send the same request and differ only in ifFill, which is kept
 * in the panel because it is needed again when the reply arrives. The panel takes the place of
 * NewLoginPanel: starting removes that one and closing brings it back.
 */
#include "client/login/accounts/VisitorConfirmPanel.h"

#include "client/login/accounts/AccountRequest.h"
#include "client/login/accounts/Login.h"
#include "client/login/accounts/RegisterMobilePanel.h"
#include "client/login/accounts/VisitorLoginPanel.h"
#include "client/login/accounts/ZhuCePanel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void VisitorConfirmPanel::OnStart() {
    OnClick(Bind(this, &VisitorConfirmPanel::BtnClick), btnVisitorLogin, btnFill);
    Panels().Destroy(PANEL_ID::NewLoginPanel);
}

void VisitorConfirmPanel::ClosePanel() {
    // The base closes this panel first, and then the login choice that OnStart removed is created
    // anew.
    BasePanel::ClosePanel();
    Panels().Create(PANEL_ID::NewLoginPanel);
}

void VisitorConfirmPanel::BtnClick(Ref<Node> clicked) {
    const std::string& name = clicked->Name();
    if (name == "btnRegMobile") {
        Panels().Open<RegisterMobilePanel>()->CreateNickName(nickName);
    } else if (name == "btnRegNormal") {
        Panels().Open<ZhuCePanel>()->CreateNickName(nickName);
    } else if (clicked == btnVisitorLogin || clicked == btnFill) {
        ifFill = clicked == btnFill;
        SendPkt(AccountRequest::Address("/YouKeReg", {}));
    }
}

Task VisitorConfirmPanel::SendPkt(std::string url) {
    Ref<AccountRequest> request = AccountRequest::Send(url);
    co_await request;
    // Nothing is stored before both checks pass, so a failed request leaves nickName and passward
    // as they were.
    if (request->Failed({"YouKeReg"})) co_return;
    if (request->Told("state") != "success") {
        Tip(Tr("denglu0071"));
        co_return;
    }
    nickName = request->Told("userName");
    passward = request->Told("passWord");
    Tip(Tr("denglu0102"));
    if (ifFill) {
        // This panel stays open beneath. VisitorLoginPanel destroys it once the account has been
        // tied.
        Panels().Open<VisitorLoginPanel>()->CreateNickName(nickName);
        co_return;
    }
    Panels().Open<Login>()->ChangeUserName(nickName, passward);
    Panels().Destroy(intPanelId);
    Panels().Destroy(PANEL_ID::NewLoginPanel);
}
