/*
 * Runs the bar of five pages: switching between them, locking them by stage, and showing the guide
 * bubbles. A touch reaches radioChangeHandler through the select group, and other code gets there
 * by the ChangeMainMenu event. The handler checks the lock, updates the buttons and calls the
 * page's Show method, which clears or opens panels and refreshes its dot. OpenSystem redraws
 * covers and bubbles at the start and after messages that can change them. The openBtns list
 * records which bubbles have been followed, and later bubbles depend on it.
 */
#include "client/mainhub/MainDownPanel.h"

#include "client/battle/BuZhenPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticOpenSystemPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroPanel.h"
#include "client/mainhub/MainDownAnimController.h"
#include "client/model/BuZhenVo.h"
#include "client/model/ChouJiangCellVo.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/BuZhenTipPanel.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/GlobalDefine.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"

Ref<MainDownPanel> MainDownPanel::instance;

namespace {
// These numbers are also the buttons' page values and what ChangeMainMenu carries, so they cannot
// be renumbered here alone.
enum PageNumber { Town = 1, StageMap, MainRole, Formation, Forge };
constexpr int OwnId = static_cast<int>(PANEL_ID::MainDownPanel);

bool Followed(int tip) { return Data().openSystemModel->openBtns->Contains(tip); }

/// In the main formation, above the two plain grades.
int RareHeroes() {
    int count = 0;
    for (int index : *Data().buzhenVo->poses) {
        // Index 0 is an empty place. A hero or a row that is not found counts as nothing.
        Ref<HeroVo> hero = index == 0 ? nullptr : Data().heroModel->GetHero(index);
        Ref<StaticHeroVo> row = hero ? hero->GetTemplate() : nullptr;
        count += row && row->color > 2;
    }
    return count;
}
}

/// A page that is locked at first: the stage that unlocks it, how that is called, and what lies over its button. The
/// cover goes one stage later than the lock, which lets the tutorial in first.
struct MainDownPanel::Page {
    int page, stage;
    const char* label;
    Ref<Node> MainDownPanel::*cover;
};
// StageMap has no row, so PageOf gives null for it and it is never locked.
const MainDownPanel::Page MainDownPanel::pages[] = {
    {Town, 7, "1 - 7", &MainDownPanel::imgZhuChengHui},
    {MainRole, 17, "1 - 17", &MainDownPanel::imgJueSeHui},
    {Formation, 1, "1 - 1", &MainDownPanel::imgBuzhenHui},
    {Forge, 46, "1 - 46", &MainDownPanel::imgDaZaoHui},
};

/// It is no panel of the manager and has neither an id nor an opening of its own.
void MainDownPanel::OnCreate() {
    // An instance that is already set is not replaced by a later one.
    if (!instance) instance = this;
}

void MainDownPanel::OnStart() {
    // Buttons are looked up below the node only if none were assigned.
    if (anims->IsEmpty()) anims = GetNode()->GetBelow<MainDownAnimController>();
    selectGroup->callBack = Bind(this, &MainDownPanel::radioChangeHandler);
    selectGroup->callBackReclick = Bind(this, &MainDownPanel::Reclick);
    selectGroup->SetIndex(StageMap);
    for (const Page& page : pages) OnClick(Bind(this, &MainDownPanel::BtnClick), this->*page.cover);
    listening.Add(GameEventTypeDefine::ChangeMainMenu, Bind(this, &MainDownPanel::ChangeMainMenu));
    listening.Add(GameEventTypeDefine::ShowReturnTip, Bind(this, &MainDownPanel::ShowReturnTip));
    listening.Add({Opcodes::RESPONSE_OPENSYSTEM, Opcodes::RESPONSE_BATTLE_RESULT, Opcodes::RESPONSE_ZHUANSHEN,
                   Opcodes::RESPONSE_BUZHEN},
                  Bind(this, &MainDownPanel::OpenSystem));
    StartDots();
    guideReturnTip->Active(false);
    // Covers and bubbles must be right from the start, before any message has come in.
    OpenSystem({});
    if (Followed(74)) guideTip75->CheckActive();
    strTph = Tr("battle0002");
    for (const Ref<MainDownAnimController>& button : *anims) {
        // The stage map's button takes the selected look, and the rest settle in the normal one
        // without an animation.
        button->ChangePage(StageMap);
        GuideManager::Instance()->AddGuideBtns(OwnId, button->GetNode());
    }
}

void MainDownPanel::OnDestroy() {
    // The guide manager holds these nodes under OwnId, so each one added in OnStart is taken out
    // again here.
    for (const Ref<MainDownAnimController>& button : *anims)
        GuideManager::Instance()->RemoveGuideBtns(OwnId, button->GetNode());
    BasePanel::OnDestroy();
}

// ---- pages

int MainDownPanel::GetNowPage() { return nowPage; }

bool MainDownPanel::IsOnRoad() { return nowPage == StageMap; }

bool MainDownPanel::IsRoadInSight() {
    if (!IsOnRoad() || GuideManager::Instance()->nowGuideVo) return false;
    // The main panel itself and passing effects do not count as windows; a single other panel is
    // enough to hide the map.
    return !Panels().goList->Find([](const Ref<Node>& panel) {
        const int id = panel->Get<BasePanel>()->intPanelId;
        return id != static_cast<int>(PANEL_ID::MainPanel) && !GlobalDefine::IsPassingEffect(id);
    });
}

const MainDownPanel::Page* MainDownPanel::PageOf(int pg) {
    for (const Page& page : pages)
        if (page.page == pg) return &page;
    return nullptr;
}

void MainDownPanel::TellLocked(const Page& page) { Tip(FillMarks(strTph, {page.label})); }

// Switches to a page, or falls back to the present one if it is locked.
void MainDownPanel::radioChangeHandler(int pg) {
    // The page opens once the stage before its own is passed: the forge, with 46, needs 45. This
    // must come before anything is changed, so that a refused touch leaves buttons and panels as
    // they were.
    if (const Page* page = PageOf(pg); page && !StageRules::Passed(page->stage - 1)) {
        // The group may have moved its mark to the touched button already, so it is put back.
        selectGroup->SetIndex(nowPage);
        return TellLocked(*page);
    }
    selectGroup->SetIndex(pg);
    for (const Ref<MainDownAnimController>& button : *anims) button->ChangePage(pg);
    switch (pg) {
        case Town: ShowTown(); break;
        case StageMap: ShowStageMap(); break;
        case MainRole: ShowMainRole(); break;
        case Formation: ShowFormation(); break;
        case Forge: ShowForge(); break;
    }
    // Set last, so code called from the Show methods still reads the page being left.
    nowPage = pg;
}

void MainDownPanel::ShowTown() {
    // The event's numbers are not the page numbers: the town is page 1 but sends 2, the stage map
    // is page 2 but sends 1.
    Events().CallEvent(GameEventTypeDefine::ChangeMainPanel, 2);
    UpdateZhuChengPoint({});
    for (const auto& tip : {guideTip46, guideTip50, guideTip54, guideTip56, guideTip60, guideTip71, guideTip131})
        tip->ClickTip();
}

void MainDownPanel::ShowStageMap() {
    Events().CallEvent(GameEventTypeDefine::ChangeMainPanel, 1);
    for (const auto& tip : {guideTip75, guideTip88, guideTip98}) tip->ClickTip();
    // The player has arrived where this bubble leads.
    guideReturnTip->Active(false);
    CheckMainDownTipActive();
}

bool MainDownPanel::ClearFor(PANEL_ID panel) {
    // The keep flag is set only during Reclick, so a change that comes by an event passes 0 and
    // starts afresh.
    Panels().ClearMainUpPanel(keep ? static_cast<int>(panel) : 0);
    return !keep;
}

void MainDownPanel::ShowMainRole() {
    // When the page was touched again its panel is still there, and opening and filling it once
    // more is skipped.
    if (!ClearFor(PANEL_ID::HeroPanel)) return;
    Ref<HeroPanel> panel = Panels().Open<HeroPanel>();
    if (!panel) return;
    panel->Create(Data().heroModel->GetMainRole(), 1, false, 0);
    UpdateZhuJuePoint({});
    guideTip92->ClickTip();
}

void MainDownPanel::ShowFormation() {
    constexpr int MainFormation = 0;
    if (ClearFor(PANEL_ID::BuZhenPanel))
        if (Ref<BuZhenPanel> editor = Panels().Open<BuZhenPanel>()) {
            editor->Create(MainFormation);
            UpdateHuoBanPoint({});
        }
    // This runs after a repeated touch too. The bubbles' state is read before ClickTip is called
    // on them, so that call cannot affect which advice opens.
    for (auto [tip, adviceRow] : {std::pair{guideTip133, -10000}, {guideTip134, -10001}})
        if (tip->GetNode()->Active())
            if (Ref<BuZhenTipPanel> advice = Panels().Open<BuZhenTipPanel>())
                advice->Create(Tables().staticOpenSystemPool->GetStaticDataVo(adviceRow));
    guideTip133->ClickTip();
    guideTip134->ClickTip();
}

void MainDownPanel::ShowForge() {
    if (!ClearFor(PANEL_ID::EquipRongLianPanel)) return;
    Panels().Create(PANEL_ID::EquipRongLianPanel);
    UpdateDaZaoPoint({});
}

void MainDownPanel::Reclick(int i) {
    // The flag tells ClearFor about the repeated touch. It holds for this one call and must be
    // reset, or the next real change of page would not open its panel.
    keep = true;
    ChangeMainMenu(i);
    keep = false;
}

void MainDownPanel::ChangeMainMenu(Value page) { radioChangeHandler(page.Get<int>()); }

void MainDownPanel::BtnClick(Ref<Node> clicked) {
    // A touch on a cover only names the stage and does not change the page.
    for (const Page& page : pages)
        if (clicked == this->*page.cover) TellLocked(page);
}

// ---- covers and bubbles

void MainDownPanel::ShowReturnTip(Value) { guideReturnTip->Active(true); }

void MainDownPanel::OpenSystem(Value) {
    // The forge's cover stays until stage 46 is passed, though the page itself opens at 45.
    for (const Page& page : pages) (this->*page.cover)->Active(!StageRules::Passed(page.stage));
    // The bubbles have to be settled before CheckMainDownTipActive counts them.
    CheckTips();
    CheckMainDownTipActive();
}

/// The bubbles of the stage map lead back to it once the player has followed another one elsewhere.
void MainDownPanel::CheckTips() {
    // Who has made his ten free calls already is promised none.
    if (Data().choujiangVo->tenRmbExp != 0 && !Followed(guideTip46->id))
        Data().openSystemModel->openBtns->Add(guideTip46->id);
    for (const auto& tip : {guideTip92, guideTip46, guideTip50, guideTip131, guideTip54, guideTip56, guideTip60})
        tip->CheckActive();
    for (auto [advice, outgrownAt] : {std::pair{guideTip133, 15}, {guideTip134, 21}}) {
        // Advice that the player has outgrown is entered as followed. At guajiLevel 16 that holds
        // for guideTip133, with its limit of 15, but not for guideTip134 with 21. The Followed
        // test keeps an id from being entered twice.
        if (Data().fubenModel->guajiLevel >= outgrownAt && !Followed(advice->id))
            Data().openSystemModel->openBtns->Add(advice->id);
        advice->CheckActive();
    }
    // Needs bubble 86 followed, 88 not yet, and two rare heroes placed; the heroes are counted
    // last, only if the rest holds.
    if (Followed(86) && !Followed(88) && RareHeroes() >= 2) guideTip88->CheckActive();
    if (Followed(97) && !Followed(98)) guideTip98->CheckActive();
    guideTip71->CheckActive();
    guideTip98->GetNode()->Active(false);
    if (Followed(107) && !Followed(98)) guideTip98->CheckActive();
}

void MainDownPanel::CheckMainDownTipActive() {
    blDownTipActive = false;
    // One active bubble anywhere below the bar is enough. The event goes out even if the result is
    // the same as before.
    for (const Ref<GuideTipPanel>& tip : *GetNode()->GetBelow<GuideTipPanel>())
        blDownTipActive = blDownTipActive || tip->active;
    Events().CallEvent(GameEventTypeDefine::MainDownTipActive, blDownTipActive);
}
