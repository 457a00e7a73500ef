/*
 * Draws one reward of the track from guangGaoModel and sends the claim for it. OnStart fills the
 * parts that depend on the index alone, and ShowView redraws the state. A claim is not drawn at
 * once: the bar waits until a GetRewardPanel closes, then redraws and sparkles if its fill moved.
 * The claiming guard is opened by Claim and closed by ShowView.
 */
#include "client/shop/ads/GuangGaoLeiJiItem.h"

#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/GuangGaoModel.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/ads/Videos.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/GetRewardPanel.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr int LastIndex = 7, PrizeHero = 80600011;
constexpr float SparkleDelay = 0.7f;
constexpr const char* LaterPrize = "5|4300039|1";
constexpr const char* ExtraPrizes = "19|0|100#25|0|10#5|4300026|10#32|0|5000";

struct Milestone {
    int views;
    int segment;  // the views over which its bar fills
    const char* reward;
};

// Each segment is the distance from the milestone before, so 30 views has 30 - 15 = 15. The first
// one counts from the 5 views that MilestoneAt gives for an index outside 1 to 7.
constexpr Milestone milestones[LastIndex] = {
    {15, 10, "18|0|10000"}, {30, 15, "32|0|5000"},     {50, 20, "5|4300027|1"},   {75, 25, "34|0|5000"},
    {100, 25, "32|0|8000"}, {125, 25, "5|4300026|10"}, {150, 25, "8|80600011|1"},
};

Milestone MilestoneAt(int index) {
    return index >= 1 && index <= LastIndex ? milestones[index - 1] : Milestone{5, 5, "5|4300027|1"};
}
}

void GuangGaoLeiJiItem::OnStart() {
    OnClick(Bind(this, &GuangGaoLeiJiItem::BtnClick), btnLingQu, btnLiHui, btnXiangQing, btnLiHui2, btnXueJing2);
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &GuangGaoLeiJiItem::OnPanelClosed));
    lingQuTween->ResetToBeginning();
    LabelNeedTime->SetText(std::to_string(MilestoneAt(index).views));
    item->Create(MilestoneAt(index).reward);
    RewardText::Show(dropItems, ExtraPrizes);
    // This must follow item->Create, because for the last index ShowView may replace the reward
    // with the later rounds' prize.
    ShowView();
    // Taken after ShowView has set the fill, so that the first popup to close is compared with
    // what was really drawn.
    oldProgsPos_x = imgProgressBar->FillAmount();
}

void GuangGaoLeiJiItem::ShowView() {
    claiming.Close();
    const GuangGaoModel& videos = *Data().guangGaoModel;
    const Milestone milestone = MilestoneAt(index);
    const bool reached = videos.showNumLQ >= milestone.views, claimed = videos.lingQuIds->Contains(milestone.views);
    btnLingQu->Active(reached && !claimed);
    objYiLingQu->Active(reached && claimed);
    // With 20 views, the milestone of 30 shows (20 + 15 - 30) / 15, a third of its bar. The cast
    // keeps the division from dropping the fraction.
    imgProgressBar->FillAmount(static_cast<float>(videos.showNumLQ + milestone.segment - milestone.views) /
                               milestone.segment);
    if (index == LastIndex) ShowGrandPrize();
}

void GuangGaoLeiJiItem::ShowGrandPrize() {
    const bool firstRound = Data().guangGaoModel->numCircle < 1;
    Offers::ShowEither(firstRound, groupLiHui, groupXueJing);
    if (!firstRound) item->Create(LaterPrize);
    // ShowView runs again and again, so old effects go first or they would pile up. The test below
    // reads the state that ShowView has just given btnLingQu.
    Tools::ClearTransFormChild(liHui2EftTrs);
    Tools::ClearTransFormChild(xueJing2EftTrs);
    if (!btnLingQu->Active()) return;
    if (firstRound) Make("Effects/guanyinglibao/guanyingjuese_ren2", liHui2EftTrs);
    else Make("Effects/guanyinglibao/xuejingbaoxiang_fx2", xueJing2EftTrs);
}

void GuangGaoLeiJiItem::BtnClick(Ref<Node> clicked) {
    const bool onPrize = clicked == btnLiHui2 || clicked == btnXueJing2;
    // The large prize picture claims while a claim is open, and otherwise falls through to its
    // preview.
    if (clicked == btnLingQu || (onPrize && btnLingQu->Active())) Claim();
    else if (clicked == btnLiHui || clicked == btnLiHui2) Panels().Create(PANEL_ID::GuangGaoLiHuiPanel);
    else if (clicked == btnXiangQing) Shortcuts::OpenHero(PrizeHero);
    else if (clicked == btnXueJing2) item->BtnClick(clicked);
}

void GuangGaoLeiJiItem::Claim() {
    // The server is told the milestone's views, not its index; lingQuIds is searched by the same
    // number.
    if (claiming.TryOpen()) Send<GuangGaoPacket>(GuangGaoPacket::LingQuLeiJi, MilestoneAt(index).views);
}

void GuangGaoLeiJiItem::OnPanelClosed(Value panel) {
    if (!panel.As<GetRewardPanel>()) return;
    ShowView();
    const float fill = imgProgressBar->FillAmount(), before = std::exchange(oldProgsPos_x, fill);
    // A bar that goes from full to empty was reset by a new round, which earns no sparkle.
    const bool newRound = before == 1 && fill == 0;
    if (fill == before || newRound) return;
    const TimeLineCall sparkle = Bind(this, &GuangGaoLeiJiItem::ShowSparkle);
    // A sparkle still waiting is dropped first, so two popups closed within the delay give one.
    TimeLine::GetInstance()->RemoveTimeEvent(sparkle);
    TimeLine::GetInstance()->AddTimeEvent(sparkle, SparkleDelay, {}, GetNode());
}

void GuangGaoLeiJiItem::ShowSparkle(Value) {
    Tools::ClearTransFormChild(imgProgressBar->GetNode());
    // The offset counts from the bar's middle: a fill of 0.75 on a width of 200 gives x = 50.
    Videos::Flash("liangdian", imgProgressBar->GetNode(), {imgProgressBar->Width() * (oldProgsPos_x - 0.5f), 0, 0});
}
