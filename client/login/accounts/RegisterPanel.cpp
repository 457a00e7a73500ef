#include "client/login/accounts/RegisterPanel.h"

#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

/// Who has no account yet cannot put the choice off.
void RegisterPanel::OnStart() {
    OnClick(Bind(this, &RegisterPanel::BtnClick), btnRegMobile, btnRegNormal, btnLogin, btnVisitorLogin);
    if (btnCloseBg) btnCloseBg->Active(!Data().configVo->loginName.empty());
}

void RegisterPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRegMobile) {
        Panels().Create(PANEL_ID::RegisterMobilePanel);
    } else if (clicked == btnRegNormal) {
        Panels().Create(PANEL_ID::ZhuCePanel);
    } else if (clicked == btnLogin) {
        Panels().Create(PANEL_ID::LoginPanel);
        Panels().Destroy(intPanelId);
    } else if (clicked == btnVisitorLogin) {
        ::Confirm(Tr("denglu0132"), Bind(this, &RegisterPanel::Confirm));
    }
}

void RegisterPanel::Confirm(Value) {
    Panels().Destroy(intPanelId);
    Panels().Create(PANEL_ID::VisitorConfirmPanel);
}
