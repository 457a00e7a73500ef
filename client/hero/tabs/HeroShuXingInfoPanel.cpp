/*
 * Shows one hero's page in two passes. Create stores the hero and its table row, draws what comes
 * from the table once, and then draws the numbers. The numbers are drawn again whenever a hero or
 * role response arrives, each time from the player's current record of that hero. Taps on the
 * attributes share one handler, which derives the description type from the tapped node's place in
 * a fixed list.
 */
#include "client/hero/tabs/HeroShuXingInfoPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/constants/ZhenYingDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroGates.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/tabs/HeroShuXingDescPanel.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/HeroShuXing.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/UITool.h"
#include "client/ui/controls/WidgetAlign.h"

namespace {
/// From quality C on.
constexpr const char* grounds[] = {"bai", "lv", "lan", "zi", "cheng", "hong"};

// The text goes in before the row is centred, because a number with more or fewer digits changes
// the width to centre.
void ShowRate(const Ref<Label>& label, const Ref<WidgetAlign>& row, int rate) {
    label->SetText(std::to_string(rate));
    row->SetCenter(true, 0);
}
}

// The listeners are set up without a hero, so a response may reach ShowView before Create has run.
void HeroShuXingInfoPanel::OnStart() {
    RefList<Node> targets = TapTargets();
    for (const Ref<Node>& target : *targets) OnClick(Bind(this, &HeroShuXingInfoPanel::BtnClick), target);
    // The hero response matters for the attributes and the role response for the level, which is
    // read from the role record.
    listening.Add({Opcodes::RESPONSE_ROLE_HERO_INFO, Opcodes::RESPONSE_ROLE_INFO},
                  Bind(this, &HeroShuXingInfoPanel::ShowView));
}

void HeroShuXingInfoPanel::Remove() {
    // Only a panel that has opened the bubble closes it, and the UI manager may already be gone
    // when panels are torn down.
    if (heroShuXingDescPanel && UIManager::instance) Panels().Destroy(PANEL_ID::HeroShuXingDescPanel);
}

RefList<Node> HeroShuXingInfoPanel::TapTargets() {
    // The order is a contract with the description table: the place counted from 0, plus 1, is the
    // type. LabLiLiang gives 1, SprLife 6 and SprSpeed 14. A node inserted in the middle would
    // shift the texts of all nodes after it.
    return New<List<Ref<Node>>>(std::initializer_list<Ref<Node>>{
        LabLiLiang->GetNode(), LabMingJie->GetNode(), LabZhiLi->GetNode(), LabTiZhi->GetNode(), LabRenXing->GetNode(),
        SprLife, SprPhysicAttack, SprMagicAttack, SprPhysicDefense, SprMagicDefense, btnBaoJiLv, btnKangBaoLv,
        btnShiFaLv, SprSpeed});
}

// Both arguments must be set, since ShowStatic reads the row and ShowJueXing reads the hero
// without a check. The fields are stored first because the drawing methods take everything from
// them.
void HeroShuXingInfoPanel::Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row) {
    nowHero = hero;
    staticHero = row;
    ShowStatic();
    ShowView({});
}

void HeroShuXingInfoPanel::ShowStatic() {
    TexHeroIcon->SetPicture(ResourceManager::instance->GetHeroIcon(staticHero->icon));
    if (staticHero->templeteId == HeroDefine::MainRole) ShowMainRole();
    else ShowCompanion();
    // Comes after the name has been written, since it lays out the row that the name stands in.
    ShowJueXing();
}

// The main role has no description block and no groupYangCheng, so the attributes move to a place
// of their own. Its name comes from the role record, not from the table.
void HeroShuXingInfoPanel::ShowMainRole() {
    HeroDescContainer->Active(false);
    AttributeContainer->Position({0, 45, 0});
    groupYangCheng->Active(false);
    LabHeroName->SetText(Literal(Data().roleVo->roleName));
    LabHeroName->GradientTop(AITool::GetHeroNameColor(0));
    LabHeroName->GradientBottom(AITool::GetHeroNameColor(-1));
    SprColorBg->SpriteName("img_xiangqingbg_zhujue");
}

void HeroShuXingInfoPanel::ShowCompanion() {
    LabZhiYeDingWei->SetText(HeroLook::ClassLine(staticHero));
    LabZhongZu->SetText(ZhenYingDefine::GetZhongZuName(staticHero->zhongzu));
    // Line breaks become spaces so that the duty runs on as one line.
    LabZhanDouZhiZe->SetText(Text::Replace(staticHero->battleDuty, "\n", " "));
    LabHeroName->SetText(staticHero->heroName);
    LabHeroName->GradientTop(AITool::GetHeroNameColor(staticHero->color));
    LabHeroName->GradientBottom(Color::White());
    HeroLook::ShowQuality(SprColor, staticHero->color);
    // Turns the quality into an index from 0. ColorC gives "img_xiangqingbg_bai" and two steps
    // higher gives "img_xiangqingbg_lan"; a quality outside the six keeps the sprite already
    // there.
    int ground = staticHero->color - HeroDefine::ColorC;
    if (ground >= 0 && ground < std::ssize(grounds))
        SprColorBg->SpriteName(std::string("img_xiangqingbg_") + grounds[ground]);
}

void HeroShuXingInfoPanel::ShowJueXing() {
    bool marked = !nowHero->isMainRole && HeroGates::ShowsAwakeningMark(nowHero->templateId);
    bool awakened = HeroGates::IsAwakened(nowHero->templateId);
    Ref<Node> mark = SprJueXing->GetNode();
    mark->Active(marked);
    // Darken tints only a sprite, so the mark's label, its first child, gets its colour
    // separately.
    HeroLook::Darken(mark, !awakened);
    mark->Child(0)->Get<Label>()->TextColor(awakened ? Color{0.6f, 0, 0} : Color{0.49f, 0.49f, 0.49f});

    RefList<Widget> row = NewList();
    row->Add(LabHeroName);
    // A hidden mark is left out of the row, so it takes no part in the layout.
    if (marked) row->Add(SprJueXing);
    UITool::SetWidgetLeft(nameContainer, row, 10);
}

void HeroShuXingInfoPanel::ShowView(Value) {
    // Create may not have been called yet when a response arrives.
    if (!nowHero) return;
    // Swaps in the current record before anything is read, so that the numbers below are not those
    // of the record Create was given.
    nowHero = OwnHeroes::Current(nowHero);
    txtExp->SetText(OutOf(nowHero->exp, nowHero->nextExp));
    HeroLook::LightStars(starLst, nowHero->star);
    LabJie->GetNode()->Active(nowHero->templateId != HeroDefine::MainRole);
    LabJie->SetText(HeroLook::GradeText(nowHero->pinjie));
    txtLevel->GetNode()->Active(nowHero->isMainRole);
    // This is the player's level, not the hero's, and its label is visible for the main role only.
    txtLevel->SetText(HeroLook::LevelText(Data().roleVo->level));

    ShowRate(LabShiFaLv, alignShiFa, HeroShuXing::CastRate(nowHero));
    ShowRate(LabKangBaoLv, alignKangBao, nowHero->crikang);
    ShowRate(LabBaoJiLv, alignBaoJi, nowHero->cri);
    const std::pair<Ref<Label>, int> values[] = {{LabLife, nowHero->hp},
                                                 {LabSpeed, nowHero->speed},
                                                 {LabPhysicAttack, nowHero->attack},
                                                 {LabMagicAttack, nowHero->skillAttack},
                                                 {LabPhysicDefense, nowHero->defence},
                                                 {LabMagicDefense, nowHero->skillDefence},
                                                 {LabTiZhi, nowHero->tizi},
                                                 {LabMingJie, nowHero->mingjie},
                                                 {LabLiLiang, nowHero->liliang},
                                                 {LabZhiLi, nowHero->zhili},
                                                 {LabRenXing, nowHero->renxing}};
    for (const auto& [label, value] : values) label->SetText(std::to_string(value));
}

void HeroShuXingInfoPanel::BtnClick(Ref<Node> clicked) {
    heroShuXingDescPanel = Panels().Open<HeroShuXingDescPanel>();
    if (!heroShuXingDescPanel) return;
    heroShuXingDescPanel->Show();
    Vector3 place = clicked->WorldPosition();
    // A tap on LabZhiLi finds index 2 and so asks for type 3.
    heroShuXingDescPanel->Create(TapTargets()->IndexOf(clicked) + 1, place.x, place.y, place.z);
}
