/*
 * Checks that the player can pay, sends the purchase of one plot and waits for the home that
 * answers it. Create copies the block out of the model, so Buy sends that block even if the model
 * changes afterwards. OnHome takes a home with a street other than 0 as success and then replaces
 * the street and this panel with the player's own home.
 */
#include "client/home/street/JiaYuanBuyConfirmPanel.h"

#include "client/home/Home.h"
#include "client/home/JiaYuanPanel.h"
#include "client/home/street/JiaYuanStreetPanel.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JieQuModel.h"
#include "client/model/RoleVo.h"
#include "client/net/HomePackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"

namespace {
constexpr int goldPrice = 20'000'000, diamondPrice = 2'000;
}

void JiaYuanBuyConfirmPanel::OnStart() {
    OnClick(Bind(this, &JiaYuanBuyConfirmPanel::BtnClick), btnOK, btnCancel);
    selectGroup->SetIndex(GOLD);
}

void JiaYuanBuyConfirmPanel::Create(int pos) {
    jieIndex = Data().jieQuModel->jieIndex;
    quIndex = Data().jieQuModel->quIndex;
    this->pos = pos;
}

void JiaYuanBuyConfirmPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnOK) Buy();
    else Panels().Destroy(panelId);
}

void JiaYuanBuyConfirmPanel::Buy() {
    int coin = selectGroup->nowSelect;
    // A balance equal to the price passes: 20,000,000 gold is enough, 19,999,999 is not.
    if (coin == GOLD && Data().roleVo->gold < goldPrice) return Tip(Tr("dishipi0055"));
    if (coin == DIAMONDS && Data().roleVo->rmb < diamondPrice) return Tip(Tr("diwupi0107"));
    // Comes after the price checks, so a purchase that fails them does not open the request.
    if (!buying.TryOpen()) return;
    Send<JieQuPacket>(JieQuPacket::BUY, jieIndex, quIndex, "", pos, coin);
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanBuyConfirmPanel::OnHome));
}

void JiaYuanBuyConfirmPanel::OnHome(Value) {
    if (Data().jiaYuanModel->jieIndex == 0) return;  // other news, or the plot was refused
    Tip(Tr("dishipi0114"));
    Panels().Destroy(PANEL_ID::JiaYuanStreetPanel);
    Panels().Destroy(panelId);
    if (Ref<JiaYuanPanel> home = Panels().Open<JiaYuanPanel>()) home->Create(Home::OWN);
    Panels().Create(PANEL_ID::JiaYuanBoomPanel);
}
