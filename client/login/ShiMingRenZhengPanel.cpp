#include "client/login/ShiMingRenZhengPanel.h"

#include "client/core/forms/AITool.h"
#include "client/core/GameMain.h"
#include "client/core/forms/Tr.h"
#include "client/login/FangChenMiHelper.h"
#include "client/net/RolePackets.h"
#include "client/ui/UIManager.h"
#include "engine/ui/InputField.h"

#include <algorithm>

void ShiMingRenZhengPanel::OnStart() {
    Listener::Of(btnOK)->onClick = Bind(this, &ShiMingRenZhengPanel::BtnClick);
    if (btnCloseBg) btnCloseBg->Active(UIManager::instance->HadOpenPanel(static_cast<int>(PANEL_ID::SetPanel)));
}

void ShiMingRenZhengPanel::Create(CallBackFunctionWithObject cb) { this->cb = cb; }

void ShiMingRenZhengPanel::BtnClick(Ref<Node>) {
    std::u32string name = Text::Characters(inputName->GetValue());
    bool chinese = std::any_of(name.begin(), name.end(), [](char32_t c) { return c >= 0x4E00 && c <= 0x9FA5; });
    if (!chinese) UIManager::instance->CreateTipsPanel(Tr("dishiwupi0218"), 0);
    else if (!AITool::CheckIDCard(inputsfz->GetValue())) UIManager::instance->CreateTipsPanel(Tr("dishiwupi0219"), 0);
    else CheckRealName();
}

void ShiMingRenZhengPanel::CheckRealName() {
    std::string name = inputName->GetValue(), identity = inputsfz->GetValue();
    Log::Hide(name);
    Log::Hide(identity);
    Ref<UIManager> ui = UIManager::instance;
    ui->CreateTipsPanel("认证成功", 0);
    ui->Destroy(PANEL_ID::ShiMingRenZhengPanel);
    if (!FangChenMiHelper::instance->realNameEnable || !cb) {  // the game's own server keeps it
        Ref<FcmPacket> pkt = New<FcmPacket>();
        pkt->sfz = identity;
        pkt->sfzName = name;
        GameMain::Send(pkt);
        ui->Destroy(PANEL_ID::SetPanel);
        return;
    }
    Ref<Json> form = Json::MakeObject();
    form->Set("IdCard", identity);
    form->Set("RealName", name);
    cb(form);
}
