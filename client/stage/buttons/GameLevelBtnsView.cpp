/*
 * Shows, hides and lays out the status buttons and the folding row of the stage screen, and acts
 * on battle results. OnStart hooks up clicks and messages, then calls the handlers itself with an
 * empty value, so the screen is filled before a message arrives. SortBtn1 and SortBtn2 work from
 * the current models and flags, not from the message, so they can be repeated freely. When a
 * battle result closes, OnPanelClosed first looks for earned packs, then PnClose compares the
 * stage with lastLevel to find what has just opened.
 */
#include "client/stage/buttons/GameLevelBtnsView.h"

#include "client/battle/BattleResultPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticGuideTipPool.h"
#include "client/config/StaticXinShouJingYanPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/mainhub/RedPointManager.h"
#include "client/model/Active15Model.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/XingShouJingYanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/stage/buttons/GameLevelBtnFit.h"
#include "client/tasks/GuideIconFlyPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/TapShield.h"
#include "client/ui/UITool.h"

namespace {
using Event = GameEventTypeDefine;

/// Up to this stage heroes cast their skills whenever they can.
constexpr int LastSureCastStage = 400;
constexpr int RefiningStage = 47;

// Reads the button's place before opening the panel and moves the panel there; if Open yields
// nothing, there is nothing to move.
void OpenAt(PANEL_ID id, const Ref<Node>& button) {
    Vector3 place = button->WorldPosition();
    if (Ref<BasePanel> panel = Panels().Open<BasePanel>(id)) panel->SetPosition(place.x, place.y, place.z);
}

// Builds the guide tip in code instead of taking a row of the table, as its picture and text
// depend on the speed: 3 gives img_kaiqi_x3.
void AnnounceSpeed(int speed) {
    constexpr int SpeedButton = 6;
    Ref<StaticGuideTipVo> notice = New<StaticGuideTipVo>();
    notice->flyId = SpeedButton;
    notice->flyIcon = "img_kaiqi_x" + Number::ToText(speed);
    notice->flyDesc = Tr("fenhang0339", speed);
    if (Ref<GuideIconFlyPanel> flight = Panels().Open<GuideIconFlyPanel>()) flight->Create(notice);
}
}

void GameLevelBtnsView::OnStart() {
    // The first battle result is measured against the stage at which the screen started. Left at
    // 0, an old stage would look newly reached.
    lastLevel = StageRules::Stage();
    OnClick(Bind(this, &GameLevelBtnsView::BtnClick), btnBattleSpeed, btnShiFaLv100, btnEmail, btnYaoJi, btnExpBuff,
            btnKaTuBuff, btnActive15, btnXinShouJingYan, btnMengXinGongLve, btnShouChong);
    listening.Add({Opcodes::RESPONSE_ROLE_INFO, Opcodes::RESPONSE_HERO_PIFU, Opcodes::RESPONSE_LAOQU_REWARD},
                  Bind(this, &GameLevelBtnsView::OnRoleInfo));
    listening.Add(Opcodes::RESPONSE_EMAIL, Bind(this, &GameLevelBtnsView::OnEmail));
    listening.Add({Opcodes::RESPONSE_LIANZHI, Event::UpdateLianZhiTip}, Bind(this, &GameLevelBtnsView::OnLianZhi));
    listening.Add({Opcodes::RESPONSE_ACTIVE15, Opcodes::RESPONSE_CHONGZHI, Opcodes::RESPONSE_XINGSHOUJINGYAN,
                   Opcodes::RESPONSE_FUBEN},
                  Bind(this, &GameLevelBtnsView::SortBtn2));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &GameLevelBtnsView::OnLoggedIn));
    listening.Add(Event::ShowNextLevelTitle, Bind(this, &GameLevelBtnsView::ShowNextLevelTitle));
    listening.Add(Event::ShowGongLveBtn, Bind(this, &GameLevelBtnsView::ShowGongLveBtn));
    listening.Add(Event::PnClose, Bind(this, &GameLevelBtnsView::OnPanelClosed));
    ShowGongLveBtn(Data().uiData->showGongLveInBattle);
    OnRoleInfo({});
    OnEmail({});
    OnLianZhi({});
    StartBanners();
}

void GameLevelBtnsView::OnLoggedIn(Value) {
    OnRoleInfo({});
    SortBtn1();
    ShowChuFaLiBao({});
    OnGuangGao({});
}

// Widgets are compared by their node, since the click hands over a node. Banners share this
// handler and fall through to BannerClick.
void GameLevelBtnsView::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBattleSpeed->GetNode()) NextBattleSpeed();
    else if (clicked == btnEmail->GetNode()) Panels().Create(PANEL_ID::EMAILPANEL);
    else if (clicked == btnYaoJi->GetNode()) Panels().Create(PANEL_ID::LianZhiPanel);
    else if (clicked == btnShiFaLv100->GetNode()) OpenAt(PANEL_ID::ShiFalv100TipPanel, clicked);
    else if (clicked == btnKaTuBuff) OpenAt(PANEL_ID::KaTuBuffPanel, clicked);
    else if (clicked == btnExpBuff) OpenAt(PANEL_ID::ZhuanShenExpTipPanel, clicked);
    else if (clicked == btnActive15) Panels().Create(PANEL_ID::Active15PanelMenu);
    else if (clicked == btnXinShouJingYan) Panels().Create(PANEL_ID::XinShouJingYanPanel);
    else if (clicked == btnMengXinGongLve) Panels().Create(PANEL_ID::GongLvePanel);
    else if (clicked == btnShouChong) Panels().Create(PANEL_ID::ShouChongPanel);
    else if (clicked == btnXinYuanHuoDong) Panels().Create(PANEL_ID::XinYuanPanel);
    else if (clicked == btnGuangGao) Panels().Create(PANEL_ID::GuangGaoPanel);
    else BannerClick(clicked);
}

// ---- what is shown

void GameLevelBtnsView::OnRoleInfo(Value) {
    ShowBattleSpeed();
    maxSpeed = StageRules::MaxBattleSpeed();
    // The skin bonus is kept out of this sum, which decides whether the button shows, but is part
    // of the figure: 20 and 10 with a skin's 5 read 35%.
    int bonus = StageRules::RebirthExpBonus() + StageRules::ReturnExpBonus();
    btnExpBuff->Active(bonus > 0);
    txtExpBuff->SetText(Number::ToText(bonus + StageRules::SkinExpBonus()) + "%");
    SortBtn2({});
}

void GameLevelBtnsView::OnEmail(Value) { SortBtn1(); }
void GameLevelBtnsView::OnLianZhi(Value) { SortBtn1(); }
void GameLevelBtnsView::ShowNextLevelTitle(Value) { SortBtn1(); }
void GameLevelBtnsView::ShowGongLveBtn(Value show) { btnFit->GetNode()->Active(show.Convert<bool>()); }

void GameLevelBtnsView::SortBtn1() {
    const RedPointManager& flags = *RedPointManager::Instance();
    // Visibility comes first, because the loop below takes only active widgets; a hidden one then
    // leaves no gap in the row.
    btnShiFaLv100->GetNode()->Active(StageRules::Stage() < LastSureCastStage);
    btnEmail->GetNode()->Active(flags.blYouXiang);
    btnYaoJi->GetNode()->Active(flags.blLianZhi && StageRules::Stage() >= RefiningStage);
    RefList<Widget> shown = NewList();
    for (const Ref<Widget>& button : {btnBattleSpeed, btnShiFaLv100, btnEmail, btnYaoJi})
        if (button->GetNode()->Active()) shown->Add(button);
    UITool::SetWidgetLeft(container, shown, 0);
}

void GameLevelBtnsView::SortBtn2(Value) {
    const RedPointManager& flags = *RedPointManager::Instance();
    btnActive15->Active(Data().GetServerTime() < Data().active15Model->EndTime());
    btnShouChong->Active(!Data().payModel->rewardShouChong);
    // Goes once the rewards taken are as many as the table's rows: of 10, 9 taken keep the button
    // and 10 hide it.
    btnXinShouJingYan->Active(Data().xingshouJingYanModel->hadGetRewards->Count() <
                              Tables().staticXinShouJingYanPool->datapool->Count());
    shouChongPt->Active(flags.blShouChong);
    xinShouJingYanPt->Active(flags.blXinShouJingYan);
    active15Pt->Active(flags.blActive15);
    // Fit counts and places the active buttons, so it has to follow the changes above.
    btnFit->Fit();
    btnpt->Active(flags.blShouChong || flags.blXinShouJingYan || flags.blActive15);
}

// ---- battle speed

void GameLevelBtnsView::NextBattleSpeed() {
    if (!StageRules::Passed(5)) Tip(Tr("dishiwupi0030"));
    // Read anew at each tap, so a limit that has risen since the last role message counts at once.
    maxSpeed = StageRules::MaxBattleSpeed();
    Data().uiData->StepBattleSpeed(maxSpeed);
    ShowBattleSpeed();
}

void GameLevelBtnsView::ShowBattleSpeed() { txtBattleSpeed->SetText(std::to_string(Data().uiData->nowBattleSpeed)); }

// ---- after a battle

void GameLevelBtnsView::OnPanelClosed(Value panel) {
    ShowBattleSpeed();  // battle screens change it too
    CheckChuFaLiBaoGuanQia(panel);
    PnClose(panel);
}

void GameLevelBtnsView::CheckChuFaLiBaoGuanQia(Value panel) {
    if (!panel.Is<BattleResultPanel>()) return;
    Ref<BattleResultPanel> result = panel.As<BattleResultPanel>();
    // Only a win counts towards a pack, but the check after it runs on a defeat as well.
    if (result->ifWin) Data().chuFaLiBaoModel->CheckNormal(result->battleType);
    CheckChuFaLiBao();
}

void GameLevelBtnsView::PnClose(Value panel) {
    if (!panel.Is<BattleResultPanel>()) return;
    // lastLevel is brought up to date before the returns below, so progress is judged once and a
    // later result does not announce it again.
    int stage = StageRules::Stage(), before = std::exchange(lastLevel, stage);
    if (StageRules::Reborn()) return;
    // Stands before the progress test, so it also applies when the stage has not changed. Once
    // OnGuangGao has shown the button, the panel does not open by itself again.
    if (stage == StageRules::VideoStage + 1 && !btnGuangGao->Active()) {
        TapShield::Cover(Panels().Create(PANEL_ID::GuangGaoPanel));
        OnGuangGao({});
    }
    if (stage <= before) return;
    if (before == LastSureCastStage) TapShield::Cover(Panels().Create(PANEL_ID::ShiFaLv100Panel));
    if (const int* cleared = std::ranges::find(SpeedStages, before); cleared != std::end(SpeedStages)) {
        // The place in SpeedStages gives the speed: clearing the first entry opens 2, the third
        // opens 4.
        int speed = 2 + static_cast<int>(cleared - SpeedStages);
        AnnounceSpeed(speed);
        Data().uiData->SetBattleSpeed(speed);
        ShowBattleSpeed();
    }
}
