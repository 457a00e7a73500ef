/*
 * Shows one hero of the player and keeps the screen in step with server messages. Create takes the
 * hero and the formation to page through, draws the frame, and has OnSelect fill the chosen tab
 * and work out the red dots. Arrows, swipes and the view event end in Page, which calls Create
 * again for another hero. Messages run lists of small steps that rely on `nowHero`, so they are
 * skipped until a hero is set. The red dot flags are kept here because a tab component may not
 * exist yet when its flag is worked out.
 */
#include "client/hero/HeroPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/core/FrameCenterManager.h"
#include "client/core/PlayerKey.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/localStorage.h"
#include "client/core/resources/ResourceManager.h"
#include "client/equip/wearing/HeroEquipInfoPanel.h"
#include "client/equip/wearing/HeroPanelEquipComponent.h"
#include "client/hero/HeroGates.h"
#include "client/hero/HeroPaging.h"
#include "client/hero/tabs/HeroPanelShuXingComponent.h"
#include "client/hero/tabs/HeroPanelTiShengComponent.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/HeroViewBar.h"
#include "client/mainhub/RedPointManager.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/ChengHaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/UITool.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"
#include "engine/ui/Anchor.h"

namespace {
constexpr int GuideId = static_cast<int>(PANEL_ID::HeroPanel);
constexpr float BottomBarHeight = 84;
constexpr const char* FigureRow = "UI/HeroPanel/New/HeroViewBar";

// Takes the field itself by reference, so a tab made here is stored in the panel and reused at the
// next choice.
template <class Tab>
const Ref<Tab>& Made(Ref<Tab>& tab, const Ref<Node>& parent) {
    if (!tab) tab = Make<Tab>(parent);
    tab->GetNode()->Active(true);
    return tab;
}

// Tabs that were never chosen are still null and are passed over.
template <class... Tabs>
void Hide(const Ref<Tabs>&... tabs) {
    ((tabs ? tabs->GetNode()->Active(false) : void()), ...);
}

/// The overview's check box stores the time at which it was ticked. Only the day of the month is compared.
bool OverviewIsOffToday() {
    int64_t ticked = 0;
    // A missing, unreadable or zero entry counts as not ticked, so the overview is shown.
    if (!Number::TryLong(localStorage::getItem(PlayerKey("EquipInfoOpen")), ticked) || ticked == 0) return false;
    return MyDateTime::OfServer(ticked)->Day() == MyDateTime::OfServer(Data().GetServerTime())->Day();
}
}

void HeroPanel::SuperAwake() {
    selectGroup->callBack = Bind(this, &HeroPanel::OnSelect);
    selectGroup->callBackDisable = Bind(this, &HeroPanel::OnSelectDisabled);
    selectGroup->SetIndex(AttributesTab);
    OnClick(Bind(this, &HeroPanel::BtnClick), btnLeft, btnRight, imgLock, imgChengHao);
    heroViewScroll->SetSpringOnFinished(Bind(this, &HeroPanel::OnSwiped));

    FollowServer();
    listening.Add(GameEventTypeDefine::ChangeHeroView, Bind(this, &HeroPanel::OnChangeHeroView));
}

/// Messages may come before the opener has named a hero.
void HeroPanel::FollowServer() {
    using P = HeroPanel;
    using Step = void (HeroPanel::*)();
    // Steps run in the order listed. For hero reports ShowHero must stay first, because it
    // replaces `nowHero` with the current record, which the red dot steps after it read.
    const std::pair<int, std::vector<Step>> steps[] = {
        {Opcodes::RESPONSE_ROLE_INFO,
         {&P::ShowRoleName, &P::UpdateJiNengPt, &P::UpdateTianFuPt, &P::UpdateJiBanPt, &P::UpdateShenQiPt,
          &P::UpdateZhuanShengPt}},
        {Opcodes::RESPONSE_PACKAGE, {&P::UpdateDanYaoPt}},
        {Opcodes::RESPONSE_EQUIP, {&P::UpdateZhuangBeiPt}},
        {Opcodes::RESPONSE_FUBEN, {&P::FollowStage}},
        {Opcodes::RESPONSE_ROLE_HERO_INFO,
         {&P::ShowHero, &P::UpdateZhuangBeiPt, &P::UpdateJiNengPt, &P::UpdateJiBanPt, &P::UpdateJinJiePt,
          &P::UpdateJueXingPt, &P::UpdateDanYaoPt, &P::UpdateZhuZhanPt}},
        {Opcodes::RESPONSE_TIANFU, {&P::UpdateTianFuPt}},
        {Opcodes::RESPONSE_CHENGHAO, {&P::ShowChengHao}},
        {Opcodes::RESPONSE_SHENQI, {&P::UpdateShenQiPt}},
        {Opcodes::RESPONSE_SHENQITASK, {&P::UpdateShenQiPt}},
        {Opcodes::RESPONSE_MAIN_SHENQI, {&P::UpdateShenQiPt}},
        {Opcodes::RESPONSE_ZHUANSHEN, {&P::ShowRoleName, &P::ShowJueXing, &P::UpdateJueXingPt, &P::UpdateZhuZhanPt}},
        {Opcodes::RESPONSE_JUEXING, {&P::ShowJueXing, &P::UpdateJueXingPt}},
        {Opcodes::RESPONSE_ZUZHAN, {&P::UpdateZhuZhanPt}},
        {Opcodes::REQUEST_ZUZHAN_TASK, {&P::UpdateZhuZhanPt}},
        {Opcodes::REQUEST_ZUZHAN_HERO, {&P::UpdateZhuZhanPt}}};
    // The handler keeps its own copy of the step list, since `steps` is gone once this method
    // returns.
    for (const auto& [message, follow] : steps)
        listening.Add(message, [this, follow](Value) {
            for (Step step : follow)
                if (nowHero) (this->*step)();
        });
}

void HeroPanel::OnStart() {
    AddRoleResPanel(1);
    // Outside layer 0 the listed nodes move down by the height of the bar: a node at y 100 goes to
    // 16.
    if (nowLayer != 0)
        for (const Ref<Node>& node : *fullScreenTs) node->Position(node->Position() - Vector3(0, BottomBarHeight));
    // Puts the guide buttons off to a later call of AddGuideButtons, which takes its own listener
    // away again so that they are added once.
    FrameCenterManager::instance->AddListener(GetNode(), Bind(this, &HeroPanel::AddGuideButtons));
}

void HeroPanel::AddGuideButtons() {
    GuideManager::Instance()->AddGuideBtns(GuideId, EquipmentButton()->GetNode());
    GuideManager::Instance()->AddGuideBtns(GuideId, btnRight);
    FrameCenterManager::instance->RemoveListener(GetNode(), Bind(this, &HeroPanel::AddGuideButtons));
}

Ref<HeroPanel> HeroPanel::OpenAbove(int layer) {
    Ref<Node> open = Panels().GetPanelById(PANEL_ID::HeroPanel);
    // Only a panel in a lower layer is replaced. With one open in layer 0 and a request for layer
    // 2, the old one is destroyed and the new one remembers in `wasPage` that a page has to come
    // back; with one already in layer 2, nothing is destroyed.
    const bool below = open && open->Get<HeroPanel>()->nowLayer < layer;
    if (below) Panels().Destroy(PANEL_ID::HeroPanel);
    Ref<HeroPanel> panel = Panels().Open<HeroPanel>(layer);
    if (panel && below) panel->wasPage = true;
    return panel;
}

void HeroPanel::ClickCloseBg(Ref<Node> clicked) {
    BasePanel::ClickCloseBg(clicked);
    if (!wasPage) return;
    // The page returns on the main role, whoever was shown above it, with arrows on, no way back
    // and formation 0.
    if (Ref<HeroPanel> page = Panels().Open<HeroPanel>()) page->Create(Data().heroModel->GetMainRole(), 1, false, 0);
}

void HeroPanel::ClosePanel() {
    BasePanel::ClosePanel();
    // Runs after the base class has closed the panel. The equipment overview is a panel of its
    // own, so it has to be destroyed separately.
    if (endCall) endCall();
    Panels().Destroy(PANEL_ID::HeroEquipInfoPanel);
}

// The tab constants double as positions among the group's buttons, so both must keep the same
// order.
Ref<SelectBtn> HeroPanel::EquipmentButton() { return selectGroup->selects->At(EquipmentTab); }

// ---- drawing

void HeroPanel::Create(Ref<HeroVo> hero, int buzhenPos, bool ifBuzhen, int sysId) {
    // The paging fields and the back button are set even if the hero turns out to be null or
    // without a table row.
    this->sysId = sysId;
    this->buzhenPos = buzhenPos;
    this->ifBuzhen = ifBuzhen;
    btnCloseBg->Active(ifBuzhen);
    if (!hero) return;
    Ref<StaticHeroVo> row = hero->GetTemplate();
    // Leaving before the fields below are assigned keeps `nowHero` and `staticHero` a matching
    // pair.
    if (!row) return Log::Error("the hero table has no row " + std::to_string(hero->templateId));
    nowHero = hero;
    nowHeroIndex = hero->index;
    staticHero = row;

    // ShowBuZhen has to run before ShowHero, because the figures are laid out from `buzhenHero`
    // and `nowPos`. OnSelect comes last and fills the tab that was already chosen, so paging does
    // not change the tab.
    ShowBuZhen();
    ShowStatic();
    ShowHero();
    ShowRoleName();
    ShowChengHao();
    ShowJueXing();
    OnSelect(nowSelectTab);
}

void HeroPanel::ShowBuZhen() {
    // Only the difference from NoPaging counts here; the hero's real place is looked up below.
    bool pages = buzhenPos != NoPaging;
    btnLeft->Active(pages);
    btnRight->Active(pages);
    if (!pages) return;
    buzhenHero = HeroPaging::Formation(sysId);
    // A hero outside the formation gets -1, from which HeroPaging::Beside still finds a neighbour
    // on either side.
    nowPos = buzhenHero->IndexOf(nowHero);
}

void HeroPanel::ShowStatic() {
    groupMain->Active(nowHero->isMainRole);
    groupHero->Active(!nowHero->isMainRole);
    // The main role's name is the player's own and is set by ShowRoleName, not from the hero
    // table.
    if (!nowHero->isMainRole) {
        txtName->SetText(staticHero->heroName);
        txtName->GradientTop(AITool::GetHeroNameColor(staticHero->color));
    }
    HeroLook::ShowQuality(imgColor, staticHero->color);
    HeroLook::ShowNamePlate(imgNameBg, staticHero->color);
    texBg->SetPicture(HeroLook::Background(staticHero));
}

void HeroPanel::ShowHero() {
    // A hero report can replace the records, so the hero is fetched again by his index. If he is
    // no longer found, the old record stays on show.
    if (Ref<HeroVo> current = Data().heroModel->GetHero(nowHeroIndex)) nowHero = current;
    Data().uiData->nowTipHero = nowHero;
    // The strip is rebuilt only for another template or `pifuId`, so a report that merely changes
    // level or stars does not disturb a swipe.
    if (nowHero->templateId != lastHeroTempelateId || nowHero->pifuId != lastPiFu) ShowFigures();
    EquipmentButton()->Enable(StageRules::Passed(HeroGates::EquipmentStage));
    // The main role returns here: grade, stars and lock are drawn for other heroes only.
    if (nowHero->isMainRole) {
        guideTip93->CheckActive();
        return;
    }
    guideTip93->GetNode()->Active(false);
    txtJie->SetText(HeroLook::GradeText(nowHero->pinjie));
    HeroLook::LightStars(imgStars, nowHero->star);
    imgLock->SpriteName(nowHero->suo ? "btn_suo" : "btn_suo2");
    imgLock->MakePixelPerfect();
}

/// The strip holds the hero between both neighbours, so that a swipe has something to pull in.
void HeroPanel::ShowFigures() {
    // Remembers what the strip is built for, so that ShowHero can tell when it is out of date.
    lastHeroTempelateId = nowHero->templateId;
    lastPiFu = nowHero->pifuId;
    heroViewScroll->Remove();
    // Without a second hero there is no neighbour to swipe to, so a single row is enough.
    if (buzhenHero->Count() <= 1) {
        heroViewScroll->AddChild(FigureRow, Pack(nowHero, tsCenter));
        return heroViewScroll->Init();
    }
    // Rows are added as previous, current, next, which makes index 1 the hero on show. In a
    // formation of two with `nowPos` 0, steps -1 and 1 both lead to place 1, so the other hero
    // stands on both sides.
    heroViewScroll->AddChild(FigureRow, Pack(HeroPaging::Beside(buzhenHero, nowPos, -1), tsCenter));
    heroViewScroll->AddChild(FigureRow, Pack(nowHero, tsCenter));
    heroViewScroll->AddChild(FigureRow, Pack(HeroPaging::Beside(buzhenHero, nowPos, 1), tsCenter));
    heroViewScroll->MoveToIndex(1);
}

void HeroPanel::ShowRoleName() {
    if (nowHero->isMainRole) txtNameMain->SetText(Literal(Data().roleVo->roleName));
}

void HeroPanel::ShowChengHao() {
    if (!nowHero->isMainRole) return;
    // When no row belongs to the title in use, the picture is hidden and the rest is skipped.
    Ref<StaticTitleVo> title = Tables().staticTitlePool->GetStaticDataVo(Data().chenghaoModel->nowUseId);
    imgChengHao->GetNode()->Active(static_cast<bool>(title));
    if (!title) return;
    imgChengHao->SetPicture(ResourceManager::instance->GetChengJiu(title->icon));
    imgChengHao->MakePixelPerfect();
}

void HeroPanel::ShowJueXing() {
    bool marked = HeroGates::ShowsAwakeningMark(nowHero->templateId);
    imgJueXing->GetNode()->Active(marked);
    // The mark stays dark until the hero is awakened, though it may already be shown.
    HeroLook::Darken(imgJueXing->GetNode(), !HeroGates::IsAwakened(nowHero->templateId));
    RefList<Widget> row = NewList();
    // A hidden mark is left out of the row, so the lock takes the first place instead of standing
    // behind a gap.
    if (marked) row->Add(imgJueXing);
    row->Add(imgLock);
    UITool::SetWidgetLeft(titleContainer, row, -5);
}

// ---- the player

void HeroPanel::OnSelect(int tab) {
    // Stored before the check for a hero, so a tab chosen early is the one that Create fills
    // later.
    nowSelectTab = tab;
    if (!nowHero) return;
    // On a long screen the equipment hangs from the upper end, where the hero joins it.
    for (const Ref<Node>& node : {stage, texBg->GetNode()}) node->Get<Anchor>()->HoldTo(tab == EquipmentTab ? 1 : 0.5f);
    if (tab == EquipmentTab) {
        ShowEquipment();
    } else if (tab == ImprovementTab) {
        // The component is made once, but its Create runs at each choice and so takes over the
        // hero now on show. The equipment overview belongs to the equipment tab alone and is
        // removed with it.
        Made(tiShengComponent, tsTab)->Create(nowHero, staticHero, sysId);
        Hide(shuXingComponent, equipComponent);
        Panels().Destroy(PANEL_ID::HeroEquipInfoPanel);
    } else if (tab == AttributesTab) {
        Made(shuXingComponent, tsTab)->Create(nowHero, staticHero);
        Hide(equipComponent, tiShengComponent);
        Panels().Destroy(PANEL_ID::HeroEquipInfoPanel);
    }
    // Must follow the making of the tab: earlier updates skipped a missing component, so a new one
    // gets its flags only now.
    UpdateRedPoint();
}

void HeroPanel::ShowEquipment() {
    Made(equipComponent, tsTab)->Create(nowHero, GetNode()->Get<ClipPanel>()->Depth());
    Hide(shuXingComponent, tiShengComponent);
    // The tick only stops the overview from being opened. One that is already open is still found
    // below and given the new hero.
    if (!OverviewIsOffToday()) Panels().Create(PANEL_ID::HeroEquipInfoPanel);
    if (Ref<Node> overview = Panels().GetPanelById(PANEL_ID::HeroEquipInfoPanel))
        overview->Get<HeroEquipInfoPanel>()->Create(nowHero);
}

void HeroPanel::OnSelectDisabled(int tab) {
    // Only the equipment tab has a text for being locked; other tabs are ignored.
    if (tab == EquipmentTab) HeroGates::TipStage(HeroGates::EquipmentStage);
}

void HeroPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnLeft || clicked == btnRight) {
        guideTip93->ClickTip();
        // Beside gives null for an empty formation, which Page ignores.
        Page(HeroPaging::Beside(buzhenHero, nowPos, clicked == btnLeft ? -1 : 1));
    } else if (clicked == imgLock->GetNode() && nowHero) {
        // The text is chosen by the state before the request. Nothing is changed here: the lock's
        // picture follows when ShowHero runs for a hero report.
        Tip(Tr(nowHero->suo ? "diwupi0122" : "diwupi0121"));
        Send<HeroSuoPacket>(nowHero->index);
    } else if (clicked == imgChengHao->GetNode()) {
        Panels().Create(PANEL_ID::TitlePanel);
    }
}

void HeroPanel::OnSwiped(Value) {
    // The row nearest the centre decides. If the strip springs back to the middle row, its hero is
    // the one on show and nothing is redrawn.
    Ref<EndlessScrollerBar> row = ListTool::Nearest(heroViewScroll, tsCenter);
    Ref<HeroVo> nearest = row ? Cast<HeroViewBar>(row)->nowHero : nullptr;
    // The row may hold an older record, so only its index is used and the current record is
    // fetched.
    if (nearest && nearest->index != nowHeroIndex) Page(Data().heroModel->GetHero(nearest->index));
}

void HeroPanel::OnChangeHeroView(Value) { Page(HeroPaging::Beside(buzhenHero, nowPos, 1)); }

void HeroPanel::Page(Ref<HeroVo> hero) {
    // The 1 only means that paging stays on; Create works out the new `nowPos` itself, and the way
    // back and the formation are kept.
    if (hero) Create(hero, 1, ifBuzhen, sysId);
}

/// A rebirth opens for good what the stages open.
void HeroPanel::FollowStage() {
    // After a rebirth, clearing stages no longer changes what is open, so there is nothing to
    // update.
    if (StageRules::Rebirths() != 0) return;
    UpdateShenQiPt();
    UpdateDanYaoPt();
    EquipmentButton()->Enable(StageRules::Passed(HeroGates::EquipmentStage));
}

// ---- red dots

void HeroPanel::UpdateRedPoint() {
    // Needs a hero on show, since the steps read `nowHero` unchecked; OnSelect makes sure of that.
    // The tab dots are redrawn several times on the way and are complete after UpdateDanYaoPt, the
    // last step that calls ShowTabDots.
    UpdateZhuangBeiPt();
    UpdateTianFuPt();
    UpdateJiNengPt();
    UpdateJiBanPt();
    UpdateJinJiePt();
    UpdateJueXingPt();
    UpdateZhuanShengPt();
    UpdateShenQiPt();
    UpdateDanYaoPt();
    UpdateZhuZhanPt();
}

void HeroPanel::UpdateZhuangBeiPt() {
    // The equipment tab is told only of this check, while the dot on its button also lights for
    // ZhuangBeiStrength.
    bool better = RedPointTool::ZhuangBeiUp(nowHero);
    if (equipComponent) equipComponent->UpdateZhuangBeiPt(better);
    zhuangBeiPt->Active(better || RedPointTool::ZhuangBeiStrength(nowHero));
}

void HeroPanel::UpdateTianFuPt() {
    // This flag does not depend on the hero, but ShowTabDots counts it only while the main role is
    // on show.
    blTianFu = RedPointManager::Instance()->blTianFu;
    if (shuXingComponent) shuXingComponent->UpdateTianFuPt(blTianFu);
    ShowTabDots();
}

void HeroPanel::UpdateJiNengPt() {
    // The stage must be passed, not just reached: at 35 the flags keep their values, from 36 on
    // they are worked out.
    if (Data().fubenModel->guajiLevel > HeroGates::SkillStage) {
        // Only the flag for the kind of hero on show is renewed. The other may be left from an
        // earlier hero, which is why ShowTabDots reads the two kinds apart.
        if (nowHero->isMainRole) blJiNengMain = RedPointManager::Instance()->blMainRoleSkill;
        else blJiNengHero = RedPointTool::SkillLevelUp(nowHero);
    }
    if (shuXingComponent) {
        shuXingComponent->UpdateJiNengMainPt(blJiNengMain);
        shuXingComponent->UpdateJiNengHeroPt(blJiNengHero);
    }
    ShowTabDots();
}

void HeroPanel::UpdateJiBanPt() {
    // For the main role the flag keeps its last value, which ShowTabDots does not read for him.
    if (nowHero->isMainRole) return;
    blJiBan = RedPointTool::JiBan(staticHero, nowHero);
    if (tiShengComponent) tiShengComponent->UpdateJiBanPt(blJiBan);
    ShowTabDots();
}

void HeroPanel::UpdateJinJiePt() {
    if (nowHero->isMainRole) return;
    // Either a possible level-up or a single true in the returned list is enough. The list is not
    // worked out when the first check already holds.
    blJinJie = RedPointTool::LevelUp(nowHero) || RedPointTool::ShengXingShengJie(nowHero)->Contains(true);
    if (tiShengComponent) tiShengComponent->UpdateJinJiePt(blJinJie);
    ShowTabDots();
}

void HeroPanel::UpdateJueXingPt() {
    if (nowHero->isMainRole) return;
    blJueXing = RedPointTool::JueXing(nowHero->templateId);
    if (tiShengComponent) tiShengComponent->UpdateJueXingPt(blJueXing);
    ShowTabDots();
}

void HeroPanel::UpdateZhuanShengPt() {
    // The reverse of the checks above: this flag concerns the main role alone.
    if (!nowHero->isMainRole) return;
    blZhuanSheng = RedPointManager::Instance()->blZhuanSheng;
    if (tiShengComponent) tiShengComponent->UpdateZhuanShengPt(blZhuanSheng);
    ShowTabDots();
}

void HeroPanel::UpdateShenQiPt() {
    // Both kinds of hero have this feature, so each has its own flag and its own call to the tab;
    // the main role's comes ready from the manager, the others' is worked out per template.
    if (nowHero->isMainRole) {
        blShenQiMain = RedPointManager::Instance()->blMainShenQi;
        if (tiShengComponent) tiShengComponent->UpdateShenQiMainPt(blShenQiMain);
    } else {
        blShenQiHero = RedPointTool::ShenQi(nowHero->templateId);
        if (tiShengComponent) tiShengComponent->UpdateShenQiHeroPt(blShenQiHero);
    }
    ShowTabDots();
}

void HeroPanel::UpdateDanYaoPt() {
    // Split like UpdateShenQiPt, but for other heroes the check takes the record rather than the
    // template.
    if (nowHero->isMainRole) {
        blDanYaoMain = RedPointManager::Instance()->blMainDanYao;
        if (tiShengComponent) tiShengComponent->UpdateDanYaoMainPt(blDanYaoMain);
    } else {
        blDanYaoHero = RedPointTool::DanYao(nowHero);
        if (tiShengComponent) tiShengComponent->UpdateDanYaoHeroPt(blDanYaoHero);
    }
    ShowTabDots();
}

/// Assists light their own buttons, never the tab.
void HeroPanel::UpdateZhuZhanPt() {
    blZhuZhan = RedPointTool::ZhuZhanCell(nowHero->templateId);
    if (tiShengComponent) tiShengComponent->UpdateZhuZhanPt(blZhuZhan);
}

void HeroPanel::ShowTabDots() {
    // The flags are read by kind of hero because old ones are not reset. If `blJiBan` is still
    // true from the last hero and the player pages to the main role with his own three improvement
    // flags false, `tiShengPt` stays dark.
    if (nowHero->isMainRole) {
        shuXingPt->Active(blTianFu || blJiNengMain);
        tiShengPt->Active(blShenQiMain || blDanYaoMain || blZhuanSheng);
    } else {
        shuXingPt->Active(blJiNengHero);
        tiShengPt->Active(blShenQiHero || blDanYaoHero || blJueXing || blJinJie || blJiBan);
    }
}
