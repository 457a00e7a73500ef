/*
 * Shows the heroes of a ten pull as cards that fly in one after another, then the blood essence,
 * then the closing controls. Create stores the drops and ShowView fills and sorts the cards. From
 * there PlayAnims and OnFinished call each other through the tween callbacks, with nowIndex
 * marking the card whose turn it is. A hero still listed in firstGetHeros interrupts this chain
 * until its reveal panel closes. blClose opens the way to closing, rested guards the button for
 * another pull, and leaving lets just one of the two happen.
 */
#include "client/bag/recruit/ZhaoMuRewardTenPanel.h"

#include "client/bag/recruit/RecruitRules.h"
#include "client/bag/recruit/RewardTenCell.h"
#include "client/bag/recruit/ZhaoMuPanel.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/hero/reveal/HeroFirstGetPanel.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/net/EquipPackets.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/DropItemFlyPanel.h"
#include "client/ui/tweens/TweenController.h"
#include "engine/scene/Input.h"

namespace {
constexpr int GuidePanel = static_cast<int>(PANEL_ID::ZhaoMuRewardTenPanel);
constexpr int EssenceAnchor = 10;
constexpr float SkippedSeconds = 0.01f, EffectSeconds = 3, RestSeconds = 0.5f;

void FlyIn(const Ref<Tween>& flight, const std::string& sound, const Callback<void()>& landed) {
    // Skip assigns this very constant to the durations, so the exact comparison holds, and a
    // skipped flight makes no sound.
    if (flight->duration != SkippedSeconds) AudioManager::instance->PlayYinXiao(sound);
    flight->SetOnFinished(landed);
    flight->PlayForward();
}

void TellTutorial() { Events().CallEvent(GameEventTypeDefine::GuideCode2, Value()); }
}

void ZhaoMuRewardTenPanel::Create(std::string drops, RefList<StaticHeroVo> newHeroes) {
    drop = drops;
    if (newHeroes) firstGetHeros = newHeroes;
    ShowView();
}

void ZhaoMuRewardTenPanel::OnStart() {
    // If the cards have already run out when OnStart comes, the closing tweens are in motion, and
    // a reset would rewind them.
    if (!blClose) {
        tp->ResetToBeginning();
        tc->ResetToBeginning();
    }
    OnClick(Bind(this, &ZhaoMuRewardTenPanel::BtnClick), btnAgain, btnSkip);
    guideTip116->CheckActive();
    GuideManager::Instance()->AddGuideBtns(GuidePanel, btnCloseBg);
    tc->tws->First()->SetOnFinished([] { TellTutorial(); });
}

void ZhaoMuRewardTenPanel::Remove() {
    listening.RemoveAll();
    guideTip116->ClickTip();
}

void ZhaoMuRewardTenPanel::ShowView() {
    RefList<StaticHeroVo> heroes = RecruitRules::HeroesOf(drop);
    // Two sorts follow each other: the heroes by colour, then, once the cards are filled, the
    // cards by landing height. Sorting the cards first would hand the heroes to other cards.
    heroes->Sort([this](const Ref<StaticHeroVo>& a, const Ref<StaticHeroVo>& b) { return SortDrop(a, b); });
    while (items->Count() > heroes->Count()) items->RemoveAt(items->Count() - 1);  // spare cards stay off the screen
    for (int i = 0; i < items->Count(); ++i) items->At(i)->Create(heroes->At(i));
    items->Sort([this](const Ref<RewardTenCell>& a, const Ref<RewardTenCell>& b) { return SortByY(a, b); });

    bool boosted = RecruitRules::InEssenceEvent();
    groupXueJingUp->Active(boosted);
    groupXueJing->Active(!boosted);
    bool tenthOff = Data().payModel->ShiLian9Zhe();
    groupSale->Active(tenthOff);
    // During the discount the label carries the list price beside the sale sign, while PullAgain
    // measures the player's rmb against TenCost.
    txtRmb->SetText(Number::ToText(tenthOff ? RecruitRules::TenListPrice() : RecruitRules::TenCost()));
    RecruitRules::ShowInvitations(txtItemNum, txtRmb);
    PlayAnims();
}

// A negative result puts a first: colours 5 and 3 give 3 - 5 = -2, so the 5 leads.
int ZhaoMuRewardTenPanel::SortDrop(Ref<StaticHeroVo> a, Ref<StaticHeroVo> b) { return b->color - a->color; }

int ZhaoMuRewardTenPanel::SortByY(Ref<RewardTenCell> a, Ref<RewardTenCell> b) {
    if (a->tw->to.y == b->tw->to.y) return 0;
    return a->tw->to.y > b->tw->to.y ? -1 : 1;
}

void ZhaoMuRewardTenPanel::PlayAnims() {
    // With the last card landed, closing is allowed at once, even while the essence is still
    // flying. The end of that flight starts the closing controls.
    if (nowIndex >= items->Count()) {
        btnSkip->Active(false);
        blClose = true;
        FlyIn(tp, "10xuejing", Bind(tc, &TweenController::PlayForward));
        return AddZhaoMuEft(EssenceAnchor);
    }
    Ref<RewardTenCell> card = items->At(nowIndex);
    // Taking the hero off the list is what lets the chain go on: nowIndex stays, and when the
    // reveal closes PlayAnims meets the same card again and now flies it.
    if (firstGetHeros->Remove(card->staticHero)) {
        AudioManager::instance->PlayYinXiao("31_ObtainAorSorSS");
        HeroFirstGetManager::Instance()->ShowGetHero(card->staticHero);
        listening.Add(GameEventTypeDefine::PnClose, Bind(this, &ZhaoMuRewardTenPanel::OnPnClose));
        return;
    }
    FlyIn(card->tw, "10chuka", Bind(this, &ZhaoMuRewardTenPanel::OnFinished));
    AddZhaoMuEft(nowIndex);
}

void ZhaoMuRewardTenPanel::OnFinished() {
    ++nowIndex;
    PlayAnims();
}

void ZhaoMuRewardTenPanel::OnPnClose(Value panel) {
    Ref<HeroFirstGetPanel> reveal = panel.As<HeroFirstGetPanel>();
    if (!reveal) return;
    if (reveal->panelId != PANEL_ID::HeroFirstGetPanel && reveal->panelId != PANEL_ID::HeroFirstGetLiHuiPanel) return;
    // Without this, the next reveal panel to close would call PlayAnims again in the middle of a
    // flight.
    listening.RemoveAll();
    PlayAnims();
}

void ZhaoMuRewardTenPanel::AddZhaoMuEft(int index) {
    if (index < 0 || index > EssenceAnchor) return;
    // Index 10 is the essence. Below it the odd and even cards take different effects: 3 gives
    // "kafeizuo", 4 gives "kafeiyou".
    std::string effect = index == EssenceAnchor ? "xuejingfei" : index % 2 ? "kafeizuo" : "kafeiyou";
    HeroLook::PlayEffect("Effects/ZhaoMuPanel/NEW/" + effect, EftTrsList->At(index), EffectSeconds);
}

void ZhaoMuRewardTenPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnAgain) PullAgain();
    else if (clicked == btnSkip) Skip();
}

/// The button slides under a finger that may still be tapping reveals away.
void ZhaoMuRewardTenPanel::OnFrame() {
    if (rested >= RestSeconds) return;
    const bool came = tc->tws->First()->Factor() >= 1;
    // The count starts over while the controls are still coming or a finger is down: a touch after
    // 0.3 seconds costs the whole 0.3. Once RestSeconds is reached, the early return above keeps
    // it.
    rested = !came || Input::PointerHeld() ? 0 : rested + Clock::Delta();
}

void ZhaoMuRewardTenPanel::PullAgain() {
    if (leaving || rested < RestSeconds) return;
    if (Data().roleVo->rmb < RecruitRules::TenCost()) return Tip(Tr("diwupi0107"));
    // Set before the panel goes, because it still takes taps while it fades, and a second tap
    // would send a second paid pull.
    leaving = true;
    Panels().Destroy(intPanelId);
    Send<ChouJiangPacket>(RecruitRules::Ten);
    ZhaoMuPanel::request.Open();
    RecruitRules::ReportPurchase(RecruitRules::Ten);
    if (Ref<Node> recruiting = Panels().GetPanelById(PANEL_ID::ZhaoMuPanel))
        recruiting->Get<ZhaoMuPanel>()->AwaitReply();
}

// Nothing is jumped over: the tweens merely become very short, so their callbacks still run in
// order and new heroes are still revealed.
void ZhaoMuRewardTenPanel::Skip() {
    btnSkip->Active(false);
    for (const Ref<RewardTenCell>& card : *items) card->tw->duration = SkippedSeconds;
    for (const Ref<Tween>& tween : *tc->tws) tween->duration = SkippedSeconds;
    tp->duration = SkippedSeconds;
}

void ZhaoMuRewardTenPanel::ClickCloseBg(Ref<Node> clicked) {
    if (!blClose || leaving) return;
    leaving = true;
    // Read before the base class closes the panel, while the node is sure to have its place on the
    // screen.
    Vector3 start = tsFly->WorldPosition();
    BasePanel::ClickCloseBg(clicked);
    if (auto flight = Panels().Open<DropItemFlyPanel>()) flight->Create("19|0|1", start, {});
}
