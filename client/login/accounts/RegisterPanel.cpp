#include "client/login/accounts/RegisterPanel.h"

#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/ui/UIManager.h"

/// Who has no account yet cannot put the choice off.
void RegisterPanel::OnStart() {
    for (const Ref<Node>& button : {btnRegMobile, btnRegNormal, btnLogin, btnVisitorLogin})
        Listener::Of(button)->onClick = Bind(this, &RegisterPanel::BtnClick);
    if (btnCloseBg) btnCloseBg->Active(!DataPool::instance->configVo->loginName.empty());
}

void RegisterPanel::BtnClick(Ref<Node> clicked) {
    Ref<UIManager> ui = UIManager::instance;
    if (clicked == btnRegMobile) {
        ui->Create(PANEL_ID::RegisterMobilePanel);
    } else if (clicked == btnRegNormal) {
        ui->Create(PANEL_ID::ZhuCePanel);
    } else if (clicked == btnLogin) {
        ui->Create(PANEL_ID::LoginPanel);
        ui->Destroy(intPanelId);
    } else {
        ui->CreateConfirmPanel("上一个游客账号将被覆盖，并且无法找回，是否确认？", Bind(this, &RegisterPanel::Confirm),
                               {}, nullptr, {});
    }
}

void RegisterPanel::Confirm(Value) {
    UIManager::instance->Destroy(intPanelId);
    UIManager::instance->Create(PANEL_ID::VisitorConfirmPanel);
}
