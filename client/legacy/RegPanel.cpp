/*
 * Checks name, password and repeated password in this order and shows a tip for the first that
 * fails. The registration goes out only when all pass, and the panel stays open until btnClose
 * destroys it.
 */
#include "client/legacy/RegPanel.h"

#include "client/net/LoginManager.h"
#include "client/prelude.h"
#include "engine/ui/InputField.h"

void RegPanel::OnStart() { OnClick(Bind(this, &RegPanel::BtnClick), btnOK, btnClose); }

void RegPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnClose) return Panels().Destroy(intPanelId);
    std::string name = txtUserName->GetValue(), password = txtPassword->GetValue();
    if (name.empty()) Tip(Tr("diqipi0076"));
    else if (password.empty()) Tip(Tr("denglu0116"));
    else if (password != txtPasswordConfirm->GetValue()) Tip(Tr("denglu0123"));
    else LoginManager::loginInstance->SendLoginPkt(name, password, "reg");
}
