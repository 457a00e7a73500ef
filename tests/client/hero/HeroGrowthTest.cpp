/*
 * Drives the hero growth panel as a player would and checks the experience arithmetic behind it.
 * The tests seed heroes and table rows, open the panel on the fixture's hero, tap cells and
 * buttons, and then read either the requests sent or the choice held in uiData. Server reports and
 * refusals are injected between taps, since much of the checked behaviour depends on whether a
 * feed is still waiting for its answer. Reading Sent also empties the record, so each check covers
 * only the taps since the last one.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticExpPool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/growth/HeroExp.h"
#include "client/hero/growth/HeroJinJiePanel.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/model/TanSuoModel.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "tests/client/hero/HeroesTest.h"

class HeroGrowthTest : public HeroesTest {
public:
    // Initialised after the base constructor has cut the roster down to the main character, so
    // this hero stays in it.
    Ref<HeroVo> hero = Own(SS, 2);

    void OpenOn(const std::string& tab = "") {
        Panels().Open<HeroJinJiePanel>()->Create(hero, 0);
        Frames(2);
        if (!tab.empty()) Tap(tab);
    }
    // Cells count from 1 and only the first row is reached.
    void ChooseFirst(int count) {
        for (int cell = 1; cell <= count; ++cell) Tap("ShengJiPackageHeroBar[1]/cell" + std::to_string(cell));
    }
    void ChooseOneBook() {
        Tap("ShengJiItemBar[1]/cell1");
        Frames(30);
    }
    // Hands out the table's own row, so a test that writes to it changes what the code under test
    // reads.
    static Ref<StaticExpVo> Step(int level) { return Tables().staticExpPool->GetStaticDataVo(level); }
};

TEST_F(HeroGrowthTest, CountingLevelsStopsAtLevel200sRowAndAtANeedOfNothing) {
    // Level 199 is paid from its own row and the two after it from row 200, which makes three
    // levels. One point less leaves the third unpaid.
    int64_t three = Step(199)->heroExp + 2 * int64_t{Step(200)->heroExp};
    EXPECT_EQ(HeroExp::LevelsGained(199, three), 3);
    EXPECT_EQ(HeroExp::LevelsGained(199, three - 1), 2);
    EXPECT_GT(HeroExp::LevelsGained(1, INT64_MAX), 1000);
    EXPECT_EQ(HeroExp::LevelsGained(-5, 1000), 0);
    // A row that needs nothing ends the count: levels 1 and 2 are paid for, and level 3 would
    // otherwise be gained for free without end.
    Step(3)->heroExp = 0;
    EXPECT_EQ(HeroExp::LevelsGained(1, 1000000), 2);
}

TEST_F(HeroGrowthTest, AFedHeroGivesHisBaseAShareOfEachLevelAndHisOwnExp) {
    // A level 3 hero has paid rows 1 and 2. Six tenths of 105 is 63, and of 211 is 126.6, counted
    // as 126. With the base of 500 and his own 50 that makes 739.
    Step(1)->heroExp = 105;
    Step(2)->heroExp = 211;
    Step(40)->exp1 = 500;
    Ref<HeroVo> fed = Own(C);
    fed->level = 3;
    fed->exp = 50;
    EXPECT_EQ(HeroExp::Worth(fed, 40), 500 + 63 + 126 + 50);
    EXPECT_EQ(HeroExp::Worth(Own(HeroDefine::Material), 40), Step(40)->expMid);
}

TEST_F(HeroGrowthTest, TheFillNeverOvershoots) {
    hero->level = Data().heroModel->GetMainRole()->level;
    OpenOn();
    // The three cases pin one book at 500: three fit into 1700 and exactly into 1500, while a need
    // of 499 takes none because a single book would already exceed it.
    for (auto [missing, taken] : {std::pair{1700, 3}, {1500, 3}, {499, 0}}) {
        Step(hero->level)->heroExp = missing;
        Tap("btnFangRu");
        RefList<PackageVo> chosen = Data().uiData->shengjiSelectItems;
        EXPECT_EQ(chosen->IsEmpty() ? 0 : chosen->First()->num, taken) << missing;
        EXPECT_LE(chosen->Count(), 1);
    }
}

TEST_F(HeroGrowthTest, AFullBarPromisesNoLevelWhileNothingIsChosen) {
    // The bar is full before anything is chosen, so a level is due by arithmetic alone; the
    // promise must still wait for a choice.
    hero->exp = hero->nextExp = Step(hero->level)->heroExp;
    OpenOn();
    EXPECT_FALSE(Find("txtAddLevel"));
    ChooseOneBook();
    EXPECT_TRUE(Find("txtAddLevel"));
}

TEST_F(HeroGrowthTest, ItemsThatTheServerTookAreNeitherSentAgainNorGivenBack) {
    OpenOn();
    ChooseOneBook();
    Tap("btnShengJi");
    Tap("btnShengJi");
    // Two taps, one request: the second finds the first feed unanswered.
    EXPECT_EQ(Sent({"itemIds", "itemNums"}), "[4000010] [1]");

    // A change to some other item must not be taken for the answer to the feed, so the chosen book
    // stays.
    Server("give('5|4000005|1')");  // spoils of an idle fight
    EXPECT_EQ(Data().uiData->shengjiSelectItems->Count(), 1);
    Server("pay('5|4000010|1')");
    Tap("btnShengJi");
    EXPECT_EQ(Sent(), "");
    Tap("tabStar");
    Tap("tabLevel");
    // The stack held 200 and the server took one. Changing tabs drops the choice, and a book
    // already paid must not be added back to the count.
    EXPECT_EQ(Shown("ShengJiItemBar[1]/cell1"), "199");
}

TEST_F(HeroGrowthTest, BooksWonWhileAFeedIsOnItsWayDoNotHideThatItWasTaken) {
    OpenOn();
    ChooseOneBook();
    Tap("btnShengJi");
    // The stack goes from 200 to 203 and then to 202, more than before the feed. Comparing it with
    // the old count would miss that the book was taken.
    Server("give('5|4000010|3')");
    Server("pay('5|4000010|1')");
    EXPECT_EQ(Data().uiData->shengjiSelectItems->Count(), 0);
    EXPECT_EQ(Shown("ShengJiItemBar[1]/cell1"), "202");
}

TEST_F(HeroGrowthTest, AFeedCanBeSentAgainWhenItIsRefusedButNotAfterOtherResults) {
    OpenOn();
    ChooseOneBook();
    Tap("btnShengJi");
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":18,"b":1,"c":"","d":5)");  // a level gained in an idle fight
    Tap("btnShengJi");
    // One entry for two taps: a success that belongs to something else does not end the wait. Only
    // the refusal below frees the button.
    EXPECT_EQ(Sent({"itemNums"}), "[1]");
    Refuse(Opcodes::REQUEST_USE_EXPITEM);
    Tap("btnShengJi");
    EXPECT_EQ(Sent({"itemNums"}), "[1]");
}

TEST_F(HeroGrowthTest, TheQuestionAboutRareHeroesComesOnlyWhileOneIsChosen) {
    Ref<HeroVo> plain = Own(C);
    Own(S);
    OpenOn("tabHeroes");
    ChooseFirst(2);
    Tap("btnShengJi");
    EXPECT_EQ(Question(), Tr("diqipi0144"));
    Decline();
    // Takes the S hero out of the choice, so the C hero goes without a question.
    Tap("cells1");
    Tap("btnShengJi");
    EXPECT_EQ(Question(), "");
    EXPECT_EQ(Sent({"heros"}), "[" + std::to_string(plain->index) + "]");
}

TEST_F(HeroGrowthTest, ProtectedHeroesAreNeverOfferedOrFilledIn) {
    Ref<HeroVo> spare = Own(SS, 2);
    // Each of these copies matches the spare one in template and star and is held back for one
    // reason alone: a lock, a place in the formation, or a trip.
    Own(SS, 2)->suo = true;
    Data().buzhenVo->allIndex->Add(Own(SS, 2)->index);
    Data().tansuoModel->cells->First()->heroIndexs->Add(Own(SS, 2)->index);
    Data().tansuoModel->cells->First()->startTime = 1;
    OpenOn("tabHeroes");
    Tap("btnFangRu");
    ASSERT_EQ(Data().uiData->shengjiSelectHeros->Count(), 1);
    EXPECT_EQ(Data().uiData->shengjiSelectHeros->First(), spare);

    Ref<HeroJinJiePanel> panel = Find("HeroJinJiePanel")->Get<HeroJinJiePanel>();
    for (int tab : {HeroJinJiePanel::LevelTab, HeroJinJiePanel::StarTab, HeroJinJiePanel::GradeTab}) {
        panel->ChangeSelect(tab);
        ASSERT_EQ(panel->GetHeroList()->Count(), 1) << tab;
        EXPECT_EQ(panel->GetHeroList()->First(), spare);
    }
}

TEST_F(HeroGrowthTest, ADressedHeroIsUndressedAndNotFed) {
    Ref<HeroVo> copy = Own(SS);
    copy->equips->Add(New<EquipVo>());
    copy->equips->First()->index = 77;
    OpenOn("tabGrade");
    ChooseFirst(1);
    Tap("btnShengJi");
    Agree();
    // The whole record is compared, so a feed sent along with the undressing would fail here.
    EXPECT_EQ(Sent(),
              "REQUEST_HERO_EQUIP heroIndex=" + std::to_string(copy->index) + " operate=2 equipIndex=77 level=0");
}

TEST_F(HeroGrowthTest, TheLastStarOfALesserHeroIsAskedAbout) {
    hero->star = 5;
    for (int i = 0; i < 5; ++i) Own(C, 5);
    OpenOn("tabStar");
    ChooseFirst(4);
    Tap("btnShengJi");
    EXPECT_EQ(Tips(), Tr("diqipi0127"));
    Tap("ShengJiPackageHeroBar[1]/cell5");
    Tap("btnShengJi");
    Frames(20);
    EXPECT_EQ(Question(), Tr("peiyang0046"));
    // Covers both presses: four materials are too few, and with five the request waits for the
    // player's consent.
    EXPECT_EQ(Sent(), "");
    Agree();
    EXPECT_EQ(Sent({"heroIndex"}), std::to_string(hero->index));
}

TEST_F(HeroGrowthTest, ANewLinkKeepsTheChoiceButForThoseWhoLeft) {
    for (int i = 0; i < 6; ++i) Own(C, 2);
    OpenOn("tabStar");
    ChooseFirst(5);
    Ref<List<int>> chosen = NewList();
    for (const Ref<HeroVo>& material : *Data().uiData->shengjiSelectHeros) chosen->Add(material->index);

    RefList<HeroVo> before = Data().heroModel->cells->Copy();
    Data().heroModel->cells->Clear();
    // Everyone but the main character comes back as a new object under his old index, except the
    // first chosen hero, who is gone. The panel can find the others only by index.
    for (const Ref<HeroVo>& old : *before)
        if (old->isMainRole) Data().heroModel->cells->Add(old);
        else if (old->index != chosen->First()) Own(old->templateId, old->star)->index = old->index;
    Ref<UIDataModel> data = std::exchange(Data().uiData, New<UIDataModel>());
    // Carries over only the state that outlives a link, as a new connection would.
    CopyState(*data, *Data().uiData, [](Lifetime part) { return part > Lifetime::Link; });
    Receive(Opcodes::RESPONSE_ROLE_HERO_INFO, R"("heros":[],"rId":0)");

    Tap("btnShengJi");
    EXPECT_EQ(Sent({"heroIndex"}), "");
    // Four of the five chosen heroes remain, so the press above sent nothing. The sixth copy has
    // moved up into cell 5 and completes the choice.
    Tap("ShengJiPackageHeroBar[1]/cell5");
    Tap("btnShengJi");
    EXPECT_EQ(Sent({"heroIndex"}), std::to_string(hero->index));
}
