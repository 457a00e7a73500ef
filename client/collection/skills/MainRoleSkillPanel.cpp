/*
 * Shows the main character's five slots, one page of skills, and the dots for skills that can
 * rise. Both a page change and RESPONSE_ROLE_HERO_INFO end in ShowView, which fetches the current
 * hero and redraws slots, dots and list in that order. ShowDots reads the skills that ShowSlots
 * has just put into the slots. The flags it collects in blShengJi later tell OnConfirmYiJian where
 * to play the level-up effect.
 */
#include "client/collection/skills/MainRoleSkillPanel.h"

#include "client/collection/skills/MainRoleSkill.h"
#include "client/collection/skills/SkillLook.h"
#include "client/collection/skills/SkillRules.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/Any.h"
#include "client/hero/OwnHeroes.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int FirstPage = 1;
constexpr int ActiveSlots = 3;
constexpr float SignHeight = 260;

/// 0 for a skill that the table lacks.
int PageOf(const Ref<SkillVo>& skill) {
    Ref<StaticSkillVo> row = Tables().staticSkillPool->GetStaticDataVo(skill->skillId);
    return row ? row->mainRoleSkillType : 0;
}
}

void MainRoleSkillPanel::SuperAwake() {
    OnClick(Bind(this, &MainRoleSkillPanel::BtnClick), btnYiJian);
    // The hero must be set before ChangePage, since ShowView draws nothing without one.
    Create(Data().heroModel->GetMainRole());
    selectGroup->callBack = Bind(this, &MainRoleSkillPanel::ChangePage);
    selectGroup->SetIndex(FirstPage);
    ChangePage(FirstPage);
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &MainRoleSkillPanel::ShowView));
}

void MainRoleSkillPanel::Create(Ref<HeroVo> mainRole) {
    hero = mainRole;
    // Rows that take their hero from nowHeroPanelHero need it before the list is filled.
    Data().uiData->nowHeroPanelHero = mainRole;
    ShowView({});
}

void MainRoleSkillPanel::ChangePage(int index) {
    // Set only for this one redraw: a new page starts at the top, while a refresh from the server
    // keeps the player's place in the list.
    ifScroll = true;
    nowType = index;
    ShowView({});
    ifScroll = false;
}

void MainRoleSkillPanel::ShowView(Value) {
    // ShowDots adds one flag for each slot, so old flags must go first or the indexes would no
    // longer match the slots.
    blShengJi->Clear();
    if (!hero) return;
    hero = OwnHeroes::Current(hero);
    Data().uiData->nowHeroPanelHero = hero;
    ShowSlots();
    ShowDots();
    ShowList();
}

RefList<MainRoleSkill> MainRoleSkillPanel::Slots() {
    // The order matters: ShowSlots takes the first ActiveSlots entries as active, and blShengJi
    // uses the same indexes.
    return New<List<Ref<MainRoleSkill>>>(
        std::initializer_list<Ref<MainRoleSkill>>{zhudong1, zhudong2, zhudong3, beidong1, beidong2});
}

void MainRoleSkillPanel::ShowSlots() {
    // Both sums start from the hero's own rate. With 30 there and active skills of 10 and 5 beside
    // an empty slot, the active label reads 45%.
    int activeRate = hero->shifalv, passiveRate = hero->shifalv;
    RefList<MainRoleSkill> slots = Slots();
    for (int i = 0; i < slots->Count(); ++i) {
        bool active = i < ActiveSlots;
        // Passive places count from 0 again, so index 3 is passive place 0 and index 4 is place 1.
        slots->At(i)->Create(active ? SkillRules::Active : SkillRules::Passive, active ? i : i - ActiveSlots, hero);
        (active ? activeRate : passiveRate) += SkillRules::CastRate(slots->At(i)->skillVo);
    }
    txtAttackRate->SetText(std::to_string(activeRate) + "%");
    txtDefenceRate->SetText(std::to_string(passiveRate) + "%");
}

void MainRoleSkillPanel::ShowDots() {
    for (const Ref<Node>& dot : *pts) dot->Active(false);
    for (const Ref<MainRoleSkill>& slot : *Slots()) {
        blShengJi->Add(SkillRules::IsWorthADot(hero, slot->skillVo));
        if (blShengJi->Last()) ShowPageDot(slot->skillVo);
    }
    // Skills on the last page earn a dot without sitting in a slot; those on other pages only
    // count through the slots above.
    for (const Ref<SkillVo>& skill : *hero->skills)
        if (skill->open && PageOf(skill) == SkillRules::LastPage && SkillRules::IsWorthADot(hero, skill))
            ShowPageDot(skill);
    // Must follow both loops, because it sums up the page dots that they lit.
    yijianPt->Active(Any(pts, [](const Ref<Node>& dot) { return dot->Active(); }));
}

void MainRoleSkillPanel::ShowPageDot(Ref<SkillVo> skill) {
    // Page 1 lights dot 0 and page 4 dot 3. A skill that the table lacks has page 0, which gives
    // -1 and lights none.
    int place = PageOf(skill) - FirstPage;
    if (place >= 0 && place < pts->Count()) pts->At(place)->Active(true);
}

void MainRoleSkillPanel::ShowList() {
    const char* row =
        nowType == SkillRules::LastPage ? "UI/SkillPanel/HeroBeiDongSkillBar" : "UI/SkillPanel/HeroSkillBar";
    ListTool::Refill(myScroller, ifScroll ? Scroll::ToStart : Scroll::KeepPosition, [&] {
        for (const Ref<SkillVo>& skill : *hero->skills)
            if (skill->open && PageOf(skill) == nowType) myScroller->AddChild(row, skill);
    });
    // It tells where more of them come from, in the middle of the room that the rows leave.
    const float used = myScroller->ContentLength();
    // In a panel 900 high, rows of 600 leave 300, more than SignHeight, so the sign shows at -300.
    // Measured from the panel's middle, the rows end at -150 and the panel at -450, and -300 lies
    // halfway.
    objEmpty->Active(myScroller->panel->Height() - used > SignHeight);
    objEmpty->Position({0, -used / 2});
}

void MainRoleSkillPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnYiJian && hero) Confirm(Tr("diqipi0135"), Bind(this, &MainRoleSkillPanel::OnConfirmYiJian));
}

void MainRoleSkillPanel::OnConfirmYiJian(Value) {
    Send<SkillCostPacket>(hero->index, 0, SkillCostPacket::LevelMax_All, -1);
    RefList<MainRoleSkill> slots = Slots();
    // The flags date from the last ShowDots, so the effect plays on the slots that could rise
    // before this request.
    for (int i = 0; i < blShengJi->Count(); ++i)
        if (blShengJi->At(i)) SkillLook::PlayLevelUp(slots->At(i)->GetNode(), {});
    AudioManager::instance->PlayYinXiao("45_SkillYiJianLevelUp");
}
