#include "client/arena/XueZhanYaZhuPanel.h"
#include "client/campwar/ZhenYingZhanJueZhanMainPanel.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticHeroTuJianPool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticJiZiDuiHuanPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/core/localStorage.h"
#include "client/mainhub/RedPointManager.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/Active7Vo.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/BossModel.h"
#include "client/model/BuZhenVo.h"
#include "client/model/EmailModel.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JiZiModel.h"
#include "client/model/JjcModel.h"
#include "client/model/JueXingModel.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "client/model/TanSuoModel.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/XinYunBoxModel.h"
#include "client/model/XueZhanModel.h"
#include "client/model/YuanZhengModel.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/model/ZhuZhanModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/planewar/WeiMianZhanYaZhuPanel.h"
#include "client/prelude.h"
#include "client/shop/ShouChongComponent.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

namespace {
using Rule = RedPointTool;
constexpr int64_t Minute = 60'000, Hour = 60 * Minute, Day = 24 * Hour;
/// 6 May 2024 begins in the server's time zone, eight hours ahead of UTC.
constexpr int64_t Monday = 1'714'953'600'000 - 8 * Hour;
constexpr int MainRole = 80000001;

/// A player far along the map, with empty tables and nothing to do.
class RedPointTest : public ModelTest {
public:
    RedPointTest() {
        tables->CreateData(NewList(), NewList());
        data->fubenModel->guajiLevel = 2000;
        Now(Monday);
    }

    template <class T>
    static Ref<T> Add(const RefList<T>& list) {
        list->Add(New<T>());
        return list->Last();
    }
    Ref<HeroVo> Hero(int templateId, int star = 0) {
        Ref<HeroVo> hero = Add(data->heroModel->cells);
        hero->index = data->heroModel->cells->Count();
        hero->templateId = templateId;
        hero->star = star;
        hero->isMainRole = templateId == MainRole;
        data->heroModel->updateNoShangZhen = true;
        return hero;
    }
    void Formation(std::initializer_list<int> slots) {
        data->buzhenVo->poses = New<List<int>>(slots);
        data->buzhenVo->allIndex = New<List<int>>(slots);
        data->heroModel->updateNoShangZhen = true;
    }
    /// Its template's id is its kind.
    Ref<EquipVo> Piece(int kind, const RefList<EquipVo>& where) {
        Ref<StaticEquipVo> row = Add(tables->staticEquipPool->datapool);
        row->id = row->templateId = row->wareType = kind;
        row->warePos = kind == 9 ? 7 : kind;
        Add(where)->equipTemlateId = kind;
        return where->Last();
    }
    void HeroRow(int templateId, int color) {
        Ref<StaticHeroVo> row = Add(tables->staticHeroPool->datapool);
        row->templeteId = templateId;
        row->color = color;
    }
};

TEST_F(RedPointTest, FlagsAreFreshWhenAPanelHearsTheMessageAlsoAfterARelink) {
    Ref<RedPointManager> dots = RedPointManager::Instance();
    dots->Init();
    std::string seen;
    Events().AddListener(Opcodes::RESPONSE_EMAIL, [&](Value) { seen += dots->blYouXiang ? "on " : "off "; });
    Add(data->emailModel->cells);
    Events().CallEvent(Opcodes::RESPONSE_EMAIL, {});

    data->Init();
    EXPECT_TRUE(dots->blYouXiang) << "a reset keeps the flags";
    for (int beforeTheHeroes : {Opcodes::RESPONSE_PACKAGE, Opcodes::RESPONSE_MAIN_SHENQI, Opcodes::RESPONSE_EQUIP})
        Events().CallEvent(beforeTheHeroes, {});
    dots->Init();
    EXPECT_FALSE(dots->blYouXiang);
    Events().CallEvent(Opcodes::RESPONSE_EMAIL, {});
    EXPECT_EQ(seen, "on off ");
    EXPECT_EQ(RedPointManager::Instance(), dots);
    EXPECT_EQ(problems, std::vector<std::string>());
}

TEST_F(RedPointTest, EveryMessageWithRowsThatNoTableHasCostsNoError) {
    data->staticServerListVo = game->serverVo;
    for (int id : Messages::All()) data->UpdateModels(Messages::Full(id)->ToText());
    data->zhuanShenModel->zhuanshen = 7;
    data->fubenModel->guajiLevel = 2000;
    problems.clear();
    RedPointManager::Instance()->Init();
    EXPECT_EQ(problems, std::vector<std::string>());
}

TEST_F(RedPointTest, AGateOpensAboveItsStageOrWithARebirth) {
    data->payModel->lastQianDao = 0;
    data->yuanzhengModel->times = 1;
    data->bossModel->canAttackTime = 1;
    const std::pair<bool (*)(), int> gates[] = {{Rule::QianDao, 40},  {Rule::JJC, 70},     {Rule::Boss, 170},
                                                {Rule::XueZhan, 400}, {Rule::MiGong, 800}, {Rule::ZuDuiZhanInfo, 1100},
                                                {Rule::JiaYuan, 1450}};
    for (auto [rule, stage] : gates) {
        SCOPED_TRACE(stage);
        data->zhuanShenModel->zhuanshen = 0;
        data->fubenModel->guajiLevel = stage + 1;
        EXPECT_TRUE(rule());
        data->fubenModel->guajiLevel = stage;
        EXPECT_FALSE(rule());
        data->zhuanShenModel->zhuanshen = 1;
        EXPECT_TRUE(rule());
    }
}

TEST_F(RedPointTest, TwoPiecesFillASlotAndPartnersBehindTheMainRoleAreNotAsked) {
    Ref<HeroVo> own = Hero(MainRole), partner = Hero(5);
    Piece(9, own->equips);
    Piece(8, data->equipModel->items);
    EXPECT_FALSE(Rule::ZhuangBeiUp(partner));
    Piece(8, data->equipModel->items);
    EXPECT_TRUE(Rule::ZhuangBeiUp(partner));
    EXPECT_FALSE(Rule::ZhuangBeiUp(own)) << "a two-handed weapon blocks the off hand";

    auto flagWith = [&](std::initializer_list<int> slots) {
        Formation(slots);
        RedPointManager::Instance()->Start();
        return RedPointManager::Instance()->blHeroZhuangBeiUp;
    };
    EXPECT_FALSE(flagWith({1, 2}));
    EXPECT_TRUE(flagWith({99, 2, 1}));
    EXPECT_FALSE(flagWith({0, 0}));
}

TEST_F(RedPointTest, OnlyHeroesWhoAreReallyFreeCountAsMaterialOrForASeat) {
    Ref<HeroVo> hero = Hero(5, 5);
    for (int i = 0; i < 4; ++i) Hero(6, 5);
    Ref<HeroVo> twin = Hero(5, 5);
    Formation({hero->index});
    Add(data->heroTuJianGuanModel->cells)->id = 1;
    Ref<StaticHeroTuJianVo> hall = Add(tables->staticHeroTuJianPool->datapool);
    hall->id = 1;
    hall->heroId6 = 5;
    auto dots = [&] {
        Ref<List<bool>> raises = Rule::ShengXingShengJie(hero);
        return std::string(raises->At(0) ? "star " : "") + (raises->At(1) ? "grade " : "") +
               (Rule::TuJian() ? "seat" : "");
    };
    EXPECT_EQ(dots(), "star grade seat");
    hall->ifGaoJi = true;
    hero->pinjie = 6;
    EXPECT_EQ(dots(), "star ");
    hall->ifGaoJi = false;
    hero->pinjie = 0;
    Add(data->tansuoModel->cells)->heroIndexs->Add(twin->index);
    EXPECT_EQ(dots(), "");
}

TEST_F(RedPointTest, AnAssistSlotWantsABetterOrItsExclusiveHero) {
    Hero(MainRole);
    Formation({1});
    data->zhuanShenModel->zhuanshen = 3;
    data->roleVo->level = 120;
    EXPECT_TRUE(Rule::ZhuZhanCell(MainRole)) << "the third slot can be unlocked";
    data->roleVo->level = 150;
    EXPECT_FALSE(Rule::ZhuZhanCell(MainRole)) << "the last one needs a fourth rebirth";

    for (auto [templateId, color] : {std::pair{4, 4}, {5, 5}, {6, 5}, {7, 6}}) HeroRow(templateId, color);
    Hero(4);
    EXPECT_FALSE(Rule::ZhuZhanCell(MainRole));
    Hero(6);
    EXPECT_TRUE(Rule::ZhuZhanBuZhen());

    Ref<ZhuZhanVo> assists = Add(data->zhuzhanModel->zuzhanHeros);
    assists->heroTemplateId = MainRole;
    assists->posHeroIndexs = New<List<int>>(std::initializer_list<int>{50, 50, 50, 0});
    Add(assists->heros)->index = 50;
    assists->heros->Last()->templateId = 5;
    EXPECT_FALSE(Rule::ZhuZhanCell(MainRole));
    EXPECT_EQ(assists->taskProgress, 2);
    Ref<StaticZhuZhanVo> row = Add(tables->staticZhuZhanPool->datapool);
    row->templateId = MainRole;
    row->zhuanshuID = New<List<int>>(std::initializer_list<int>{5, 6});
    EXPECT_TRUE(Rule::ZhuZhanCell(MainRole));
    row->zhuanshuID->RemoveAt(1);
    EXPECT_FALSE(Rule::ZhuZhanCell(MainRole));
    Hero(7);
    EXPECT_TRUE(Rule::ZhuZhanCell(MainRole));
}

TEST_F(RedPointTest, ARunningArtifactNeedsItsTasksAndFragments) {
    Ref<StaticShenQiVo> artifact = Add(tables->staticShenQiPool->datapool);
    artifact->templateId = 5;
    artifact->jihuoCost = 10;
    EXPECT_FALSE(Rule::ShenQi());
    Hero(5);
    EXPECT_TRUE(Rule::ShenQi());
    data->shenQiModel->id = 5;
    data->roleVo->shenqiSuiPian = 10;
    Add(data->shenQiModel->tasks)->num = 3;
    EXPECT_FALSE(Rule::ShenQi(5)) << "the task has no row";
    Add(tables->staticShenQiTaskPool->datapool)->target = 3;
    EXPECT_TRUE(Rule::ShenQi(5));
    data->roleVo->shenqiSuiPian = 9;
    EXPECT_FALSE(Rule::ShenQi(5));
}

TEST_F(RedPointTest, DaysAreThoseOfTheServersTimeZone) {
    data->xinYunBoxModel->endTime = Monday + 9 * Day;
    data->payModel->shouChongLingQuTime = Monday + Hour;
    localStorage::setItem("annLuckyBoxFirstLogin", "6");
    Now(Monday + Day - Minute);
    EXPECT_FALSE(Rule::LuckyBox());
    EXPECT_FALSE(ShouChongComponent::CheckTime());
    Now(Monday + Day);
    EXPECT_TRUE(Rule::LuckyBox());
    EXPECT_TRUE(ShouChongComponent::CheckTime());
}

TEST_F(RedPointTest, AnExchangeOfWordsCountsUntilItIsUsedUp) {
    data->activeXueJingModel->jiziEndTime = Monday + Day;
    data->jiziModel->duihuanTip = true;
    Ref<StaticJiZiDuiHuanVo> exchange = Add(tables->staticJiZiDuiHuanPool->datapool);
    exchange->id = exchange->limitTime = exchange->zhannum = 1;
    EXPECT_FALSE(Rule::JiZi());
    Add(data->packageModel->items)->recordId = Add(tables->staticItemPool->datapool)->recordId = JiZiModel::ZI3;
    data->jiziModel->jiziIds->Add(1);
    EXPECT_TRUE(Rule::JiZi()) << "the server sent no count";
    data->jiziModel->jiziTimes->Add(1);
    EXPECT_FALSE(Rule::JiZi());
}

TEST_F(RedPointTest, TheWarsKeepTheirCalendars) {
    for (int64_t now : {Monday, Monday + 7 * Day - Minute}) {
        Now(now);
        EXPECT_EQ(XueZhanYaZhuPanel::getTargetTime(32, 1), Monday + 4 * Day + 15 * Hour);
        EXPECT_EQ(XueZhanYaZhuPanel::getTargetTime(16, 2), Monday + 5 * Day + 13 * Hour + 30 * Minute);
        EXPECT_EQ(XueZhanYaZhuPanel::getTargetTime(2, 7), Monday + 6 * Day + 21 * Hour);
        EXPECT_EQ(XueZhanYaZhuPanel::getTargetTime(12, 1), 0);
    }
    struct Moment {
        int rank, type;
        int64_t time;
    };
    data->weiMianZhanModel->day1Time = 0;
    for (auto [rank, type, time] : {Moment{27, 4, 20 * Day + 21 * Hour + 40 * Minute},
                                    {26, 4, 21 * Day + 20 * Hour},
                                    {1, 1, 25 * Day + 12 * Hour},
                                    {11, 2, 23 * Day + 20 * Hour},
                                    {5, 5, 0}})
        EXPECT_EQ(WeiMianZhanYaZhuPanel::GetYaZhuTime(rank, type), time) << rank;
    for (auto [rank, type, time] :
         {Moment{25, 4, 508'800'000}, {6, 4, 595'800'000}, {24, 1, 518'400'000}, {5, 2, 675'000'000}, {10, 5, 0}})
        EXPECT_EQ(ZhenYingZhanJueZhanMainPanel::GetYaZhuTime(rank, type), time) << rank;
}

TEST_F(RedPointTest, OnlyTheLatestKnockoutRoundAsksForABet) {
    Add(data->xueZhanModel->biwu32)->ya1 = 100;
    Now(Monday + 5 * Day);
    EXPECT_FALSE(Rule::XueZhan());
    EXPECT_FALSE(Rule::XueZhanBiWu());
    Ref<XueZhanBiWuVo> match = Add(data->xueZhanModel->biwu16);
    EXPECT_TRUE(Rule::XueZhanBiWu());
    match->ya2 = 100;
    EXPECT_FALSE(Rule::XueZhanBiWu());
}

TEST_F(RedPointTest, TheCampWarCallsOnItsDaysAndInItsFightingHour) {
    data->roleVo->level = 61;
    ZhenYingModel& war = *data->zhenYingModel;
    war.zhenYingData->endTime = Monday + 9 * Day;
    auto days = [&](int hour) {
        Now(Monday + hour * Hour);
        std::string lit;
        for (war.day = 1; war.day <= 9; ++war.day)
            if (Rule::ZhenYingZhan()) lit += std::to_string(war.day);
        return lit;
    };
    EXPECT_EQ(days(21), "1");
    EXPECT_EQ(days(20), "1234678");
    war.zhenYingData->baoming = true;
    EXPECT_EQ(days(21), "234");
}

TEST_F(RedPointTest, EachEveningOfThePlaneWarsFinalsCallsUntilThePlayerLooks) {
    data->weiMianZhanModel->day1Time = Monday;
    Now(Monday + 21 * Day + 21 * Hour);
    EXPECT_TRUE(Rule::WeiMianZhanJueZhan());
    localStorage::setItem("ann7weimianzhan3JueZhan1", "true");
    EXPECT_FALSE(Rule::WeiMianZhanJueZhan());
    Now(Monday + 22 * Day + 21 * Hour);
    EXPECT_TRUE(Rule::WeiMianZhanJueZhan());
    Now(Monday + 22 * Day + 22 * Hour);
    EXPECT_FALSE(Rule::WeiMianZhanJueZhan());
}
}
