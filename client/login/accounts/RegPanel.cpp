#include "client/login/accounts/RegPanel.h"

#include "client/core/forms/Tr.h"
#include "client/net/LoginManager.h"
#include "engine/ui/InputField.h"

void RegPanel::OnStart() {
    for (const Ref<Node>& button : {btnOK, btnClose}) Listener::Of(button)->onClick = Bind(this, &RegPanel::BtnClick);
}

void RegPanel::BtnClick(Ref<Node> clicked) {
    Ref<UIManager> ui = UIManager::instance;
    if (clicked == btnClose) return ui->Destroy(intPanelId);
    std::string name = txtUserName->GetValue(), password = txtPassword->GetValue();
    if (name.empty()) ui->CreateTipsPanel(Tr("diqipi0076"), 0);
    else if (password.empty()) ui->CreateTipsPanel("密码不能为空", 0);
    else if (password != txtPasswordConfirm->GetValue()) ui->CreateTipsPanel("密码与确认密码不同", 0);
    else LoginManager::loginInstance->SendLoginPkt(name, password, "reg");
}
