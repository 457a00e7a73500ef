/*
 * Runs the expedition's main screen. Show refreshes it from the model after each expedition reply
 * and compares the current line with the one on eventBar3. One line further leads through CatchUp
 * to UpdateEventBar, which starts the row tweens; when tp3 ends, InitEventBar puts the rows back
 * at rest on the new lines. Buttons open other panels or send operations, whose results come back
 * through Show.
 */
#include "client/expedition/map/YuanZhengPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticYuanZhengEventPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/localStorage.h"
#include "client/expedition/events/YuanZhengEventPanel.h"
#include "client/expedition/map/Expedition.h"
#include "client/expedition/map/YuanZhengEventBar.h"
#include "client/expedition/team/ExpeditionTeam.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/ShopPanel.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/popups/BoxInfoPanel.h"
#include "client/ui/rewards/Reward.h"

namespace {
constexpr int StepsForBox = 100;
constexpr int StepBoxRow = 1000001;
constexpr int LastStageWithoutSweep = 1200;
constexpr float MoveDelay = 0.4f;  // the panels of a finished line open and close at once
// What each swept attempt brings.
constexpr int SweptCoins = 150, SweptGold = 10000, SweptExp = 500;

// Both counts are rounded down to whole hundreds before they are compared: step 250 with hadStep
// 100 gives 2 - 1 = 1, step 199 gives 1 - 1 = 0.
int BoxesDue() { return Data().yuanzhengModel->step / StepsForBox - Data().yuanzhengModel->hadStep / StepsForBox; }

// The role id in the key keeps the mark of an opened drawer separate for each role on one device.
std::string DrawerKey() { return Data().roleVo->roleId + "yuanzhengjiantou"; }
}

void YuanZhengPanel::OnStart() {
    // A button works only if it is named both here and in BtnClick.
    OnClick(Bind(this, &YuanZhengPanel::BtnClick), btnInfo, btnInfo0, btnConfig, btnBuZhen, btnBuff, btnReward, btnShop,
            btnStart, btnBox, btnSaoDang0, btnSaoDang1, btnButtons, btnBack0);
    listening.Add({Opcodes::RESPONSE_YUANZHENG, Opcodes::RESPONSE_YUANZHENG_BUZHEN}, Bind(this, &YuanZhengPanel::Show));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &YuanZhengPanel::ShowCoins));
    listening.Add(GameEventTypeDefine::YuanZhengEventBarUpdate, Bind(this, &YuanZhengPanel::UpdateEventBar));
    tp3->SetOnFinished(Bind(this, &YuanZhengPanel::InitEventBar));
    buttonTp->SetOnFinished(Bind(this, &YuanZhengPanel::ShowArrows));
    // ToggleDrawer overwrites the ends of the tween, so the original pair is kept here.
    from = buttonTp->from;
    to = buttonTp->to;
    ShowArrows();
    Show({});
    if (Expedition::AwaitsRevive()) Panels().Create(PANEL_ID::YuanZhengRevivePanel);
}

void YuanZhengPanel::Show(Value) {
    Ref<YuanZhengModel> run = Data().yuanzhengModel;
    // The buttons are only greyed; a tap still reaches AskToSweep, which answers with a tip.
    for (const Ref<Node>& sweep : {btnSaoDang0, btnSaoDang1})
        AITool::SetImgGrey(sweep, !StageRules::Passed(LastStageWithoutSweep));
    groupStart->Active(!run->start);
    bool full = run->heroIndexs->Count() >= ExpeditionTeam::Size;
    startPt->Active(full);
    peizhiPt->Active(!full);
    ShowCoins({});
    txtTime->SetText(std::to_string(run->times) + "/10");
    ExpeditionTeam::ShowFormation(heros);
    buzhenPt->Active(run->times > 0 && ExpeditionTeam::CanImproveFormation());
    ShowBox();
    jiantouPt1->Active(localStorage::getItem(DrawerKey()).empty());

    // Only one line further is an advance. Any other jump, as to a new run, is not played.
    int ahead = run->nowLine - eventBar3->line;
    if (firstInit || running != run->start || ahead < 0 || ahead > 1) InitEventBar();
    else if (ahead == 1)
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &YuanZhengPanel::CatchUp), MoveDelay, {}, GetNode());
    firstInit = false;
}

void YuanZhengPanel::ShowCoins(Value) { txtCoin->SetText(std::to_string(Data().roleVo->yuanzhengBi)); }

void YuanZhengPanel::ShowBox() {
    Ref<YuanZhengModel> run = Data().yuanzhengModel;
    txtStep->SetText(OutOf(run->step - run->hadStep, StepsForBox));
    // Show passes here after each reply, which ends the wait for a claim and lets the box be
    // tapped again.
    claimingBox.Close();
    bool due = BoxesDue() > 0;
    imgBox->Active(!due);
    for (const Ref<Node>& sign : {eftBox, boxPt, jiantouPt}) sign->Active(due);
}

// ---- the map

RefList<Tween> YuanZhengPanel::RowTweens() {
    return New<List<Ref<Tween>>>(std::initializer_list<Ref<Tween>>{tp0, tp1, tp2, tp3, ts0, ts1, ts2, ts3});
}

void YuanZhengPanel::BindRows(int nearest) {
    // The lines rise from eventBar3 to eventBar1: a nearest of 5 gives them 5, 6 and 7.
    for (const Ref<YuanZhengEventBar>& row : {eventBar3, eventBar2, eventBar1}) row->Create(nearest++);
}

void YuanZhengPanel::InitEventBar() {
    // The rows return to their starting places in the same call that gives them their new lines,
    // so the end of a move shows no jump.
    for (const Ref<Tween>& tween : *RowTweens()) tween->ResetToBeginning();
    // Show compares this with the model to notice that a run has begun or ended since.
    running = Data().yuanzhengModel->start;
    BindRows(Data().yuanzhengModel->nowLine);
    eventBar0->Create(YuanZhengEventBar::Hidden);
}

bool YuanZhengPanel::IsBehind() {
    // An open event or revive panel holds the map back, so the finished line stays in view behind
    // it.
    return eventBar3->line == Data().yuanzhengModel->nowLine - 1 && !YuanZhengEventPanel::IsAnyOpen() &&
           !Panels().GetPanelById(PANEL_ID::YuanZhengRevivePanel);
}

void YuanZhengPanel::UpdateEventBar(Value) {
    if (!IsBehind()) return;
    int now = Data().yuanzhengModel->nowLine;
    // With nowLine 5 the four rows start as 4, 5, 6 and 7 and slide on by one. InitEventBar then
    // rests them at 5, 6 and 7 and hides eventBar0 again.
    BindRows(now - 1);
    eventBar0->Create(now + 2);
    for (const Ref<Tween>& tween : *RowTweens()) tween->PlayForward();
}

/// Not every event has a panel, and the player may have closed it before the answer came.
void YuanZhengPanel::CatchUp(Value) {
    // The revive panel has to be opened before the move is tried: while it is up IsBehind is
    // false, so the call below leaves the map alone until YuanZhengEventBarUpdate arrives.
    if (IsBehind() && Expedition::AwaitsRevive()) Panels().Create(PANEL_ID::YuanZhengRevivePanel);
    UpdateEventBar({});
}

// ---- buttons

void YuanZhengPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo || clicked == btnInfo0) Panels().Create(PANEL_ID::YuanZhengInfoPanel);
    else if (clicked == btnConfig) Panels().Create(PANEL_ID::YuanZhengHeroChoosePanel);
    else if (clicked == btnBuZhen) Panels().Create(PANEL_ID::YuanZhengBuZhenPanel);
    else if (clicked == btnBuff) Panels().Create(PANEL_ID::YuanZhengBuffPanel);
    else if (clicked == btnReward) Panels().Create(PANEL_ID::YuanZhengRewardPanel);
    else if (clicked == btnStart) AskToStart();
    else if (clicked == btnBox) ClickBox();
    else if (clicked == btnSaoDang0 || clicked == btnSaoDang1) AskToSweep();
    else if (clicked == btnButtons) ToggleDrawer();
    else if (clicked == btnBack0) ClickCloseBg(clicked);
    else if (clicked == btnShop) {
        if (auto shop = Panels().Open<ShopPanel>()) shop->ChangeRadio(ShopPanel::P_YUANZHENG);
    }
}

void YuanZhengPanel::AskToStart() {
    int members = Data().yuanzhengModel->heroIndexs->Count();
    if (members == 0) return Tip(Tr("diqipi0035"));
    // A team that is not full may start as well, but the player is asked a different question.
    Confirm(Tr(members == ExpeditionTeam::Size ? "diwupi0028" : "diwupi0116"), Bind(this, &YuanZhengPanel::StartRun));
}

// Nothing changes on the screen yet. A reply that sets the model's start makes Show lay the rows
// out for the new run.
void YuanZhengPanel::StartRun(Value) { Expedition::Ask(YuanZhengPacket::OPERATE_START); }

void YuanZhengPanel::ClickBox() {
    if (BoxesDue() > 0) {
        // While one claim waits for its answer, further taps send nothing.
        if (claimingBox.TryOpen()) Expedition::Ask(YuanZhengPacket::OPERATE_BOX);
        return;
    }
    Ref<StaticYuanZhengEventVo> box = Tables().staticYuanZhengEventPool->GetStaticDataVo(StepBoxRow);
    // The preview is for a count of exactly 0; a negative count shows nothing.
    if (BoxesDue() < 0 || !box) return;
    std::string contents;
    for (const Reward& reward : Reward::ParseAll(box->reward)) contents += reward.ToText() + "#";
    if (auto preview = Panels().Open<BoxInfoPanel>()) preview->Create(contents);
}

void YuanZhengPanel::AskToSweep() {
    int times = Data().yuanzhengModel->times;
    if (!StageRules::Passed(LastStageWithoutSweep)) return Tip(Tr("dishiwupi0118"));
    if (times <= 0) return Tip(Tr("diwupi0052"));
    // With 3 attempts left the question names 450 coins, 30000 gold and 1500 experience. The
    // figures serve the text alone, as Sweep sends none of them.
    Confirm(Tr("dishisanpi0007", times, times * SweptCoins, times * SweptGold, times * SweptExp),
            Bind(this, &YuanZhengPanel::Sweep));
}

void YuanZhengPanel::Sweep(Value) {
    constexpr int OperateSweep = 10;
    AudioManager::instance->PlayYinXiao("25_ContinuousChallenge");
    Expedition::Ask(OperateSweep);
}

void YuanZhengPanel::ToggleDrawer() {
    ifUp = !ifUp;
    // Both ends come from the saved pair, not from the tween's present values, so repeated
    // toggling cannot mix them up.
    buttonTp->from = ifUp ? from : to;
    buttonTp->to = ifUp ? to : from;
    buttonTp->ResetToBeginning();
    buttonTp->PlayForward();
    // Only the first use goes on from here: the mark is stored, and then Show reads it and hides
    // jiantouPt1.
    if (!localStorage::getItem(DrawerKey()).empty()) return;
    localStorage::setItem(DrawerKey(), "1");
    Show({});
}

void YuanZhengPanel::ShowArrows() {
    // Called when buttonTp finishes, so the arrow turns once the drawer has arrived and not at the
    // tap.
    btnjiantoushang->Active(!ifUp);
    btnjiantouxia->Active(ifUp);
}
