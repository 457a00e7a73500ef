/*
 * Asks about the insurance and then hands control back through the callback given to Create. The
 * check box writes its choice to uiData at once, whichever button follows.
 */
#include "client/pve/moni/BaoXianRemindPanel.h"

#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/moni/MoNiZhanPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelfCheckBox.h"

void BaoXianRemindPanel::SuperAwake() {
    selfCheckBox->callback = Bind(this, &BaoXianRemindPanel::CheckBoxCB);
    OnClick(Bind(this, &BaoXianRemindPanel::BtnClick), btnCancel, btnSure);
}

void BaoXianRemindPanel::Create(Callback<void()> cb) { this->cb = cb; }

void BaoXianRemindPanel::CheckBoxCB(int) { Data().uiData->isRemindBuyBaoXian = !selfCheckBox->Selected(); }

void BaoXianRemindPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnSure) {
        // Without enough money the panel stays open and cb does not run, so the player can still
        // cancel.
        if (!MoNiZhanPanel::CanPay(MoNiZhanPanel::InsurancePrice)) return;
        Send<MoNiZhanPacket>(MoNiZhanPacket::BAOXIAN);
        // Makes the next ShowView redraw the insurance count.
        MoNiZhanPanel::ifShuaXin = true;
    }
    Panels().Destroy(PANEL_ID::BaoXianRemindPanel);
    if (cb) cb();
}
