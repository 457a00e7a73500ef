/*
 * Offers videos to watch and three ways to spend vouchers. ShowView redraws the counts at each ad
 * or package response, and BtnClick leads to Play or Spend. Play is held back by a local cooldown
 * that OnFrame runs down, while Spend is held back by `spending` until the voucher count changes.
 */
#include "client/shop/ads/ChaoZhiGuanYingView.h"

#include "client/model/DataPool.h"
#include "client/model/GuangGaoModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/ads/Videos.h"

void ChaoZhiGuanYingView::OnStart() {
    OnClick(Bind(this, &ChaoZhiGuanYingView::BtnClick), btnYongJuan, btnBoFang, btnBuyTen, btnBuyHand);
    listening.Add({Opcodes::RESPONSE_GUANGGAO, Opcodes::RESPONSE_PACKAGE}, Bind(this, &ChaoZhiGuanYingView::ShowView));
    // The page opens with the play button showing and the cooldown hidden.
    Offers::ShowEither(true, btnBoFang, groupCdObj);
    ShowView({});
    putStr = Tr("fenhang0428");
    Videos::ShowViewRewards(items);
    Videos::ShowBoxRewards(coulditems);
}

void ChaoZhiGuanYingView::OnFrame() {
    if (tempTime > 0) tempTime = Videos::CoolDown(tempTime, btnBoFang, groupCdObj, labelCd);
}

void ChaoZhiGuanYingView::ShowView(Value) {
    const int vouchers = Videos::Vouchers();
    // A changed count shows that the vouchers were spent or gained, so the next request may go
    // out. A response that leaves the count alone keeps the request open.
    if (std::exchange(nowNum, vouchers) != vouchers) spending.Close();
    const int viewsLeft = Videos::DailyViews - Data().guangGaoModel->seeTimes;
    labelBoFang->SetText(FillMarks("[2DFF90]^1: ^2[-]", {Tr("xuezhan0080"), viewsLeft}));
    labelUse->SetText(Offers::CountAgainst(nowNum, 1));
    labelTen->SetText(Offers::CountAgainst(nowNum, Videos::SmallBox));
    labelHand->SetText(Offers::CountAgainst(nowNum, Videos::LargeBox));
    Offers::ShowEither(viewsLeft > 0, objBoFangJuan, objCanNotLook);
}

void ChaoZhiGuanYingView::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBoFang) Play();
    else if (clicked == btnYongJuan) Spend(1, GuangGaoPacket::GuanYingJuan);
    else if (clicked == btnBuyTen) Spend(Videos::SmallBox, GuangGaoPacket::ShiLianChou);
    else if (clicked == btnBuyHand) Spend(Videos::LargeBox, GuangGaoPacket::BaiLianChou);
}

void ChaoZhiGuanYingView::Play() {
    if (tempTime > 0) return;
    // Set before the video is asked for, so further clicks are ignored for `cdTime` seconds, 5 by
    // default.
    tempTime = cdTime;
    Offers::ShowEither(true, groupCdObj, btnBoFang);
    Videos::Play(adVideoPlayer);
}

void ChaoZhiGuanYingView::Spend(int vouchers, int operation) {
    // Too few vouchers give only the tip; the request is not opened and stays free for a later
    // click.
    if (nowNum < vouchers) Tip(putStr);
    else if (spending.TryOpen()) Send<GuangGaoPacket>(operation);
}
