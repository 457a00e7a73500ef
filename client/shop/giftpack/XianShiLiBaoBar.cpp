/*
 * Draws one page of the limited packs and starts its purchase. Create receives the pack from the
 * list, looks up its product and draws everything; OnFrame then only rewrites the countdown. A
 * recharge response switches between the buy button and the bought mark, while a payment result
 * clears the paying flag that all the pages share through XianShiLiBaoPanel.
 */
#include "client/shop/giftpack/XianShiLiBaoBar.h"

#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/TimeText.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/shop/giftpack/GiftPackPanel.h"
#include "client/shop/giftpack/XianShiLiBaoPanel.h"
#include "client/ui/effects/SelfRenderQueueSorter.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr int FirstPageDepth = 10000, DepthPerPage = 200, EffectDepth = 3;
}

// Remembers the template's depths before SetDepths changes them. SetDepths adds to these originals
// and not to the current depths, so drawing a page again doesn't shift it further.
void XianShiLiBaoBar::OnCreate() {
    widgets = GetNode()->GetBelow<Widget>();
    originDepth = NewList();
    for (const Ref<Widget>& part : *widgets) originDepth->Add(part->Depth());
}

void XianShiLiBaoBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &XianShiLiBaoBar::BtnClick), btnBuy, btnYiGouMai);
    // Success and failure share one handler, since either one ends the payment and lets the next
    // begin.
    listening.Add({GameEventTypeDefine::PaySuccess, GameEventTypeDefine::PayFail},
                  Bind(this, &XianShiLiBaoBar::OnPayResult));
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &XianShiLiBaoBar::OnChongZhi));
    str = Tr("dishisipi0003");
}

void XianShiLiBaoBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    staticChuFaLiBaoVo = data.As<StaticChuFaLiBaoVo>();
    staticChongZhiVo = Offers::Product(staticChuFaLiBaoVo->chongzhiId);
    ShowView();
}

void XianShiLiBaoBar::ShowView() {
    SetDepths();
    Offers::ShowPrice(staticChongZhiVo, txtNowPrice, txtVipPoint);
    RewardText::Show(dropItems, staticChuFaLiBaoVo->dropItems);
    txtDesc->SetText(staticChuFaLiBaoVo->desc);
    OnChongZhi({});
    const ChuFaLiBaoModel& packs = *Data().chuFaLiBaoModel;
    targetTime = GiftPackPanel::WindowEnd(staticChuFaLiBaoVo, packs.progressingIDs, packs.startTimes, targetTime);
}

void XianShiLiBaoBar::SetDepths() {
    // Page 0 starts at 10000, page 1 at 9800 and page 2 at 9600. A template's own depths must span
    // less than 200, or neighbouring pages would mix.
    const int depth = FirstPageDepth - DepthPerPage * index;
    for (int i = 0; i < widgets->Count(); ++i) widgets->At(i)->Depth(originDepth->At(i) + depth);
    sorter->Depth(depth + EffectDepth);
}

void XianShiLiBaoBar::OnFrame() {
    // Server times are in milliseconds, the countdown in whole seconds.
    const int64_t left = (targetTime - Data().GetServerTime()) / 1000;
    if (left < 0) return txtCountDown->SetText("00:00:00");
    constexpr auto twoDigits = TimeText::TwoDigits;
    // With 3725 seconds left the marks get 01, 02 and 05. Hours aren't wrapped into days, so two
    // days read as 48.
    txtCountDown->SetText(FillMarks(str, {twoDigits(left / 3600), twoDigits(left % 3600 / 60), twoDigits(left % 60)}));
}

void XianShiLiBaoBar::OnChongZhi(Value) {
    // The listener is added in OnStart, independently of Create, so a response may find no pack
    // set yet.
    if (staticChuFaLiBaoVo)
        Offers::ShowEither(Data().payModel->IsBought(staticChuFaLiBaoVo->chongzhiId), btnYiGouMai, btnBuy);
}

void XianShiLiBaoBar::OnPayResult(Value) { XianShiLiBaoPanel::paying = false; }

void XianShiLiBaoBar::BtnClick(Ref<Node> clicked) {
    if (clicked == btnYiGouMai) Tip(Tr("dishisipi0011"));
    else if (clicked == btnBuy && XianShiLiBaoPanel::paying) Tip(Tr("fenhang0343"));
    else if (clicked == btnBuy) GiftPackPanel::BuyBefore(targetTime, staticChongZhiVo, PayButton::XianShiLiBaoBar);
}
