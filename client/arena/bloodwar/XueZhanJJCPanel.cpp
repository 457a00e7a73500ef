/*
 * Runs the blood war's main screen: a record of score fights on one tab, knockout brackets on the
 * other two. What is drawn comes from the shared `XueZhanModel`; the buttons send packets, and the
 * server's answers come back as events that redraw the panel. A fight goes from `Battle` through
 * the passing heads to `OnMoveEnd`, then to `OnCallBattle`, which sends the request. When its
 * result panel closes, `AutoBattle` may start the next one. `inFight` spans that whole way, while
 * `fighting` covers just the wait for the answer.
 */
#include "client/arena/bloodwar/XueZhanJJCPanel.h"

#include "client/arena/bloodwar/BloodWar.h"
#include "client/arena/bloodwar/IconScrollCell.h"
#include "client/arena/bloodwar/XueZhanResultPanel.h"
#include "client/arena/knockout/Knockout.h"
#include "client/arena/knockout/XueZhanYaZhuCell.h"
#include "client/arena/wars/BetMails.h"
#include "client/arena/wars/WarLook.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/OutOf.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/model/XueZhanModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "client/ui/popups/BoxInfoPanel.h"
#include "engine/base/Random.h"

namespace {
constexpr int ScoreTab = 0, OwnServerTab = 1, AllServersTab = 2;
constexpr int BloodWarRanking = 8, BloodWarDoubling = 5;
constexpr int HintLevel = 40, HintZone = 8;
// Ten heads, 80 apart, stand from y -760 up to -40 (-760 + 9 * 80).
constexpr int Heads = 10, FirstHeadY = -760, HeadPitch = 80;
constexpr int ScoreSpread = 50;  // of the opponent's score that is shown
constexpr float MatchedSeconds = 0.5f;
constexpr const char* Chest = "1|0|360000#4|0|600#18|0|1300";
constexpr const char* DoubledChest = "1|0|720000#4|0|1200#18|0|2600";

XueZhanModel& War() { return *Data().xueZhanModel; }
}

int XueZhanJJCPanel::lastJiFen = 0;
int XueZhanJJCPanel::NowBattleType = 1;

void XueZhanJJCPanel::SuperAwake() {
    Data().xuezhanAutoBattle = false;
    // Must be filled before the first drawing below, because `ShowRecord` looks up the bonus for
    // the winning streak in it.
    lianShengArray = New<List<int>>(std::initializer_list<int>{0, 15, 30, 45, 60, 75, 90, 105, 120, 135});
    xueZhanYaZhuCell->GetNode()->Active(false);
    radioGroup->callBack = Bind(this, &XueZhanJJCPanel::radioChangeHandler);
    radioGroup->SetIndex(ScoreTab);
    checkAutoBattle->callback = Bind(this, &XueZhanJJCPanel::OnChange);
    OnClick(Bind(this, &XueZhanJJCPanel::BtnClick), btnBattle, btnBox, btnEdit, btnRanking, btnRule, btnQuanMinRule,
            imgXueZhan, imgBaoHu);
    // The three rows are for display here; they are changed in the formation panel behind
    // `btnEdit`.
    for (const auto& row : {herosShouFa, herosQianPai, herosHouPai})
        for (const Ref<ShengJiSelectHero>& slot : *row) WidgetTool::SetTappable(slot->GetNode(), false);

    // One message has three handlers: this one closes the open requests, the next redraws and
    // unlocks the buttons, and the last renews the red dots.
    listening.Add(Opcodes::RESPONSE_XUEZHAN, Bind(this, &XueZhanJJCPanel::OnAnswer));
    listening.Add(Opcodes::RESPONSE_XUEZHAN, Bind(this, &XueZhanJJCPanel::ShowView));
    listening.Add({Opcodes::RESPONSE_XUEZHAN, Opcodes::RESPONSE_XUEZHAN_BIWU, Opcodes::RESPONSE_XUEZHAN_EMAIL},
                  Bind(this, &XueZhanJJCPanel::UpdateRedPoint));
    listening.Add(Opcodes::RESPONSE_XUEZHAN_BUZHEN, Bind(this, &XueZhanJJCPanel::UpdateBuZhen));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &XueZhanJJCPanel::OnRelink));
    listening.Add(GameEventTypeDefine::XueZhanAutoBattle, Bind(this, &XueZhanJJCPanel::AutoBattle));
    // Draws at once from what the model already holds, without waiting for a message.
    radioChangeHandler(ScoreTab);
    UpdateBuZhen({});
    UpdateRedPoint({});
    // The dots of the knockout tab depend on claimable mails, so these are asked for as soon as
    // the panel opens.
    Send<XueZhanEmailPacket>(XueZhanEmailPacket::GETALLDATA);
    tw->AddOnFinished(Bind(this, &XueZhanJJCPanel::OnMoveEnd));
}

/// After the hub has taken its place, so that the hint lies over it.
void XueZhanJJCPanel::OnStart() { CheckTip(); }

// Withdraws a fight that is still in the short wait between `OnMoveEnd` and `OnCallBattle`.
void XueZhanJJCPanel::Remove() { TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &XueZhanJJCPanel::OnCallBattle)); }

// ---- drawing

void XueZhanJJCPanel::ShowView(Value) {
    txtBattle->SetText(Tr("xuezhan0012"));
    // Puts away everything a search has put on the screen and gives the buttons back. A redraw
    // during a search therefore unlocks them too, but it stops neither the tween nor the timer;
    // `EndSearch` does that.
    for (const Ref<Node>& part : {imgPiPeiBg, txtPiPeiJiFen->GetNode(), iconScroller}) part->Active(false);
    TakeTouches(true);
    ShowRecord();
    ShowState();
    txtRewardTime->SetText(OutOf(War().todayAttackTimes, BloodWar::FightsForChest));
    WarLook::ShowChest(imgBox, eftTrans, War().todayAttackTimes >= BloodWar::FightsForChest, War().todayReward);
}

void XueZhanJJCPanel::ShowRecord() {
    XueZhanModel& war = War();
    int fights = war.winTime + war.loseTime;
    // Without any fight the rate is 0 instead of a division by zero. With 7 wins and 3 defeats it
    // is 100.0 * 7 / 10, shown as 70.0%.
    double rate = fights > 0 ? 100.0 * war.winTime / fights : 0;
    txtBattleNum->SetText(std::to_string(fights));
    txtWinNum->SetText(OutOf(war.winTime, war.loseTime));
    txtWinRate->SetText(Number::ToFixed(rate, 1) + "%");
    txtJiFen->SetText(std::to_string(war.jifen));
    txtTime->SetText(FillMarks("(^1/^2)", {war.battleTime, BloodWar::DailyFights}));
    txtLianShengNum->SetText(Tr("dishiwupi0514", war.linkWinTime));
    txtLianShengAdd->SetText(std::to_string(WarLook::StreakBonus(lianShengArray, war.linkWinTime)));
}

void XueZhanJJCPanel::ShowState() {
    // Below `ScoreForWar` the player is drawn as protected, whatever `nowState` says.
    bool eligible = War().jifen >= BloodWar::ScoreForWar;
    bool atWar = eligible && War().nowState != BloodWar::Protected;
    for (const Ref<Node>& part : {groupBaoHu, bgXueZhanBaoHu}) part->Active(!atWar);
    for (const Ref<Node>& part : {groupXueZhan, groupXueZhanLianSheng, bgXueZhanLianSheng}) part->Active(atWar);
    // With too low a score the war switch is still the one offered; `AskToGoToWar` then answers
    // the tap with the reason.
    ChangeSelfAkt(atWar || (eligible && BloodWar::FightsAreOver()) ? OffersProtection : OffersWar);
}

// Just the offered switch takes taps, and it is drawn half transparent. `OffersNothing` leaves
// both unlit and untappable.
void XueZhanJJCPanel::ChangeSelfAkt(int look) {
    auto show = [look](const Ref<Sprite>& button, bool offered) {
        WidgetTool::Light(button, look != OffersNothing);
        if (offered) button->Alpha(0.5f);
        WidgetTool::SetTappable(button->GetNode(), offered);
    };
    show(imgXueZhan, look == OffersWar);
    show(imgBaoHu, look == OffersProtection);
}

void XueZhanJJCPanel::UpdateBuZhen(Value) {
    auto show = [](const RefList<ShengJiSelectHero>& slots, const Ref<List<int>>& row, const Ref<Label>& label,
                   int power) {
        // A row may be shorter than its slots: with 3 heroes for 6 slots, the last 3 get none and
        // are drawn empty.
        for (int i = 0; i < slots->Count(); ++i)
            slots->At(i)->Create(i < row->Count() ? OwnHeroes::Find(row->At(i)) : nullptr, false);
        label->SetText(std::to_string(power));
    };
    // The power of each row is taken from the model as it stands, not summed from the heroes.
    show(herosShouFa, War().zhenrong, txtZhanLi0, War().zhenrongZl);
    show(herosQianPai, War().qianpai, txtZhanLi1, War().qianpaiZl);
    show(herosHouPai, War().houpai, txtZhanLi2, War().houpaiZl);
}

void XueZhanJJCPanel::UpdateRedPoint(Value) {
    // This dot calls for fights, not for the chest: it goes out once `FightsForChest` is reached,
    // or when the knockout begins.
    bool fightsToDo = Data().GetServerTime() < Knockout::Start() && !War().todayReward &&
                      War().todayAttackTimes < BloodWar::FightsForChest;
    bool betToPlace = Knockout::AwaitsBet(Data().xueZhanModel);
    for (const Ref<Node>& dot : {jifenpt0, jifenpt1}) dot->Active(fightsToDo);
    for (const Ref<Node>& dot : {pt320, pt321}) dot->Active(betToPlace || BetMails::AnyClaimable(Data().xueZhanEmail));
}

// ---- buttons

void XueZhanJJCPanel::radioChangeHandler(int tab) {
    bool knockout = tab == OwnServerTab || tab == AllServersTab;
    // An index other than the three tabs leaves the groups as they are and merely redraws.
    if (knockout || tab == ScoreTab) {
        groupJiFen->Active(!knockout);
        groupJiFen2->Active(!knockout);
        group32->Active(knockout);
        btnQuanMinRule->Active(tab == AllServersTab);
    }
    if (knockout) {
        xueZhanYaZhuCell->GetNode()->Active(true);
        // The two knockout tabs share this one cell, so it has to be filled again at each change
        // of tab.
        xueZhanYaZhuCell->UpdateData(tab == OwnServerTab ? Knockout::OwnServer : Knockout::AllServers);
    }
    ShowView({});
}

void XueZhanJJCPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBattle->GetNode()) Battle();
    else if (clicked == btnBox) OpenChest();
    else if (clicked == btnEdit) OpenFormation();
    else if (clicked == btnRanking) OpenRanking();
    else if (clicked == btnRule) Panels().Create(PANEL_ID::XueZhanRulePanel);
    else if (clicked == btnQuanMinRule) Panels().Create(PANEL_ID::XueZhanQuanMinRulePanel);
    else if (clicked == imgXueZhan->GetNode()) AskToGoToWar();
    else if (clicked == imgBaoHu->GetNode())
        Confirm(Tr("diqipi0019"), Bind(this, &XueZhanJJCPanel::ChangeState), BloodWar::Protected);
}

void XueZhanJJCPanel::OpenFormation() {
    if (!BloodWar::MayChangeFormation()) return Tip(Tr("diqipi0022"));
    Panels().Create(PANEL_ID::XueZhanBuZhenPanel);
    Panels().DestroyInt(intPanelId);
}

// Opening the ranking comes last and needs nothing of this panel, which has been told to go by
// then.
void XueZhanJJCPanel::OpenRanking() {
    Panels().DestroyInt(intPanelId);
    Shortcuts::OpenRanking(BloodWarRanking);
}

// The chest has three answers to a tap: already claimed gives a tip, enough fights claim it, and
// too few show a preview of its contents, doubled while the doubling is on.
void XueZhanJJCPanel::OpenChest() {
    if (War().todayReward) Tip(Tr("diqipi0021"));
    else if (War().todayAttackTimes >= BloodWar::FightsForChest) OnTimeLineFunc({});
    else if (auto preview = Panels().Open<BoxInfoPanel>())
        preview->Create(Data().activeXueJingModel->DoubleSystem(BloodWarDoubling) ? DoubledChest : Chest);
}

void XueZhanJJCPanel::OnTimeLineFunc(Value) {
    // A second tap while a claim is under way sends nothing. `OnAnswer` closes the claim again.
    if (chestClaim.TryOpen()) Send<XueZhanPacket>(XueZhanPacket::DAILY_REWARD);
}

void XueZhanJJCPanel::AskToGoToWar() {
    if (War().jifen < BloodWar::ScoreForWar) Tip(Tr("diqipi0020"));
    else Confirm(Tr("diqipi0018"), Bind(this, &XueZhanJJCPanel::ChangeState), BloodWar::AtWar);
}

// The model is not touched here; the switches turn only when a redraw finds the new `nowState`.
void XueZhanJJCPanel::ChangeState(Value state) { Send<XueZhanPacket>(XueZhanPacket::CHANGE_STATE, state); }

// ---- a fight

void XueZhanJJCPanel::TakeTouches(bool takes) {
    for (const Ref<Node>& button :
         {btnEdit, btnBattle->GetNode(), btnRule, btnRanking, btnBox, s0->GetNode(), s1->GetNode()})
        WidgetTool::SetTappable(button, takes);
}

void XueZhanJJCPanel::Battle() {
    // A request without an answer yet blocks the next, so two fights can't be asked for at once.
    if (fighting.IsOpen()) return;
    if (std::string refusal = BloodWar::FightRefusal(); !refusal.empty()) return Tip(Tr(refusal));
    // Set when the search begins, not when the request goes out, so that `OnRelink` also takes up
    // a fight that was never sent.
    inFight = true;
    jifenpt0->Active(false);
    jifenpt1->Active(false);
    txtBattle->SetText(Tr("diwupi0059") + "..");
    TakeTouches(false);
    DrawHeads();
    // The tween still stands at its end after an earlier search and would have no way left to run.
    tw->ResetToBeginning();
    tw->PlayForward();
}

void XueZhanJJCPanel::DrawHeads() {
    iconScroller->Active(true);
    Tools::ClearTransFormChild(iconScroller);
    RefList<StaticHeroVo> all = Tables().staticHeroPool->GetAllHero();
    std::vector<std::string> icons;
    for (int i = 0; i < all->Count() - 1; ++i)
        if (all->At(i)->tjg >= 1) icons.push_back(all->At(i)->icon);
    // An empty list of icons makes no heads, which also keeps the random index off an empty
    // vector. The same icon may come up more than once.
    for (int i = 0; i < Heads && !icons.empty(); ++i)
        Make<IconScrollCell>(iconScroller, {0, static_cast<float>(FirstHeadY + HeadPitch * i), 0})
            ->Create(icons[Random::Int(0, static_cast<int>(icons.size()))]);
}

void XueZhanJJCPanel::OnMoveEnd() {
    // The opponent's score is made up, as the server has not been asked yet: it lies up to 50
    // below the player's own. The lower bound matters for small scores, where 20 - 35 would give
    // -15 and 0 is shown.
    txtPiPeiJiFen->SetText(std::to_string(std::max(0, War().jifen - Random::Int(0, ScoreSpread))));
    txtPiPeiJiFen->GetNode()->Active(true);
    imgPiPeiBg->Active(true);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &XueZhanJJCPanel::OnCallBattle), MatchedSeconds, {}, GetNode());
    Data().uiData->lastBattleLogString =
        Tr("paihang0007") + Tr(War().nowState != BloodWar::Protected ? "diwupi0321" : "xuezhan0010");
    AnalyticsManager::instance->BeginQuest(Data().uiData->lastBattleLogString);
}

void XueZhanJJCPanel::OnCallBattle(Value) {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &XueZhanJJCPanel::OnCallBattle));
    // The answer to an earlier request came late. The end of its fight goes on.
    if (Panels().GetPanelById(PANEL_ID::BattlePanel2)) return ShowView({});
    // From here `fighting` waits for `OnAnswer`; if the request fails, `LoseFight` ends the
    // automatic fights.
    Send<XueZhanPacket>(XueZhanPacket::BATTLE);
    fighting.Open(Bind(this, &XueZhanJJCPanel::LoseFight));
    // Must be taken before the answer changes `jifen`, since the result panel sets the new score
    // against it.
    lastJiFen = War().jifen;
    // A knockout replay may have left the size of its round here, and the result panel would then
    // show a stage instead of rewards.
    NowBattleType = ScoreFight;
}

// The message is not looked at: whichever request it answers, both are closed.
void XueZhanJJCPanel::OnAnswer(Value) {
    fighting.Close();
    chestClaim.Close();
}

void XueZhanJJCPanel::OnRelink(Value) {
    // With the battle on the screen nothing is lost; closing its result carries on by way of
    // `AutoBattle`.
    if (!inFight || Panels().GetPanelById(PANEL_ID::BattlePanel2)) return;
    // Has to come before `GoOnFighting`, as `Battle` returns at once while a request is open.
    fighting.Close();
    EndSearch();
    GoOnFighting();
}

void XueZhanJJCPanel::LoseFight(Value) { StopAutoBattle(); }

void XueZhanJJCPanel::OnChange(int) {
    // The result panel reads this flag to decide on its countdown. Ticking the box starts no fight
    // by itself; unticking it also breaks off a running search, even one begun by hand.
    Data().xuezhanAutoBattle = checkAutoBattle->Selected();
    Tip(Tr(Data().xuezhanAutoBattle ? "xuezhan0060" : "xuezhan0061"));
    if (!Data().xuezhanAutoBattle) StopAutoBattle();
}

void XueZhanJJCPanel::StopAutoBattle() {
    Data().xuezhanAutoBattle = false;
    checkAutoBattle->Selected(false);
    EndSearch();
}

// Stops a search at either stage, the running heads or the wait after them. A request already sent
// stays open in `fighting`, so callers that want to fight again at once must close it first.
void XueZhanJJCPanel::EndSearch() {
    inFight = false;
    tw->ResetToBeginning();
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &XueZhanJJCPanel::OnCallBattle));
    ShowView({});
}

/// The camp war's results post the same event.
void XueZhanJJCPanel::AutoBattle(Value closedResult) {
    if (!closedResult.As<XueZhanResultPanel>()) return;
    // Comes before going on: if it asks its question it also unticks the box, and `GoOnFighting`
    // then starts nothing.
    ShowConfirm();
    GoOnFighting();
}

/// Behind a bracket the heads would never stop, and the tabs would stay locked.
void XueZhanJJCPanel::GoOnFighting() {
    inFight = !Data().loadfinished;  // then `OnRelink` goes on: nothing is known yet
    if (War().battleTime > 0 && checkAutoBattle->Selected() && groupJiFen2->Active()) Battle();
}

// ---- once a week

void XueZhanJJCPanel::CheckTip() {
    // The level is tested first, so the weekly check isn't reached by a player below `HintLevel`.
    if (Data().roleVo->level >= HintLevel && BloodWar::FirstThisWeek("xuezhantipTime", HintZone))
        Confirm(Tr("diwupi0021"), nullptr);
}

void XueZhanJJCPanel::ShowConfirm() {
    // These tests come before the weekly one, which is thus reached only when the offer makes
    // sense.
    if (War().jifen < BloodWar::ScoreForWar || BloodWar::FightsAreOver() || War().nowState == BloodWar::AtWar) return;
    if (!BloodWar::FirstThisWeek("lastXueZhanTime", MyDateTime::OfServer(0)->timeZone)) return;
    Confirm(Tr("diqipi0016"), Bind(this, &XueZhanJJCPanel::ChangeState), BloodWar::AtWar);
    // No further fight may start behind the open question. The player has to tick the box again
    // afterwards.
    StopAutoBattle();
}
