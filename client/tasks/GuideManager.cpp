/*
 * Moves a cursor of guide and row through the tutorial table. OnGuideEvent looks up the current
 * row, handles the Open and Close kinds itself and hands the others to the mask panel once
 * AwaitDelay lets them start. A finished row comes back through GoNextGuide, which advances the
 * cursor, reports progress and raises GuideEvent, leading to OnGuideEvent again. Init has to run
 * before StartGuide because it attaches the listener for that event.
 */
#include "client/tasks/GuideManager.h"

#include "client/battle/BattleResultPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticGuidePool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroPanel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideDefine.h"
#include "client/tasks/GuideMaskPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"

namespace {
using Event = GameEventTypeDefine;

/// The guides before it are the comic, the opening story and the naming.
constexpr int FirstGuide = 4;
/// The publisher counts the tutorial as completed with this one.
constexpr int ReportedGuide = 22;

// Compared with a row's delayType: 0 starts at once, 1 waits for a panel, 2 for a time and 3 for
// an event, with delayParam saying which or how long.
enum Delay { AtOnce, AfterPanel, AfterSeconds, AfterEvent };
enum Page { Town = 1, StageMap, Hero, Formation, Forge };

void ShowPage(int page) { Events().CallEvent(Event::ChangeMainMenu, page); }

void ShowEquipment(bool ofNextHero) {
    constexpr int EquipmentTab = 2;
    ShowPage(Hero);
    Ref<Node> open = Panels().GetPanelById(PANEL_ID::HeroPanel);
    if (!open) return;
    Ref<HeroPanel> panel = open->Get<HeroPanel>();
    panel->selectGroup->SetIndex(EquipmentTab);
    panel->OnSelect(EquipmentTab);
    if (ofNextHero) panel->BtnClick(panel->btnRight);
}
}

Ref<GuideManager> GuideManager::_instance;

Ref<GuideManager> GuideManager::Instance() {
    if (!_instance) _instance = New<GuideManager>();
    return _instance;
}

/// The first relink comes without a dialog, so the mask of the old login may still be up.
void GuideManager::Init() {
    // Clearing first removes the listeners of the previous login before GuideEvent is attached
    // anew.
    Destroy();
    nowIndex = 0;
    nowGuideVo = nullptr;
    start = guideOpen = false;
    Events().AddListener(Event::GuideEvent, Bind(this, &GuideManager::OnGuideEvent));
}

/// The main screen outlives a relink and offers its buttons only once, so those that still exist are kept.
void GuideManager::Destroy() {
    CloseMask();
    ForgetLeavingButtons();
    awaitsResult = delayOver = false;
    Events().RemoveListener(Event::GuideEvent, Bind(this, &GuideManager::OnGuideEvent));
    Events().RemoveListener(Event::PnOpen, Bind(this, &GuideManager::OnPanelOpen));
    Events().RemoveListener(Event::PnClose, Bind(this, &GuideManager::OnPanelClose));
    Events().RemoveListener(delayEvent, Bind(this, &GuideManager::OnDelayEvent));
}

/// A lifted button goes back first: closing a panel switches off all that can be touched in it.
void GuideManager::CloseMask() {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &GuideManager::StartRow));
    // The member is emptied before the panel goes, so a StartRow that still arrives returns
    // without touching it.
    Ref<GuideMaskPanel> mask = std::exchange(guideMaskPanel, nullptr);
    if (!mask) return;
    mask->Stop();
    Panels().Destroy(PANEL_ID::GuideMaskPanel);
}

void GuideManager::StartGuide() {
    if (start || Data().zhuanShenModel->zhuanshen != 0) return;
    // This may raise the saved guide, so it has to come before nowStep is read from it.
    UpdateGuideId();
    nextOpenLevel = -1;
    nowStep = Data().roleVo->guideId;
    start = true;
    // guideOpen is still false here, so an Open row at the cursor is passed over instead of
    // waiting for a battle result. That can move the cursor, and JumpToPage then picks the page
    // for the new position. The row runs again once its page is shown.
    OnGuideEvent({});
    if (JumpToPage()) OnGuideEvent({});
    guideOpen = true;
}

/// Guides of stages that lie behind the player are skipped.
void GuideManager::UpdateGuideId() {
    int& saved = Data().roleVo->guideId;
    saved = std::max(saved, FirstGuide);
    Ref<StaticGuideVo> ofStage = Tables().staticGuidePool->GetStaticDataVoByLevel(StageRules::Stage());
    // With guide 7 saved and a stage whose guide is 10, the role moves to 10 and the server is
    // told; a stage guide of 6 changes nothing.
    if (!ofStage || ofStage->id <= saved) return;
    saved = ofStage->id;
    Send<GuidePacket>(saved);
}

bool GuideManager::JumpToPage() {
    switch (nowStep) {
        case 13:
        case 19:
        case 20:
        case 21:
        case 22: ShowPage(Formation); return true;
        case 17:
            ShowPage(Town);
            Panels().Create(PANEL_ID::ZhaoMuPanel);
            return true;
        case 25:
        case 27:
        case 33: ShowEquipment(nowStep == 27); return true;
        case 31: ShowPage(Forge); return true;
        default: return false;
    }
}

Ref<StaticGuideVo> GuideManager::RowAtCursor() { return Tables().staticGuidePool->GetStaticDataVo(nowStep, nowIndex); }

void GuideManager::OnGuideEvent(Value) {
    // While a stage is awaited, events at other stages change nothing.
    if (!start || (nextOpenLevel != -1 && StageRules::Stage() != nextOpenLevel)) return;
    Ref<StaticGuideVo> row = RowAtCursor();
    if (!row) {  // no row would ever take the mask away again
        nowGuideVo = nullptr;
        return CloseMask();
    }
    if (row->guideType == GuideDefine::Open) {
        nowGuideVo = row;
        if (!guideOpen) return GoNextGuide();
        awaitsResult = true;
        return Events().AddListener(Event::PnClose, Bind(this, &GuideManager::OnPanelClose));
    }
    if (row->guideType == GuideDefine::Close) {
        nowGuideVo = nullptr;
        // The cursor steps on without a packet, as the row index is kept only on this side; a new
        // login begins the guide at its first row.
        ++nowIndex;
        CloseMask();
        nextOpenLevel = row->param->At(0);
        // With param 12 at stage 11 this call returns at its first check, and a later GuideEvent
        // at stage 12 goes on with the next row. If the stage is already 12, that row runs now.
        return OnGuideEvent({});
    }
    if (StageRules::Stage() != row->level) {
        nowGuideVo = nullptr;
        CloseMask();  // it would block the way to the right stage
        return Log::Info("引导ID:" + std::to_string(row->id) + "," + std::to_string(row->goIndex) + ",关卡不正确");
    }
    nextOpenLevel = -1;
    guideMaskPanel = Panels().Open<GuideMaskPanel>();
    nowGuideVo = row;
    if (guideMaskPanel) AwaitDelay(row);
}

/// The listeners stay when their wait is over: one that leaves during an event makes another one miss it.
void GuideManager::AwaitDelay(Ref<StaticGuideVo> row) {
    // OnGuideEvent can run a row again, for instance when a button is registered. delayOver keeps
    // it from waiting a second time.
    if (row->delayType == AtOnce || delayOver) return StartRow({});
    if (row->delayType == AfterPanel) {
        // The button of the row before may have opened it already.
        if (Panels().HadOpenPanel(Number::ToInt(row->delayParam))) return StartRow({});
        Events().AddListener(Event::PnOpen, Bind(this, &GuideManager::OnPanelOpen));
    } else if (row->delayType == AfterSeconds) {
        Ref<TimeLine> time = TimeLine::GetInstance();
        // A repeated run restarts the wait instead of leaving two timers.
        time->RemoveTimeEvent(Bind(this, &GuideManager::StartRow));
        time->AddTimeEvent(Bind(this, &GuideManager::StartRow), row->delayParam, {}, guideMaskPanel->GetNode());
    } else if (row->delayType == AfterEvent) {
        int event = Number::ToInt(row->delayParam);
        // Only one event id is remembered, so the listener of the old one must go before it is
        // overwritten, or Destroy could not find it.
        if (event != delayEvent) Events().RemoveListener(delayEvent, Bind(this, &GuideManager::OnDelayEvent));
        delayEvent = event;
        Events().AddListener(event, Bind(this, &GuideManager::OnDelayEvent));
    }
}

void GuideManager::OnPanelOpen(Value panel) {
    Ref<BasePanel> opened = panel.As<BasePanel>();
    // The listener outlives its wait, so it must ignore panels that open during other rows or
    // after this one has started.
    if (!opened || !nowGuideVo || delayOver || nowGuideVo->delayType != AfterPanel) return;
    if (opened->intPanelId == Number::ToInt(nowGuideVo->delayParam)) StartRow({});
}

void GuideManager::OnDelayEvent(Value) {
    if (nowGuideVo && !delayOver && nowGuideVo->delayType == AfterEvent) StartRow({});
}

void GuideManager::StartRow(Value) {
    Ref<StaticGuideVo> row = nowGuideVo;
    if (!row || !guideMaskPanel) return;
    delayOver = true;
    switch (row->guideType) {
        case GuideDefine::ClickBtn:
            // If no panel offers the button yet, nothing happens here; AddGuideBtns runs the row
            // again when it arrives.
            if (Ref<GuideBtnInfo> target = ButtonOf(row)) guideMaskPanel->AddGuideBtn(target, row);
            break;
        case GuideDefine::PanelClose: guideMaskPanel->PanelClose(row); break;
        case GuideDefine::PanelOpen: guideMaskPanel->PanelOpen(row); break;
        case GuideDefine::AreaClick: guideMaskPanel->AreaClick(row); break;
        case GuideDefine::BuZhenMove: guideMaskPanel->BuZhenMove(row); break;
    }
}

void GuideManager::OnPanelClose(Value panel) {
    // Other panels may close while the result is awaited, and they must not advance the cursor.
    if (!awaitsResult || !panel.As<BattleResultPanel>()) return;
    ShowPage(StageMap);
    GoNextGuide();
}

void GuideManager::GoNextGuide() {
    // Fetched before the index moves, because its flags are still needed after the cursor has left
    // it.
    Ref<StaticGuideVo> done = RowAtCursor();
    if (!done) return;
    awaitsResult = delayOver = false;
    ++nowIndex;
    // A skipSend row saves the next guide early while the cursor finishes this one: at guide 8,
    // row 2, it sends 9 and goes to row 3. Without the flag, 9 is sent when guide 8 has no further
    // row, and the cursor moves to guide 9, row 0.
    if (done->skipSend) {
        if (nowStep == ReportedGuide)
            HarnothSDKManager::GetInstance()->ReportEvent(HarnothReportKey::CompleteTutorial, "14");
        Send<GuidePacket>(nowStep + 1);
    } else if (!RowAtCursor()) {
        nowIndex = 0;
        Send<GuidePacket>(++nowStep);
    }
    Events().CallEvent(Event::GuideEvent, {});
    if (done->showReturnTip) Events().CallEvent(Event::ShowReturnTip, {});
}

bool GuideManager::IsLeaving(Ref<Node> node) {
    if (!node) return true;
    for (; node; node = node->Parent())
        if (node->Dying() || node->Name() == "noneedpanel") return true;
    return false;
}

/// So that a panel which opens again while its old self still closes can offer the same names.
void GuideManager::ForgetLeavingButtons() {
    // Counting down keeps the remaining indices valid while entries are removed.
    for (int i = guideBtns->Count() - 1; i >= 0; --i)
        if (IsLeaving(guideBtns->At(i)->btn)) guideBtns->RemoveAt(i);
}

void GuideManager::AddGuideBtns(int panelId, Ref<Node> btn) {
    ForgetLeavingButtons();
    if (!btn ||
        guideBtns->Find([&](auto& info) { return info->panelId == panelId && info->btn->Name() == btn->Name(); }))
        return;
    Ref<GuideBtnInfo> info = New<GuideBtnInfo>();
    info->panelId = panelId;
    info->btn = btn;
    guideBtns->Add(info);
    // The current row may have been waiting for this very button.
    if (start) OnGuideEvent({});
}

void GuideManager::RemoveGuideBtns(int panelId, Ref<Node> btn) {
    ForgetLeavingButtons();
    if (IsLeaving(btn)) return;  // an entry of its name is its successor's
    guideBtns->Remove(
        guideBtns->Find([&](auto& info) { return info->panelId == panelId && info->btn->Name() == btn->Name(); }));
}

Ref<GuideBtnInfo> GuideManager::ButtonOf(Ref<StaticGuideVo> row) {
    ForgetLeavingButtons();
    return guideBtns->Find([&](const Ref<GuideBtnInfo>& info) {
        // A lifted button is not offered again, so running its row twice cannot lift it twice.
        return !info->active && info->panelId == row->system && info->btn->Name() == row->btnName;
    });
}

// Each group of guides has its own offset: step 1 is guide 29 here, 38 in CheckFuBenTeShu and 37
// in CheckPVP.
bool GuideManager::CheckFuBen(int step) { return nowStep == step + 28; }
bool GuideManager::CheckFuBenTeShu(int step) { return nowStep == step + 37; }
bool GuideManager::CheckPVP(int step) { return nowStep == step + 36; }
