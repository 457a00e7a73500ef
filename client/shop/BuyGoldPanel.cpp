/*
 * Shows the next gold purchase of the day and sends it once the player confirms. Both the display
 * and the click look the offer up afresh from buyGoldTimes, so they follow the model, and a
 * RESPONSE_BUY_INFO redraws the panel.
 */
#include "client/shop/BuyGoldPanel.h"

#include "client/config/StaticBuyGoldPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/OutOf.h"
#include "client/model/BuyVo.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"

namespace {
constexpr int DailyLimit = 100;

Ref<StaticBuyGoldVo> NextPurchase() {
    // Rows are keyed by the number of the purchase: after 3 purchases, row 4 applies.
    return Tables().staticBuyGoldPool->GetStaticDataVo(Data().buyVo->buyGoldTimes + 1);
}
}

void BuyGoldPanel::OnStart() {
    OnClick(Bind(this, &BuyGoldPanel::ClickBuy), btnBuy);
    listening.Add(Opcodes::RESPONSE_BUY_INFO, Bind(this, &BuyGoldPanel::Show));
    Show({});
}

void BuyGoldPanel::Show(Value) {
    Ref<StaticBuyGoldVo> next = NextPurchase();
    txtGold->SetText(std::to_string(next ? next->gold : 0));
    txtRmb->SetText(std::to_string(next ? next->rmb : 0));
    txtTimes->SetText(OutOf(Data().buyVo->buyGoldTimes, DailyLimit));
}

void BuyGoldPanel::ClickBuy(Ref<Node>) {
    Ref<StaticBuyGoldVo> next = NextPurchase();
    // The missing row must be tested first, because the next branch reads its price.
    if (!next || Data().buyVo->buyGoldTimes >= DailyLimit) Tip(Tr("diwupi0106"));
    else if (Data().roleVo->rmb < next->rmb) Tip(Tr("diwupi0107"));
    else Confirm(Tr("dishiwupi0012"), Bind(this, &BuyGoldPanel::BuyOk));
}

void BuyGoldPanel::BuyOk(Value) { Send<BuyInfoPacket>(BuyInfoPacket::BUY_GOLD); }
