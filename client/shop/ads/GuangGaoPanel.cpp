/*
 * Runs the screen on which videos are watched or vouchers spent. Server answers redraw the numbers
 * through ShowView, while the effects wait in OnPanelClosed for a GetRewardPanel to close. There
 * the round and the claim count are compared with those last seen, to choose the effect. OnFrame
 * drives the cooldown that Play starts.
 */
#include "client/shop/ads/GuangGaoPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/GuangGaoModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/ads/Videos.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/GetRewardPanel.h"

namespace {
constexpr int ViewsPerRound = 150;
constexpr float FrameEffectY = -47;
}

void GuangGaoPanel::OnStart() {
    listening.Add({Opcodes::RESPONSE_GUANGGAO, Opcodes::RESPONSE_PACKAGE}, Bind(this, &GuangGaoPanel::ShowView));
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &GuangGaoPanel::OnPanelClosed));
    OnClick(Bind(this, &GuangGaoPanel::BtnClick), btnBoFang, btnYongJuan, btnBaoXiang);
    Videos::ShowViewRewards(dropItems);
    // The starting values for OnPanelClosed; left at -1, the first popup would look like a change.
    nowLunCi = Data().guangGaoModel->numCircle;
    nowLingQus = Data().guangGaoModel->lingQuIds->Count();
    ShowView({});
    Offers::ShowEither(nowLunCi < 1, objTitle0, objTitle1);
}

void GuangGaoPanel::OnFrame() {
    if (tempTime > 0) tempTime = Videos::CoolDown(tempTime, btnBoFang, groupCdObj, labelShowCd);
}

void GuangGaoPanel::ShowView(Value) {
    nowCishu = Videos::DailyViews - Data().guangGaoModel->seeTimes;
    const int vouchers = Videos::Vouchers();
    // A changed voucher count is taken as the answer to a spent voucher and lets the next one be
    // sent. Other messages leave the guard as it is.
    if (std::exchange(nowNum, vouchers) != vouchers) spending.Close();
    Offers::ShowEither(nowCishu > 0, groupGuanYing, groupCanNot);
    labelShowTimes->SetText(std::to_string(Data().guangGaoModel->showNumLQ));
    labelShengYuTime->SetText(
        FillMarks(nowCishu > 0 ? "[2DFF90]^1/^2[-]" : "[FF4247]^1/^2[-]", {nowCishu, Videos::DailyViews}));
    labelShowNumSim->SetText(Offers::CountAgainst(nowNum, 1));
    labelShowNum->SetText(FillMarks("[ebb7cb]^1: [-][44ffd0]^2 [-]", {Tr("fenhang0426"), nowNum}));
    ptGuangGaoBox->Active(nowNum >= Videos::LargeBox);
}

void GuangGaoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBoFang) Play();
    else if (clicked == btnYongJuan) UseVoucher();
    else if (clicked == btnBaoXiang) Panels().Create(PANEL_ID::GuangGaoBoxPanel);
}

void GuangGaoPanel::Play() {
    if (tempTime > 0) return;
    // The cooldown starts before the player is asked, so it also runs when no video is available.
    tempTime = Videos::Cooldown;
    Offers::ShowEither(true, groupCdObj, btnBoFang);
    Videos::Play(adVideoPlayer);
}

void GuangGaoPanel::UseVoucher() {
    if (nowNum < 1) Tip(Tr("fenhang0428"));
    else if (spending.TryOpen()) Send<GuangGaoPacket>(GuangGaoPacket::GuanYingJuan);
}

void GuangGaoPanel::OnPanelClosed(Value panel) {
    if (!panel.As<GetRewardPanel>()) return;
    const GuangGaoModel& videos = *Data().guangGaoModel;
    // The exchange stands first, so the seen round is updated even when the second condition
    // fails.
    const bool newRound = std::exchange(nowLunCi, videos.numCircle) != videos.numCircle && videos.numCircle > 0;
    // Kept out of the branches below, so that the claim count is brought up to date in a new round
    // too.
    const bool claimed = std::exchange(nowLingQus, videos.lingQuIds->Count()) != videos.lingQuIds->Count();
    if (newRound) {
        Videos::Flash("hengsao", groupEftTrs, {});
        Offers::ShowEither(true, objTitle1, objTitle0);
    } else if (!claimed && videos.showNumLQ <= ViewsPerRound) {
        Videos::Flash("kuang", groupEftTrs, {0, FrameEffectY, 0});
    }
}
