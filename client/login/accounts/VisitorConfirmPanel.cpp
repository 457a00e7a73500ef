#include "client/login/accounts/VisitorConfirmPanel.h"

#include "client/login/accounts/AccountRequest.h"
#include "client/login/accounts/Login.h"
#include "client/login/accounts/RegisterMobilePanel.h"
#include "client/login/accounts/VisitorLoginPanel.h"
#include "client/login/accounts/ZhuCePanel.h"
#include "client/ui/UIManager.h"

void VisitorConfirmPanel::OnStart() {
    for (const Ref<Node>& button : {btnVisitorLogin, btnFill})
        Listener::Of(button)->onClick = Bind(this, &VisitorConfirmPanel::BtnClick);
    UIManager::instance->Destroy(PANEL_ID::NewLoginPanel);
}

void VisitorConfirmPanel::ClosePanel() {
    BasePanel::ClosePanel();
    UIManager::instance->Create(PANEL_ID::NewLoginPanel);
}

void VisitorConfirmPanel::BtnClick(Ref<Node> clicked) {
    Ref<UIManager> ui = UIManager::instance;
    const std::string& name = clicked->Name();
    if (name == "btnRegMobile") {
        ui->Open<RegisterMobilePanel>(PANEL_ID::RegisterMobilePanel)->CreateNickName(nickName);
    } else if (name == "btnRegNormal") {
        ui->Open<ZhuCePanel>(PANEL_ID::ZhuCePanel)->CreateNickName(nickName);
    } else if (clicked == btnVisitorLogin || clicked == btnFill) {
        ifFill = clicked == btnFill;
        SendPkt(AccountRequest::Send("/YouKeReg", {}));
    }
}

Task VisitorConfirmPanel::SendPkt(Ref<AccountRequest> request) {
    co_await request;
    if (request->Failed() || request->Told("code") != "YouKeReg" || request->Told("state") != "success") co_return;
    nickName = request->Told("userName");
    passward = request->Told("passWord");
    Ref<UIManager> ui = UIManager::instance;
    ui->CreateTipsPanel("注册成功", 0);
    if (ifFill) {
        ui->Open<VisitorLoginPanel>(PANEL_ID::VisitorLoginPanel)->CreateNickName(nickName);
        co_return;
    }
    ui->Open<Login>(PANEL_ID::LoginPanel)->ChangeUserName(nickName, passward);
    ui->Destroy(intPanelId);
    ui->Destroy(PANEL_ID::NewLoginPanel);
}
