#include "client/login/accounts/RegConfirm.h"

#include "client/net/LoginManager.h"

void RegConfirm::OnStart() {
    for (const Ref<Node>& button : {btnConfirm, btnCancel})
        Listener::Of(button)->onClick = Bind(this, &RegConfirm::BtnClick);
}

void RegConfirm::BtnClick(Ref<Node> clicked) {
    GetNode()->Active(false);
    if (clicked == btnConfirm) LoginManager::loginInstance->SendLoginPkt("", "", "reg");
}
