/*
 * Runs the two popups that sell a family of packs in order. Each passes its own ids and start
 * times to ShowNextOf, which picks the pack, draws it and sets the window's end. OnFrame counts
 * down to that end, and BtnClick hands it to BuyBefore.
 */
#include "client/shop/giftpack/HeroPackPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/Shortcuts.h"

namespace {
constexpr int LeftHero = 80500008, RightHero = 80500007;
}

void HeroPackPanel::OnFrame() { txtTime->SetText(AITool::GetCountDownString(targetTime)); }

void HeroPackPanel::ShowNextOf(Ref<List<int>> ids, Ref<List<int64_t>> starts) {
    const int place = FirstUnbought(ids);
    ifhadBy = place < 0;
    // With the first two packs bought, place is 2 and the number 3, so At(2) is shown. With all
    // seven bought the number is 7 and the last pack stays up as bought. An empty list gives 0,
    // which also asks for pack 0.
    dijige = ifhadBy ? ids->Count() : place + 1;
    ShowPack(dijige > 0 ? ids->At(dijige - 1) : 0);
    ShowBought(ifhadBy, objHadBuy);
    // Must follow ShowPack, which stores the row whose id and duration are used. A pack without a
    // start gets 0, an end already past, so BuyBefore refuses it.
    targetTime = WindowEnd(staticChuFaLiBaoVo, ids, starts, 0);

    const std::string number = dijige > 0 ? std::to_string(dijige) : "";
    LabelTitles0->SetText(number);
    LabelTitles1->SetText(number);
    LabelTitles2->SetText(Tr("fenhang0397") + number);
}

void SSLiBaoPanel::OnStart() {
    HeroPackPanel::OnStart();
    OnClick(Bind(this, &SSLiBaoPanel::BtnClick), btnHeroLeft, btnHeroRight);
}

// The panel passes itself along, so that listeners can tell which one closed.
void SSLiBaoPanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, this); }

void SSLiBaoPanel::ShowView(Value) { UpdateLiBao(); }

void SSLiBaoPanel::UpdateLiBao() {
    ShowNextOf(Data().chuFaLiBaoModel->ssLiBaoIds, Data().chuFaLiBaoModel->ssLiBaoStartTimes);
}

void SSLiBaoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBuy) BuyBefore(targetTime, staticChongZhiVo, PayButton::SSLiBaoPanel);
    else if (clicked == btnHeroLeft) Shortcuts::OpenHero(LeftHero);
    else if (clicked == btnHeroRight) Shortcuts::OpenHero(RightHero);
}

void SSsuiJiLiBaoPanel::OnStart() {
    HeroPackPanel::OnStart();
    OnClick(Bind(this, &SSsuiJiLiBaoPanel::BtnClick), btnShowBuy);
}

void SSsuiJiLiBaoPanel::ShowView(Value) { UpdateLiBao(); }

void SSsuiJiLiBaoPanel::UpdateLiBao() {
    ShowNextOf(Data().chuFaLiBaoModel->ssSuiJiLiBaoIds, Data().chuFaLiBaoModel->ssSuiJiLiBaoStartTimes);
}

void SSsuiJiLiBaoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBuy) BuyBefore(targetTime, staticChongZhiVo, PayButton::SSsuiJiLiBaoPanel);
    else if (clicked == btnShowBuy) OpenFirstReward();
}
