/*
 * Shows one hero's skills and pages through the formation. OpenFor chooses the layout and opens
 * the panel, Create sets the hero and the paging list, and ShowView draws him. Each hero report
 * runs ShowView again, which redraws the rows only if IsDrawn finds a difference or the report
 * answers a skill request. The hero must stand in UIDataModel before any row is created, because
 * HeroSkillBar reads him there. Paging destroys this panel and opens another for the neighbour.
 */
#include "client/collection/skills/HeroSkillPanel.h"

#include "client/collection/skills/HeroBeiDongSkillBar.h"
#include "client/collection/skills/HeroSkillBar.h"
#include "client/collection/skills/HeroSkillZhuanJingBar.h"
#include "client/collection/skills/HeroSkillZhuanJingTaskPanel.h"
#include "client/collection/skills/SkillRules.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticZhuanSheng6Pool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/AnsweredRequest.h"
#include "client/hero/HeroGates.h"
#include "client/hero/HeroPaging.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/HeroShuXing.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/SkillZhuanJingModel.h"
#include "client/model/UIDataModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int GuideId = static_cast<int>(PANEL_ID::HERO_JINENG_Panel);
// The layout with the mastery appears one rebirth before the mastery can be opened.
constexpr int MasteryShownRebirths = SkillRules::MasteryRebirths - 1;
constexpr int AwakeningBar = 1;

void Dismiss(const Ref<GuideTipPanel>& tip) {
    if (tip) tip->ClickTip();
}

// Makes a skill that is not in the hero's own list, as the awakening and the mastery need. It is
// marked open so that the row shows its level and no lock.
Ref<SkillVo> NewSkill(int id, int level) {
    Ref<SkillVo> skill = New<SkillVo>();
    skill->skillId = id;
    skill->skillLevel = level;
    skill->open = true;
    return skill;
}
}

Ref<HeroSkillPanel> HeroSkillPanel::OpenFor(Ref<HeroVo> hero) {
    // The larger layout also needs a mastery row for this very hero; without one he keeps the
    // plain layout at any number of rebirths.
    bool mastery = StageRules::Rebirths() >= MasteryShownRebirths &&
                   Tables().staticZhuanSheng6Pool->GetStaticDataVo(hero->templateId);
    auto panel = Panels().Open<HeroSkillPanel>(mastery ? PANEL_ID::HERO_JINENG_PanelEx : PANEL_ID::HERO_JINENG_Panel);
    if (panel) panel->Create(hero);
    return panel;
}

void HeroSkillPanel::SuperAwake() {
    OnClick(Bind(this, &HeroSkillPanel::BtnClick), btnBefore, btnNext, btnYiJian, btnOpenZhuanJing);
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &HeroSkillPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_ZHUANSHEN6, Bind(this, &HeroSkillPanel::ShowZhuanJing));
    listening.Add(GameEventTypeDefine::ClickEquipItem, Bind(this, &HeroSkillPanel::ClickItem));
    ShowView({});
    for (const Ref<Node>& button : {zhudongSkill->btnYiJian, btnNext, btnCloseBg})
        GuideManager::Instance()->AddGuideBtns(GuideId, button);
}

void HeroSkillPanel::Remove() {
    listening.RemoveAll();
    Dismiss(guideTip122);
}

void HeroSkillPanel::Create(Ref<HeroVo> shown) {
    hero = shown;
    Data().uiData->nowHeroPanelHero = shown;
    buzhenHero->Clear();
    // The main role is left out, so the arrows pass only through the other heroes of the
    // formation.
    for (const Ref<HeroVo>& member : *HeroPaging::Formation(BuZhenPacket::ID_NORMAL))
        if (!member->isMainRole) buzhenHero->Add(member);
    nowPos = buzhenHero->IndexOf(shown);
    // Forgetting the drawn list makes IsDrawn fail, so the new hero is drawn even if his skills
    // equal those of the last one.
    nowSkills = nullptr;
    ShowView({});
}

/// The rows wait for their answer until they are drawn again, also when it changed nothing.
void HeroSkillPanel::ShowView(Value message) {
    // SuperAwake and reports may call this before Create has given a hero.
    if (!hero) return;
    if (Ref<StaticHeroVo> row = hero->GetTemplate()) bgTexture->SetPicture(HeroLook::Background(row));
    ShowTips();
    // The current object replaces the one held so far, and goes back into UIDataModel before the
    // rows are made from it.
    hero = OwnHeroes::Current(hero);
    Data().uiData->nowHeroPanelHero = hero;
    nowHeroInfo->Create(hero);
    // An unrelated report with equal skills stops here and leaves the rows alone. The answer to a
    // skill request must go on, since only HeroSkillBar::Show ends the rows' wait.
    if (IsDrawn() && AnsweredRequest(message) != Opcodes::REQUEST_SKILL) return;
    nowSkills = hero->skills;
    nowZS6Level = hero->zs6SkillLevel;
    ShowSkills();
    StackBars();
    txtAttackRate->SetText(std::to_string(HeroShuXing::CastRate(hero)) + "%");
    ShowZhuanJing({});
}

void HeroSkillPanel::ShowTips() {
    // Each tip waits until the id beside it is among openBtns: tip 97 needs 96, and tip 101 needs
    // 97. Tip 96 starts the chain without a condition, and a layout may lack any of them.
    const std::pair<int, Ref<GuideTipPanel>> afterSeen[] = {{96, guideTip97},   {97, guideTip101},  {101, guideTip102},
                                                            {102, guideTip103}, {103, guideTip104}, {104, guideTip105},
                                                            {105, guideTip106}, {106, guideTip107}};
    if (guideTip96) guideTip96->CheckActive();
    for (const auto& [seen, tip] : afterSeen)
        if (tip && Data().openSystemModel->openBtns->Contains(seen)) tip->CheckActive();
}

/// Every hero report brings a new list, so the one that was drawn still holds the old values.
bool HeroSkillPanel::IsDrawn() {
    // The mastery level is compared too: it changes the bonus in the descriptions while the skills
    // themselves stay equal.
    if (!nowSkills || nowSkills->Count() != hero->skills->Count() || nowZS6Level != hero->zs6SkillLevel) return false;
    for (int i = 0; i < nowSkills->Count(); ++i) {
        const SkillVo &drawn = *nowSkills->At(i), &now = *hero->skills->At(i);
        if (drawn.skillId != now.skillId || drawn.skillLevel != now.skillLevel || drawn.open != now.open) return false;
    }
    return true;
}

void HeroSkillPanel::ShowSkills() {
    // A place beyond the list gives none. With four skills, place 4 is empty and the second half
    // of the lower passive bar hides.
    auto skill = [&](int place) { return place < nowSkills->Count() ? nowSkills->At(place) : nullptr; };
    bool hasPassives = nowSkills->Count() > 1;
    zhudongSkill->Create(skill(0));
    beidongSkill0->GetNode()->Active(hasPassives);
    beidongSkill1->GetNode()->Active(hasPassives);
    if (!hasPassives) return;
    beidongSkill0->Create(Pack(skill(1), skill(2)));
    beidongSkill1->Create(Pack(skill(3), skill(4)));
}

bool HeroSkillPanel::ShowAwakening() {
    Ref<StaticJueXingVo> awakening = Tables().staticJueXingPool->GetStaticDataVo(hero->templateId);
    bool shown = awakening && HeroGates::IsAwakened(hero->templateId) && !nowSkills->IsEmpty();
    // The awakening skill has no level of its own here and takes that of the first skill. None is
    // passed when it is not shown, which clears the row.
    juexingSkill->Create(shown ? NewSkill(awakening->skillId, nowSkills->First()->skillLevel) : nullptr);
    return shown;
}

void HeroSkillPanel::StackBars() {
    // Work on a copy: removing the awakening bar from bars itself would shift the fixed index
    // AwakeningBar for the next redraw.
    showBars = bars->Copy();
    bool awakened = ShowAwakening();
    bars->At(AwakeningBar)->GetNode()->Active(awakened);
    if (!awakened) showBars->RemoveAt(AwakeningBar);
    // The first bar stays put and each later one hangs under the one before. With the first at y 0
    // and 200 high, the second goes to -200; if that is 300 high, the third goes to -500. Going
    // from top to bottom matters, as each place builds on the one just set.
    for (int i = 1; i < showBars->Count(); ++i) {
        Ref<Widget> above = showBars->At(i - 1);
        Vector3 place = above->GetNode()->Position();
        place.y -= static_cast<float>(above->Height());
        showBars->At(i)->GetNode()->Position(place);
    }
}

/// The plain layout hides the block that holds the mastery.
void HeroSkillPanel::ShowZhuanJing(Value) {
    if (!btnOpenZhuanJing || !bars->Last()->GetNode()->Active() || !hero) return;
    const SkillZhuanJingModel& model = *Data().skillZhuanJingModel;
    bool mastered = model.heros->Contains(hero->templateId);
    // Grey does not block the tap: OpenMastery then names the number of rebirths that is needed.
    AITool::SetImgGrey(btnOpenZhuanJing, StageRules::Rebirths() < SkillRules::MasteryRebirths);
    btnOpenZhuanJing->Active(!mastered);
    if (!mastered) txtLingQu->SetText(Tr(model.heroId == hero->templateId ? "juexing0007" : "dishiwupi0180"));
    // Level -1 stands for a mastery that is not active.
    zhuanjingSkill->Create(NewSkill(SkillRules::MasteryId, mastered ? hero->zs6SkillLevel : -1));
    ptZhuanJing->Active(RedPointTool::SkillZhuanJing(hero));
}

void HeroSkillPanel::ClickItem(Value tipId) {
    int id = tipId.Convert<int>();
    for (const Ref<GuideTipPanel>& tip : {guideTip96, guideTip101, guideTip103, guideTip105, guideTip107}) {
        if (!tip || tip->id != id) continue;
        // Tip 122 follows tip 107, but only if 107 was on show, so this is tested before 107 gets
        // its click.
        if (tip == guideTip107 && tip->GetNode()->Active() && guideTip122) guideTip122->CheckActive();
        tip->ClickTip();
    }
}

void HeroSkillPanel::BtnClick(Ref<Node> clicked) {
    if (!hero) return;
    if (clicked == btnBefore) Page(-1);
    else if (clicked == btnNext) Page(1);
    else if (clicked == btnYiJian) Events().CallEvent(GameEventTypeDefine::SkillYiJian, hero->templateId);
    else if (clicked == btnOpenZhuanJing) OpenMastery();
}

void HeroSkillPanel::OpenMastery() {
    if (StageRules::Rebirths() < SkillRules::MasteryRebirths)
        return Tip(Tr("dishiwupi0179", SkillRules::MasteryRebirths));
    if (auto panel = Panels().Open<HeroSkillZhuanJingTaskPanel>()) panel->Create(hero->templateId);
}

/// The next hero may need the other layout, so the panel is replaced, without any animation.
void HeroSkillPanel::Page(int step) {
    Ref<HeroVo> next = HeroPaging::Beside(buzhenHero, nowPos, step);
    // Without a neighbour the panel stays open as it is.
    if (!next) return;
    useTween = false;
    // The panel can be open under either of two ids, so it is destroyed by the one it was opened
    // with.
    Panels().DestroyInt(intPanelId);
    for (const Ref<GuideTipPanel>& tip : {guideTip97, guideTip102, guideTip104, guideTip106}) Dismiss(tip);
    Ref<HeroSkillPanel> panel = OpenFor(next);
    if (!panel) return;
    // The new panel's opening tweens jump to their end, so that paging looks like a change of
    // content and not like a new window.
    for (const Ref<Tween>& tween : *panel->tweens) {
        tween->FinishNow();
        tween->Enabled(false);
    }
}
