/*
 * Takes a name and an identity number, checks them on the device and passes them on. BtnClick
 * tests the input and tells the player what is wrong; only when both tests pass does CheckRealName
 * send a packet or hand a form to the callback from Create.
 */
#include "client/login/ShiMingRenZhengPanel.h"

#include "client/core/forms/AITool.h"
#include "client/login/FangChenMiHelper.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/ui/InputField.h"

#include <algorithm>

void ShiMingRenZhengPanel::OnStart() {
    OnClick(Bind(this, &ShiMingRenZhengPanel::BtnClick), btnOK);
    if (btnCloseBg) btnCloseBg->Active(Panels().HadOpenPanel(static_cast<int>(PANEL_ID::SetPanel)));
}

void ShiMingRenZhengPanel::Create(CallBackFunctionWithObject cb) { this->cb = cb; }

void ShiMingRenZhengPanel::BtnClick(Ref<Node>) {
    std::u32string name = Text::Characters(inputName->GetValue());
    // One Chinese character anywhere in the name is enough. An empty name has none and is refused
    // here too.
    bool chinese = std::any_of(name.begin(), name.end(), [](char32_t c) { return c >= 0x4E00 && c <= 0x9FA5; });
    if (!chinese) Tip(Tr("dishiwupi0218"));
    else if (!AITool::CheckIDCard(inputsfz->GetValue())) Tip(Tr("dishiwupi0219"));
    else CheckRealName();
}

void ShiMingRenZhengPanel::CheckRealName() {
    std::string name = inputName->GetValue(), identity = inputsfz->GetValue();
    // Comes before the sending, so that the log already knows what to hide when the values go out.
    Log::Hide(name);
    Log::Hide(identity);
    Tip(Tr("denglu0107"));
    Panels().Destroy(PANEL_ID::ShiMingRenZhengPanel);
    bool limitsApply = FangChenMiHelper::instance->realNameEnable;
    // The callback gets the form only when the limits apply and there is a callback; otherwise the
    // packet is sent.
    if (!limitsApply || !cb) {  // the game's own server keeps it
        Send<FcmPacket>(name, identity);
        if (!limitsApply) Panels().Destroy(PANEL_ID::SetPanel);
        return;
    }
    Ref<Json> form = Json::MakeObject();
    form->Set("IdCard", identity);
    form->Set("RealName", name);
    cb(form);
}
