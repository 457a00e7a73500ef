#include "client/login/accounts/RegPanel.h"

#include "client/net/LoginManager.h"
#include "client/prelude.h"
#include "engine/ui/InputField.h"

void RegPanel::OnStart() { OnClick(Bind(this, &RegPanel::BtnClick), btnOK, btnClose); }

void RegPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnClose) return Panels().Destroy(intPanelId);
    std::string name = txtUserName->GetValue(), password = txtPassword->GetValue();
    if (name.empty()) Tip(Tr("diqipi0076"));
    else if (password.empty()) Tip("密码不能为空");
    else if (password != txtPasswordConfirm->GetValue()) Tip("密码与确认密码不同");
    else LoginManager::loginInstance->SendLoginPkt(name, password, "reg");
}
