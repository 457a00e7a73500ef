/*
 * Checks when gift packs are requested, shown and ended. The server's message sorts running packs
 * with their start times into families, while battles, the calendar and wishes lead to requests
 * for new ones. A pack's end is its start in milliseconds plus the table's duration, which is in
 * seconds. Tests set the clock through Now() and read the requests back through Asked().
 */
#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticXinYuanHeroPool.h"
#include "client/core/localStorage.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/FubenModel.h"
#include "client/model/PayModel.h"
#include "client/model/XinYuanModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/ModelTest.h"

namespace {
const int64_t DAY = 24 * 3600 * 1000;
const int64_t SUNDAY = 1600560000000;  // 2020-09-20 00:00 in UTC, a morning in UTC+8

class ChuFaLiBaoModelTest : public ModelTest {
public:
    ChuFaLiBaoModelTest() : packs(*data->chuFaLiBaoModel) {
        // Fills only the columns the tests use. Hours go in as seconds, so 2 becomes 7200.
        auto row = [](int id, const char* trigger, int product, int hours, bool chufa = false) {
            return Line(8, {{0, std::to_string(id)},
                            {1, trigger},
                            {2, std::to_string(product)},
                            {3, std::to_string(hours * 3600)},
                            {7, chufa ? "1" : "0"}});
        };
        tables->staticChuFaLiBaoPool = Filled<StaticChuFaLiBaoPool>(
            {row(1, "1|30", 501, 2, true), row(2, "5|30", 502, 2, true), row(3, "14|30", 503, 2, true),
             row(4, "1|1", 504, 2), row(167, "30|0", 505, 2), row(1001, "14|0", 10012, 1), row(1006, "15|0", 506, 1),
             row(1007, "17|0", 507, 1), row(1008, "17|0", 508, 1), row(1009, "18|0", 509, 1), row(1017, "19|0", 517, 1),
             row(60, "21|0", 1, 1), row(61, "20|0", 1, 1)});
        Now(SUNDAY);
    }
    /// The packs that were asked for since the last question.
    std::string Asked() {
        std::string ids;
        for (const Ref<Json>& request : SentRequests()) {
            EXPECT_EQ(request->Int("pktId"), Opcodes::REQUEST_CHUFALIBAO);
            ids += std::to_string(request->Int("id")) + " ";
        }
        return ids;
    }
    // Bound once to the model that exists at construction; it goes stale if a test makes data
    // replace that model.
    ChuFaLiBaoModel& packs;
};
}

TEST_F(ChuFaLiBaoModelTest, TheServersPacksGoToTheirFamilies) {
    // Seven ids but six starts, matched by position: 1001 gets 3, 1017 gets 5, 5 gets 6, and 1018
    // is left without one and is not taken.
    Receive(Opcodes::RESPONSE_CHUFALIBAO,
            R"("a":[999,1000,1001,1025,1017,5,1018],"b":[1,2,3,4,5,6],"c":10,"d":20,"e":60)");
    EXPECT_EQ(packs.progressingIDs->Count(), 2);
    EXPECT_EQ(packs.startTimes->At(1), 6);
    EXPECT_EQ(packs.zhengyiIDs->First(), 1001);
    EXPECT_EQ(packs.zhengYiStartTimes->First(), 3);
    EXPECT_EQ(packs.ssLiBaoStartTimes->First(), 5);
    EXPECT_EQ(packs.ssSuiJiLiBaoIds->Count(), 0) << "it came without its time";
    EXPECT_EQ(packs.GetHuoDongPanelId(), PANEL_ID::HuoDongShenQiLiBaoPanel);
    // Empty lists clear the running packs, while the missing d leaves the event's end time as it
    // was.
    Receive(Opcodes::RESPONSE_CHUFALIBAO, R"("a":[],"b":[])");
    EXPECT_EQ(packs.progressingIDs->Count(), 0);
    EXPECT_EQ(packs.libaoEndTime, 20);
    packs.libaoId = 61;
    EXPECT_EQ(packs.GetHuoDongPanelId(), PANEL_ID::HuoDongHuoBanLiBaoPanel);
}

TEST_F(ChuFaLiBaoModelTest, BattlesStartPacksOnce) {
    const struct {
        int battle, stage, goldLevel;
        const char* asked;
    } CASES[] = {
        {1, 16, 0, ""},     {1, 30, 0, "1011 1012 1013 1014 1015 1016 1017 "},
        {1, 31, 0, "1 3 "}, {1, 31, 0, ""},
        {2, 31, 29, ""},    {2, 31, 30, "2 "},
        {3, 99, 99, ""},    {1, 40, 0, "1018 1019 1020 1021 1022 1023 1024 "},
    };
    // The cases build on each other. Pack 1, with the trigger 1|30, is asked for at stage 31 and
    // not at 30, while pack 2 goes by the gold level and is asked for at 30 itself. Repeating
    // stage 31 asks for nothing.
    for (const auto& c : CASES) {
        data->fubenModel->guajiLevel = c.stage;
        data->fubenHuoDongModel->jinbiLevel = c.goldLevel;
        packs.CheckNormal(c.battle);
        EXPECT_EQ(Asked(), c.asked) << c.battle << " " << c.stage;
    }
    EXPECT_FALSE(packs.showChuFaLiBaoPanel);
    EXPECT_TRUE(packs.showZhengYiLiBaoPanel);
    EXPECT_TRUE(packs.showSSLiBao);
}

TEST_F(ChuFaLiBaoModelTest, WeeklyPacksShowOnSundays) {
    std::vector<Value>& refreshed = Listen(Opcodes::RESPONSE_CHUFALIBAO);
    const std::string place = "7annshowMeiZhouLiBao";
    EXPECT_FALSE(packs.CheckMeiZhou());  // the awakening pack comes first
    packs.juexingIDs->Add(1006);
    // Pack 1006 lasts one hour, so it ends exactly at SUNDAY and still counts as running at that
    // moment; a minute later it no longer does.
    packs.juexingStartTimes->Add(SUNDAY - 3600 * 1000);
    EXPECT_FALSE(packs.CheckMeiZhou());  // it still runs
    Now(SUNDAY + 60000);
    EXPECT_TRUE(packs.CheckMeiZhou());
    EXPECT_EQ(Asked(), "1007 1008 ");
    EXPECT_TRUE(refreshed.empty());

    // With a weekly pack running, a true result raises the event on the client itself, hence the
    // three events counted at the end for the three true cases.
    packs.meizhouIDs->Add(1007);
    const struct {
        int64_t now, shown;
        bool shows;
    } CASES[] = {
        {SUNDAY + 60000, SUNDAY, false},
        {SUNDAY + 60000, SUNDAY - 7 * DAY, true},
        {SUNDAY - 14 * DAY, SUNDAY - 21 * DAY, true},  // in the month before
        {SUNDAY - 1 * DAY, 0, false},                  // a Saturday
        {SUNDAY + 15 * 3600 * 1000, 0, true},
        {SUNDAY + 16 * 3600 * 1000, 0, false},  // Monday in the game's home
    };
    for (const auto& c : CASES) {
        Now(c.now);
        // The key holds when the pack was last shown, in milliseconds, and empty text stands for
        // not yet.
        localStorage::setItem(place, c.shown ? std::to_string(c.shown) : "");
        EXPECT_EQ(packs.CheckMeiZhou(), c.shows) << c.now << " " << c.shown;
    }
    EXPECT_EQ(refreshed.size(), 3u);
}

TEST_F(ChuFaLiBaoModelTest, TheEventPackShowsOnceForEachEvent) {
    packs.libaoStartTime = SUNDAY - DAY;
    packs.libaoEndTime = SUNDAY + DAY;
    data->fubenModel->guajiLevel = 204;
    EXPECT_FALSE(packs.CheckHuoDongLiBao());
    data->zhuanShenModel->zhuanshen = 1;
    EXPECT_TRUE(packs.CheckHuoDongLiBao());
    EXPECT_TRUE(packs.showHuoDongLiBaoPanel);
    EXPECT_FALSE(packs.CheckHuoDongLiBao());
    EXPECT_FALSE(packs.showHuoDongLiBaoPanel);
    // The start has to lie before now, so equality fails and one millisecond earlier passes. The
    // changed start also makes it a new event, otherwise the earlier showing would block it.
    packs.libaoStartTime = SUNDAY;
    EXPECT_FALSE(packs.CheckHuoDongLiBao());  // from the next moment on
    packs.libaoStartTime = SUNDAY - 1;
    EXPECT_TRUE(packs.CheckHuoDongLiBao());
}

TEST_F(ChuFaLiBaoModelTest, PacksEndWhenTheyRunOutOrAreBought) {
    const int64_t hour = 3600 * 1000;
    // Pack 1 started one of its two hours ago and runs; pack 2 has used up both. 1001 has one
    // second left, which gives SUNDAY + 1000, and 1017 its whole hour.
    Receive(Opcodes::RESPONSE_CHUFALIBAO, "\"a\":[1,2,999,1001,1009,1017],\"b\":[" + std::to_string(SUNDAY - hour) +
                                              "," + std::to_string(SUNDAY - 2 * hour) + ",1," +
                                              std::to_string(SUNDAY - hour + 1000) + "," + std::to_string(SUNDAY) +
                                              "," + std::to_string(SUNDAY) + "]");
    Ref<List<int>> bought = data->payModel->allPays;
    EXPECT_EQ(packs.GetShowLiBaoId(), 1);
    EXPECT_EQ(packs.GetZhengYiLiBaoTime(), SUNDAY + 1000);
    EXPECT_EQ(packs.GetSSLiBaoTime(), SUNDAY + hour);
    EXPECT_EQ(packs.GetShenQiLiBaoTime(), 0);
    // 501, 517 and 10012 are the table's products of packs 1, 1017 and 1001 and end them. Pack
    // 1009 survives 10099 and ends only when 10100 is there too.
    for (int product : {501, 517, 10012, 10099}) bought->Add(product);
    EXPECT_EQ(packs.GetShowLiBaoId(), -1);
    EXPECT_EQ(packs.GetZhengYiLiBaoTime(), 0);
    EXPECT_EQ(packs.GetSSLiBaoTime(), 0);
    EXPECT_EQ(packs.GetZhuangBeiLiBaoTime(), SUNDAY + hour);
    bought->Add(10100);
    EXPECT_EQ(packs.GetZhuangBeiLiBaoTime(), 0);
}

TEST_F(ChuFaLiBaoModelTest, WishesStartTheNextPack) {
    // Row 4 lists heroes 11, 12 and 13, so 12 counts as natural and 14 does not.
    tables->staticXinYuanHeroPool = Filled<StaticXinYuanHeroPool>({"4,11,12,13"});
    XinYuanModel& wish = *data->xinYuanModel;
    Receive(Opcodes::RESPONSE_XINYUAN, R"("a":1,"b":2,"c":12,"d":4,"e":0,"f":true,"g":0)");
    EXPECT_TRUE(wish.IFHeroIdNatural());
    Receive(Opcodes::RESPONSE_XINYUAN, R"("a":1,"b":2,"c":14,"d":5,"e":0,"f":true,"g":0)");
    EXPECT_EQ(wish.heroIds->Count(), 3);
    EXPECT_FALSE(wish.IFHeroIdNatural());

    wish.ChuFaXinYuanLiBao();
    EXPECT_EQ(Asked(), "167 ");
    // With 167 running, the next wish asks for the following id, 168, which needs no row in this
    // table.
    packs.progressingIDs->Add(167);
    packs.startTimes->Add(SUNDAY);
    wish.ChuFaXinYuanLiBao();
    EXPECT_EQ(Asked(), "168 ");
}
