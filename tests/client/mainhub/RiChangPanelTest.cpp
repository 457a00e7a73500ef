/*
 * Drives the daily hub panel and the activity tab inside it on top of the shared main-screen
 * fixture. A test writes model fields directly or runs a server script, usually has the hub read
 * them again, then checks which tiles, buttons and dots exist or which panel opens. Most checks
 * sit on both sides of a limit, so a comparison that slips by one stage, purchase or millisecond
 * fails here.
 */
#include "client/mainhub/daily/ActiveTotalPanel.h"
#include "client/mainhub/daily/RiChangPanel.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/DataPool.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/JjcModel.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/ui/PanelId.h"
#include "tests/client/mainhub/MainScreenTest.h"

namespace {
using M = RedPointManager;
// Milliseconds, the unit the war's start time is offset in below.
constexpr int64_t Day = 86'400'000;

class RiChangPanelTest : public MainScreenTest {
public:
    // Must stay declared before activities, whose initializer reads it; members are built in
    // declaration order.
    Ref<RiChangPanel> hub = Open<RiChangPanel>();
    Ref<ActiveTotalPanel> activities = hub->ActivePanelObj;

    /// After the tab has looked at the models again.
    bool Offers(const std::string& entry) {
        hub->ShowView({});
        // The path starts at the hub, so a node of the same name under another panel does not
        // count.
        return Find("RiChangPanel/" + entry) != nullptr;
    }
};

TEST_F(RiChangPanelTest, EachChallengeIsLockedAtItsStageAndOpensAboveIt) {
    const struct {
        std::string tile;
        // The last stage at which the tile is still locked: with 41, stage 41 is locked and 42
        // opens.
        int stage;
        PANEL_ID panel;
    } gates[] = {{"EverydayFuBenPanel", 41, PANEL_ID::EverydayFuBenPanel},
                 {"PVPPanel", 70, PANEL_ID::PVPPanel},
                 {"SpecialFuBenPanel", 80, PANEL_ID::SpecialFuBenPanel},
                 {"BossBattlePanel", 170, PANEL_ID::BossBattlePanel},
                 {"YuanZhengPanel", 800, PANEL_ID::YuanZhengPanel}};
    Tap("tabChallenges");
    for (const auto& [tile, stage, panel] : gates) {
        SCOPED_TRACE(tile);
        Stage(stage);
        EXPECT_TRUE(Find(tile + "/SprOpen"));
        EXPECT_FALSE(Opens(tile, panel));
        // A tap on a locked tile is silent: no panel and no tip either.
        EXPECT_EQ(Tips(), "");
        Stage(stage + 1);
        EXPECT_FALSE(Find(tile + "/SprOpen"));
        EXPECT_TRUE(Opens(tile, panel));
    }
}

TEST_F(RiChangPanelTest, AChallengeIsDoneWhenNothingIsLeftToPlayOrToBuy) {
    // One above the PVPPanel gate of 70 but below the 170 of BossBattlePanel, so one stage gives
    // both an open tile and a locked one.
    Stage(71);
    Tap("tabChallenges");
    Data().jjcModel->todayAttackTimes = 10;
    // With all 10 attacks used, a fourth purchase still leaves the tile unfinished; the fifth
    // completes it.
    Data().roleVo->buyJjcTimes = 4;
    EXPECT_FALSE(Offers("PVPPanel/SprComplete"));
    Data().roleVo->buyJjcTimes = 5;
    EXPECT_TRUE(Offers("PVPPanel/SprComplete"));
    EXPECT_FALSE(Offers("BossBattlePanel/SprComplete")) << "what is locked is not done";

    FubenHuoDongModel& dungeons = *Data().fubenHuoDongModel;
    dungeons.jibanTimes = 0;
    dungeons.buyjibanTimes = 3;
    // The loop variable is the model's own field, so each Offers call sees the new value. The
    // counters stay the same throughout, and only 4 yields a finished tile.
    for (dungeons.week = 0; dungeons.week <= 8; ++dungeons.week)
        EXPECT_EQ(Offers("EverydayFuBenPanel/SprComplete"), dungeons.week == 4) << dungeons.week;
}

TEST_F(RiChangPanelTest, EntriesComeAndGoWithTheirWindowsAndLeaveNoGap) {
    PayModel& pay = *Data().payModel;
    pay.rmb = 6;
    pay.shouChongIndex = 3;
    EXPECT_TRUE(Offers("btnShouChong"));
    EXPECT_FALSE(Offers("btnLeiChong"));
    // The only change between the two pairs of checks, and it swaps one button for the other.
    pay.qiRiIndex = 7;
    EXPECT_FALSE(Offers("btnShouChong"));
    EXPECT_TRUE(Offers("btnLeiChong"));

    const int64_t now = Data().GetServerTime();
    // Both windows end exactly at the time just read, so the server clock has to stand still
    // through these checks. At equality the first is open and the second closed.
    pay.ljxfEndTime = Data().activeXueJingModel->endTime = now;
    EXPECT_TRUE(Offers("btnXiaoFeiFanLi")) << "this window includes its end";
    EXPECT_FALSE(Offers("btnXueJingUp"));
    ++Data().activeXueJingModel->endTime;
    EXPECT_TRUE(Offers("btnXueJingUp") && Offers("btnLaXiangDuiHuan"));
    // One step of upDownDis below the first slot.
    EXPECT_EQ(activities->btnLaXiangDuiHuan->Position().y, activities->firstObjPos.y - activities->upDownDis);
    --pay.ljxfEndTime;
    EXPECT_FALSE(Offers("btnXiaoFeiFanLi"));
    // With the entry above gone, this button has to move into the first slot itself.
    EXPECT_EQ(activities->btnChengZhanJiJin->Position(), activities->firstObjPos);
}

TEST_F(RiChangPanelTest, TheCampWarOpensOnItsPresentPhase) {
    ZhenYingData& war = *Data().zhenYingModel->zhenYingData;
    Stage(599);
    activities->BtnClick(activities->btnZhenYingZhan);
    Frames(2);
    // Stage 599 only gives a tip and 600 opens, so this limit is inclusive, unlike the tile gates.
    EXPECT_EQ(Tips(), Tr("dishiyipi0125"));
    Stage(600);
    // Each phase keeps its last millisecond: exactly one day is still the first panel, one more
    // gives the second, which lasts through exactly four days.
    for (auto [elapsed, panel] : {std::pair{Day, PANEL_ID::ZhenYingZhanBaoMingPanel},
                                  {Day + 1, PANEL_ID::ZhenYingZhanHuiZhanMainPanel},
                                  {4 * Day, PANEL_ID::ZhenYingZhanHuiZhanMainPanel},
                                  {4 * Day + 1, PANEL_ID::ZhenYingZhanJueZhanMainPanel}}) {
        war.startTime = Data().GetServerTime() - elapsed;
        activities->BtnClick(activities->btnZhenYingZhan);
        EXPECT_TRUE(IsOpen(panel)) << elapsed;
        // The second and third rows expect the same panel, so one left open would let the third
        // pass without its click working.
        Panels().Destroy(panel);
    }
}

TEST_F(RiChangPanelTest, ALookAtTheSpecialOffersTakesTheirDotAwayForTheDay) {
    // The times lie one day back and five days ahead, so the present still falls between them
    // after next_day, and the dot's return comes from the new day alone.
    Server("set(state(RESPONSE_TEHUI_REWARD), {c = now() - DAY, d = now() + 5 * DAY})");
    ASSERT_TRUE(Offers("ptTeHui"));
    EXPECT_TRUE(Opens("btnTeHuiActive", PANEL_ID::TeHuiGiftPanel));
    // Looked up without Offers, so the dot must vanish with no further ShowView.
    EXPECT_FALSE(Find("ptTeHui"));
    Server("clock.next_day()");
    EXPECT_TRUE(Offers("ptTeHui"));
}

TEST_F(RiChangPanelTest, EachEntryShowsItsDot) {
    // Each row pairs a dot's node with its flag. The first seven share 1054, so only the flag
    // tells them apart.
    CheckDots(hub->GetNode(),
              {{"ptShouChong", &M::blShouChong, 1054},
               {"ptChongZhi", &M::blLeiChong, 1054},
               {"ptYueKa", &M::blYueKa, 1054},
               {"ptFanLi", &M::blFanLi, 1054},
               {"ptJiJin", &M::blJiJin, 1054},
               {"ptQianDao", &M::blQianDao, 1054},
               {"ptZhiChong", &M::blVip, 1054},
               {"ptZhanLing", &M::blZhanLing, 3006},
               {"ptActive15", &M::blActive15, 1082},
               {"ptActive30", &M::blActive30, 1140},
               {"ptActive7", &M::blActive7, 1083},
               {"ptBossHuoDong", &M::blHuoDongBoss, 1090},
               {"ptXinShouJingYan", &M::blXinShouJingYan, 1109},
               {"ptLaoQuReward", &M::blLaoQu, 1111},
               {"ptZhenYingZhan", &M::blZhenYingZhan, 1121},
               {"ptMoNiZhan", &M::blMoNiZhan, 1126},
               {"ptJiZi", &M::blJiZi, 1128},
               {"ptShuangMianBoss", &M::blShuangMianHuoDongBoss, 1130},
               {"ptXinYuan", &M::blXinYuan, 3005},
               {"ptFriend", &M::blFriend, 1026},
               {"ptEmail", &M::blYouXiang, 1050}},
              [&] { activities->EnterPanel(); });
}

TEST_F(RiChangPanelTest, MailLightsEachDotOnItsWayUntilItIsRead) {
    // Clears every flag through the type table, so no other lit flag can keep the outer dots on
    // and a newly added one is covered too.
    for (const Field& flag : TypeOf<M>().Table()->fields) flag.kind->write(flag.In(Dots()), false);
    Server("send_mail({'你好', 'Hello'}, {'你好', 'Hello'})");
    for (const char* dot : {"riChangPt", "ptHuoDong", "ptEmail"}) EXPECT_TRUE(Find(dot)) << dot;
    // Goes over all mails, not just the one sent, since any other could keep the dots lit.
    Server("for _, mail in ipairs(state(RESPONSE_EMAIL).emails) do mail.i = true end");
    for (const char* dot : {"riChangPt", "ptHuoDong", "ptEmail"}) EXPECT_FALSE(Find(dot)) << dot;
}
}
