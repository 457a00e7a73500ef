/*
 * Shows one hero from the static tables on four tabs, with no need for the player to own it.
 * Create stores the row and ShowView fills all tabs at once, so ChangeSelect only has to switch
 * groups on and off. The awakening skill and the artifact are looked up by the hero's template id
 * and may be absent. The story is one long label that TurnTo shifts by whole pages.
 */
#include "client/hero/info/HeroInfoPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/SkillDefine.h"
#include "client/hero/info/HeroInfoSkillBar.h"
#include "client/hero/info/HeroShuXingMeshViewer.h"
#include "client/hero/info/HeroTypeInfoPanel.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/HeroShuXing.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "engine/ui/TouchArea.h"

namespace {
constexpr int FigureAbovePanel = 10;
// Both the number of pages and the distance moved per page come from this, so the two stay in
// step.
constexpr int PageHeight = 510;
// The skills make room for the one that awakening brings.
constexpr Vector3 SkillsAlone{0, 69}, SkillsBelowAwakening{0, -98.5f};

Ref<StaticSkillVo> Skill(int id) { return Tables().staticSkillPool->GetStaticDataVo(id); }
}

void HeroInfoPanel::SuperAwake() {
    // TurnTo switches these areas, and Create reaches it through ShowStory, so they must be
    // fetched before a hero is shown.
    boxLeft = btnLeft->Get<TouchArea>();
    boxRight = btnRight->Get<TouchArea>();
}

void HeroInfoPanel::OnStart() {
    OnClick(Bind(this, &HeroInfoPanel::BtnClick), btnShare, btnType, btnLeft, btnRight);
    radioGroup->callBack = Bind(this, &HeroInfoPanel::ChangeSelect);
    radioGroup->callBackDisable = Bind(this, &HeroInfoPanel::OnSelectDisable);
    radioGroup->SetIndex(Attributes);
    ChangeSelect(Attributes);
    btnShare->Active(PlatConfig::ShowShare());
}

void HeroInfoPanel::ClosePanel() {
    BasePanel::ClosePanel();
    // The type panel is opened from this one and describes its hero, so it goes too.
    Panels().Destroy(PANEL_ID::HeroTypeInfoPanel);
}

void HeroInfoPanel::Remove() {
    if (heroView) heroView->Destroy();
}

void HeroInfoPanel::Create(Ref<StaticHeroVo> hero) {
    nowHero = hero;
    ShowView();
}

void HeroInfoPanel::ShowView() {
    if (!nowHero) return;
    ShowHead();
    heroShuXing->CreateStatic(nowHero);
    meshViewer->Create(nowHero);
    ShowSkills();
    ShowStory();
    ShowArtifact();
}

void HeroInfoPanel::ShowHead() {
    // Create can be called again for another hero; without this the old figure would stay beside
    // the new one.
    if (heroView) heroView->Destroy();
    // The figure is drawn relative to the panel: a panel at depth 20 puts it at 30.
    int depth = GetNode()->Get<ClipPanel>()->Depth() + FigureAbovePanel;
    heroView = HeroLook::MakeFigure(groupHero, nowHero->templeteId, 0, depth);
    Tools::ClearTransFormChild(groupEft);
    imgBg->SetPicture(HeroLook::Background(nowHero));
    txtName->SetText(nowHero->heroName);
    HeroLook::ShowStars(xxs, nowHero->star);
    HeroLook::ShowQuality(imgColor, nowHero->color);
    HeroLook::ShowClass(imgType, nowHero->type);
}

void HeroInfoPanel::ShowSkills() {
    for (int i = 0; i < skills->Count(); ++i) {
        // A hero with three skills fills slots 0 to 2 and hides the rest. Skills beyond the last
        // slot are not shown.
        bool used = i < nowHero->skills->Count();
        if (used) skills->At(i)->Create(Skill(nowHero->skills->At(i)));
        skills->At(i)->GetNode()->Active(used);
    }
    Ref<StaticJueXingVo> awakening = Tables().staticJueXingPool->GetStaticDataVo(nowHero->templeteId);
    if (awakening) juexingSkill->Create(Skill(awakening->skillId));
    juexingSkill->GetNode()->Active(static_cast<bool>(awakening));
    // Without an awakening skill its bar is hidden, and the other skills move up from y -98.5 to
    // 69 to take its place.
    groupBeiDong->Position(awakening ? SkillsBelowAwakening : SkillsAlone);
}

void HeroInfoPanel::ShowStory() {
    txtStory->SetText(nowHero->juqing);
    // Rounds up: a text 1200 high gives 1709 / 510 = 3 pages, and one of exactly 1020 gives 2. An
    // empty height gives 0.
    allPage = (txtStory->Height() + PageHeight - 1) / PageHeight;
    // Also undoes the shift left by the story of the hero before, since nowPage still holds that
    // page.
    TurnTo(0);
}

void HeroInfoPanel::TurnTo(int page) {
    Ref<Node> text = txtStory->GetNode();
    // The move is relative to the page shown: from 0 to 1 the text rises by 510, from 2 to 0 it
    // sinks by 1020. nowPage must therefore always match the label's position.
    text->Position(text->Position() + Vector3(0, static_cast<float>((page - nowPage) * PageHeight)));
    nowPage = page;
    txtPage->SetText(std::to_string(page + 1));
    WidgetTool::SetUsable(boxLeft, page > 0);
    WidgetTool::SetUsable(boxRight, page == 0 || page < allPage - 1);
}

void HeroInfoPanel::ShowArtifact() {
    Ref<StaticShenQiVo> artifact = Tables().staticShenQiPool->GetStaticDataVo(nowHero->templeteId);
    // Tabs are numbered from 1 but the list from 0, so tab 4 is entry 3. A disabled tab leads to
    // OnSelectDisable, which gives a tip.
    radioGroup->selects->At(Artifact - 1)->Enable(static_cast<bool>(artifact));
    if (!artifact) return;
    txtShenQiName->SetText(artifact->name);
    txtShenQiName1->SetText(artifact->name);
    txtShenQiDesc->SetText("(" + artifact->desc2 + ")");
    imgShenQi->SetPicture(ResourceManager::instance->GetPicRes("shenqi/" + artifact->icon));
    imgShenQi->MakePixelPerfect();

    Ref<StaticSkillVo> skill = Skill(artifact->skillId);
    // The artifact's own name, text and picture are set by now; only its skill part keeps what it
    // had.
    if (!skill) return Log::Error("the skill table has no row " + std::to_string(artifact->skillId));
    txtShenQiSkill->SetText(SkillDefine::GetSkillDesc(skill, 0, 0));
    imgShenQiSkill->SetPicture(ResourceManager::instance->GetSkillIcon(skill->icon));
    txtShenQiSkillName->SetText(skill->skillName);
}

void HeroInfoPanel::ChangeSelect(int tab) {
    nowType = tab;
    groupShuXing->Active(tab == Attributes);
    groupJiNeng->Active(tab == Skills);
    groupZhuanJi->Active(tab == Story);
    groupShenQi->Active(tab == Artifact);
}

void HeroInfoPanel::OnSelectDisable(int) { Tip(Tr("dishiwupi0039")); }

void HeroInfoPanel::BtnClick(Ref<Node> clicked) {
    // TurnTo checks no range itself, so the conditions below keep the page between 0 and allPage -
    // 1.
    if (clicked == btnShare) {
        Panels().Create(PANEL_ID::SharePanel);
    } else if (clicked == btnType) {
        // The panel is filled only if Open returned one.
        if (auto panel = Panels().Open<HeroTypeInfoPanel>()) panel->Create(nowHero);
    } else if (clicked == btnLeft && nowPage > 0) {
        TurnTo(nowPage - 1);
    } else if (clicked == btnRight && nowPage < allPage - 1) {
        TurnTo(nowPage + 1);
    }
}
