/*
 * Shows one of two button groups, for the main role or for another hero, and leads each click to
 * its panel. ShowView fetches the current hero, then builds a column of the buttons that apply and
 * has it laid out. A button that isn't open yet is darkened rather than removed, so BtnClick or
 * the method it calls tests several of the conditions again and answers with a tip. Stage replies
 * redraw the tab as hero replies do, because what is open depends on both.
 */
#include "client/hero/tabs/HeroPanelTiShengComponent.h"

#include "client/bag/artifacts/ShenQiListPanel.h"
#include "client/bag/assists/Assists.h"
#include "client/bag/assists/ZhuZhanPanel.h"
#include "client/collection/bonds/HeroJiBanPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroGates.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/awakening/JueXingPanel.h"
#include "client/hero/elixirs/HeroDanYaoPanel.h"
#include "client/hero/growth/HeroJinJiePanel.h"
#include "client/hero/split/ChaiJiePanel.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/JueXingModel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/UITool.h"
#include "client/ui/WidgetTool.h"

namespace {
/// They show one rebirth before they open.
bool AssistsInSight() { return StageRules::Rebirths() >= Assists::RebirthsForFirstSlot - 1; }
// Measured by the player's own level, not by the hero's, and reached at exactly RebirthLevel.
bool CanBeReborn() { return Data().roleVo->level >= HeroGates::RebirthLevel; }

/// Shows or hides a button of a column; a shown one gets a place in it.
void Offer(const RefList<Widget>& column, const Ref<Node>& button, bool shown, bool open) {
    // The open flag changes only the look; a click on a dark button still has to be answered in
    // BtnClick.
    button->Active(shown);
    HeroLook::Darken(button, !open);
    if (shown) column->Add(button->Get<Widget>());
}
}

void HeroPanelTiShengComponent::OnStart() {
    ::OnClick(Bind(this, &HeroPanelTiShengComponent::BtnClick), btnJinJie, btnJiBan, btnYaoJi, btnYaoJiMain, btnJueXing,
              btnChaiFen, btnShenQi, btnShenQiMain, btnZhuZhan, btnZhuZhanMain, btnZhuanSheng, btnChengHao,
              btnChengJiu);
    // Both replies lead to a full redraw, which reads nowHero and staticHero, so Create must have
    // come first.
    listening.Add({Opcodes::RESPONSE_FUBEN, Opcodes::RESPONSE_ROLE_HERO_INFO},
                  Bind(this, &HeroPanelTiShengComponent::ShowView));
}

// The row and sysId change only here, while ShowView replaces the hero alone. A caller that
// switches heroes must pass the matching row.
void HeroPanelTiShengComponent::Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row, int sysId) {
    nowHero = hero;
    staticHero = row;
    this->sysId = sysId;
    ShowView({});
}

void HeroPanelTiShengComponent::ShowView(Value) {
    // The panels opened from BtnClick are given this object, so it is refreshed before anything is
    // drawn.
    nowHero = OwnHeroes::Current(nowHero);
    groupMain->Active(nowHero->isMainRole);
    groupHero->Active(!nowHero->isMainRole);
    // Both buttons get the same lock whichever group is showing, since the condition doesn't
    // depend on the hero.
    for (const Ref<Node>& button : {btnYaoJi, btnYaoJiMain}) WidgetTool::Lock(button, !StageRules::PotionsOpen());
    if (nowHero->isMainRole) ShowMainButtons();
    else ShowHeroButtons();
}

// The order of the Offer calls is the order in the column. If the first slot needed 3 rebirths,
// the assist button would be absent at 1, dark at 2 and lit at 3; the other two are always shown.
void HeroPanelTiShengComponent::ShowMainButtons() {
    RefList<Widget> column = NewList();
    Offer(column, btnZhuZhanMain, AssistsInSight(), CanAssist());
    Offer(column, btnShenQiMain, true, StageRules::IsOpen(PANEL_ID::ShenQiListPanel));
    Offer(column, btnZhuanSheng, true, CanBeReborn());
    UITool::SetWidgetCenter(topBtnContainerMain, column, false, 0);
}

void HeroPanelTiShengComponent::ShowHeroButtons() {
    // Two conditions together: the player is near enough to the first assist slot, and the hero's
    // colour is at least ColorSSS.
    bool late = AssistsInSight() && staticHero->color >= HeroDefine::ColorSSS;
    // Whether a hero can awaken or has an artifact is told by a row for its template in the table.
    // Without one the button is left out, not darkened.
    bool awakens = static_cast<bool>(Tables().staticJueXingPool->GetStaticDataVo(nowHero->templateId));
    bool hasArtifact = static_cast<bool>(Tables().staticShenQiPool->GetStaticDataVo(nowHero->templateId));

    RefList<Widget> column = NewList();
    // Offered as shown so that it enters the column. The real visibility must be set after this
    // call, because Offer would switch the button on again.
    Offer(column, btnChaiFen, true, StageRules::IsOpen(PANEL_ID::JueXingListPanel));
    btnChaiFen->Active(late);  // it keeps its place all the same
    Offer(column, btnZhuZhan, late, CanAssist());
    Offer(column, btnJueXing, awakens, StageRules::IsOpen(PANEL_ID::JueXingListPanel));
    Offer(column, btnShenQi, hasArtifact, StageRules::IsOpen(PANEL_ID::ShenQiListPanel));
    UITool::SetWidgetCenter(topBtnContainerHero, column, false, 0);
    // Strictly above ColorB: a hero of that colour itself gets no bond button.
    btnJiBan->Active(staticHero->color > HeroDefine::ColorB);
}

// The main role needs only the rebirths; any other hero must also be awakened. The same answer
// darkens the button and guards the click.
bool HeroPanelTiShengComponent::CanAssist() {
    return StageRules::Rebirths() >= Assists::RebirthsForFirstSlot &&
           (nowHero->isMainRole || HeroGates::IsAwakened(nowHero->templateId));
}

void HeroPanelTiShengComponent::BtnClick(Ref<Node> clicked) {
    // The only panel here that is given sysId.
    if (clicked == btnJinJie) {
        if (auto panel = Panels().Open<HeroJinJiePanel>()) panel->Create(nowHero, sysId);
    } else if (clicked == btnJiBan) {
        if (auto panel = Panels().Open<HeroJiBanPanel>()) panel->Create(nowHero);
    } else if (clicked == btnYaoJi || clicked == btnYaoJiMain) {
        if (auto panel = Panels().Open<HeroDanYaoPanel>()) panel->Create(nowHero);
    } else if (clicked == btnJueXing) {
        OpenAwakening();
    } else if (clicked == btnShenQi || clicked == btnShenQiMain) {
        if (auto panel = Panels().Open<ShenQiListPanel>()) panel->OpenShenQi(nowHero->templateId);
    } else if (clicked == btnChaiFen) {
        OpenSplit();
    } else if (clicked == btnZhuZhan || clicked == btnZhuZhanMain) {
        // Asked again because the button can be seen, darkened, one rebirth before it opens.
        if (!CanAssist()) Tip(Tr("dishipi0018"));
        else if (auto panel = Panels().Open<ZhuZhanPanel>()) panel->Create(staticHero);
    } else if (clicked == btnZhuanSheng) {
        if (CanBeReborn()) Panels().Create(PANEL_ID::ZhuanShengTaskPanel);
        else Tip(Tr("dishipi0020"));
    } else if (clicked == btnChengHao) {
        Panels().Create(PANEL_ID::TitlePanel);
    } else if (clicked == btnChengJiu) {
        Panels().Create(PANEL_ID::AchievementPanel);
    }
}

// The list panel is created first and acts as the gate: if it is refused, the hero's own awakening
// panel isn't opened either.
void HeroPanelTiShengComponent::OpenAwakening() {
    if (!Panels().Create(PANEL_ID::JueXingListPanel)) return;  // it is still closed
    if (auto panel = Panels().Open<JueXingPanel>()) panel->Create(nowHero->templateId, nowHero->index);
}

void HeroPanelTiShengComponent::OpenSplit() {
    // One tip covers three cases: no entry at all in the awakening model, the feature still
    // closed, or a colour below ColorSSS. The first looks at the whole model, not at this hero.
    if (Data().jueXingModel->heros->IsEmpty() || !StageRules::IsOpen(PANEL_ID::JueXingListPanel) ||
        staticHero->color < HeroDefine::ColorSSS)
        return Tip(Tr("dishipi0017"));
    if (auto panel = Panels().Open<ChaiJiePanel>()) panel->Create(nowHero->index);
}

// Unlike the first tab, these methods don't ask which hero is shown: the main role and the others
// have separate nodes, and each call sets its own.
void HeroPanelTiShengComponent::UpdateJinJiePt(bool show) { jinJiePt->Active(show); }
void HeroPanelTiShengComponent::UpdateJiBanPt(bool show) { jiBanPt->Active(show); }
void HeroPanelTiShengComponent::UpdateDanYaoHeroPt(bool show) { danYaoHeroPt->Active(show); }
void HeroPanelTiShengComponent::UpdateDanYaoMainPt(bool show) { danYaoMainPt->Active(show); }
void HeroPanelTiShengComponent::UpdateJueXingPt(bool show) { jueXingPt->Active(show); }
void HeroPanelTiShengComponent::UpdateShenQiHeroPt(bool show) { shenQiHeroPt->Active(show); }
void HeroPanelTiShengComponent::UpdateShenQiMainPt(bool show) { shenQiMainPt->Active(show); }
void HeroPanelTiShengComponent::UpdateZhuanShengPt(bool show) { zhuanShengPt->Active(show); }

// One flag drives the nodes of both groups, so the caller needn't know which group is visible.
void HeroPanelTiShengComponent::UpdateZhuZhanPt(bool show) {
    zhuZhanPt->Active(show);
    zhuZhanMainPt->Active(show);
}
