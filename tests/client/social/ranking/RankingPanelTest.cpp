/*
 * Checks the ranking panels by the requests they send and the rows they show. Some tests keep the
 * server silent to look at requests alone; others call LetSandboxAnswer first, so that lists fill.
 * The panels share one rank model, so an answer meant for one of them also changes what the others
 * could read.
 */
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/social/ranking/RankTopCell.h"
#include "client/social/ranking/RankingBossBar.h"
#include "client/social/ranking/RankingPanel.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

class RankingPanelTest : public PlayerTest {};

TEST_F(RankingPanelTest, EachRankingKeepsItsScopeAndBand) {
    Ref<RankingPanel> panel = Open<RankingPanel>();
    // Type 3 is split into bands of ten levels and type 8 into bands of twenty. The lowest band
    // reads from 1 to the round number, so level 9 gives 1-10, but level 10 already belongs to
    // 10-19.
    const struct {
        int level, type;
        const char* band;
    } bands[] = {{9, 3, "1-10"}, {10, 3, "10-19"}, {19, 8, "1-20"}, {25, 8, "20-39"}};
    for (auto [level, type, band] : bands) {
        Data().roleVo->level = level;
        panel->ChangeRank(type);
        EXPECT_EQ(Shown("txtLevel0"), band);
    }
    Frames(2);
    // Drops the requests of the loop above, so that the five actions below match the five requests
    // expected.
    Sent();
    Tap("btnWorldOn");
    Tap("tabPower");
    Tap("tabBloodWar");
    panel->ChangeRank(7);
    Tap("btnWorldOn");
    EXPECT_EQ(Sent({"rankId", "rankType"}), "8 1; 3 2; 8 1; 7 2; 7 2");
}

TEST_F(RankingPanelTest, AListWhoseAnswerWasLostIsAskedForAfterARelink) {
    const std::pair<PANEL_ID, const char*> lists[] = {{PANEL_ID::RankingPanel, "RankingBar"},
                                                      {PANEL_ID::BossRankingPanel, "RankingBossBar"},
                                                      {PANEL_ID::ShuangMianBossRankingPanel, "RankingBossBar"},
                                                      {PANEL_ID::ZuDuiSearchPanel, "ZuDuiSearchBar"}};
    for (bool answered : {false, true}) {
        if (answered) LetSandboxAnswer();
        for (auto [panel, row] : lists) {
            Open<BasePanel>(panel);
            std::string asked = Sent();
            Frames(5);
            EXPECT_EQ(Count(row) > 1, answered) << row;
            Events().CallEvent(Opcodes::RESPONSE_STARTPACKET_END, {});
            // A relink makes other parts of the client ask as well, so only the end of what was
            // sent is compared. A list that has its rows must not ask again.
            EXPECT_EQ(Sent().ends_with(asked), !answered) << row;
            Panels().Destroy(panel);
            Frames(60);
        }
    }
}

TEST_F(RankingPanelTest, AnotherPanelsRankingIsNotShown) {
    LetSandboxAnswer();
    Open<RankingPanel>();
    Frames(5);
    const std::string own = Shown("barScroller");
    Send<RankPacket>(RankPacket::BOSS_HUODONG, RankPacket::RANKTYPE_ALL);
    Frames(5);
    // Proves that the foreign answer has arrived; without this, an unchanged list would prove
    // nothing.
    EXPECT_EQ(Data().rankModel->rankType, RankPacket::BOSS_HUODONG);
    EXPECT_EQ(Shown("barScroller"), own);
}

TEST_F(RankingPanelTest, BloodWarTeamsAreSecretUntilThursday) {
    LetSandboxAnswer();
    // Weekdays count from Sunday as 1, so this is Wednesday at 23:00, and the 7200 seconds added
    // below lead to Thursday at 01:00.
    Server("clock.set(clock.next{wday = 4, hour = 23})");
    Ref<RankingPanel> panel = Open<RankingPanel>();
    panel->ChangeRank(8);
    Tap("RankingXueZhanBar[1]");
    Tap("imgWenHao");
    EXPECT_EQ(Tips(), Tr("diqipi0033"));
    Server("clock.advance(7200)");
    panel->ChangeRank(8);
    Tap("RankingXueZhanBar[1]");
    // Opening the second row closes the first, so one group of heroes is left.
    Tap("RankingXueZhanBar[2]");
    EXPECT_EQ(Count("heroGroup"), 1);
}

TEST_F(RankingPanelTest, ALeadersFigureOpensHisRow) {
    LetSandboxAnswer();
    Ref<RankingPanel> panel = Open<RankingPanel>();
    Frames(5);
    Ref<RankVo> leader = Data().rankModel->ranks->First();
    Ref<RankTopCell> cell = Make<RankTopCell>(panel->GetNode(), {0, -400});
    cell->Create(leader);
    cell->BtnClick(cell->GetNode());
    EXPECT_EQ(Shown("RankTopInfoPanel/txtName"), leader->roleName);
}

TEST_F(RankingPanelTest, DamageIsAbbreviated) {
    // Digits are cut off, not rounded: 999,999 stays at 999.9K. A zero after the point is left
    // out, and T is used even for thousands of its own.
    const std::pair<int64_t, std::string> english[] = {{99'999, "99999"},
                                                       {999'999, "999.9K"},
                                                       {1'000'000, "1M"},
                                                       {179'990'000, "179.9M"},
                                                       {5'000'000'000'000'000, "5000T"}};
    for (const auto& [damage, text] : english) EXPECT_EQ(RankingBossBar::ZipNum(damage), text);

    GameMain::instance->nowLanguage = LanguageDefine::SimplifiedChinese;
    std::string small = Tr("dishiwupi0220"), large = Tr("dishiwupi0221");
    // The units are ten thousand and a hundred million. 123,456,789 is one large unit and 2345
    // small ones, and the last 6789 are dropped. In 100,009,999 the rest is less than one small
    // unit, so only the large one is named.
    const std::pair<int64_t, std::string> cases[] = {{99'999, "99999"},
                                                     {100'000, "10" + small},
                                                     {99'999'999, "9999" + small},
                                                     {100'009'999, "1" + large},
                                                     {123'456'789, "1" + large + "2345" + small},
                                                     {5'000'000'000'000, "50000" + large}};
    for (const auto& [damage, text] : cases) EXPECT_EQ(RankingBossBar::ZipNum(damage), text);
}
