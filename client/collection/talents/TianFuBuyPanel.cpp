/*
 * Sells one talent point per request and shows the next price and the purchases used. `BtnClick`
 * checks the limit and the diamonds, sends the request and opens `purchase`, which blocks further
 * taps. The talent answer leads to `ShowView`, which closes it and redraws from the model.
 */
#include "client/collection/talents/TianFuBuyPanel.h"

#include "client/collection/talents/Talents.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticTianFuDianPool.h"
#include "client/config/StaticVipPool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/forms/VipTool.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
int Limit() {
    // The limit follows from the sum in `payModel`; without a VIP row it is 0, which stops all
    // sales.
    Ref<StaticVipVo> vip = VipTool::GetVip(Data().payModel->rmb);
    return vip ? vip->countsTianFuDot : 0;
}

Ref<StaticHeroTianFuDianVo> NextPrice() {
    // Prices are listed by purchase number: after three purchases the fourth row applies.
    return Tables().staticTianFuDianPool->getStaticDataPriceVo(Data().tianfuModel->buyTime + 1);
}
}

void TianFuBuyPanel::SuperAwake() {
    OnClick(Bind(this, &TianFuBuyPanel::BtnClick), btnBuy);
    listening.Add(Opcodes::RESPONSE_TIANFU, Bind(this, &TianFuBuyPanel::ShowView));
    ShowView({});
}

bool TianFuBuyPanel::ifClick() { return purchase.IsOpen(); }

void TianFuBuyPanel::ShowView(Value) {
    purchase.Close();
    Ref<StaticHeroTianFuDianVo> price = NextPrice();
    txtGold->SetText(price ? std::to_string(price->gold) : " ");
    txtTimes->SetText(OutOf(Data().tianfuModel->buyTime, Limit()));
}

void TianFuBuyPanel::BtnClick(Ref<Node>) {
    if (purchase.IsOpen()) return;
    Ref<StaticHeroTianFuDianVo> price = NextPrice();
    // The end of the price table and the VIP limit give the same message. Testing for null here
    // also guards the use of `price` below.
    if (!price || Data().tianfuModel->buyTime >= Limit()) return Tip(Tr("diwupi0053"));
    if (Data().roleVo->rmb < price->gold) return Tip(Tr("diwupi0107"));
    Send<TianFuPacket>(0, Talents::Buy);
    purchase.Open();
}
