/*
 * Switches one panel between codex, skins, and normal and advanced halls, and works out what the
 * filled hall seats are worth. A tab change sets nowType, and ShowView then shows one group and
 * fills it. For halls, AddUpSeats first sums the seat bonuses into the total fields, and the gain
 * methods then subtract those totals from each hero in the formation to get the power they bring.
 * Server reports run the same updates again, and nowType decides which of them does any work. A
 * hero chosen in the picker comes back through an event and is sent to the server for his seat.
 */
#include "client/collection/codex/HeroTuJianPanel.h"

#include "client/collection/Halls.h"
#include "client/collection/codex/HeroTuJianCell.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticHeroTuJianPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/Any.h"
#include "client/core/constants/AttributeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroPaging.h"
#include "client/hero/Wardrobe.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/ParamData.h"
#include "client/model/UIDataModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"
#include "engine/ui/ScrollView.h"

#include <cmath>

namespace {
using Panel = HeroTuJianPanel;

constexpr int GuideId = static_cast<int>(PANEL_ID::HERO_TUJIAN_Panel);
constexpr int SkinColumns = 4;

// Ties an attribute kind to the field that sums it and the label that shows it, so that resetting,
// adding and printing can share one table.
struct Total {
    int kind;
    float Panel::*amount;
    Ref<Label> Panel::*label;
};
// The first five rows feed the power of the normal halls, the other six that of the advanced ones.
// An attribute kind without a row here is left out of the sums.
constexpr Total totals[] = {{AttributeDefine::liliang, &Panel::liliang, &Panel::txtLiLiang},
                            {AttributeDefine::mingjie, &Panel::minjie, &Panel::txtMinJie},
                            {AttributeDefine::zhili, &Panel::zhili, &Panel::txtZhiLi},
                            {AttributeDefine::tizi, &Panel::tizhi, &Panel::txtTiZhi},
                            {AttributeDefine::renxing, &Panel::renxing, &Panel::txtRenXing},
                            {AttributeDefine::attack, &Panel::gongji, &Panel::txtGongJi},
                            {AttributeDefine::speed, &Panel::sudu, &Panel::txtSuDu},
                            {AttributeDefine::skilllevel, &Panel::fagong, &Panel::txtFaGong},
                            {AttributeDefine::hp, &Panel::shengming, &Panel::txtShengMing},
                            {AttributeDefine::defence, &Panel::wufang, &Panel::txtWuFang},
                            {AttributeDefine::skill_defence, &Panel::fafang, &Panel::txtFaFang}};

// The weighted sum turns into an int only once, at the end, so fractions of the parts still add
// up: 3 attack and 1 defence give 0.6 + 0.48 = 1.08. One point of speed weighs as much as 25 of
// attack.
int Power(double attack, double defence, double ward, double magic, double life, double speed) {
    return Number::ToInt(0.2 * attack + 0.48 * defence + 0.48 * ward + 0.24 * magic + 0.04 * life + 5 * speed);
}

// Basic attributes become fighting values first, and each of these is floored before it is
// weighted. Strength 11 alone gives attack 62 (from 62.7) and ward 2 (from 2.2), so 12.4 + 0.96 =
// 13.36 before Power makes it an int. Life is a parameter apart from stamina so that NormalGain
// can lower one and keep the other.
int PowerOfBasics(double strength, double agility, double wisdom, double stamina, double toughness, double life) {
    return Power(std::floor(5.7 * strength), std::floor(2.85 * toughness),
                 std::floor(0.2 * strength + 1.85 * wisdom + 0.4 * stamina + 0.4 * toughness), std::floor(5.7 * wisdom),
                 34 * std::floor(life), std::floor(0.3 * agility));
}

// A hero may be listed without having a skin, by his colour and tjg or as the main role.
// HeroTuJianPiFuCell then draws him grey and answers a tap with a tip.
bool IsListedWithSkins(const StaticHeroVo& hero) {
    return (hero.color > HeroDefine::ColorS && hero.tjg == 1) || hero.templeteId == HeroDefine::MainRole ||
           !Tables().staticPiFuPool->GetStaticDataVoArr(hero.templeteId)->IsEmpty();
}
}

void HeroTuJianPanel::SuperAwake() {
    radioGroup->callBack = Bind(this, &HeroTuJianPanel::radioChangeHandler);
    radioGroup->callBackDisable = Bind(this, &HeroTuJianPanel::OnSelectDisable);
    radioGroup->SetIndex(CodexTab);
    zhongzuSelect->callBack = Bind(this, &HeroTuJianPanel::OnZhongZuSelect);
    zhongzuSelect->SetIndex(AllRaces);
    // The tab appears one rebirth before it can be used. In between it is disabled, and a tap on
    // it ends in OnSelectDisable.
    tabGaoJi->GetNode()->Active(StageRules::Rebirths() >= Halls::AdvancedRebirths - 1);
    tabGaoJi->Enable(StageRules::Rebirths() >= Halls::AdvancedRebirths);
    ShowView();
    UpdateRedpoint({});

    listening.Add(GameEventTypeDefine::NormalSelectHero, Bind(this, &HeroTuJianPanel::SelectNormalHero));
    // Both messages can change seats or heroes. UpdateInfo and UpdateInfoGaoJi check the open tab
    // themselves, while the red dots follow on every tab.
    for (int message : {Opcodes::RESPONSE_HERO_TUJIAN, Opcodes::RESPONSE_ROLE_HERO_INFO}) {
        listening.Add(message, Bind(this, &HeroTuJianPanel::UpdateInfo));
        listening.Add(message, Bind(this, &HeroTuJianPanel::UpdateInfoGaoJi));
        listening.Add(message, Bind(this, &HeroTuJianPanel::UpdateRedpoint));
    }
    GuideManager::Instance()->AddGuideBtns(GuideId, tabHall);
}

void HeroTuJianPanel::ClosePanel() {
    BasePanel::ClosePanel();
    // The advanced hall's panel is opened under its own id, so it has to be destroyed along with
    // this one.
    Panels().Destroy(PANEL_ID::TuJianGuanGaoJiPanel);
}

void HeroTuJianPanel::radioChangeHandler(int evt) {
    Panels().Destroy(PANEL_ID::TuJianGuanGaoJiPanel);
    nowType = evt;
    // Both kinds of hall share the list, and each shows from its start.
    myScroller->Remove();
    myScroller->Init();
    ShowView();
}

void HeroTuJianPanel::OnZhongZuSelect(int index) {
    nowZhongZu = index;
    ShowView();
}

void HeroTuJianPanel::OnSelectDisable(int index) {
    if (index == AdvancedTab) Tip(Tr("dishiwupi0041"));
}

void HeroTuJianPanel::ShowView() {
    groupCodex->Active(nowType == CodexTab);
    groupSkin->Active(nowType == SkinTab);
    // The two kinds of hall share this group; ShowHalls then picks the half that fits the tab.
    groupHall->Active(nowType == HallTab || nowType == AdvancedTab);
    if (nowType == CodexTab) ShowCodex();
    else if (nowType == SkinTab) ShowSkins();
    else ShowHalls();
}

// ---- codex and skins

void HeroTuJianPanel::ShowCodex() {
    // The old groups stay until the end of the frame, and must not count for the list's length.
    for (int i = 0; i < container->ChildCount(); ++i) container->Child(i)->Active(false);
    Tools::ClearTransFormChild(container);
    float top = 0;
    for (int color = HeroDefine::ColorSSS; color >= HeroDefine::ColorC; --color) {
        RefList<StaticHeroVo> heroes = NewList();
        for (const Ref<StaticHeroVo>& hero : *Tables().staticHeroPool->GetStaticDataByColor(color))
            if (nowZhongZu == AllRaces || hero->zhongzu == nowZhongZu) heroes->Add(hero);
        // A quality without heroes of the chosen race gets no group and leaves no gap.
        if (heroes->IsEmpty()) continue;
        Ref<HeroTuJianCell> group = Make<HeroTuJianCell>(container, {0, top});
        group->Create(color, heroes);
        // Groups hang downwards, so y falls by each height: with heights of 300 and 200 the groups
        // start at 0, -300 and -500. The height is read after Create has filled the group.
        top -= static_cast<float>(group->content->Height());
    }
    codexScroller->ResetPosition();
}

void HeroTuJianPanel::ShowSkins() {
    RefList<StaticHeroVo> heroes = NewList();
    for (const Ref<StaticHeroVo>& hero : *Tables().staticHeroPool->GetAllHero())
        if (IsListedWithSkins(*hero)) heroes->Add(hero);
    heroes->Sort([this](const Ref<StaticHeroVo>& a, const Ref<StaticHeroVo>& b) { return SortHeroByColor(a, b); });
    pifuScroller->Remove();
    // One row is added beyond what GridRows::Needed returns. Cells that get no hero hide
    // themselves.
    GridRows::Add(pifuScroller, "UI/HeroTuJianPanel/HeroTuJianPiFuBar", heroes, SkinColumns,
                  GridRows::Needed(heroes->Count(), SkinColumns) + 1);
    pifuScroller->Init();
}

// Puts the main role first, then higher colours before lower: colour 5 against colour 3 gives -1.
// Equal colours give 0, so nothing here orders them among themselves.
int HeroTuJianPanel::SortHeroByColor(Ref<StaticHeroVo> a, Ref<StaticHeroVo> b) {
    if (a->templeteId == HeroDefine::MainRole) return -1;
    if (b->templeteId == HeroDefine::MainRole) return 1;
    return a->color == b->color ? 0 : a->color > b->color ? -1 : 1;
}

// ---- halls

void HeroTuJianPanel::ShowHalls() {
    bool advanced = nowType == AdvancedTab;
    groupNormal->Active(!advanced);
    groupGaoJi->Active(advanced);
    const char* row = advanced ? "UI/HeroTuJianPanel/TuJianGuanGaoJiBar" : "UI/HeroTuJianPanel/TuJianGuanBar";
    ListTool::Refill(myScroller, [&] {
        for (const Ref<StaticHeroTuJianVo>& hall : *Tables().staticHeroTuJianPool->datapool)
            if (hall->ifGaoJi == advanced) myScroller->AddChild(row, hall);
    });
    UpdateInfo({});
    UpdateInfoGaoJi({});
}

void HeroTuJianPanel::UpdateInfo(Value) {
    // ShowHalls and both server messages call this and UpdateInfoGaoJi in turn. The two tab checks
    // exclude each other, so at most one of them fills the shared totals.
    if (nowType != HallTab) return;
    // The totals must be fresh before NormalGain subtracts them from the heroes' values.
    AddUpSeats();
    int gain = 0;
    for (const Ref<HeroVo>& hero : *HeroPaging::Formation(BuZhenPacket::ID_NORMAL)) gain += NormalGain(hero);
    txtZhanLi->SetText(std::to_string(gain));
}

void HeroTuJianPanel::UpdateInfoGaoJi(Value) {
    if (nowType != AdvancedTab) return;
    AddUpSeats();
    int gain = 0;
    for (const Ref<HeroVo>& hero : *HeroPaging::Formation(BuZhenPacket::ID_NORMAL)) gain += AdvancedGain(hero);
    txtZhanLiGaoJi->SetText(std::to_string(gain));
}

void HeroTuJianPanel::AddUpSeats() {
    bool advanced = nowType == AdvancedTab;
    // All eleven totals start from zero, also those of the other kind of hall, because the fields
    // outlive a tab change and would otherwise grow with each report.
    for (const Total& total : totals) this->*total.amount = 0;
    for (const Ref<HeroTuJianVo>& hall : *Data().heroTuJianGuanModel->cells) {
        Ref<StaticHeroTuJianVo> row = Tables().staticHeroTuJianPool->GetStaticDataVo(hall->id);
        // A hall that has no row in the tables is skipped, as is one of the other kind.
        if (!row || row->ifGaoJi != advanced) continue;
        int extra = advanced ? Halls::Amplification(row, hall) : 0;
        // Seats count from 1, and only a seat with a hero in it gives its bonus.
        for (int seat = 1; seat <= Halls::Seats; ++seat)
            if (Halls::SeatedAt(hall, seat) != 0) ChangeAdd(Halls::BonusAt(row, seat), extra);
    }
    for (const Total& total : totals) (this->*total.label)->SetText("+" + Number::ToText(this->*total.amount));
}

// With a value of 50 and a fangda of 20 the total grows by 120 * 50 / 100 = 60; with 0 it grows by
// the plain 50.
void HeroTuJianPanel::ChangeAdd(RefList<AttributeVo> atts, int fangda) {
    for (const Ref<AttributeVo>& attribute : *atts)
        for (const Total& total : totals)
            if (total.kind == attribute->attLogic)
                this->*total.amount += static_cast<float>(100 + fangda) * static_cast<float>(attribute->attValue) / 100;
}

/// The stamina bonus counts only for life, not for the ward.
int HeroTuJianPanel::NormalGain(Ref<HeroVo> hero) {
    double strength = hero->liliang, agility = hero->mingjie, wisdom = hero->zhili, stamina = hero->tizi;
    double toughness = hero->renxing;
    // Both powers are rounded to int before the subtraction, so the gain can differ by one from
    // the converted difference.
    return PowerOfBasics(strength, agility, wisdom, stamina, toughness, stamina) -
           PowerOfBasics(strength - liliang, agility - minjie, wisdom - zhili, stamina, toughness - renxing,
                         stamina - tizhi);
}

// These totals are fighting values already and skip PowerOfBasics. With gongji 100 and sudu 10 and
// the rest zero, each hero counts about 0.2 * 100 + 5 * 10 = 70.
int HeroTuJianPanel::AdvancedGain(Ref<HeroVo> hero) {
    double attack = hero->attack, defence = hero->defence, ward = hero->skillDefence, magic = hero->skillAttack;
    double life = hero->hp, speed = hero->speed;
    return Power(attack, defence, ward, magic, life, speed) -
           Power(attack - gongji, defence - wufang, ward - fafang, magic - fagong, life - shengming, speed - sudu);
}

/// Once the advanced halls are open, the normal ones no longer ask for heroes.
void HeroTuJianPanel::UpdateRedpoint(Value) {
    bool advanced = StageRules::Rebirths() >= Halls::AdvancedRebirths;
    // Only halls of the kind that is now in use are asked, so at most one of the two dots is lit.
    bool wanted = Any(Data().heroTuJianGuanModel->cells, [advanced](const Ref<HeroTuJianVo>& hall) {
        Ref<StaticHeroTuJianVo> row = Tables().staticHeroTuJianPool->GetStaticDataVo(hall->id);
        return row && row->ifGaoJi == advanced && Halls::CanFillASeat(row, hall);
    });
    redpoint->Active(wanted && !advanced);
    redpointGaoJi->Active(wanted && advanced);
}

void HeroTuJianPanel::SelectNormalHero(Value picked) {
    // The event goes to whoever listens, so the panel takes the pick only if it is the one noted
    // as having asked for it.
    if (Data().uiData->nowSelectNormalHeroPanel != PANEL_ID::HERO_TUJIAN_Panel) return;
    Ref<HeroVo> hero = picked.As<HeroVo>();
    Ref<ParamData> seat = Data().uiData->nowSelectNormalParam;
    Panels().Destroy(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
    if (!hero->equips->IsEmpty()) Tip(Tr("diqipi0151"));
    // His equipment comes off before the request for the seat goes out. The tip above is only for
    // a hero who wears something.
    Wardrobe::TakeAllOff(hero);
    // The packet takes param2 ahead of the operation and param1 after it; swapping them would name
    // another seat.
    Send<HeroTuJianGuanPacket>(seat->param2, HeroTuJianGuanPacket::UP, seat->param1, hero->index);
}
