/*
 * Draws and sells one pack in a row of offers. Fill hands out the ids, Create stores one, and
 * ShowView looks up its row and product each time it draws. Server answers and payments redraw the
 * bar by itself, and a click buys through GiftPackPanel::BuyBefore, with an end that depends on
 * the panel around the bar.
 */
#include "client/shop/giftpack/MeiZhouLiBaoBar.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/shop/giftpack/GiftPackPanel.h"
#include "client/shop/giftpack/MeiZhouLiBaoPanel.h"
#include "client/ui/rewards/RewardText.h"

namespace {
/// The weekly packs end with the day on which their popup was opened, the equipment packs with their window.
int64_t OfferEnd(const Ref<Node>& bar) {
    // The panel above the bar tells the two offers apart; a bar outside a weekly panel takes the
    // equipment window.
    if (Ref<MeiZhouLiBaoPanel> weekly = bar->GetAbove<MeiZhouLiBaoPanel>()) return weekly->targetTime;
    return Data().chuFaLiBaoModel->GetZhuangBeiLiBaoTime();
}
}

void MeiZhouLiBaoBar::Fill(RefList<MeiZhouLiBaoBar> bars, Ref<List<int>> packIds) {
    // With three bars and two packs, the third gets id 0. Packs beyond the number of bars are not
    // shown.
    for (int i = 0; i < bars->Count(); ++i) bars->At(i)->Create(i < packIds->Count() ? packIds->At(i) : 0);
}

void MeiZhouLiBaoBar::OnStart() {
    OnClick(Bind(this, &MeiZhouLiBaoBar::BtnClick), btnBuy);
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &MeiZhouLiBaoBar::ShowView));
    listening.Add(GameEventTypeDefine::PaySuccess, Bind(this, &MeiZhouLiBaoBar::OnPaySuccess));
}

void MeiZhouLiBaoBar::Create(int id) {
    this->id = id;
    ShowView({});
}

void MeiZhouLiBaoBar::ShowView(Value) {
    staticChuFaLiBaoVo = Tables().staticChuFaLiBaoPool->GetStaticDataVo(id);
    staticChongZhiVo = staticChuFaLiBaoVo ? Offers::Product(staticChuFaLiBaoVo->chongzhiId) : nullptr;
    // A missing row or product hides the whole bar, and the return keeps the lines below from
    // using null pointers. A later redraw with a product shows it again.
    GetNode()->Active(static_cast<bool>(staticChongZhiVo));
    if (!staticChongZhiVo) return;
    buyNum = Data().payModel->IsBought(staticChongZhiVo->id) ? 1 : 0;
    Offers::ShowEither(buyNum > 0, btnYiGouMai, btnBuy);
    Offers::ShowPrice(staticChongZhiVo, txtNowPrice, txtVipPoint);
    RewardText::Show(dropItems, staticChuFaLiBaoVo->dropItems);
}

void MeiZhouLiBaoBar::OnPaySuccess(Value) {
    // Each bar listens for payments, so it asks about its own product before adding it. The adding
    // comes before the redraw, so that ShowView works from the updated list.
    if (PayTool::IsOrdered(staticChongZhiVo)) Data().payModel->chufalibaoPays->Add(staticChongZhiVo->id);
    ShowView({});
}

void MeiZhouLiBaoBar::BtnClick(Ref<Node> clicked) {
    if (clicked != btnBuy) return;
    if (buyNum > 0) Tip(Tr("libao0001"));
    else GiftPackPanel::BuyBefore(OfferEnd(GetNode()), staticChongZhiVo, PayButton::MeiZhouLiBaoBar);
}
