/*
 * Runs the simulated battle: the player backs one of two camps, may buy insurance, starts the
 * fight and watches its replay. Requests go out from the button handlers, and answers come back
 * through OnState and BattleData. The static flag ifShuaXin asks the next ShowView to redraw the
 * bet, while isStartBattle blocks betting and buying from the start request until the replay ends.
 * The camps drawn are kept in lastHero1 and lastHero2, against which later states are compared.
 * BattleEnd restores the betting view and looks for another waiting log.
 */
#include "client/pve/moni/MoNiZhanPanel.h"

#include "client/battle/BattlePanel.h"
#include "client/battle/SpineHeroView.h"
#include "client/battle/replay/BattleRound.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEnemyPool.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/MoNiZhanModel.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/pve/moni/BaoXianRemindPanel.h"
#include "client/pve/moni/HeroDetailsPanel.h"
#include "client/pve/moni/MoNiZhanResultPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/tweens/TweenController.h"

namespace {
constexpr int Stakes[] = {50, 100, 150};
constexpr int Left = 1, Right = 2;  // the camps
// One depth for each place of a camp; the length also sets how many places ShowCamp goes through.
constexpr int FigureDepths[] = {11, 13, 15, 12, 14, 16};
constexpr Vector3 LeftScale{0.8f, 0.8f, 0.8f};
constexpr Vector3 EntranceEffectPlace{0, -1364, 0};
constexpr int LastMap = 10, SkippableRound = 2;

MoNiZhanModel& Bets() { return *Data().moNiZhanModel; }

bool IsBetOpen() { return Bets().yazhuCamp != 0; }

bool IsInsured() { return Bets().baoXianNum >= 1; }

// Order counts: the same enemies in other places make a different line-up.
bool AreSame(const Ref<List<int>>& some, const Ref<List<int>>& others) {
    if (some->Count() != others->Count()) return false;
    for (int i = 0; i < some->Count(); ++i)
        if (some->At(i) != others->At(i)) return false;
    return true;
}

bool IsDayOver() { return Bets().battleTime >= Challenge::DailyAttempts; }
}

// Static, so the stake chosen last is preselected when the panel is opened again.
int MoNiZhanPanel::lastChoose = 0;
bool MoNiZhanPanel::ifShuaXin = true;

// Shows the tip itself, so callers only have to stop.
bool MoNiZhanPanel::CanPay(int price) {
    bool enough = Data().roleVo->rmb >= price;
    if (!enough) Tip(Tr("diwupi0107"));
    return enough;
}

void MoNiZhanPanel::SuperAwake() {
    OnClick(Bind(this, &MoNiZhanPanel::BtnClick), btnInfo, btnZhiChi1, btnZhiChi2, btnYiZhiChi1, btnYiZhiChi2, btnLog,
            btnChat, btnCloseChat, btnStart, btnBuyBaoXian, btnSkip);
    for (const RefList<HeroIcon>& icons : {heroList1, heroList2})
        for (const Ref<HeroIcon>& icon : *icons) OnClick(Bind(this, &MoNiZhanPanel::OnIconClick), icon);
    selectGroup->callBack = Bind(this, &MoNiZhanPanel::radioChangeHandler);
    // The group is addressed by the stake, not by its position: lastChoose 1 selects 100.
    // radioChangeHandler turns the stake back into a position.
    selectGroup->SetIndex(Stakes[std::clamp(lastChoose, 0, 2)]);
    selectBtns = selectGroup->selects;
    tw1->SetOnFinished(Bind(this, &MoNiZhanPanel::ChatSlid));

    listening.Add(Opcodes::RESPONSE_MONIZHAN, Bind(this, &MoNiZhanPanel::OnState));
    listening.Add(Opcodes::RESPONSE_BATTLE_RESULT, Bind(this, &MoNiZhanPanel::BattleData));
    listening.Add(GameEventTypeDefine::ShowBattleRound, Bind(this, &MoNiZhanPanel::ShowRound));
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &MoNiZhanPanel::BattleEnd));
    btnSkip->Active(false);
    objOutOfTime->Active(false);
    // The flag outlives the panel and may have been used up by an earlier one; without this the
    // bet would not be drawn.
    ifShuaXin = true;
    ShowView({});
    ShowHeroCharacter();
}

/// A log may have come after the panel was closed. The replay needs the panel's depth, which is known only now.
void MoNiZhanPanel::OnStart() { BattleData({}); }

void MoNiZhanPanel::radioChangeHandler(int index) {
    // A value that is not among the stakes leaves the last choice alone.
    if (auto stake = std::ranges::find(Stakes, index); stake != std::end(Stakes))
        lastChoose = static_cast<int>(stake - Stakes);
}

/// The request was lost or refused, or its answer was.
void MoNiZhanPanel::ForgetLostStart() {
    // A running replay or a start request that is still open keeps the flag; otherwise the buttons
    // would stay blocked.
    if (!battlePanel && !starting.IsOpen()) isStartBattle = false;
}

void MoNiZhanPanel::OnState(Value) {
    // Has to come first, since the test for a new day reads isStartBattle.
    ForgetLostStart();
    if (IsBetOpen()) betting.Close();
    if (IsInsured()) insuring.Close();
    // With the out-of-time notice up, no line-up was drawn, so the attempts decide; otherwise a
    // changed line-up does. During a battle nothing is redrawn, as BattleEnd does that later.
    bool newDay = !isStartBattle && (objOutOfTime->Active() ? !IsDayOver() : !IsDrawn());
    if (newDay) ifShuaXin = true;
    ShowView({});
    if (newDay) ShowHeroCharacter();
}

bool MoNiZhanPanel::IsDrawn() { return AreSame(lastHero1, Bets().camp1s) && AreSame(lastHero2, Bets().camp2s); }

void MoNiZhanPanel::ShowView(Value) {
    // The bet is redrawn only on request and the flag is used up by it; the attempts are refreshed
    // on each call.
    if (std::exchange(ifShuaXin, false)) ShowBet();
    txtTime->SetText(Challenge::AttemptsText(Challenge::DailyAttempts - Bets().battleTime));
}

void MoNiZhanPanel::ShowBet() {
    int camp = Bets().yazhuCamp;
    btnZhiChi1->Active(camp != Left);
    btnYiZhiChi1->Active(camp == Left);
    btnZhiChi2->Active(camp != Right);
    btnYiZhiChi2->Active(camp == Right);
    for (const Ref<Label>& stake : *txtStake) stake->SetText(Number::ToText(Bets().yazhuNum));
    for (const Ref<SelectBtn>& stake : *selectBtns) stake->Enable(!IsBetOpen());
    AITool::SetImgGrey(btnZhiChi1, IsBetOpen());
    AITool::SetImgGrey(btnZhiChi2, IsBetOpen());
    // The start button is grey until there is a bet, the opposite of the two support buttons.
    AITool::SetImgGrey(btnStart, !IsBetOpen());
    txtBaoXianTime->SetText(Challenge::AttemptsText(Bets().baoXianNum));
    UpdateRedPoint();
}

void MoNiZhanPanel::UpdateRedPoint() {
    // A reward waits once its number of wins is reached and its id is not yet in rewardIds. With 3
    // wins and only reward 1 taken, waits(3) lights the point.
    auto waits = [](int wins) { return Bets().yazhuWinNum >= wins && !Bets().rewardIds->Contains(wins); };
    pt->Active(waits(1) || waits(3) || waits(5));
}

void MoNiZhanPanel::ShowHeroCharacter() {
    map->SetPicture(ResourceManager::instance->GetBigPic("gamelevelMap/wujinMAP/wujinFB" +
                                                         std::to_string(Random::Int(0, LastMap))));
    for (const RefList<Node>& slots : {group1, group2})
        for (const Ref<Node>& slot : *slots) Tools::ClearTransFormChild(slot);
    objOutOfTime->Active(IsDayOver());
    Heros->Active(!IsDayOver());
    // Leaves before the copies below, so lastHero1 and lastHero2 keep their former content.
    if (IsDayOver()) return;

    tc->ResetToBeginning();
    tc->PlayForward();
    // With a bet already placed the entrance jumps to its end, and its effect is left out.
    if (IsBetOpen()) tc->Finish();
    else Make("Effects/MoNiZhan/MoNiZhan", Heros->Parent(), EntranceEffectPlace);
    // Copies, because IsDrawn compares them with the model later; a shared list could end up
    // compared with itself. OnIconClick reads them too, so a touch matches what is drawn.
    lastHero1 = Bets().camp1s->Copy();
    lastHero2 = Bets().camp2s->Copy();
    ShowCamp(Left, lastHero1);
    ShowCamp(Right, lastHero2);
}

void MoNiZhanPanel::ShowCamp(int camp, Ref<List<int>> enemies) {
    RefList<HeroIcon> icons = camp == Left ? heroList1 : heroList2;
    RefList<Node> slots = camp == Left ? group1 : group2;
    for (int i = 0; i < std::ssize(FigureDepths); ++i) {
        Ref<HeroIcon> icon = icons->At(i);
        Ref<StaticEnemyVo> enemy =
            i < enemies->Count() ? Tables().staticEnemyPool->GetStaticDataVo(enemies->At(i)) : nullptr;
        // An empty place and an unknown id both clear the icon, but only the unknown id is logged.
        if (!enemy) {
            if (i < enemies->Count()) Log::Warning(FillMarks("there is no enemy ^", {enemies->At(i)}));
            icon->CreateRankIcon(nullptr);
            continue;
        }
        int skin = HeroDetailsPanel::SkinOf(enemy);
        HeroLook::ShowTemplate(icon, enemy->heroId);
        // Replaces the portrait that ShowTemplate has just set, so it must follow that call.
        if (skin > 0 && icon->staticHero) icon->icon->SetPicture(HeroLook::Portrait(icon->staticHero, skin));
        Ref<SpineHeroView> figure = HeroLook::MakeFigure(slots->At(i), enemy->heroId, skin, FigureDepths[i]);
        if (camp == Left) figure->GetNode()->Scale(LeftScale);
        else figure->ChangeScale();
    }
}

void MoNiZhanPanel::OnIconClick(Ref<Node> icon) {
    Ref<HeroIcon> touched = icon->Get<HeroIcon>();
    bool left = heroList1->Contains(touched);
    int place = (left ? heroList1 : heroList2)->IndexOf(touched);
    Ref<List<int>> enemies = left ? lastHero1 : lastHero2;
    // Icons beyond the end of a short line-up have no enemy to show.
    if (place < 0 || place >= enemies->Count()) return;
    Ref<StaticEnemyVo> enemy = Tables().staticEnemyPool->GetStaticDataVo(enemies->At(place));
    if (!enemy) return;
    if (auto details = Panels().Open<HeroDetailsPanel>()) details->Create(enemy, true);
}

void MoNiZhanPanel::BtnClick(Ref<Node> clicked) {
    // A lost start is forgotten before the chain below tests isStartBattle, so this very touch
    // already works again. The branches above that test, such as skip, chat and info, also answer
    // during a battle; those below it do not.
    ForgetLostStart();
    if (clicked == btnSkip) {
        if (battlePanel) battlePanel->TiaoGuo();
    } else if (clicked == btnChat || clicked == btnCloseChat) SlideChat(clicked == btnChat);
    else if (clicked == btnInfo) Panels().Create(PANEL_ID::MoNiZhanInfoPanel);
    else if (clicked == btnYiZhiChi1 || clicked == btnYiZhiChi2) Tip(Tr("dishiwupi0255"));
    else if (isStartBattle) Tip(Tr("dishiwupi0254"));
    else if (clicked == btnZhiChi1) OfferBet(Left);
    else if (clicked == btnZhiChi2) OfferBet(Right);
    else if (clicked == btnLog) Panels().Create(PANEL_ID::MoNiZhanZhiChiPanel);
    else if (clicked == btnBuyBaoXian) OfferInsurance();
    else if (clicked == btnStart) RemindOrStart();
}

void MoNiZhanPanel::SlideChat(bool in) {
    // Shown before it slides in; when it slides out, ChatSlid hides it only after the tween has
    // ended.
    if (in) ChatPanel_->Active(true);
    // The former state is compared, so a second touch in the same direction does not restart the
    // tweens.
    if (std::exchange(open_, in) == in) return;
    tw1->Play(in);
    tw2->Play(in);
}

void MoNiZhanPanel::ChatSlid() { ChatPanel_->Active(open_); }

void MoNiZhanPanel::OfferBet(int camp) {
    // An existing bet is reported before a finished day, and the money is checked last.
    if (IsBetOpen()) Tip(Tr("dishiwupi0255"));
    else if (IsDayOver()) Tip(Tr("dishiwupi0256"));
    else if (CanPay(selectGroup->nowSelect)) {
        std::string side = Tr(camp == Left ? "monizhan0026" : "monizhan0027");
        ::Confirm(Tr("dishiwupi0257", selectGroup->nowSelect, side), Bind(this, &MoNiZhanPanel::Bet), camp);
    }
}

void MoNiZhanPanel::Bet(Value camp) {
    // A second confirmation is dropped while the first request is open. OnState closes it once the
    // model holds a bet.
    if (!betting.TryOpen()) return;
    Send<MoNiZhanPacket>(MoNiZhanPacket::YAZHU, camp, selectGroup->nowSelect);
    // The answer arrives in OnState, which without this would refresh just the attempts.
    ifShuaXin = true;
}

void MoNiZhanPanel::OfferInsurance() {
    if (IsInsured()) Tip(Tr("dishiwupi0259"));
    else if (CanPay(InsurancePrice))
        ::Confirm(Tr("dishiwupi0260", InsurancePrice, Challenge::DailyAttempts), Bind(this, &MoNiZhanPanel::Confirm));
}

void MoNiZhanPanel::Confirm(Value) {
    if (!insuring.TryOpen()) return;
    AudioManager::instance->PlayYinXiao("19_BuyTimeSuccess");
    Send<MoNiZhanPacket>(MoNiZhanPacket::BAOXIAN);
    ifShuaXin = true;
}

void MoNiZhanPanel::RemindOrStart() {
    if (!IsBetOpen()) return Tip(Tr("dishiwupi0258"));
    // Insurance that has been requested but not yet confirmed counts as bought, so the player is
    // not asked to pay twice.
    if (IsInsured() || insuring.IsOpen() || !Data().uiData->isRemindBuyBaoXian) return StartBattle();
    if (auto reminder = Panels().Open<BaoXianRemindPanel>()) reminder->Create(Bind(this, &MoNiZhanPanel::StartBattle));
}

void MoNiZhanPanel::StartBattle() {
    Send<MoNiZhanPacket>(MoNiZhanPacket::STARTBATTLE);
    AudioManager::instance->PlayYinXiao("18_Challenge");
    isStartBattle = true;
    // BattleData closes this when the log arrives. If it ends without one, ForgetLostStart lifts
    // the block.
    starting.Open();
}

void MoNiZhanPanel::BattleData(Value) {
    // A log that comes during a replay stays in the queue until BattleEnd calls here again.
    if (battlePanel) return;
    Ref<BattleModel> battle = Data().battleModels->Find(
        [](const Ref<BattleModel>& queued) { return queued->battleType == BattleTypeDefine::MONIZHAN; });
    if (!battle) return;
    // Taken out of the queue so that the same battle is not replayed by the next call. Logs of
    // other battle types stay.
    Data().battleModels->Remove(battle);
    starting.Close();
    ShowReplay(true);
    battlePanel = Make<BattlePanel>(battleContainer);
    battlePanel->SetRanderQ(battleContainer);
    battlePanel->SetBattleModel(battle);
}

void MoNiZhanPanel::ShowReplay(bool replaying) {
    isStartBattle = replaying;
    for (const Ref<Node>& node : {herosGroup, btnCloseBg, btnInfo}) node->Active(!replaying);
    // Hidden in both directions: at the start until ShowRound reaches round 2, and at the end
    // because there is nothing left to skip.
    btnSkip->Active(false);
}

void MoNiZhanPanel::ShowRound(Value round) {
    const int number = BattleRound::Of(round, BattleTypeDefine::MONIZHAN);
    if (number == 0) return;
    BattleRound::ShowBanner(groupRound, number);
    if (number == SkippableRound) btnSkip->Active(true);
}

void MoNiZhanPanel::BattleEnd(Value closedPanel) {
    // The event comes for other panels too; only the closing of the result panel ends the replay,
    // and not while this panel is itself being destroyed.
    if (!closedPanel.As<MoNiZhanResultPanel>() || GetNode()->Dying()) return;
    if (battlePanel) battlePanel->GetNode()->Destroy();
    // Must be cleared before the BattleData call below, which returns at once while a replay is
    // set.
    battlePanel = nullptr;
    ShowReplay(false);
    ifShuaXin = true;
    ShowView({});
    ShowHeroCharacter();
    // Last, because another log would switch the view back to replay mode, and ShowReplay(false)
    // after it would undo that.
    BattleData({});
}
