/*
 * Exercises the hero panel and the panels reached from it: elixirs, awakening, rebirth tasks,
 * splitting and synthesis. Most tests set the player's state directly or through a server script,
 * open a panel, tap, and compare the requests, tips or texts that follow. A recurring rule is that
 * a second tap before the server answers sends nothing, while a refusal frees the button. Locks
 * are tested just below and at the stage where they open. The last test needs no running game and
 * checks a calculation of time alone.
 */
#include "client/battle/SpineHeroView.h"
#include "client/core/PlayerKey.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/hero/HeroPanel.h"
#include "client/hero/awakening/JueXingPanel.h"
#include "client/hero/elixirs/HeroDanYaoBar.h"
#include "client/hero/elixirs/HeroDanYaoPanel.h"
#include "client/hero/rebirth/ZhuanShengTaskPanel.h"
#include "client/hero/split/ChaiJiePanel.h"
#include "client/hero/synthesis/HeroHeChengPanel.h"
#include "client/hero/widgets/HeroViewBar.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/PlayerTest.h"

class HeroPanelTest : public PlayerTest {
public:
    // The position is the place in the formation where paging starts; NoPaging in its stead opens
    // the panel for a single hero.
    Ref<HeroPanel> OpenOnMainRole(int buzhenPos = 1) {
        Ref<HeroPanel> panel = Panels().Open<HeroPanel>();
        panel->Create(Data().heroModel->GetMainRole(), buzhenPos, false, 0);
        Frames(2);
        return panel;
    }
};

TEST_F(HeroPanelTest, ArrowsAndSwipesGoRoundTheFormation) {
    Ref<HeroPanel> panel = OpenOnMainRole();
    ASSERT_EQ(panel->nowPos, 1);
    Tap("HeroPanel/btnLeft");
    Tap("HeroPanel/btnLeft");
    // The places run from 0 to 5, so two steps left from 1 pass 0 and come round to 5. The drags
    // to the left then go forward, to 0 and to 1.
    EXPECT_EQ(panel->nowPos, 5);
    for (int next : {0, 1}) {
        ScriptDriver::Drag(panel->tsCenter, {-200, 0});
        // Lets the slide come to rest before the position is read and the next drag begins.
        Frames(60);
        EXPECT_EQ(panel->nowPos, next);
    }
}

TEST_F(HeroPanelTest, WhatAStageHasYetToOpenWearsAPadlock) {
    const struct {
        // Each flag tells whether the feature is open at that stage, which is the same as its
        // padlock being absent.
        int stage;
        bool battles, potions, skills;
    } cases[] = {{20, false, false, false}, {21, true, true, false}, {36, true, true, true}};
    Data().zhuanShenModel->zhuanshen = 0;
    for (const auto& c : cases) {
        Data().fubenModel->guajiLevel = Data().fubenModel->openLevel = Data().fubenModel->nowGuaJiLevel = c.stage;
        // The fields were written behind the game's back, so the event has to tell the open
        // screens to look again.
        Events().CallEvent(Opcodes::RESPONSE_FUBEN, {});
        Frames(2);
        EXPECT_EQ(Find("btnQuickBattle/lock") == nullptr, c.battles) << c.stage;
        OpenOnMainRole();
        EXPECT_EQ(Find("btnMianSkill/lock") == nullptr, c.skills) << c.stage;
        Tap("btnTiShengTab");
        EXPECT_EQ(Find("btnYaoJiMain/lock") == nullptr, c.potions) << c.stage;
        Tap("btnYaoJiMain");
        // The tap on a locked button must do nothing, so the panel is open exactly when the
        // padlock is gone.
        EXPECT_EQ(IsOpen(PANEL_ID::HERO_DANYAO_PANEL), c.potions) << c.stage;
        // Both panels go before the next stage, so that every case starts with newly built
        // buttons.
        Panels().Destroy(PANEL_ID::HERO_DANYAO_PANEL);
        Panels().Destroy(PANEL_ID::HeroPanel);
        Frames(2);
    }
}

TEST_F(HeroPanelTest, WithoutAFormationNothingPages) {
    Ref<HeroPanel> panel = OpenOnMainRole(HeroPanel::NoPaging);
    EXPECT_FALSE(Find("HeroPanel/btnRight"));
    // A call to change the hero without a formation to page through must leave the shown hero as
    // he is.
    Events().CallEvent(GameEventTypeDefine::ChangeHeroView, {});
    EXPECT_TRUE(panel->nowHero->isMainRole);
}

TEST_F(HeroPanelTest, OnlyAnotherSkinRebuildsTheFigure) {
    Ref<HeroPanel> panel = OpenOnMainRole();
    auto figure = [&] { return Cast<HeroViewBar>(panel->heroViewScroll->GetBar(1))->heroView; };
    Ref<SpineHeroView> first = figure();
    Server("heroes.main().suo = true");
    Frames(2);
    // Object identity is the point: a report that changes only the lock keeps the figure. The test
    // for null keeps two missing figures from passing as equal.
    EXPECT_TRUE(first && figure() == first);
    Server("heroes.main().nowPiFu = 41");
    Frames(2);
    EXPECT_EQ(figure()->pifuId, 41);
}

TEST_F(HeroPanelTest, TheMainRolesExperienceIsThatOfHisHero) {
    OpenOnMainRole();
    Tap("btnShuXing");
    Server("role().i = 77 set(heroes.main(), {exp = 5})");
    // The panel takes the 5 from the hero's record and ignores the 77.
    EXPECT_EQ(Shown("HeroPanel/txtExp1"), "5");
    EXPECT_TRUE(Shown("HeroShuXingInfoPanel/txtExp").starts_with("5/"));
    Server("give('14|0|3')");
    // The grant of 3 gives 80, which is 77 + 3 and not 5 + 3.
    EXPECT_EQ(Shown("HeroPanel/txtExp1"), "80");
}

TEST_F(HeroPanelTest, TheEquipmentTabOpensAfterStage21) {
    Data().zhuanShenModel->zhuanshen = 0;
    Data().fubenModel->guajiLevel = 21;
    Ref<HeroPanel> panel = OpenOnMainRole();
    Tap("btnZhuangBei");
    // Standing on stage 21 is not yet enough. The tap brings a tip that names the stage, and the
    // panel stays on its old tab.
    EXPECT_EQ(Tips(), Tr("battle0002", "1-21"));
    EXPECT_EQ(panel->nowSelectTab, HeroPanel::AttributesTab);
}

TEST_F(HeroPanelTest, AwakeningStaysShutUntilItsListOpens) {
    OpenOnMainRole();
    // Leaves the main character, who was opened first, for the next hero in the formation.
    Tap("HeroPanel/btnRight");
    Tap("btnTiShengTab");
    Data().zhuanShenModel->zhuanshen = 0;
    for (auto [stage, opens] : {std::pair{202, false}, {203, true}}) {
        // Set after the panel was built and without an event, so the tap itself has to look at the
        // stage.
        Data().fubenModel->guajiLevel = Data().fubenModel->nowGuaJiLevel = stage;
        Tap("HeroPanel/btnJueXing");
        EXPECT_EQ(IsOpen(PANEL_ID::JueXingPanel), opens) << stage;
    }
}

TEST_F(HeroPanelTest, TheOverviewStaysAwayOnlyOnTheDayItWasTickedOff) {
    Ref<HeroPanel> panel = OpenOnMainRole();
    int64_t now = Data().GetServerTime();
    // The stored text is a time in milliseconds. The current time keeps the overview shut, and the
    // same time less 86400000, one day, lets it open. Zero and text that is no number count as
    // never ticked off.
    const std::pair<std::string, bool> cases[] = {
        {std::to_string(now), false}, {std::to_string(now - 86400000), true}, {"0", true}, {"rubbish", true}};
    for (const auto& [stored, opens] : cases) {
        localStorage::setItem(PlayerKey("EquipInfoOpen"), stored);
        panel->OnSelect(HeroPanel::EquipmentTab);
        EXPECT_EQ(IsOpen(PANEL_ID::HeroEquipInfoPanel), opens) << stored;
        panel->OnSelect(HeroPanel::AttributesTab);
        // Leaving the equipment tab takes the overview with it, so the next stored value is tried
        // on a closed one.
        EXPECT_FALSE(IsOpen(PANEL_ID::HeroEquipInfoPanel));
        Frames(60);
    }
}

TEST_F(HeroPanelTest, RaiseAllAsksForEachOpenSkillBelowTheHerosLevel) {
    Ref<HeroPanel> panel = OpenOnMainRole();
    Tap("HeroPanel/btnRight");
    RefList<SkillVo> skills = panel->nowHero->skills;
    for (const Ref<SkillVo>& skill : *skills) skill->open = false;
    // Two skills are open, but the one at index 2 already stands at the hero's level. Only the one
    // at index 1 is left to ask for, and two taps ask once.
    skills->At(1)->open = skills->At(2)->open = true;
    skills->At(2)->skillLevel = panel->nowHero->level;
    Data().roleVo->gold = 0;  // the server decides
    if (Ref<Node> bubble = Find("guideTip95")) bubble->Active(false);
    // Empties the record, so that only requests from the button are compared.
    Sent();
    Tap("btnSkillShengJi");
    Tap("btnSkillShengJi");
    EXPECT_EQ(Sent({"skillId", "operate"}), std::to_string(skills->At(1)->skillId) + " 4");
}

TEST_F(HeroPanelTest, TakeAllSendsWhatFitsOnce) {
    Ref<HeroVo> hero = Data().heroModel->GetMainRole();
    Ref<HeroDanYaoPanel> panel = Open<HeroDanYaoPanel>();
    panel->Create(hero);
    // One elixir gives 10, and a part still missing takes a whole one: 5 and 10 need one, 35 needs
    // four. At the maximum nothing is sent.
    for (auto [below, count] : {std::pair{5, "1"}, {10, "1"}, {35, "4"}, {0, ""}}) {
        hero->addliliang = panel->cell1->maxValue - below;
        // No answer ever arrives here, so creating the panel anew must also end the wait left by
        // the case before.
        panel->Create(hero);
        Tap("cell1/btnYiJian");
        Tap("cell1/btnYiJian");
        EXPECT_EQ(Sent({"num"}), count) << below;
    }
}

TEST_F(HeroPanelTest, ARefusedOrLostElixirCanBeTakenAgain) {
    Open<HeroDanYaoPanel>()->Create(Data().heroModel->GetMainRole());
    Tap("cell1/btnUse");
    Refuse(Opcodes::REQUEST_HERO_DANYAO);
    Sent();
    Tap("cell1/btnUse");
    EXPECT_EQ(Sent({"num"}), "1");
    // The request before this is never answered. After 16 seconds it counts as lost and the button
    // works again.
    Seconds(16);
    Tap("cell1/btnUse");
    EXPECT_EQ(Sent({"num"}), "1");
}

TEST_F(HeroPanelTest, ADoubleTapDoesNotLockAnElixirAgain) {
    Ref<HeroVo> hero = Data().heroModel->GetMainRole();
    hero->suoliliang = 1;
    Open<HeroDanYaoPanel>()->Create(hero);
    Tap("cell1/btnJieSuo");
    // Unlocking and locking go through the same button, so a second request could undo the first.
    Tap("cell1/btnJieSuo");
    EXPECT_EQ(Sent({"itemId", "num"}), "-1 21");
}

TEST_F(HeroPanelTest, TheFifthElixirLightsTheDotToo) {
    Ref<HeroVo> hero = Data().heroModel->GetMainRole();
    Data().roleVo->level = 49;
    // Four elixirs are locked, which leaves the fifth alone to light the dot. Once it is locked
    // too, the dot goes out.
    hero->suoliliang = hero->suozhili = hero->suomingjie = hero->suotizi = 1;
    EXPECT_TRUE(RedPointTool::DanYao(hero));
    hero->suorenxing = 1;
    EXPECT_FALSE(RedPointTool::DanYao(hero));
}

TEST_F(HeroPanelTest, ADoubleTapBeginsOrClaimsTasksOnceAndARefusalFreesTheButton) {
    auto tapTwice = [&](const std::string& button, int request, const std::string& operate) {
        // The first round shows that two taps send one request. The second shows that the refusal
        // made the button usable again.
        for (int attempt = 0; attempt < 2; ++attempt) {
            Tap(button);
            Tap(button);
            EXPECT_EQ(Sent({"pktId", "operate"}), std::to_string(request) + " " + operate) << button;
            Refuse(request);
        }
    };
    Ref<HeroVo> hero = Data().heroModel->GetHero(Data().buzhenVo->poses->First());
    Open<JueXingPanel>()->Create(hero->templateId, hero->index);
    tapTwice("JueXingPanel/btnStart", Opcodes::REQUEST_JUEXING, "1");
    Panels().Destroy(PANEL_ID::JueXingPanel);

    Server("player.set_rebirths(7)");
    Server("finish_unlock(state(RESPONSE_ZHUANSHEN).tasks)");
    Open<ZhuanShengTaskPanel>();
    tapTwice("btnLingQu", Opcodes::REQUEST_ZHUANSHEN, "4");
}

TEST_F(HeroPanelTest, AHeroWithoutAGradeCannotBeSplitAndShowsNoneBelowZero) {
    Ref<HeroVo> hero = Data().heroModel->cells->Last();
    // Guards the premise: the test means nothing unless the last hero of the roster has no grade.
    ASSERT_EQ(hero->pinjie, 0);
    Open<ChaiJiePanel>()->Create(hero->index);
    // One grade below 0 would be -1; the preview stops at 0.
    EXPECT_EQ(Shown("txtDown"), "+0");
    Tap("ChaiJiePanel/btnChaiFen");
    EXPECT_EQ(Tips(), Tr("dishipi0164"));
}

TEST_F(HeroPanelTest, ADoubleTapSynthesisesOnceAndARefusalRevealsNothing) {
    Open<HeroHeChengPanel>();
    Tap("btnHeCheng");
    Tap("btnHeCheng");
    EXPECT_EQ(Sent({"operate", "id"}), "1 1");
    Refuse(Opcodes::REQUEST_HERO_HECHENG);
    Tap("btnHeCheng");
    EXPECT_EQ(Sent({"operate"}), "1");
    // Time enough for a result to appear by itself, yet no answer came, so no failure may be
    // shown.
    Frames(180);
    EXPECT_FALSE(IsOpen(PANEL_ID::HeChengFailPanel));
}

TEST(HeroSynthesisTest, TheMonthEndsAtMidnightOfUtcPlus8) {
    // Midnight in UTC+8 is 16:00 UTC on 31 January. Half an hour earlier no whole hour is left,
    // and at midnight a new month of 29 days, 696 hours, begins.
    constexpr int64_t FirstOfFebruary2024 = 1706716800000, Minute = 60000;
    EXPECT_EQ(HeroHeChengPanel::HoursLeftInMonth(FirstOfFebruary2024 - 30 * Minute), 0);
    EXPECT_EQ(HeroHeChengPanel::HoursLeftInMonth(FirstOfFebruary2024), 29 * 24);
}
