/*
 * Tests when red dots light and go out, on the data alone and without a screen. The tests fill
 * empty tables and models with just the rows a rule needs, set the clock with Now, and then either
 * call a rule of RedPointTool directly or send a message and read the flag that RedPointManager
 * has recomputed. Flags do not follow a changed field by themselves; a message, Init or Start has
 * to come after the change. Most tests flip a single value across its limit and expect the answer
 * to flip with it. The list of problems shows whether a rule stumbled over a missing row.
 */
#include "client/arena/knockout/XueZhanYaZhuPanel.h"
#include "client/campwar/finals/ZhenYingZhanJueZhanMainPanel.h"
#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticActivePool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipStrengPool.h"
#include "client/config/StaticEveryDayTaskPool.h"
#include "client/config/StaticHeroDanYaoPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticHeroTuJianPool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticJiZiDuiHuanPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/config/StaticSkillCostPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/config/StaticSystemOpenPool.h"
#include "client/config/StaticTianFuLevelUpPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/config/StaticVipPool.h"
#include "client/config/StaticXinShouJingYanPool.h"
#include "client/config/StaticZhenYingZhanTaskPool.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/config/StaticZhuanSheng6Pool.h"
#include "client/core/localStorage.h"
#include "client/hero/HeroDefine.h"
#include "client/mainhub/RedPointManager.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/Active15Model.h"
#include "client/model/Active30Model.h"
#include "client/model/Active7Model.h"
#include "client/model/Active7Vo.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/BossHuoDongModel.h"
#include "client/model/BossModel.h"
#include "client/model/BuZhenVo.h"
#include "client/model/ChouJiangCellVo.h"
#include "client/model/DaTiModel.h"
#include "client/model/EmailModel.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/EveryDayTaskModel.h"
#include "client/model/FriendModel.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/FubenModel.h"
#include "client/model/FubenTeShuModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JiZiModel.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JjcModel.h"
#include "client/model/JueXingModel.h"
#include "client/model/LaXiangModel.h"
#include "client/model/LaoQuVo.h"
#include "client/model/LianZhiModel.h"
#include "client/model/MoNiZhanModel.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "client/model/ShuangMianBossHuoDongModel.h"
#include "client/model/SkillZhuanJingModel.h"
#include "client/model/TanSuoModel.h"
#include "client/model/TaskVo.h"
#include "client/model/TeHuiModel.h"
#include "client/model/TianFuModel.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/WuJingModel.h"
#include "client/model/XinYuanModel.h"
#include "client/model/XinYunBoxModel.h"
#include "client/model/XingShouJingYanModel.h"
#include "client/model/XueZhanEmailModel.h"
#include "client/model/XueZhanModel.h"
#include "client/model/YuanZhengModel.h"
#include "client/model/ZhanLingModel.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/model/ZhuZhanModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "client/planewar/finals/WeiMianZhanYaZhuPanel.h"
#include "client/prelude.h"
#include "client/shop/newcomer/ShouChongComponent.h"
#include "client/ui/PanelId.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

namespace {
using Rule = RedPointTool;
// All times are in milliseconds, so a Day is 86,400,000.
constexpr int64_t Minute = 60'000, Hour = 60 * Minute, Day = 24 * Hour;
/// 6 May 2024 begins in the server's time zone, eight hours ahead of UTC.
constexpr int64_t Monday = 1'714'953'600'000 - 8 * Hour;
// The template id by which Hero recognises the player's own character.
constexpr int MainRole = 80000001;

/// A player far along the map, with empty tables and nothing to do.
class RedPointTest : public ModelTest {
public:
    // Empty tables mean that a row exists only if a test adds it. Level 2000 lies above the
    // highest gate used here, 1450, so a dark dot is not the work of a stage gate unless the test
    // lowers the level.
    RedPointTest() {
        tables->CreateData(NewList(), NewList());
        data->fubenModel->guajiLevel = 2000;
        Now(Monday);
    }

    template <class T>
    static Ref<T> Add(const RefList<T>& list) {
        // Appends a default-constructed element and hands it back, so a test can set a field in
        // the same expression. It serves tables and models alike.
        list->Add(New<T>());
        return list->Last();
    }
    Ref<HeroVo> Hero(int templateId, int star = 0) {
        Ref<HeroVo> hero = Add(data->heroModel->cells);
        // Taken after the append, so indexes begin at 1 and follow the order of the calls: the
        // first hero is 1, the second 2. Formation refers to heroes by these numbers, and they
        // begin anew when the cells are cleared.
        hero->index = data->heroModel->cells->Count();
        hero->templateId = templateId;
        hero->star = star;
        hero->isMainRole = templateId == MainRole;
        // Tells the hero model that what it derived from the heroes and the formation is out of
        // date. Formation sets it for the same reason.
        data->heroModel->updateNoShangZhen = true;
        return hero;
    }
    void Formation(std::initializer_list<int> slots) {
        // A slot holds a hero's index, and 0 leaves it empty. The two lists get the same values
        // but are separate objects.
        data->buzhenVo->poses = New<List<int>>(slots);
        data->buzhenVo->allIndex = New<List<int>>(slots);
        data->heroModel->updateNoShangZhen = true;
    }
    /// Its template's id is its kind.
    Ref<EquipVo> Piece(int kind, const RefList<EquipVo>& where) {
        Ref<StaticEquipVo> row = Add(tables->staticEquipPool->datapool);
        row->id = row->templateId = row->wareType = kind;
        // The position equals the kind, except that kind 9 goes to position 7. A test below relies
        // on it also blocking position 8.
        row->warePos = kind == 9 ? 7 : kind;
        Add(where)->equipTemlateId = kind;
        return where->Last();
    }
    void HeroRow(int templateId, int color) {
        // Adds the table row and no owned hero. Rules that compare colours need it besides a call
        // to Hero.
        Ref<StaticHeroVo> row = Add(tables->staticHeroPool->datapool);
        row->templeteId = templateId;
        row->color = color;
    }
};

TEST_F(RedPointTest, FlagsAreFreshWhenAPanelHearsTheMessageAlsoAfterARelink) {
    Ref<RedPointManager> dots = RedPointManager::Instance();
    // The manager subscribes before the test's own listener, so for the same message the flag is
    // recomputed before the listener reads it.
    dots->Init();
    std::string seen;
    Events().AddListener(Opcodes::RESPONSE_EMAIL, [&](Value) { seen += dots->blYouXiang ? "on " : "off "; });
    Add(data->emailModel->cells);
    Events().CallEvent(Opcodes::RESPONSE_EMAIL, {});

    // The data is reset but the flag stays on until the manager is started again. The messages in
    // between arrive while there are no heroes and must cost no problem.
    data->Init();
    EXPECT_TRUE(dots->blYouXiang) << "a reset keeps the flags";
    for (int beforeTheHeroes : {Opcodes::RESPONSE_PACKAGE, Opcodes::RESPONSE_MAIN_SHENQI, Opcodes::RESPONSE_EQUIP})
        Events().CallEvent(beforeTheHeroes, {});
    dots->Init();
    EXPECT_FALSE(dots->blYouXiang);
    // The mailbox is empty since the reset, so the listener has to read "off". Exactly two words
    // in seen also show that it heard each message once.
    Events().CallEvent(Opcodes::RESPONSE_EMAIL, {});
    EXPECT_EQ(seen, "on off ");
    EXPECT_EQ(RedPointManager::Instance(), dots);
    EXPECT_EQ(problems, std::vector<std::string>());
}

TEST_F(RedPointTest, EveryMessageWithRowsThatNoTableHasCostsNoError) {
    data->staticServerListVo = game->serverVo;
    // Fills the models from full messages while the tables stay empty, so the ids in them lead to
    // no row.
    for (int id : Messages::All()) Receive(Messages::Full(id));
    // Written after the messages, which may have changed both values, so that the gates are open
    // and the rules behind them really run. Problems logged while receiving are dropped, and what
    // remains comes from Init.
    data->zhuanShenModel->zhuanshen = 7;
    data->fubenModel->guajiLevel = 2000;
    problems.clear();
    RedPointManager::Instance()->Init();
    EXPECT_EQ(problems, std::vector<std::string>());
}

TEST_F(RedPointTest, AGateOpensAboveItsStageOrWithARebirth) {
    // Each of these gives a rule something to report for the whole test, so that afterwards only
    // the gate decides.
    data->payModel->lastQianDao = 0;
    data->yuanzhengModel->times = 1;
    data->bossModel->canAttackTime = 1;
    const struct {
        bool (*rule)();
        int stage;
        PANEL_ID panel = PANEL_ID::NONE;  // whose gate the table tells
    } gates[] = {{Rule::QianDao, 40},
                 {Rule::XueZhan, 400, PANEL_ID::XueZhanJJCPanel},
                 {Rule::JJC, 70, PANEL_ID::PVPPanel},
                 {Rule::Boss, 170, PANEL_ID::BossBattlePanel},
                 {Rule::MiGong, 800, PANEL_ID::YuanZhengPanel},
                 {Rule::ZuDuiZhanInfo, 1100, PANEL_ID::ZuDuiZhanPanel},
                 {Rule::JiaYuan, 1450, PANEL_ID::JiaYuanPanel}};
    for (auto [rule, stage, panel] : gates) {
        SCOPED_TRACE(stage);
        Ref<StaticSystemOpenVo> gate = Add(tables->staticSystemOpenPool->datapool);
        gate->panelId = static_cast<int>(panel);
        gate->openLevel = stage;
        // The previous case ended with one rebirth, which would open this gate too early. For the
        // boss, 171 opens, 170 does not, and 170 with one rebirth does.
        data->zhuanShenModel->zhuanshen = 0;
        data->fubenModel->guajiLevel = stage + 1;
        EXPECT_TRUE(rule());
        data->fubenModel->guajiLevel = stage;
        EXPECT_FALSE(rule());
        data->zhuanShenModel->zhuanshen = 1;
        EXPECT_TRUE(rule());
    }
}

TEST_F(RedPointTest, ADoneTaskThatAPlatformDoesNotListLightsNoDot) {
    const int sharing = 10;
    // One id goes into the player's task and into its table row. Both counts keep their default,
    // so the task already counts as done, and the platform alone changes the answer.
    Add(tables->staticEveryDayTaskPool->datapool)->templeteId = Add(data->everyDayTaskModel->cells)->taskId = sharing;
    EXPECT_TRUE(Rule::RenWu());
    game->platId = PlatDefine::Plat_OverSeaAndroid;
    EXPECT_FALSE(Rule::RenWu());
}

TEST_F(RedPointTest, EachDotComesAndGoesWithItsCause) {
    using M = RedPointManager;
    // The data object is reset in place between the cases, so this reference and the lambdas that
    // use it stay valid.
    DataPool& d = *data;
    auto running = [](auto& event) { event->endTime = Monday + Day; };
    auto mail = [](auto& box) { return Add(box->cells); };
    // An item needs a table row and a stack in the bag, joined by the record id. The type matters
    // for rules that look for a kind of item and not for one id.
    auto item = [&](int id, int type = 0) {
        Ref<StaticItemVo> row = Add(tables->staticItemPool->datapool);
        auto stack = Add(d.packageModel->items);
        stack->recordId = row->recordId = id;
        stack->num = 1;
        row->itemType = type;
    };
    auto rewardLine = [&](int type) {
        Ref<StaticActiveVo> line = Add(tables->staticActivePool->datapool);
        line->activeType = type;
        // This 6 is the threshold the player has to reach, in money or in level, and also the key
        // under which a claimed line is recorded. That is why the cases below set 6 and settle by
        // adding 6.
        line->week = 6;
        return line;
    };
    auto partner = [&] {
        // The main role gets index 1 and the partner index 2. The partner is placed in front,
        // because partners behind the main role are not asked.
        Hero(MainRole)->level = 10;
        Ref<HeroVo> hero = Hero(5);
        hero->level = 10;
        Formation({hero->index, 1});
        return hero;
    };
    auto raisableSkill = [&](const Ref<HeroVo>& hero) {
        Add(hero->skills)->open = true;
        // Skill 7 is open, listed as active and has a row with a maximum of 7, and the cost row
        // keeps its default. With that in place one piece of gold decides, and the cases settle by
        // taking it away.
        hero->skills->Last()->skillId = 7;
        hero->zhuDongSkills->Add(7);
        Ref<StaticSkillVo> row = Add(tables->staticSkillPool->datapool);
        row->templateId = row->maxLevel = 7;
        Add(tables->staticSkillCostPool->datapool);
        d.roleVo->gold = 1;
    };
    auto wornPiece = [&](const Ref<HeroVo>& hero) {
        // The hero wears one piece and a strengthening row for level 1 exists. Gold and player
        // level are 2, so neither of them holds the piece back.
        Piece(1, hero->equips);
        Add(tables->staticEquipStrengPool->datapool)->level = 1;
        d.roleVo->gold = d.roleVo->level = 2;
    };
    auto elixir = [&] {
        Ref<StaticHeroDanYaoVo> caps = Add(tables->staticHeroDanYaoPool->datapool);
        // The cap for level 10, the level of the heroes made by partner(), is 10. A hero whose
        // addliliang has reached 10 can take no more, which settles the partner's case.
        caps->level = caps->liliang = 10;
        item(4000005);
    };
    auto inTeam = [&] { d.zuDuiModel->junTuanInfoVo->id = 3; };
    // For each dot, arise creates the cause, settle removes it, and the message is the one after
    // which the flag is computed anew. Many cases settle by the smallest step over a limit: an
    // exploration started twelve hours and one millisecond ago is back, while one of exactly
    // twelve hours is not.
    const struct {
        const char* what;
        bool M::*flag;
        int message;
        std::function<void()> arise, settle;
    } dots[] = {
        {"a free pull", &M::blZhaoHuan, 1035, [&] { d.choujiangVo->tip = true; }, [&] { d.choujiangVo->tip = false; }},
        {"a daily dungeon", &M::blFuBen, 1079,
         [&] { d.fubenHuoDongModel->week = d.fubenHuoDongModel->jinbiTimes = d.fubenHuoDongModel->jinbiLevel = 1; },
         [&] { d.fubenHuoDongModel->jinbiTimes = 0; }},
        {"a special dungeon", &M::blTeShuFuBen, 1088,
         [&] {
             d.fubenModel->openLevel = 2000;
             d.fubenTeShuModel->jgTimes = 1;
         },
         [&] { d.fubenTeShuModel->jgTimes = d.fubenTeShuModel->sqTimes = 0; }},
        {"a sweep of the tower", &M::blWuJin, 1080, [&] { d.wuJingModel->saodangTime = d.wuJingModel->level = 1; },
         [&] { d.wuJingModel->saodangTime = 0; }},
        {"the arena's chest", &M::blJJC, 1012, [&] { d.jjcModel->todayAttackTimes = 3; },
         [&] { d.jjcModel->todayReward = true; }},
        {"the world boss's chest", &M::blBoss, 1023, [&] { d.bossModel->todayAttackTimes = 3; },
         [&] { d.bossModel->todayReward = true; }},
        {"an exploration that is back", &M::blTanSuo, 1091,
         [&] { Add(d.tansuoModel->cells)->startTime = Monday - 12 * Hour - 1; },
         [&] { ++d.tansuoModel->cells->Last()->startTime; }},
        {"a finished brew", &M::blLianZhi, 1075,
         [&] {
             Ref<LianZhiVo> slot = Add(d.lianzhiModel->cells);
             slot->id = slot->itemId = 1;
             slot->tip = true;
         },
         [&] { d.lianzhiModel->cells->Last()->itemId = 0; }},
        {"a figure's shard", &M::blLaXiang, 1092,
         [&] {
             // The shard is found through the row: its itemId 9 is the record id of the item in
             // the bag. Opening the figure makes the shard useless and settles the case.
             Add(d.laxiangModel->laxiangs)->jie = 15;
             Add(tables->staticLaXiangPool->datapool)->itemId = 9;
             item(9);
         },
         [&] { d.laxiangModel->laxiangs->Last()->open = true; }},
        {"the figures' dungeon", &M::blLaXiangFuBen, 1093, [&] { d.laxiangModel->canAttackTime = 1; },
         [&] { d.laxiangModel->canAttackTime = 0; }},
        {"an expedition's chest", &M::blMiGong, 1106,
         [&] {
             d.yuanzhengModel->step = 100;
             // Remaining attempts light this dot on their own, as the gate test shows, so they are
             // zeroed to leave the chest of step 100 as the sole cause.
             d.yuanzhengModel->times = 0;
         },
         [&] { d.yuanzhengModel->hadStep = 100; }},
        {"an awakening", &M::blJueXing, 1108,
         [&] {
             Hero(5)->pinjie = 3;
             Add(tables->staticJueXingPool->datapool)->heroId = 5;
             d.jueXingModel->id = -1;
         },
         [&] { d.jueXingModel->heros->Add(5); }},
        {"the blood war's chest", &M::blXueZhan, 1100, [&] { d.xueZhanModel->todayAttackTimes = 10; },
         [&] { d.xueZhanModel->todayReward = true; }},
        {"the blood war's mail", &M::blXueZhanEmail, 1102, [&] { mail(d.xueZhanEmail)->reward = "1|0|5"; },
         [&] { d.xueZhanEmail->cells->Last()->getReward = true; }},
        {"the camp war's mail", &M::blZhenYingZhanEmail, 1119,
         [&] { mail(d.zhenYingModel->zhenYingEmailData)->reward = "1|0|5"; },
         [&] { d.zhenYingModel->zhenYingEmailData->cells->Last()->getReward = true; }},
        {"the camp war's task", &M::blZhenYingZhanTask, 1123,
         [&] {
             d.roleVo->level = 101;
             running(d.zhenYingModel->zhenYingData);
             // Task and row both keep their defaults, so they match and the required count is
             // already met. What is left is the reward, and fetching it settles the case.
             Add(d.zhenYingModel->taskList);
             Add(tables->staticZhenYingZhanTaskPool->datapool);
         },
         [&] { d.zhenYingModel->taskList->Last()->hadGetReward = true; }},
        {"the plane war's mail", &M::blWeiMianZhanEmail, 1132,
         [&] { mail(d.weiMianZhanModel->weiMianEmailData)->reward = "1|0|5"; },
         [&] { d.weiMianZhanModel->weiMianEmailData->cells->Last()->getReward = true; }},
        {"the plane war's sign-up", &M::blWeiMianZhan, 1134,
         [&] {
             d.roleVo->level = 121;
             d.weiMianZhanModel->day1Time = Monday;
         },
         [&] { d.weiMianZhanModel->data->baoming = true; }},
        {"a box of the plane war's selection", &M::blWeiMianZhanXuanBa, 1133,
         [&] {
             // Sixteen days after the war's first day the selection is running. Nineteen battles
             // reach one box, since claiming box 1 is enough to put the dot out.
             d.weiMianZhanModel->day1Time = Monday - 16 * Day;
             d.weiMianZhanModel->data->baoming = true;
             d.weiMianZhanModel->data->battleTime = 19;
         },
         [&] { d.weiMianZhanModel->data->rewards->Add(1); }},
        {"a team map without a guard", &M::blZuDuiZhan, 1067, [&] { d.zuDuiModel->mapId = 2; },
         [&] {
             // On map 2 the settled state takes an entry in both lists: map 1 and the hero who
             // guards it.
             d.zuDuiModel->mapIds->Add(1);
             d.zuDuiModel->heroTemplateIds->Add(5);
         }},
        {"no team", &M::blZuDuiZhanInfo, 1067, [&] { d.zuDuiModel->junTuanInfoVo->id = -1; }, [&] { inTeam(); }},
        {"a team's task", &M::blZuDuiZhanTask, 1067,
         [&] {
             inTeam();
             Add(d.zuDuiModel->cells);
         },
         [&] { d.zuDuiModel->cells->Last()->reward = true; }},
        {"an applicant", &M::blZuDuiZhanRequest, 1068,
         [&] {
             inTeam();
             Add(d.zuDuiModel->junTuanInfoVo->roles)->leader = true;
             Add(d.zuDuiModel->junTuanInfoVo->requests);
         },
         [&] { d.zuDuiModel->junTuanInfoVo->requests->Clear(); }},
        {"a ripe field", &M::blJiaYuan, 1116,
         [&] {
             d.jiaYuanModel->chongwuTime = 1;
             // A field whose end time equals the present is ripe. Settling moves the end one
             // millisecond into the future.
             d.jiaYuanModel->ntEndTimes->Add(Monday);
         },
         [&] { ++d.jiaYuanModel->ntEndTimes->At(0); }},
        {"unread mail", &M::blYouXiang, 1050, [&] { mail(d.emailModel); },
         [&] { d.emailModel->cells->Last()->read = true; }},
        {"a friend's request", &M::blFriend, 1026, [&] { d.friendModel->applyIds->Add("bob"); },
         [&] { d.friendModel->applyIds->Clear(); }},
        {"a daily task", &M::blRenWu, 1033,
         [&] {
             // The chain writes 2 into the required and the reached count, so the task is just
             // done; lowering the reached count to 1 settles it.
             Add(d.everyDayTaskModel->cells)->complateTimes = Add(tables->staticEveryDayTaskPool->datapool)->needTimes =
                 2;
         },
         [&] { d.everyDayTaskModel->cells->Last()->complateTimes = 1; }},
        {"a task of seven days", &M::blActive7, 1083,
         [&] {
             // The event ends a day after the clock. Setting the end to the clock itself settles
             // the case, so the last moment no longer belongs to the event.
             running(d.active7Model);
             Add(d.active7Model->cells)->tip = true;
         },
         [&] { d.active7Model->endTime = Monday; }},
        {"a task of fifteen days", &M::blActive15, 1082,
         [&] {
             // One millisecond less than eighteen days have passed, and the event still runs.
             // Settling moves the start back by that millisecond, and at exactly eighteen days it
             // is over.
             d.active15Model->startTime = Monday - 18 * Day + 1;
             Add(d.active15Model->cells)->tip = true;
         },
         [&] { --d.active15Model->startTime; }},
        {"a task of thirty days", &M::blActive30, 1140, [&] { Add(d.active30Model->cells)->tip = true; },
         [&] { d.active30Model->cells->Last()->tip = false; }},
        {"a level reward", &M::blXinShouJingYan, 1109, [&] { Add(tables->staticXinShouJingYanPool->datapool)->id = 4; },
         [&] { d.xingshouJingYanModel->hadGetRewards->Add(4); }},
        {"a returning player", &M::blLaoQu, 1111,
         [&] {
             d.laoquVo->openLaoQuReward = true;
             d.laoquVo->attackTimes = 20;
         },
         [&] { d.laoquVo->reward = true; }},
        {"the pass's paid part", &M::blZhanLing, 3006,
         [&] {
             Add(tables->staticZhanLingPool->datapool)->activeType = 21;
             // With the pass paid for, 1 means that a part is still to be fetched, and 2 that
             // nothing is left.
             Add(d.zhanLingModel->cells)->lingqu = 1;
             d.zhanLingModel->pay = true;
         },
         [&] { d.zhanLingModel->cells->Last()->lingqu = 2; }},
        {"a free wish", &M::blXinYuan, 3005,
         [&] {
             running(d.xinYuanModel);
             d.xinYuanModel->ifFree = true;
         },
         [&] { d.xinYuanModel->ifFree = false; }},
        {"special offers", &M::blTeHui, 3002, [&] { running(d.teHuiModel); },
         [&] { localStorage::setItem("annTeHuiBoxFirstLogin", "6"); }},
        {"a question", &M::blDati, 1094,
         [&] {
             running(d.datiModel);
             d.datiModel->canDaTiTimes = 1;
         },
         [&] { d.datiModel->canDaTiTimes = 0; }},
        {"the event boss", &M::blHuoDongBoss, 1089,
         [&] {
             running(d.bossHuoDongModel);
             d.bossHuoDongModel->nowHp = d.bossHuoDongModel->canAttackTime = 1;
         },
         [&] { d.bossHuoDongModel->nowHp = 0; }},
        {"the two-faced boss", &M::blShuangMianHuoDongBoss, 1130,
         [&] {
             running(d.shuangMianBossHuoDongModel);
             d.shuangMianBossHuoDongModel->nowHp = d.shuangMianBossHuoDongModel->canAttackTime = 1;
         },
         [&] { d.shuangMianBossHuoDongModel->canAttackTime = 0; }},
        {"a won bet", &M::blMoNiZhan, 1126,
         [&] {
             // One won bet makes reward 1 available, so recording that id as fetched puts the dot
             // out.
             d.moNiZhanModel->week = d.moNiZhanModel->battleTime = 3;
             d.moNiZhanModel->yazhuWinNum = 1;
         },
         [&] { d.moNiZhanModel->rewardIds->Add(1); }},
        {"the sign-in", &M::blQianDao, 1054, [&] { d.payModel->lastQianDao = 0; },
         [&] { d.payModel->lastQianDao = 1; }},
        {"a card", &M::blYueKa, 1054, [&] { d.payModel->jikaEndTime = Monday + Day; },
         [&] { d.payModel->jikaGet = true; }},
        {"the seven-day pack", &M::blShouChong, 1054, [&] { d.payModel->ifQiRiLiBao = true; },
         [&] { d.payModel->qiRiLingQuTime = Monday; }},
        {"a recharge total", &M::blLeiChong, 1054,
         [&] {
             d.payModel->rmb = 6;
             rewardLine(7)->dangci = 1;
         },
         [&] { d.payModel->leijiChongReward->Add(6); }},
        {"a rebate", &M::blFanLi, 1054,
         [&] {
             rewardLine(8);
             d.payModel->ljxfEndTime = Monday + Day;
             d.payModel->ljxfRmb = 6;
         },
         [&] { d.payModel->leijiXiaoFeiReward->Add(6); }},
        {"the growth fund", &M::blJiJin, 1054,
         [&] {
             rewardLine(4);
             d.payModel->jijin = true;
             d.roleVo->level = 6;
         },
         [&] { d.payModel->jijinReward->Add(6); }},
        {"a patron's gifts", &M::blVip, 1054,
         [&] {
             Add(tables->staticVipPool->datapool);
             // The gift for rank 0 is marked as taken beforehand. What still lights the dot is the
             // purchase for that rank, which settle marks too.
             d.payModel->vipReward->Add(0);
         },
         [&] { d.payModel->vipBuyReward->Add(0); }},
        {"a rebirth", &M::blZhuanSheng, 1001, [&] { d.roleVo->level = 140; }, [&] { d.roleVo->level = 139; }},
        {"a talent", &M::blTianFu, 1077,
         [&] {
             Add(tables->staticTianFuPool->datapool);
             Add(d.tianfuModel->tianfus);
             // The next level costs 2 points and the player has exactly 2. With 1 the talent can
             // no longer be raised.
             Add(tables->staticTianFuLevelUpPool->datapool)->num = d.tianfuModel->hadTianFuDianShu = 2;
         },
         [&] { d.tianfuModel->hadTianFuDianShu = 1; }},
        {"a free slot", &M::blBuZhen, 1047,
         [&] {
             Hero(MainRole);
             Hero(5);
             // Hero 2 is free and the second slot is empty. Both are needed, and placing the hero
             // uses up both.
             Formation({1, 0});
         },
         [&] {
             Formation({1, 2});
         }},
        {"a partner's level", &M::blHeroShengJi, 1025,
         [&] {
             partner();
             // The partner is at level 10 and the player at 11, which leaves room for one level.
             // When the player falls to 10, the item of type 14 is still there but may not be
             // used.
             d.fubenModel->guajiLevel = d.roleVo->level = 11;
             item(8, 14);
         },
         [&] { d.roleVo->level = 10; }},
        {"a bond", &M::blHeroJiBan, 1001,
         [&] {
             partner();
             HeroRow(5, 3);
             // The price of the bond and the amount held are both 5, so 4 is one too few.
             tables->staticHeroPool->datapool->Last()->jiban1 = d.roleVo->jiban = 5;
         },
         [&] { d.roleVo->jiban = 4; }},
        {"a partner's skill", &M::blHeroSkill, 1025, [&] { raisableSkill(partner()); }, [&] { d.roleVo->gold = 0; }},
        {"the main role's skill", &M::blMainRoleSkill, 1025,
         [&] {
             partner();
             raisableSkill(d.heroModel->GetMainRole());
         },
         [&] { d.roleVo->gold = 0; }},
        {"a partner's piece", &M::blHeroZhuangBeiStrength, 1025, [&] { wornPiece(partner()); },
         [&] { d.heroModel->GetHero(2)->equips->Last()->strengSuo = true; }},
        {"the main role's piece", &M::blMainZhuangBeiStrength, 1025, [&] { wornPiece(Hero(MainRole)); },
         [&] { d.roleVo->gold = 0; }},
        {"a partner's elixir", &M::blHeroDanYao, 1003,
         [&] {
             partner();
             elixir();
         },
         [&] { d.heroModel->GetHero(2)->addliliang = d.heroModel->GetMainRole()->addliliang = 10; }},
        {"the main role's elixir", &M::blMainDanYao, 1003,
         [&] {
             partner();
             elixir();
         },
         [&] { d.packageModel->items->Clear(); }},
        {"a mastery", &M::blHeroZhuanSheng6, 1127,
         [&] {
             partner();
             d.zhuanShenModel->zhuanshen = 6;
             d.skillZhuanJingModel->heroId = -1;
             Add(tables->staticZhuanSheng6Pool->datapool)->heroTempelateId = 5;
         },
         [&] { d.skillZhuanJingModel->heros->Add(5); }},
    };
    // Started once, before the loop: the subscriptions have to survive the data resets inside it.
    Dots().Init();
    for (const auto& [what, flag, message, arise, settle] : dots) {
        // Data, tables and clock start afresh for each case, or the cause of an earlier one could
        // keep a shared flag lit.
        data->Init();
        tables->CreateData(NewList(), NewList());
        Now(Monday);
        d.fubenModel->guajiLevel = 2000;
        // Cleared by hand, because a reset of the data keeps the flags.
        Dots().*flag = false;
        arise();
        Events().CallEvent(message, {});
        EXPECT_TRUE(Dots().*flag) << what;
        settle();
        Events().CallEvent(message, {});
        EXPECT_FALSE(Dots().*flag) << what;
    }
    EXPECT_EQ(problems, std::vector<std::string>());
}

TEST_F(RedPointTest, TwoPiecesFillASlotAndPartnersBehindTheMainRoleAreNotAsked) {
    Ref<HeroVo> own = Hero(MainRole), partner = Hero(5);
    Piece(9, own->equips);
    Piece(8, data->equipModel->items);
    // A single loose piece of kind 8 does not call the partner; a second one of the same kind
    // does.
    EXPECT_FALSE(Rule::ZhuangBeiUp(partner));
    Piece(8, data->equipModel->items);
    EXPECT_TRUE(Rule::ZhuangBeiUp(partner));
    EXPECT_FALSE(Rule::ZhuangBeiUp(own)) << "a two-handed weapon blocks the off hand";

    auto flagWith = [&](std::initializer_list<int> slots) {
        Formation(slots);
        // Start recomputes the flags from the present data, with no message needed.
        RedPointManager::Instance()->Start();
        return RedPointManager::Instance()->blHeroZhuangBeiUp;
    };
    // Behind the main role the partner is not asked. In the next line index 99 belongs to no hero
    // and is passed over, so the partner ahead of the main role still counts. An empty formation
    // asks nobody.
    EXPECT_FALSE(flagWith({1, 2}));
    EXPECT_TRUE(flagWith({99, 2, 1}));
    EXPECT_FALSE(flagWith({0, 0}));
}

TEST_F(RedPointTest, OnlyHeroesWhoAreReallyFreeCountAsMaterialOrForASeat) {
    for (int templateId : {5, 6, HeroDefine::Material}) HeroRow(templateId, 4);
    // The hero stands in the formation and is the one to be raised. The four heroes of template 6
    // and the twin are the possible material, and the twin is also the candidate for the hall's
    // seat.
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
        // Element 0 answers for the star and element 1 for the grade. Joining them with the seat
        // lets one comparison check all three.
        return std::string(raises->At(0) ? "star " : "") + (raises->At(1) ? "grade " : "") +
               (Rule::TuJian() ? "seat" : "");
    };
    EXPECT_EQ(dots(), "star grade seat");
    // The hall now asks for more than the twin offers, and at 6 the hero's grade can rise no
    // further. The star is not affected by either change.
    hall->ifGaoJi = true;
    hero->pinjie = 6;
    EXPECT_EQ(dots(), "star ");
    hall->ifGaoJi = false;
    hero->pinjie = 0;
    // The twin leaves on an exploration. It was needed for the star, the grade and the seat, so
    // all three go out although it is still owned.
    Add(data->tansuoModel->cells)->heroIndexs->Add(twin->index);
    EXPECT_EQ(dots(), "");
    Hero(HeroDefine::Material, 5);
    EXPECT_EQ(dots(), "") << "it raises levels only";
}

TEST_F(RedPointTest, AnAssistSlotWantsABetterOrItsExclusiveHero) {
    Hero(MainRole);
    Formation({1});
    data->zhuanShenModel->zhuanshen = 3;
    data->roleVo->level = 150;
    EXPECT_FALSE(Rule::ZhuZhanCell(MainRole)) << "his last slot opens by itself";

    // Colours rank the heroes: 4 for template 4, 5 for templates 5 and 6, and 6 for template 7.
    // Owning template 4 is not enough for an empty slot, while template 6 is.
    for (auto [templateId, color] : {std::pair{4, 4}, {5, 5}, {6, 5}, {7, 6}}) HeroRow(templateId, color);
    Hero(4);
    EXPECT_FALSE(Rule::ZhuZhanCell(MainRole));
    Hero(6);
    EXPECT_TRUE(Rule::ZhuZhanBuZhen());

    Ref<ZhuZhanVo> assists = Add(data->zhuzhanModel->zuzhanHeros);
    assists->heroTemplateId = MainRole;
    // Three slots are held by hero 50, of template 5 and colour 5, and the fourth is empty. The
    // free hero of template 6 has the same colour, so he is no improvement and the dot stays dark.
    assists->posHeroIndexs = New<List<int>>(std::initializer_list<int>{50, 50, 50, 0});
    Add(assists->heros)->index = 50;
    assists->heros->Last()->templateId = 5;
    EXPECT_FALSE(Rule::ZhuZhanCell(MainRole));
    EXPECT_EQ(assists->taskProgress, 2);
    Ref<StaticZhuZhanVo> row = Add(tables->staticZhuZhanPool->datapool);
    row->templateId = MainRole;
    // An exclusive hero is wanted regardless of colour: template 6 is on the list and free. Once
    // he is removed, template 5 remains, who already has a seat. Then the hero of template 7
    // lights the dot again by his better colour.
    row->zhuanshuID = New<List<int>>(std::initializer_list<int>{5, 6});
    EXPECT_TRUE(Rule::ZhuZhanCell(MainRole));
    row->zhuanshuID->RemoveAt(1);
    EXPECT_FALSE(Rule::ZhuZhanCell(MainRole));
    Hero(7);
    EXPECT_TRUE(Rule::ZhuZhanCell(MainRole));

    data->heroModel->cells->Clear();
    for (int templateId : {MainRole, 7}) Hero(templateId);
    data->jueXingModel->heros->Add(7);
    EXPECT_TRUE(Rule::ZhuZhanCell(7)) << "the second slot can be unlocked";
    // A set id takes the unlocking away as a reason, so only a seat could light the dot. The main
    // role and the hero himself cannot fill it, but the hero of template 6 can.
    data->zhuzhanModel->id = 5;
    EXPECT_FALSE(Rule::ZhuZhanCell(7)) << "nobody assists himself";
    Hero(6);
    EXPECT_TRUE(Rule::ZhuZhanCell(7));
}

TEST_F(RedPointTest, ARunningArtifactNeedsItsTasksAndFragments) {
    Ref<StaticShenQiVo> artifact = Add(tables->staticShenQiPool->datapool);
    artifact->templateId = 5;
    artifact->jihuoCost = 10;
    // An artifact belongs to the hero with its template id and cannot be started before that hero
    // is owned.
    EXPECT_FALSE(Rule::ShenQi());
    Hero(5);
    EXPECT_TRUE(Rule::ShenQi());
    data->shenQiModel->id = 5;
    // Exactly the 10 fragments that the artifact costs, so the tasks decide first. At the end 9
    // fragments fail although the task is done.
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
    // One in the morning for the server is still Sunday in UTC. A count of days in UTC would
    // therefore see a new day before Monday's last minute and fail the first pair of checks.
    data->payModel->shouChongLingQuTime = Monday + Hour;
    // The stored 6 is the day of the month, 6 May. At the next midnight of the server it becomes 7
    // and the box counts as unseen.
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
    // The exchange may be made once and needs one word. Without a word in the bag the rule stays
    // dark.
    exchange->id = exchange->limitTime = exchange->zhannum = 1;
    EXPECT_FALSE(Rule::JiZi());
    Add(data->packageModel->items)->recordId = Add(tables->staticItemPool->datapool)->recordId = JiZiModel::ZI3;
    // The counts lie beside the ids at the same position. An id without a count is taken as
    // unused, and a count of 1 reaches the limit of 1.
    data->jiziModel->jiziIds->Add(1);
    EXPECT_TRUE(Rule::JiZi()) << "the server sent no count";
    data->jiziModel->jiziTimes->Add(1);
    EXPECT_FALSE(Rule::JiZi());
}

TEST_F(RedPointTest, TheWarsKeepTheirCalendars) {
    // The first and the last minute of the week must give the same dates. The expected times are
    // Friday 15:00, Saturday 13:30 and Sunday 21:00, and 12 is no round of the knockout, so it
    // gives 0.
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
    // With the first day at 0 the results are plain offsets from the start of the war. Type 5 does
    // not exist and gives 0.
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
    // A bet on one side is enough to settle a match. The round of 32 uses ya1 for it, and the
    // later round uses ya2.
    Add(data->xueZhanModel->biwu32)->ya1 = 100;
    Now(Monday + 5 * Day);
    EXPECT_FALSE(Rule::XueZhan());
    EXPECT_FALSE(Rule::XueZhanBiWu());
    // A match of the next round without a bet takes over, whatever was bet in the round before.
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
        // Walks through nine days of the war at one fixed hour and collects the digits of those
        // that light the dot. The day is written by hand, so the clock supplies nothing but the
        // hour.
        for (war.day = 1; war.day <= 9; ++war.day)
            if (Rule::ZhenYingZhan()) lit += std::to_string(war.day);
        return lit;
    };
    // Before signing up, day 1 calls at 21 o'clock too, while the days from 2 to 4 and from 6 to 8
    // call in the hour from 20. Days 5 and 9 stay dark in every check.
    EXPECT_EQ(days(21), "1");
    EXPECT_EQ(days(20), "1234678");
    // Once the player has signed up, day 1 no longer calls at 21 o'clock, but days 2 to 4 do.
    war.zhenYingData->baoming = true;
    EXPECT_EQ(days(21), "234");
    data->fubenModel->guajiLevel = 599;
    EXPECT_EQ(days(20), "") << "the war refuses the player";
}

TEST_F(RedPointTest, EachEveningOfThePlaneWarsFinalsCallsUntilThePlayerLooks) {
    data->weiMianZhanModel->day1Time = Monday;
    Now(Monday + 21 * Day + 21 * Hour);
    EXPECT_TRUE(Rule::WeiMianZhanJueZhan());
    // The entry silences this evening and no other: a day later the dot is lit again though the
    // entry is still stored. By 22 o'clock the call is over, even if the player has not looked.
    localStorage::setItem("ann7weimianzhan3JueZhan1", "true");
    EXPECT_FALSE(Rule::WeiMianZhanJueZhan());
    Now(Monday + 22 * Day + 21 * Hour);
    EXPECT_TRUE(Rule::WeiMianZhanJueZhan());
    Now(Monday + 22 * Day + 22 * Hour);
    EXPECT_FALSE(Rule::WeiMianZhanJueZhan());
}
}
