/*
 * Checks which heroes the picker offers, in what order, and what a tap on one announces. The
 * picker serves many panels and chooses its rule by the asker stored in uiData, so that value is
 * set before it opens. One test builds a single roster full of special cases and asks on behalf of
 * eight panels in turn. The others cover a list that outgrows eight rows, the event that carries
 * the pick to script listeners, and the comparison functions by themselves.
 */
#include "client/config/StaticXinYuanHeroPool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/picker/NormalSelectHeroPanel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroHeChengModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/ParamData.h"
#include "client/model/TanSuoModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/ZuDuiModel.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "client/ui/lists/GridRows.h"
#include "engine/script/Scripts.h"
#include "tests/client/hero/HeroesTest.h"

class HeroPickerTest : public HeroesTest {
public:
    /// Opens the picker for a panel, and tells the templates that it offers.
    std::vector<int> Offers(PANEL_ID asker) {
        // An open picker would still hold the list made for the former asker.
        Panels().Destroy(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
        Data().uiData->nowSelectNormalHeroPanel = asker;
        picker = Open<NormalSelectHeroPanel>();
        std::vector<int> templates;
        for (const Ref<EndlessScrollBarVo>& row : *picker->myScroller->datas)
            for (int place = 0; place < 5; ++place)
                if (Ref<HeroVo> hero = GridRows::At(row->data, place).As<HeroVo>())
                    templates.push_back(hero->templateId);
        return templates;
    }

    // The picker opened last; each call to Offers replaces it.
    Ref<NormalSelectHeroPanel> picker;
};

TEST_F(HeroPickerTest, OffersWhoFitsTheAskingPanel) {
    constexpr int Material = HeroDefine::Material, MainRole = HeroDefine::MainRole;
    constexpr int UnwishedSSS = 81500001, MadeBefore = 81000042;
    for (int id : {B, Material, SSS, UnwishedSSS, UnwishedSSS, SS}) Own(id);
    // Four copies of S follow: one free, one locked, one seated in a hall and one on a trip. How
    // many of them a panel is offered shows which of these ties count for it.
    Own(S);
    Own(S)->suo = true;
    Ref<HeroTuJianVo> hall = New<HeroTuJianVo>();
    hall->heroIndex1 = Own(S)->index;
    Data().heroTuJianGuanModel->cells->Add(hall);
    Ref<TanSuoVo> trip = New<TanSuoVo>();
    trip->heroIndexs->Add(Own(S)->index);
    Data().tansuoModel->cells->Add(trip);
    // Already chosen for a trip but not yet sent. TanSuoPanel is therefore offered no A.
    Data().uiData->tanSuoSelectHero->At(1)->Add(Own(A));
    Ref<HuoBanVo> companion = New<HuoBanVo>();
    companion->hbIndex = Own(SS)->index;
    Data().jiaYuanModel->hbList->Add(companion);
    Data().uiData->nowSelectNormalParam->param3 = S;
    Data().heroHeChengModel->heroIds = NewList();
    // The 7 is no template of the hero table and must drop out of the offer.
    Data().heroHeChengModel->lishiHeros = New<List<int>>(std::initializer_list<int>{MadeBefore, UnwishedSSS, 7});
    Data().zuDuiModel->heroTemplateIds->Add(A);
    Data().heroModel->GetMainRole()->star = 0;

    // HERO_TUJIAN_Panel gets one S of four, while JiaYuanHousePanel gets all four but only one of
    // the two SS, since the other is a companion. ZuDuiRenMingPanel lists each template once, with
    // the appointed A in front. HeroHeChengPanel is offered templates from the history, owned or
    // not. A panel without a rule gets nobody.
    const std::pair<PANEL_ID, std::vector<int>> cases[] = {
        {PANEL_ID::HERO_TUJIAN_Panel, {S}},
        {PANEL_ID::TanSuoPanel, {UnwishedSSS, UnwishedSSS, SSS, SS, SS, S, S, B}},
        {PANEL_ID::HeroHeChengPanel, {MadeBefore, UnwishedSSS}},
        {PANEL_ID::HERO_NORMAL_SELECT_PANEL, {SS, SS}},
        {PANEL_ID::ZuDuiRenMingPanel, {A, UnwishedSSS, SSS, SS, Material, S, B}},
        {PANEL_ID::JiaYuanHousePanel, {UnwishedSSS, UnwishedSSS, MainRole, SS, S, S, S, S, A, Material}},
        {PANEL_ID::JiaYuanWorkPanel, {UnwishedSSS, UnwishedSSS, SSS, MainRole, SS}},
        {PANEL_ID::EMAILPANEL, {}}};
    for (const auto& [asker, templates] : cases) EXPECT_EQ(Offers(asker), templates) << static_cast<int>(asker);

    Offers(PANEL_ID::HeroHeChengPanel);
    // MadeBefore is in the history but not in the roster, so it has no mark. The second cell is in
    // both.
    EXPECT_EQ(Shown("NormalSelectHeroBar[1]/cell1"), "");
    EXPECT_EQ(Shown("NormalSelectHeroBar[1]/cell2"), "Owned");
    Offers(PANEL_ID::ZuDuiRenMingPanel);
    EXPECT_EQ(Shown("NormalSelectHeroBar[1]"), "Appointed");
}

TEST_F(HeroPickerTest, GrowsBeyondEightRowsAndAnnouncesThePick) {
    std::vector<Ref<HeroVo>> picked;
    // The callback writes to a local list through a reference, so it must not be called once the
    // test has returned.
    Scripts::Define("notePick", [&](std::span<Value> arguments) {
        picked.push_back(arguments[0].As<HeroVo>());
        return Value();
    });
    Scripts::Run("EventCenter.instance:AddListener(GameEventTypeDefine.NormalSelectHero, notePick)", "picks");
    // Forty heroes fill eight rows of five exactly, and the main character is not offered here.
    // The forty-first, added below, needs a ninth row.
    for (int i = 0; i < 40; ++i) Own(SS);
    Offers(PANEL_ID::TanSuoPanel);
    EXPECT_EQ(picker->myScroller->datas->Count(), 8);
    Ref<HeroVo> last = Own(C);
    Offers(PANEL_ID::TanSuoPanel);
    EXPECT_EQ(picker->myScroller->datas->Count(), 9);

    picker->myScroller->MoveToEnd();
    // Bars count from 0, so 8 is the ninth row. It holds one hero: the tap on its empty second
    // cell must announce nothing, and the tap on the first exactly one pick.
    Tap(picker->myScroller->GetBar(8)->GetNode()->Find("cell2"));
    Tap(picker->myScroller->GetBar(8)->GetNode()->Find("cell1"));
    EXPECT_EQ(picked, std::vector{last});
    EXPECT_TRUE(IsOpen(PANEL_ID::HERO_NORMAL_SELECT_PANEL));
}

TEST_F(HeroPickerTest, EachOrderGoesByItsKeys) {
    // The heroes are made to disagree: the material has the most stars, the one of best quality
    // the fewest, and grade and strength lie with different heroes. A comparison that used the
    // wrong key would give another order.
    Ref<HeroVo> material = Own(HeroDefine::Material, 6), best = Own(SS, 1), starred = Own(S, 5);
    Ref<HeroVo> higher = Own(OtherS, 2), lower = Own(S, 2);
    lower->pinjie = 3;
    higher->zhanli = 9;
    starred->zhanli = 8;
    const std::pair<int (*)(Ref<HeroVo>, Ref<HeroVo>), std::vector<Ref<HeroVo>>> orders[] = {
        {HeroOrder::BestFirst, {best, starred, higher, lower, material}},
        {HeroOrder::CheapestFirst, {material, higher, lower, starred, best}},
        {HeroOrder::LeastGrownFirst, {higher, starred, material, lower, best}},
        {HeroOrder::ReadiestFirst, {best, lower, starred, higher, material}},
        {HeroOrder::StrongestFirst, {higher, starred, lower, material, best}},
        {HeroOrder::HighestGradeFirst, {lower, higher, starred, material, best}}};
    for (size_t i = 0; i < std::size(orders); ++i) {
        // Each order sorts a new list, since ties would otherwise carry over the result of the
        // sort before.
        auto heroes =
            New<List<Ref<HeroVo>>>(std::initializer_list<Ref<HeroVo>>{lower, material, best, higher, starred});
        heroes->Sort(orders[i].first);
        std::vector<Ref<HeroVo>> sorted;
        for (const Ref<HeroVo>& hero : *heroes) sorted.push_back(hero);
        EXPECT_EQ(sorted, orders[i].second) << i;
    }
}
