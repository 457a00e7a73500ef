/*
 * Shows the first pack of a list, counts how often its product occurs in the player's payments,
 * and sells it until the limit is reached. The subclasses pick the id and start lists in ShowView
 * and the pay button in BtnClick; the steps between are shared here. A purchase runs from Buy
 * through the store to OnPaySuccess, which redraws with the new count.
 */
#include "client/shop/giftpack/RepeatPackPanel.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/core/forms/AITool.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"

namespace {
constexpr int Limit = 3;
}

void RepeatPackPanel::OnStart() {
    PlayTitle(anim);
    OnClick(Bind(this, &RepeatPackPanel::BtnClick), btnHeroShow);
    GiftPackPanel::OnStart();
}

void RepeatPackPanel::OnFrame() { txtCountDown->SetText(AITool::GetCountDownString(targetTime)); }

void RepeatPackPanel::ShowFirstOf(Ref<List<int>> ids, Ref<List<int64_t>> starts) {
    // An empty list shows pack 0. ShowPack has to come first, because the lines below read the two
    // table entries of the shown pack.
    ShowPack(ids->IsEmpty() ? 0 : ids->First());
    targetTime = WindowEnd(staticChuFaLiBaoVo, ids, starts, 0);
    buyNum = staticChongZhiVo ? Offers::TimesIn(Data().payModel->allPays, staticChongZhiVo->id) : 0;
    txtNum->SetText(std::to_string(Limit - buyNum));
    ShowBought(buyNum >= Limit, btnYiGouMai);
}

void RepeatPackPanel::Buy(PayButton button) {
    if (buyNum >= Limit) return Tip(Tr("libao0021"));
    countAtOrder = buyNum;
    BuyBefore(targetTime, staticChongZhiVo, button);
}

void RepeatPackPanel::OnPaySuccess(Value) {
    // If buyNum was 1 at the order and a redraw has since raised it to 2, the payment is already
    // in allPays and must not be added again. If it is still 1, the product id is added here, so
    // the redraw below shows one purchase fewer left.
    const bool counted = countAtOrder >= 0 && buyNum > countAtOrder;
    // Back to -1, so an old count can't be compared with a later payment.
    countAtOrder = -1;
    if (PayTool::IsOrdered(staticChongZhiVo) && !counted) Data().payModel->allPays->Add(staticChongZhiVo->id);
    ShowView({});
}

void ShenQiLiBaoPanel::ShowView(Value) {
    ShowFirstOf(Data().chuFaLiBaoModel->shenqiIDs, Data().chuFaLiBaoModel->shenqiStartTimes);
}

void ShenQiLiBaoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBuy) Buy(PayButton::ShenQiLiBaoPanel);
    else if (clicked == btnHeroShow) OpenFirstReward();
}

void JueXingLiBaoPanel::ShowView(Value) {
    ShowFirstOf(Data().chuFaLiBaoModel->juexingIDs, Data().chuFaLiBaoModel->juexingStartTimes);
}

void JueXingLiBaoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBuy) Buy(PayButton::JueXingLiBaoPanel);
    else if (clicked == btnHeroShow) OpenFirstReward();
}
