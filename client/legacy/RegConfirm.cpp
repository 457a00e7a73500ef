/*
 * Hides its node whichever button is clicked and sends a registration only when that was
 * btnConfirm.
 */
#include "client/legacy/RegConfirm.h"

#include "client/net/LoginManager.h"

void RegConfirm::OnStart() { OnClick(Bind(this, &RegConfirm::BtnClick), btnConfirm, btnCancel); }

void RegConfirm::BtnClick(Ref<Node> clicked) {
    GetNode()->Active(false);
    if (clicked == btnConfirm) LoginManager::loginInstance->SendLoginPkt("", "", "reg");
}
