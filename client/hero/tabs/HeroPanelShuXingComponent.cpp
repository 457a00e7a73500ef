/*
 * Fills the tab from a hero's live values and its table row. Create stores both and draws twice:
 * ShowView for what changes as the hero grows, ShowStatic for what stays. A role hero info reply
 * runs ShowView alone, so icons and class art are laid only by Create. Clicks meet in BtnClick,
 * which opens another panel, shows a tip or asks the server to raise skills. The list that
 * ShowSkillIcons fills by slot is what RaiseAllSkills later reads, so the two must keep the same
 * order.
 */
#include "client/hero/tabs/HeroPanelShuXingComponent.h"

#include "client/collection/skills/HeroSkillPanel.h"
#include "client/collection/skills/SkillRules.h"
#include "client/collection/skins/HeroSkinPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/constants/AttributeDefine.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroGates.h"
#include "client/hero/info/HeroLiHuiPanel.h"
#include "client/hero/tabs/HeroShuXingInfoPanel.h"
#include "client/hero/widgets/ClassArt.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/HeroShuXing.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/RoleVo.h"
#include "client/model/SkillZhuanJingModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/UITool.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int GuideId = static_cast<int>(PANEL_ID::HeroPanel);
// Compared with "less than": at 60 the skin button is dark, at 61 it is lit if the hero has skins.
constexpr int SkinStage = 61;
// A key in openBtns, looked up by ShowTips before guideTip95 may appear.
constexpr int SwipeTip = 93;

// Ties an attribute kind, as the hero's table row names it, to the text key of its label and to
// the HeroVo field with its amount. The member pointer lets one loop read whichever field is
// wanted.
struct Featured {
    int kind;
    const char* name;
    int HeroVo::*value;
};
// Searched by kind, so the order here is free. A kind that is missing here leaves its labels
// untouched in ShowFeatured.
constexpr Featured featured[] = {{AttributeDefine::skilllevel, "yingxiongshuxing0009", &HeroVo::skillAttack},
                                 {AttributeDefine::defence, "yingxiongshuxing0010", &HeroVo::defence},
                                 {AttributeDefine::speed, "diwupi0030", &HeroVo::speed},
                                 {AttributeDefine::attack, "yingxiongshuxing0008", &HeroVo::attack},
                                 {AttributeDefine::skill_defence, "yingxiongshuxing0011", &HeroVo::skillDefence}};

// The art is set even while the frame is hidden. A type without class art keeps whatever sprite
// the frame had.
void ShowFrame(const Ref<Sprite>& frame, bool shown, const std::string& prefix, int type) {
    frame->GetNode()->Active(shown);
    if (const ClassArt* art = ClassArt::Of(type)) frame->SpriteName(prefix + art->stem);
}

/// Heroes' skills go by the stage that the player was shown, not by the one that the server told.
bool SkillsAreOpen() { return Data().fubenModel->nowGuaJiLevel > HeroGates::SkillStage || StageRules::Rebirths() > 0; }
}

// The handlers bound here read nowHero and staticHero, so Create must have set both before a reply
// arrives.
void HeroPanelShuXingComponent::OnStart() {
    ::OnClick(Bind(this, &HeroPanelShuXingComponent::BtnClick), btnShuXing, btnSkill, btnSkillShengJi, btnTianfu,
              btnMianSkill, btnSkin, btnZhuanJi, btnLiHui);
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &HeroPanelShuXingComponent::ShowView));
    listening.Add({Opcodes::RESPONSE_ZHUANSHEN, Opcodes::RESPONSE_ZHUANSHEN6},
                  Bind(this, &HeroPanelShuXingComponent::ShowZhuanJing));
    listening.Add(Opcodes::RESPONSE_JUEXING, Bind(this, &HeroPanelShuXingComponent::ShowJueXing));
    // The guide finds these buttons under the hero panel's id, not under one of this tab's own.
    GuideManager::Instance()->AddGuideBtns(GuideId, btnTianfu);
    GuideManager::Instance()->AddGuideBtns(GuideId, btnSkill);
}

// The row must belong to the hero. It is stored before ShowView, since ShowFeatured and the frames
// read it, and the index is kept apart so that ShowView can look the hero up again.
void HeroPanelShuXingComponent::Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row) {
    nowHero = hero;
    nowHeroIndex = hero->index;
    staticHero = row;
    ShowView({});
    ShowStatic();
}

// For other heroes the call does nothing, so the node keeps its last state.
void HeroPanelShuXingComponent::UpdateTianFuPt(bool show) {
    if (nowHero->isMainRole) tianFuPt->Active(show);
}

void HeroPanelShuXingComponent::UpdateJiNengMainPt(bool show) {
    if (nowHero->isMainRole) jiNengMainPt->Active(show);
}

// The counterpart of UpdateJiNengMainPt: each acts only for its own kind of hero, so a caller may
// call both without asking which one is shown.
void HeroPanelShuXingComponent::UpdateJiNengHeroPt(bool show) {
    if (!nowHero->isMainRole) jiNengHeroPt->Active(show);
}

// ---- what changes as the hero grows

void HeroPanelShuXingComponent::ShowView(Value) {
    // Every redraw ends the wait that RaiseAllSkills began, whether it comes from a reply or from
    // Create with another hero.
    raise.Close();
    // The model may hold a newer object for the same index. If it has none, the old one stays, so
    // that the lines below still have a hero to draw.
    if (Ref<HeroVo> current = Data().heroModel->GetHero(nowHeroIndex)) nowHero = current;
    txtShiFaLv->SetText(std::to_string(HeroShuXing::CastRate(nowHero)) + "%");
    txtShengMing->SetText(std::to_string(nowHero->hp));
    imgExpProgress->FillAmount(HeroLook::Share(nowHero->exp, nowHero->nextExp));
    txtExp1->SetText(std::to_string(nowHero->exp));
    txtExp2->SetText("/" + std::to_string(nowHero->nextExp));
    txtLevel->SetText(std::to_string(nowHero->level));
    ShowFeatured(0, txtNumDesc1, txtNum1);
    ShowFeatured(1, txtNumDesc2, txtNum2);
    if (!nowHero->isMainRole) {
        ShowSkillLevels();
        ShowZhuanJing({});
        ShowJueXing({});
    } else {
        // The main role's button follows StageRules::Passed, the same test that BtnClick makes for
        // it, while the other heroes' skill buttons follow SkillsAreOpen.
        WidgetTool::Lock(btnMianSkill, !StageRules::Passed(HeroGates::SkillStage));
    }
    ShowTips();
}

// The place counts from 0 in the row's list. For a hero whose first kind is speed, place 0 finds
// the third entry of the table and writes nowHero->speed into txtNum1.
void HeroPanelShuXingComponent::ShowFeatured(int place, Ref<Label> name, Ref<Label> amount) {
    if (place >= staticHero->showShuXing->Count()) return;
    for (const Featured& attribute : featured) {
        if (attribute.kind != staticHero->showShuXing->At(place)) continue;
        name->SetText(Tr(attribute.name));
        amount->SetText(std::to_string((*nowHero).*attribute.value));
    }
}

void HeroPanelShuXingComponent::ShowSkillLevels() {
    for (const Ref<Node>& button : {btnSkill, btnSkillShengJi})
        WidgetTool::Light(button->Get<Widget>(), SkillsAreOpen());
    // Stops at the shorter list: with five icons and three skills, slots 0 to 2 are written, and
    // ShowSkillIcons has the others hidden.
    for (int i = 0; i < std::min(imgSkills->Count(), nowHero->skills->Count()); ++i) {
        Ref<SkillVo> skill = nowHero->skills->At(i);
        WidgetTool::Light(imgSkills->At(i), skill->open);
        // A skill that isn't open shows 0, whatever level it carries.
        txtSkillLevels->At(i)->SetText(std::to_string(skill->open ? skill->skillLevel : 0));
    }
}

// The five frames share one state, looked up by the hero's template and not by its index.
void HeroPanelShuXingComponent::ShowZhuanJing(Value) {
    bool mastered = Data().skillZhuanJingModel->heros->Contains(nowHero->templateId);
    for (const Ref<Sprite>& frame : *imgZhuanJing) ShowFrame(frame, mastered, "kuang_jingxiu_", staticHero->type);
}

void HeroPanelShuXingComponent::ShowJueXing(Value) {
    ShowFrame(imgJueXing, HeroGates::IsAwakened(nowHero->templateId), "kuang_jx", staticHero->type);
}

void HeroPanelShuXingComponent::ShowTips() {
    if (nowHero->isMainRole) {
        guideTip4->CheckActive();
        return;
    }
    // The same component may have shown the main role before, so that role's tip is hidden here.
    guideTip4->GetNode()->Active(false);
    if (Data().openSystemModel->openBtns->Contains(SwipeTip)) guideTip95->CheckActive();
}

// ---- what stays for a hero

void HeroPanelShuXingComponent::ShowStatic() {
    ShowClass();
    ShowSideButtons();
    // The two groups exclude each other, and the skill icons are laid only for heroes other than
    // the main role.
    groupMain->Active(nowHero->isMainRole);
    groupSkill->Active(!nowHero->isMainRole);
    if (!nowHero->isMainRole) ShowSkillIcons();
}

// The main role has no class art and uses the stem "zhujue", which gives "img_neihe_zhujue" and
// "img_zhujuebg01". For any other type without art, only the line of text changes.
void HeroPanelShuXingComponent::ShowClass() {
    txtDingWei->SetText(HeroLook::ClassLine(staticHero));
    const ClassArt* art = ClassArt::Of(staticHero->type);
    if (!art && staticHero->type != HeroDefine::TypeMainRole) return;
    std::string stem = art ? art->stem : "zhujue";
    imgDingWei->SpriteName("img_neihe_" + stem);
    imgDingWei2->SpriteName("img_" + stem + "bg01");
    // The skill background and the gradient colours need real class art, so the main role stops
    // here.
    if (!art) return;
    imgSkillDi->SpriteName("img_jnbg_" + stem);
    txtDingWei->GradientTop(art->top);
    txtDingWei->GradientBottom(art->bottom);
}

void HeroPanelShuXingComponent::ShowSideButtons() {
    HeroLook::Darken(btnSkin, !HasSkins() || Data().fubenModel->guajiLevel < SkinStage);
    btnLiHui->Active(staticHero->blLiHui);
    btnZhuanJi->Active(!nowHero->isMainRole);
    // Only shown buttons enter the column, so a hidden one leaves no gap. Their states must
    // therefore be set before this loop.
    RefList<Widget> column = NewList();
    for (const Ref<Node>& button : {btnSkin, btnLiHui, btnZhuanJi})
        if (button->Active()) column->Add(button->Get<Widget>());
    UITool::SetWidgetTop(containerCenter, column, 0);
}

// Lays one icon for each skill and hides the spare slots. It also rebuilds staticSkillVos, which
// gets no more entries than there are icons.
void HeroPanelShuXingComponent::ShowSkillIcons() {
    staticSkillVos->Clear();
    for (int i = 0; i < imgSkills->Count(); ++i) {
        Ref<StaticSkillVo> row;
        if (i < nowHero->skills->Count()) {
            row = Tables().staticSkillPool->GetStaticDataVo(nowHero->skills->At(i)->skillId);
            // An empty row is added too, to keep index and slot equal. With three skills, the
            // second unknown to the table, the list is row, none, row, and the second slot is
            // hidden.
            staticSkillVos->Add(row);
        }
        imgSkills->At(i)->GetNode()->Active(static_cast<bool>(row));
        txtSkillLevels->At(i)->GetNode()->Active(static_cast<bool>(row));
        if (row) imgSkills->At(i)->SetPicture(HeroLook::SkillIcon(row, staticHero->type));
    }
}

bool HeroPanelShuXingComponent::HasSkins() {
    return !Tables().staticPiFuPool->GetStaticDataVoArr(nowHero->templateId)->IsEmpty();
}

// ---- the player

void HeroPanelShuXingComponent::BtnClick(Ref<Node> clicked) {
    // Open may give no panel, so each result is tested before Create is called on it.
    if (clicked == btnShuXing) {
        if (auto panel = Panels().Open<HeroShuXingInfoPanel>()) panel->Create(nowHero, staticHero);
    } else if (clicked == btnTianfu) {
        Panels().Create(PANEL_ID::TianFuPanel);
        guideTip4->ClickTip();
    } else if (clicked == btnMianSkill) {
        if (StageRules::Passed(HeroGates::SkillStage)) Panels().Create(PANEL_ID::MainRoleSkillPanel);
        else HeroGates::TipStage(HeroGates::SkillStage);
    } else if (clicked == btnSkill || clicked == btnSkillShengJi) {
        // The order matters: a closed stage answers both buttons with the stage tip, and while
        // guideTip95 is showing, the raise button gives only a text. OpenSkills is the path that
        // tells that tip it was followed.
        if (!SkillsAreOpen()) HeroGates::TipStage(HeroGates::SkillStage);
        else if (clicked == btnSkill) OpenSkills();
        else if (guideTip95->GetNode()->Active()) Tip(Tr("dishisipi0019"));
        else RaiseAllSkills();
    } else if (clicked == btnSkin) {
        if (!HasSkins()) Tip(Tr("dishipi0016"));
        else if (auto panel = Panels().Open<HeroSkinPanel>()) panel->Create(nowHero);
    } else if (clicked == btnZhuanJi) {
        Shortcuts::OpenStory(staticHero);
    } else if (clicked == btnLiHui) {
        if (auto panel = Panels().Open<HeroLiHuiPanel>()) panel->Create(staticHero);
    }
}

void HeroPanelShuXingComponent::OpenSkills() {
    HeroSkillPanel::OpenFor(nowHero);
    guideTip95->ClickTip();
}

// Sends one packet for each skill that passes CanRaise, then blocks further clicks until ShowView
// closes the request.
void HeroPanelShuXingComponent::RaiseAllSkills() {
    if (raise.IsOpen()) return;
    bool sent = false;
    // The rows were listed at Create, while nowHero may have been replaced since by a reply, so
    // the lengths can differ. Skill and row are paired by index.
    for (int i = 0; i < std::min(staticSkillVos->Count(), nowHero->skills->Count()); ++i) {
        Ref<SkillVo> skill = nowHero->skills->At(i);
        if (!CanRaise(skill, staticSkillVos->At(i))) continue;
        Send<SkillCostPacket>(nowHero->index, skill->skillId, SkillCostPacket::LevelMax);
        // The effect plays at once on the skill's own icon, without waiting for the reply.
        Make("Effects/jinengSJ/shengjitexiao", imgSkills->At(i)->GetNode());
        sent = true;
    }
    // With nothing sent there is no reply to expect, so the request must not be opened: it would
    // block later clicks until some other redraw.
    if (!sent) return;
    raise.Open();
    AudioManager::instance->PlayYinXiao("12_SkillUpgrade");
}

/// Each skill is measured against all the gold on its own, and one that cannot pay a single level is asked for too: the
/// server decides.
bool HeroPanelShuXingComponent::CanRaise(Ref<SkillVo> skill, Ref<StaticSkillVo> row) {
    int level = skill->skillLevel;
    // The row is tested first because maxLevel is read from it. A skill must stay below both its
    // own maximum and the hero's level: for a hero at 40 and a maximum of 100, a skill at 39
    // passes and one at 40 does not. This also gives OneKeyPrice a start below its end.
    if (!row || !skill->open || level < 0 || level >= row->maxLevel || level >= nowHero->level) return false;
    return Data().roleVo->gold >= SkillRules::OneKeyPrice(row->costId, level, nowHero->level);
}
