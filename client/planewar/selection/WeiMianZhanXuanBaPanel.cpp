/*
 * Runs the carousel of opponents and the progress display around it. Server data redraws
 * everything through ShowView, while clicks on dots and arrows only start a glide. The focus
 * itself moves when the glide ends: SpringOnFinished picks the nearest card and stores its index
 * in nowIndex, which Challenge, the dots and the arrows then use. The spring flag is up during a
 * glide and holds back the arrows and the challenge, because nowIndex still names the old card.
 */
#include "client/planewar/selection/WeiMianZhanXuanBaPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/OutOf.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/WeiMianZhanData.h"
#include "client/net/Opcodes.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/challenge/WeiMianZhanTiaoZhanPanel.h"
#include "client/planewar/selection/WeiMianZhanXuanBaBar.h"
#include "client/planewar/selection/WeiMianZhanXuanBaBox.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr float GlideSeconds = 0.3f;

// This is -1 while there are no opponents, so loops and range checks against it fail without a
// special case.
int LastOpponent() { return PlaneWar::Own()->roles->Count() - 1; }
}

void WeiMianZhanXuanBaPanel::OnStart() {
    for (const Ref<SelectGroup>& dots : {selectGroupsmall, selectGroupBig})
        dots->callBack = Bind(this, &WeiMianZhanXuanBaPanel::CallBackClickCircle);
    OnClick(Bind(this, &WeiMianZhanXuanBaPanel::BtnClick), boxTiaoZhan, btnRank, btnTip, btnVS, btnRankBenFu, boxLeft,
            boxRight);
    scrollView->SetSpringOnStarted(Bind(this, &WeiMianZhanXuanBaPanel::SpringOnStarted));
    scrollView->SetSpringOnFinished(Bind(this, &WeiMianZhanXuanBaPanel::SpringOnFinished));
    ShowView({});
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_DATA, Bind(this, &WeiMianZhanXuanBaPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_BATTLE, Bind(this, &WeiMianZhanXuanBaPanel::BattleData));
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &WeiMianZhanXuanBaPanel::PnClose));
}

// ---- drawing

RefList<WeiMianZhanXuanBaBar> WeiMianZhanXuanBaPanel::Cards() {
    RefList<WeiMianZhanXuanBaBar> cards = NewList();
    for (const Ref<EndlessScrollerBar>& bar : *scrollView->bars) cards->Add(Cast<WeiMianZhanXuanBaBar>(bar));
    return cards;
}

void WeiMianZhanXuanBaPanel::ShowView(Value) {
    ListTool::Refill(scrollView, "UI/WeiMianZhanPanel/WeiMianZhanXuanBaPanel/WeiMianZhanXuanBaBar",
                     PlaneWar::Own()->roles);
    ShowProgress();
    // The first drawing looks for an opponent to focus. Later ones keep the place: Refill has
    // drawn the cards anew, so the focused one is put straight into its finished state.
    if (std::exchange(ifStart, false)) return FocusFirstUnbeaten();
    for (const Ref<WeiMianZhanXuanBaBar>& card : *Cards())
        if (card->index == nowIndex) card->FinishAnim();
}

void WeiMianZhanXuanBaPanel::ShowProgress() {
    int used = PlaneWar::ChallengesUsed();
    txtTodayJiFen->SetText(std::to_string(PlaneWar::ScoreToday()));
    txtJiFen->SetText(std::to_string(PlaneWar::Score()));
    txtChallengeTime->SetText(OutOf(used, PlaneWar::Challenges));
    txtChallengeTime1->SetText(std::to_string(used));
    txtProgress->SetText(OutOf(used, boxes->Count()));
    imgProgress->FillAmount(HeroLook::Share(used, boxes->Count()));
    // Boxes count from 1, and the number is also the count of challenges required: with 2 used,
    // boxes 1 and 2 are earned and box 3 is not.
    for (int i = 0; i < boxes->Count(); ++i) boxes->At(i)->Create(i + 1);
    for (int i = 0; i < objYiTiaoZhan->Count(); ++i) objYiTiaoZhan->At(i)->Active(PlaneWar::ScoreAgainst(i) >= 1);
}

void WeiMianZhanXuanBaPanel::FocusFirstUnbeaten() {
    // Counts past opponents with a score and stops at the last one. Scores of 2, 1, 0 give index
    // 2, and if all have a score the last opponent is still chosen.
    int unbeaten = 0;
    while (unbeaten < LastOpponent() && PlaneWar::ScoreAgainst(unbeaten) != 0) ++unbeaten;
    ShowPlace();
    if (unbeaten != 0) return CallBackClickCircle(unbeaten);
    // Card 0 needs no glide, and SpringOnFinished would see no change of index for it, so its
    // entrance is started here.
    for (const Ref<WeiMianZhanXuanBaBar>& card : *Cards()) {
        if (card->index != 0) continue;
        card->PlayAnim();
        card->ShowLight();
    }
}

void WeiMianZhanXuanBaPanel::ShowPlace() {
    selectGroupsmall->SetIndex(nowIndex);
    selectGroupBig->SetIndex(nowIndex);
    boxLeft->Active(nowIndex > 0);
    boxRight->Active(nowIndex < LastOpponent());
}

// ---- the carousel

void WeiMianZhanXuanBaPanel::CallBackClickCircle(int index) {
    // A dot may lie beyond the last opponent. Setting the index again moves the selection back to
    // the card in focus.
    if (index > LastOpponent()) return ShowPlace();
    // Set at once, so that an arrow or the challenge button is already held back before the scroll
    // view reports the start.
    spring = true;
    scrollView->SpringToIndex(index, GlideSeconds);
}

void WeiMianZhanXuanBaPanel::TurnPage(int pages) {
    if (!spring) scrollView->SpringOffset({static_cast<float>(pages * scrollView->pageDis), 0}, GlideSeconds);
}

void WeiMianZhanXuanBaPanel::SpringOnStarted(Value) { spring = true; }

void WeiMianZhanXuanBaPanel::SpringOnFinished(Value) {
    spring = false;
    // Focus is decided by where the cards stand after the glide, measured against boxTiaoZhan, and
    // not by the index that was asked for.
    auto distance = [this](const Ref<WeiMianZhanXuanBaBar>& card) {
        return Distance(card->GetNode()->WorldPosition(), boxTiaoZhan->WorldPosition());
    };
    RefList<WeiMianZhanXuanBaBar> cards = Cards();
    if (cards->IsEmpty()) return;
    Ref<WeiMianZhanXuanBaBar> focused = cards->First();
    for (const Ref<WeiMianZhanXuanBaBar>& card : *cards)
        if (distance(card) < distance(focused)) focused = card;

    focused->ShowLight();
    nowIndex = focused->index;
    // A glide that ends on the same card replays nothing. On a change all cards are rewound first,
    // so the old one loses its finished state before the new one plays.
    if (nowIndex != lastIndex) {
        for (const Ref<WeiMianZhanXuanBaBar>& card : *cards) card->ResetAnim();
        focused->PlayAnim();
    }
    ShowPlace();
    lastIndex = nowIndex;
}

// ---- buttons

void WeiMianZhanXuanBaPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRankBenFu) Panels().Create(PANEL_ID::WeiMianZhanBenFuRankPanel);
    else if (clicked == btnRank) Panels().Create(PANEL_ID::WeiMianZhanRankingPanel);
    else if (clicked == btnVS) Panels().Create(PANEL_ID::WeiMianZhanXuanBaVSPanel);
    else if (clicked == btnTip) Panels().Create(PANEL_ID::WeiMianZhanTipPanel);
    else if (clicked == boxTiaoZhan) Challenge();
    else if (clicked == boxLeft) TurnPage(-1);
    else if (clicked == boxRight) TurnPage(1);
}

void WeiMianZhanXuanBaPanel::Challenge() {
    if (PlaneWar::Own()->battleTime < 1) return Tip(Tr("dishiwupi0148"));
    // Ignored without a message, since the card in view may not be the one that nowIndex names.
    if (spring) return;
    if (!PlaneWar::InSelection() || nowIndex < 0 || nowIndex > LastOpponent()) return Tip(Tr("dishiwupi0155"));
    if (auto challenge = Panels().Open<WeiMianZhanTiaoZhanPanel>())
        challenge->Create(PlaneWar::Own()->roles->At(nowIndex));
}

void WeiMianZhanXuanBaPanel::BattleData(Value) { battled = true; }

void WeiMianZhanXuanBaPanel::PnClose(Value closed) {
    // The flag is read and cleared only when the challenge panel closes. Closing another panel
    // leaves it for later, and closing the challenge without a battle turns no page.
    if (closed.Is<WeiMianZhanTiaoZhanPanel>() && std::exchange(battled, false)) TurnPage(1);
}
