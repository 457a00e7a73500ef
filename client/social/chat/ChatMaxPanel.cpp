/*
 * Repeats the stage map's battle buttons beside the full-height chat and passes their clicks on to
 * the GameLevelPanel. ShowTitle picks the one button group that fits the state of the boss series;
 * events call it again when that state changes. Quick battles go their own way through two
 * questions, AskForQuickBattle and ConFirmBattle, before StartQuickBattle hands over to the
 * payment dialog.
 */
#include "client/social/chat/ChatMaxPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelSaoDangPool.h"
#include "client/config/StaticVipPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/VipTool.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/PayModel.h"
#include "client/prelude.h"
#include "client/stage/BossBtnState.h"
#include "client/stage/BossSeries.h"
#include "client/stage/GameLevelPanel.h"
#include "client/stage/StageRules.h"
#include "client/stage/income/QuickBattleConfirmPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"

namespace {
constexpr int ResourceBarDepth = 260;

/// Tells the player when they are still locked.
bool QuickBattlesOpen() {
    if (StageRules::QuickBattlesOpen()) return true;
    Tip(StageRules::LockedText(StageRules::QuickBattleStage));
    return false;
}

Ref<StaticGameLevelSaoDangVo> NextPrice() {
    // Prices are kept by the number of the battle: after 2 quick battles the third row counts.
    // Without such a row the result is null, which callers treat as no more battles.
    return Tables().staticGameLevelSaoDangPool->GetStaticDataVo(Data().fubenModel->saodangNum + 1);
}
}

void ChatMaxPanel::Create(Callback<void()> closed) { onCloseCallBack = closed; }

void ChatMaxPanel::OnStart() {
    AddRoleResPanel(ResourceBarDepth);
    OnClick(Bind(this, &ChatMaxPanel::BtnClick), btnAttack, btnLianXuTiaoZhan, btnLianXuTiaoZhanCancel, btnQuickBattle,
            btnGongLve, btnSaveLog);
    btnSaveLog->Active(GameMain::instance->platId == PlatDefine::Plat_Test);
    listening.Add(GameEventTypeDefine::ShowNextLevelTitle, Bind(this, &ChatMaxPanel::ShowTitle));
    listening.Add(GameEventTypeDefine::ChangeLianXuState, Bind(this, &ChatMaxPanel::ChangeLianXuState));
    // ShowTitle reads this, so it is set first. Without a stage map it is null and the three
    // groups are hidden.
    gameLevelPanel = GameLevelPanel::instance;
    ShowTitle({});
}

void ChatMaxPanel::Remove() {
    // Listening stops before the callback, so events raised by the closing no longer reach this
    // panel.
    listening.RemoveAll();
    onCloseCallBack();
}

// Null matches none of the groups and so hides all three.
void ChatMaxPanel::ShowOnly(Ref<Node> group) {
    for (const Ref<Node>& one : {objAttack, objLianXuTiaoZhan, objLianXuTiaoZhanCancel}) one->Active(one == group);
}

void ChatMaxPanel::ShowTitle(Value) {
    WidgetTool::Lock(btnQuickBattle, !StageRules::QuickBattlesOpen());
    if (!gameLevelPanel) return ShowOnly(nullptr);
    int left = BossSeries::Left();
    // Two or more challenges left mean a series is running and can be cancelled. With one left the
    // ordinary choice applies, yet the number is still brought up to date below.
    if (left > 1) ShowOnly(objLianXuTiaoZhanCancel);
    else
        ShowOnly(gameLevelPanel->Offer() == BossBtnState::Series || gameLevelPanel->inBossOrFuBenBattle
                     ? objLianXuTiaoZhan
                     : objAttack);
    if (left >= 1) numLianXu->SetText(gameLevelPanel->numLianXu->GetText());
}

void ChatMaxPanel::ChangeLianXuState(Value) {
    // During a battle the buttons stay as they are.
    if (gameLevelPanel && !gameLevelPanel->inBossOrFuBenBattle) ShowTitle({});
}

void ChatMaxPanel::BtnClick(Ref<Node> clicked) {
    const std::string& name = clicked->Name();
    if (name == "btnGongLve") {
        Panels().Create(PANEL_ID::GongLvePanel);
    } else if (name == "btnAttack") {
        // Switches the buttons before the stage map acts, so a title event raised by its click
        // would still have the last word.
        AttackClick();
        gameLevelPanel->AttackClick();
    } else if (name == "btnLianXuTiaoZhan") {
        // The other way round from an attack: LianXuTiaoZhan reads the series and its label, which
        // the stage map has to set first.
        gameLevelPanel->LianXuTiaoZhan();
        LianXuTiaoZhan();
    } else if (name == "btnLianXuTiaoZhanCancel") {
        gameLevelPanel->LianXuTiaoZhanCancel();
        ShowOnly(gameLevelPanel->inBossOrFuBenBattle ? objLianXuTiaoZhan : objAttack);
    } else if (name == "btnQuickBattle") {
        AskForQuickBattle();
    } else if (name == "btnSaveLog") {
        Events().CallEvent(GameEventTypeDefine::SaveChatLog, {});
    }
}

void ChatMaxPanel::AttackClick() { ShowOnly(objLianXuTiaoZhan); }

void ChatMaxPanel::LianXuTiaoZhan() {
    // When the series did not start, nothing is left in it and the buttons stay unchanged.
    if (BossSeries::Left() < 1) return;
    ShowOnly(objLianXuTiaoZhanCancel);
    numLianXu->SetText(gameLevelPanel->numLianXu->GetText());
}

void ChatMaxPanel::AskForQuickBattle() {
    if (!QuickBattlesOpen()) return;
    Ref<StaticGameLevelSaoDangVo> price = NextPrice();
    // No price for the next battle means the day's battles are used up, so there is nothing to
    // ask.
    if (!price) return Tip(Tr("diwupi0099"));
    Confirm(Tr("battle0007", price->rmb), Bind(this, &ChatMaxPanel::AskAgain));
}

/// The dialog closes after its callback, and would take a question asked within it along.
void ChatMaxPanel::AskAgain(Value) {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &ChatMaxPanel::ConFirmBattle), 0, {}, GetNode());
}

void ChatMaxPanel::ConFirmBattle(Value) {
    // Time has passed since the first question, so lock, price and count are all checked anew.
    if (!QuickBattlesOpen()) return;
    Ref<StaticVipVo> vip = VipTool::GetVip(Data().payModel->rmb);
    // Without a VIP entry no quick battle is allowed. With 2 of 3 used, the question ends in
    // "(2/3)"; with 3 of 3 the tip comes instead.
    int used = Data().fubenModel->saodangNum, allowed = vip ? vip->countsQuickBattleEveryDay : 0;
    Ref<StaticGameLevelSaoDangVo> price = NextPrice();
    if (used >= allowed || !price) return Tip(Tr("diwupi0099"));
    Confirm(Tr("battle0007", price->rmb) + FillMarks(" (^1/^2)", {used, allowed}),
            Bind(this, &ChatMaxPanel::StartQuickBattle));
}

/// The stage map's own dialog pays. It only stays open when the diamonds do not suffice, and offers a ticket then.
void ChatMaxPanel::StartQuickBattle(Value) {
    Ref<QuickBattleConfirmPanel> payment = Panels().Open<QuickBattleConfirmPanel>();
    // Opening may yield no dialog, and then nothing is paid or started.
    if (!payment) return;
    payment->ShowView();
    payment->BtnClick(payment->btnZuanShi);
}
