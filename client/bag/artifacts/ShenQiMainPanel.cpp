/*
 * Shows one of the main character's three artifacts and asks the server to switch to another.
 * Tapping a form goes through `Create` to `Show`, which redraws the sheet and places the two use
 * markers. Switching needs a confirmation, and the form in use changes here only when the model
 * does. The server's response runs `Show` again.
 */
#include "client/bag/artifacts/ShenQiMainPanel.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/hero/HeroDefine.h"
#include "client/model/DataPool.h"
#include "client/model/ShenQiModel.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
constexpr const char* formKeys[] = {"jineng0004", "dishisanpi0034", "dishisanpi0033"};
}

void ShenQiMainPanel::SuperAwake() {
    OnClick(Bind(this, &ShenQiMainPanel::BtnClick), ButtonOf(1), ButtonOf(2), ButtonOf(3), btnUse);
    for (const Ref<Sprite>& sign : *imgAdds) OnClick(Bind(this, &ShenQiMainPanel::BtnClick), sign->GetNode());
    listening.Add(Opcodes::RESPONSE_MAIN_SHENQI, Bind(this, &ShenQiMainPanel::Show));
}

Ref<Node> ShenQiMainPanel::ButtonOf(int id) {
    Ref<Sprite> buttons[] = {btnShenQi0, btnShenQi1, btnShenQi2};
    // Ids start at 1 and the array at 0, so id 2 gives `btnShenQi1`.
    return id >= 1 && id <= Artifacts::MainForms ? buttons[id - 1]->GetNode() : nullptr;
}

void ShenQiMainPanel::Create(int id) {
    nowSelect = id;
    Show(Value());
}

void ShenQiMainPanel::Show(Value) {
    // Read again each time, as a response may have changed the model.
    shenQiVo = Data().shenQiModel->GetMainShenqi(nowSelect);
    if (!shenQiVo) return;
    int inUse = Data().shenQiModel->nowUseId;
    // Exactly one of the two is visible, depending on whether the shown form is the one in use.
    btnUse->Active(nowSelect != inUse);
    btnUsing->Active(nowSelect == inUse);
    // Only x follows the form's button; the marker keeps its own height.
    if (Ref<Node> button = ButtonOf(inUse)) btnUsing->Position({button->Position().x, btnUsing->Position().y});
    if (Ref<Node> button = ButtonOf(nowSelect)) btnUse->Position({button->Position().x, btnUse->Position().y});
    Draw(shenQiVo);
}

void ShenQiMainPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnUse) {
        // `ButtonOf` doubles as the range check for the index into `formKeys`.
        std::string form = ButtonOf(nowChoose) ? Tr(formKeys[nowChoose - 1]) : "";
        return Confirm(Tr("diwupi0070", form), Bind(this, &ShenQiMainPanel::OnChangeConfirm));
    }
    for (int id = 1; id <= Artifacts::MainForms; ++id) {
        if (clicked != ButtonOf(id)) continue;
        // Looking at the form in use leaves the earlier choice alone.
        if (id != Data().shenQiModel->nowUseId) nowChoose = id;
        return Create(id);
    }
    // What is neither `btnUse` nor a form button is one of the bonus signs.
    OpenBonus(clicked);
}

void ShenQiMainPanel::OnChangeConfirm(Value) {
    Send<ShenQiPacket>(ShenQiPacket::OPERATE_QIEHUAN_MAIN, HeroDefine::MainRole, 0, nowChoose);
}
