/*
 * Runs the panels of the camp war against a set clock, a state that is edited directly and answers
 * that are fed in, and checks the texts shown, the windows open and the requests sent. A test
 * usually changes the state or the clock first, then raises an event or lets frames pass so that
 * the panels notice, and reads the result last. Opening hours decide which window stands, so
 * several tests move the clock across a limit. The final test has the server send whole fights and
 * follows their replays from round to round.
 */
#include "client/arena/formation/ZhenYingZhanBuZhenCell.h"
#include "client/battle/BattlePanel.h"
#include "client/battle/BattlePanel2.h"
#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/campwar/ZhenYingZhanBuZhenPanel.h"
#include "client/campwar/ZhenYingZhanShopPanel.h"
#include "client/campwar/ZhenYingZhanTaskPanel.h"
#include "client/campwar/comments/ZhenYingZhanDanMuManager.h"
#include "client/campwar/comments/ZhenYingZhanDanMuView.h"
#include "client/campwar/finals/Finals.h"
#include "client/campwar/finals/ZhenYingZhanJueZhanPanel.h"
#include "client/campwar/roads/ZhenYingZhanHuiZhanLogPanel.h"
#include "client/campwar/roads/ZhenYingZhanHuiZhanPanel.h"
#include "client/campwar/roads/ZhenYingZhanZhunBeiJuDianCell.h"
#include "client/campwar/roads/ZhenYingZhanZhunBeiPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticZhenYingZhanTaskPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/model/ShopDataVo.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/SelfScrollView.h"
#include "tests/PlayerTest.h"

namespace {
/// Day 2 at 18:00, signed up for the first camp.
class CampWarTest : public PlayerTest {
protected:
    CampWarTest() : PlayerTest("campwar-roads") {}

    Ref<ZhenYingZhanHuiZhanPanel> OpenBattlefield() { return Open<ZhenYingZhanHuiZhanPanel>(); }

    void Announce(int message) {
        Events().CallEvent(message, {});
        Frames(1);
    }

    // The log is sent whole each time, so fights is the total and not the increase. The marks ^1
    // and ^2 take the number and the attacker.
    void ReceiveLog(int fights, const std::string& attacker = "A") {
        std::vector<std::string> entries;
        for (int i = 0; i < fights; ++i)
            entries.push_back(FillMarks(R"({"a":^1,"b":"^2","c":"B","d":1,"e":2,"f":false,"g":3900000,"h":false,)"
                                        R"("i":80000001,"j":80000001})",
                                        {i, attacker}));
        Receive(Opcodes::RESPONSE_ZHENYINGZHEN_BATTLE_LOG, R"("als":[)" + Text::Join(entries, ",") + "]");
    }

    static std::string States(const RefList<ZhenYingZhanZhunBeiJuDianCell>& cells) {
        std::string states;
        for (const auto& cell : *cells) states += std::to_string(cell->state);
        return states;
    }
};
}

TEST_F(CampWarTest, TheLargerShareIsRoundedUp) {
    struct Case {
        int64_t first, second;
        const char* shares;
    };
    Ref<ZhenYingZhanHuiZhanPanel> field = OpenBattlefield();
    // Two of three is 66.7, shown as 67, and the other side gets the 33 that are left. Without
    // points both show 0 instead of dividing by zero, and the last case exceeds 32 bits.
    for (auto [first, second, shares] : {Case{0, 0, "0% 0%"},
                                         {1, 2, "33% 67%"},
                                         {2, 1, "67% 33%"},
                                         {5, 5, "50% 50%"},
                                         {1LL << 40, 3LL << 40, "25% 75%"}}) {
        CampWar::State()->road2Camp1JiFen = first;
        CampWar::State()->road2Camp2JiFen = second;
        Announce(1121);
        EXPECT_EQ(field->txtR2JiFen1->GetText() + " " + field->txtR2JiFen2->GetText(), shares);
    }
}

TEST_F(CampWarTest, OnlyTheBestSeeTheirPlaceAsANumber) {
    // The cases lie at the edges: 32 is still given as a number, 33 and 100 share one text, 300
    // has the next, and 301 reads like 0, with the text of the key passed in.
    const std::pair<int, std::string> cases[] = {{0, Tr("paihang0011")},   {32, "32"},
                                                 {33, Tr("dishipi0208")},  {100, Tr("dishipi0208")},
                                                 {300, Tr("dishipi0209")}, {301, Tr("paihang0011")}};
    for (const auto& [place, text] : cases) {
        Data().rankModel->meRank->rank = place;
        EXPECT_EQ(CampLook::OwnPlace("paihang0011"), text) << place;
    }
}

TEST_F(CampWarTest, StrongholdsFallByTheOtherCampsWinsAndAFullRoadIsRefused) {
    ZhenYingData& war = *CampWar::State();
    // A 3 marks a stronghold that has fallen. Camp 1 wins the first road twice and camp 2 once, so
    // camp 1 loses one there, 213, and camp 2 loses two, 133. Nobody has won on the second road,
    // and 221 has no 3.
    for (int winner : {war.camp1, war.camp1, war.camp2}) war.road1WinCamp->Add(winner);
    war.camp1Num = 100;
    war.camp1Road1Num = 50;
    // In single precision 53 / 100 is a little below 0.53, and times 100 it stays just under 53,
    // which is cut to 52.
    war.camp1Road2Num = 53;
    auto map = Open<ZhenYingZhanZhunBeiPanel>();
    Agree();
    EXPECT_EQ(States(map->cells1_1) + " " + States(map->cells1_2) + " " + States(map->cells2_1), "213 221 133");
    EXPECT_EQ(Shown("cells2_10/txtPercent"), "52%") << "the quotient comes first, in single precision";
    Sent();
    Tap("cells1_11/btnBuShu");
    EXPECT_EQ(Tips(), Tr("dishipi0221"));
    EXPECT_EQ(Sent(), "");
}

TEST_F(CampWarTest, TheSignUpGivesWayToTheHubWhenItsDayEnds) {
    Data().SetServerTime(CampWar::Midnight(2) - 3000);
    Open<BasePanel>(PANEL_ID::ZhenYingZhanBaoMingPanel);
    EXPECT_TRUE(Shown("txtTime").starts_with("0:00:0"));
    ZhenYingZhanBuZhenPanel::OpenAt(ZhenYingZhanBuZhenPanel::WithHeroes);
    Announce(1121);
    // The clock reaches midnight before the news comes; both the window and the editor opened
    // after it have to close.
    Data().SetServerTime(CampWar::Midnight(2));
    Announce(1121);  // the server's news of the second day
    Frames(300);
    EXPECT_FALSE(IsOpen(PANEL_ID::ZhenYingZhanBaoMingPanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::ZhenYingZhanBuZhenPanel)) << "nobody can sign up with these teams now";
    EXPECT_TRUE(IsOpen(PANEL_ID::ZhenYingZhanHuiZhanMainPanel));
}

TEST_F(CampWarTest, TheRoadsHubIsMarkedDuringTheFightsAndStaysPastTheirLastMidnight) {
    Open<BasePanel>(PANEL_ID::ZhenYingZhanHuiZhanMainPanel);
    // The mark covers the hour from 20:00 up to, but not including, 21:00.
    for (auto [hour, fights] : {std::pair{19, false}, {20, true}, {21, false}}) {
        Data().SetServerTime(CampWar::Midnight(2) + hour * ServerTime::Hour);
        Frames(2);
        EXPECT_EQ(static_cast<bool>(Find("battlePoint")), fights) << hour;
    }
    // One millisecond into day 5: a hub that is open is not exchanged for that of the finals.
    Data().SetServerTime(CampWar::Midnight(5) + 1);
    Frames(60);
    EXPECT_TRUE(IsOpen(PANEL_ID::ZhenYingZhanHuiZhanMainPanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::ZhenYingZhanJueZhanMainPanel));
}

TEST_F(CampWarTest, AMapOpenedTooLateGivesWayToTheBattlefield) {
    Data().SetServerTime(CampWar::Midnight(2) + 20 * ServerTime::Hour);
    Open<ZhenYingZhanZhunBeiPanel>();
    EXPECT_FALSE(IsOpen(PANEL_ID::ZhenYingZhanZhunBeiPanel));
    EXPECT_TRUE(IsOpen(PANEL_ID::ZhenYingZhanHuiZhanPanel));
}

TEST_F(CampWarTest, CommentsRepeatBetweenMilestonesAndShowNamesLiterally) {
    auto queue = OpenBattlefield()->objDanMuContainer->Get<ZhenYingZhanDanMuManager>();
    Receive(Opcodes::RESPONSE_ZHENYINGZHEN_DANMU,
            R"("als":[{"a":"[ff0000]^2","b":"x","c":1,"d":3,"e":false},{"a":"B","b":"x","c":1,"d":4,"e":false},)"
            R"({"a":"x","b":"x","c":1,"d":10,"e":true},{"a":"x","b":"C","c":2,"d":5,"e":false}])");
    // Two of the four comments make the three texts: the one with 3 is queued twice and the one
    // with 5 once, while the one with 4 and the one whose e is true add nothing.
    ASSERT_EQ(queue->list->Count(), 3);
    EXPECT_EQ(queue->list->At(1), queue->list->At(0));
    EXPECT_EQ(queue->list->At(2), Tr("dishipi0481", "C", 5));
    Frames(150);
    // Neither the colour tag nor the ^2 in the name may be taken as markup or as a mark to fill
    // in.
    EXPECT_TRUE(Shown("ZhenYingZhanDanMuCell[1]").starts_with("[ff0000]^2 has 3"));
}

TEST_F(CampWarTest, CommentsTakeTheEmptiestLaneAndLeaveNothingBehind) {
    Ref<ZhenYingZhanDanMuView> view = OpenBattlefield()->GetNode()->GetBelow<ZhenYingZhanDanMuView>()->First();
    auto counts = [&view] {
        std::string digits;
        for (int texts : *view->lines) digits += std::to_string(texts);
        return digits;
    };
    // The emptiest lane takes the next text, the first of them when several are equal, so the
    // fifth text goes back to the first lane.
    for (const char* expected : {"1000", "1100", "1110", "1111", "2111"}) {
        Events().CallEvent(GameEventTypeDefine::ShowDanMu, std::string("Hurrah"));
        EXPECT_EQ(counts(), expected);
    }
    auto texts = view->GetNode()->GetBelow<ZhenYingZhanDanMuCell>();
    // The first and the fifth text share a lane: the later one has to start beyond the right end
    // of the earlier.
    EXPECT_GT(texts->Last()->GetNode()->Position().x,
              texts->First()->GetNode()->Position().x + texts->First()->txtDesc->PrintedSize().x);
    Frames(700);
    EXPECT_EQ(counts(), "0000");
    EXPECT_EQ(view->GetNode()->ChildCount(), 0);
}

TEST_F(CampWarTest, TheLogFollowsItsEndOnlyForAReaderWhoIsThere) {
    Ref<SelfScrollView> list = Open<ZhenYingZhanHuiZhanLogPanel>()->scrollView;
    ReceiveLog(50, "[00ff00]^3");
    // This is the last of 50 rows, so the list has moved to its end. 3900000 milliseconds are
    // 1:05, shown eight hours ahead as 9:05, and the ^3 in the name stays as it is.
    EXPECT_EQ(Shown("bar49/txtLog"), "9:05 [00ff00]^3 beat B, streak 2");
    ReceiveLog(80);
    EXPECT_EQ(list->endIndex, 80);
    // The reader leaves the end. New fights must then not move the list, and row 25 must still be
    // drawn.
    list->MoveToIndex(20);
    Frames(2);
    float place = list->dragObject->Position().y;
    ReceiveLog(100);
    EXPECT_EQ(list->dragObject->Position().y, place);
    EXPECT_TRUE(Find("bar25"));
}

TEST_F(CampWarTest, AResultIsPolledFromItsMatchOnUntilItIsKnown) {
    Ref<ZhenYingBiWuVo> match = New<ZhenYingBiWuVo>(), bye = New<ZhenYingBiWuVo>();
    match->rank = 40;
    bye->rank = 41;
    match->roleId1 = bye->roleId1 = "1";
    match->roleId2 = "2";
    for (const auto& one : {match, bye}) Data().zhenYingModel->biwuList->Add(one);
    Open<ZhenYingZhanJueZhanPanel>();
    Sent();
    auto sentAt = [this](int seconds) {
        Data().SetServerTime(Finals::Moment(40, Finals::Fought) + seconds * 1000);
        Frames(10);
        return Sent({"operate", "rank"});
    };
    // The first poll is out by second 2; at 5 that is three seconds ago and nothing is sent, at 7
    // it is five and the next one goes out. Match 41 has no second player and is not asked about.
    EXPECT_EQ(sentAt(0), "");
    EXPECT_EQ(sentAt(2), "4 40");
    EXPECT_EQ(sentAt(5), "");
    EXPECT_EQ(sentAt(7), "4 40");
    EXPECT_EQ(sentAt(600), "4 40") << "missed polls are not made up for";
    match->winId = "2";
    Announce(1120);
    EXPECT_EQ(sentAt(700), "");
}

TEST_F(CampWarTest, TheWindowOfBetsIsAsHighAsItsMails) {
    Panels().Create(PANEL_ID::ZhenYingZhanYaZhuInfoPanel);
    Frames(2);
    auto receive = [this](int mails) {
        std::vector<std::string> entries;
        for (int i = 0; i < mails; ++i)
            entries.push_back(
                FillMarks(R"({"a":^1,"b":1,"c":"","d":"","e":"3|0|6","f":0,"g":false,"h":"","i":false})", {i + 1}));
        Receive(Opcodes::RESPONSE_ZHENYINGZHAN_EMAIL,
                R"("operate":1,"rmb":0,"emails":[)" + Text::Join(entries, ",") + "]");
        Frames(1);
    };
    Ref<Widget> face = Find("ZhenYingZhanYaZhuInfoPanel/face")->Get<Widget>();
    receive(0);
    const int empty = face->Height();
    receive(3);
    const int three = face->Height();
    EXPECT_GT(three, empty) << "three mails are higher than the sign in their place";
    receive(8);
    EXPECT_GT(face->Height(), three + 250);
    EXPECT_TRUE(Find("ZhenYingZhanYaZhuInfoPanel/bar2"));
}

TEST_F(CampWarTest, AHeroWhoIsGoneKeepsHisSlotButIsNotSaved) {
    CampWar::State()->day = CampWar::SignUpDay;
    // The first team names 999999, a hero the player no longer has. His slot keeps an icon, yet
    // the save writes 0 for him.
    Receive(Opcodes::RESPONSE_ZHENYINGZHAN_BUZHEN,
            R"("a":[999999],"b":[],"c":[],"d":0,"e":0,"f":0,"g":[80600001],"h":[],"i":[])");
    Open<ZhenYingZhanBuZhenPanel>();
    Frames(30);
    EXPECT_TRUE(Find("herosShouFa0/icon"));
    Tap("btnSave");
    // Drops what was sent before the consent, so the teams read below belong to the request that
    // follows it.
    Sent();
    Agree();
    EXPECT_EQ(Sent({"duiwu1", "duiwu3"}), "[0,0,0,0,0,0] [0,0,0,0,0,0]");
}

TEST_F(CampWarTest, TheSavedTeamsEndTheSignUpAndARefusalLeavesItOpen) {
    CampWar::State()->day = CampWar::SignUpDay;
    Open<ZhenYingZhanBuZhenPanel>();
    Frames(30);
    auto save = [this] {
        Tap("ZhenYingZhanBuZhenPanel/btnSave");
        Agree();
        Tips();
    };
    const std::string teams = R"("a":[],"b":[],"c":[],"d":0,"e":0,"f":0,"g":[],"h":[],"i":[])";
    save();
    // The refusal ends the waiting for the save, so an answer with teams that comes later must not
    // close the window. After the second save the same answer does.
    Refuse(Opcodes::REQUEST_ZHENYINGZHAN_BUZHEN);
    Receive(Opcodes::RESPONSE_ZHENYINGZHAN_BUZHEN, teams);
    EXPECT_TRUE(IsOpen(PANEL_ID::ZhenYingZhanBuZhenPanel));
    Frames(200);
    save();
    Receive(Opcodes::RESPONSE_ZHENYINGZHAN_BUZHEN, teams);
    EXPECT_FALSE(IsOpen(PANEL_ID::ZhenYingZhanBuZhenPanel));
    EXPECT_EQ(Tips(), Tr("dishiyipi0076"));
}

TEST_F(CampWarTest, ARefusedOrderOfTheTeamsIsTakenBack) {
    auto panel = Open<ZhenYingZhanBuZhenPanel>();
    Ref<HeroVo> first = panel->herosShouFa->First()->nowHero;
    Tap("btnBottom");
    // The new order shows before the server has answered, so a refusal has to put the old one
    // back.
    EXPECT_NE(panel->herosShouFa->First()->nowHero, first);
    Refuse(Opcodes::REQUEST_ZHENYINGZHAN_BIWU);
    EXPECT_EQ(panel->herosShouFa->First()->nowHero, first);
}

TEST_F(CampWarTest, GoodsWithoutARowAreSkipped) {
    Ref<List<int>> goods = Data().shopDataVo->zyYouXianShop;
    int known = goods->First();
    goods->Clear();
    // The unknown id lies between two known ones, so skipping it must not end the list; an id
    // given twice is offered twice.
    for (int id : {known, 987654, known}) goods->Add(id);
    Open<ZhenYingZhanShopPanel>();
    EXPECT_EQ(Count("ZhenYingZhanShopPanel/btnBuy"), 2);
}

TEST_F(CampWarTest, TasksAreOrderedByTheirStateAndClaimedOnce) {
    RefList<StaticZhenYingZhanTaskVo> rows = Tables().staticZhenYingZhanTaskPool->datapool;
    while (rows->Count() > 4) rows->RemoveAt(4);
    rows->At(2)->reward = "1|0|1#3|0|1#4|0|1#19|0|1#40|0|1";
    Receive(Opcodes::RESPONSE_ZHENYINGZHEN_TASK,
            R"("als":[{"a":1,"b":1,"c":0,"d":true},{"a":2,"b":0,"c":0,"d":false},{"a":3,"b":5,"c":0,"d":false}])");
    Open<ZhenYingZhanTaskPanel>();
    std::string order;
    // Opening the panel sorts the rows of the pool itself, so the order is read from there. Task
    // 1, whose d is true, comes last; task 3 is the second row, bar1, and can be claimed.
    for (const auto& row : *rows) order += std::to_string(row->id);
    EXPECT_EQ(order, "4321");
    Sent();
    Tap("bar1/btnLingQu");
    Tap("bar1/btnLingQu");
    EXPECT_EQ(Sent(), "REQUEST_ZHENYINGZHEN_TASK operate=2 id=3");
}

TEST_F(CampWarTest, AReplayStaysWithItsFight) {
    OpenBattlefield();
    // Players first and first + 1 fight, so fights 1 and 3 show different names in the result, by
    // which a replay is told apart.
    auto sendFight = [this](int first) {
        Server(
            FillMarks("local all = cast.all() camp_war.send_fight{seed = 1, winner = 1, players = {all[^1], all[^2]}}",
                      {first, first + 1}));
        Frames(2);
    };
    auto round = [] { return IsOpen(PANEL_ID::BattlePanel2) ? Shown("BattlePanel2/txtRound") : ""; };
    auto endBattle = [] {
        Panels().GetPanelById(PANEL_ID::BattlePanel2)->Get<BattlePanel2>()->battlePanel->TiaoGuo();
        return Shown("ZhenYingZhanResultPanel/txtName1");
    };
    auto closeResult = [this] {
        Tap("ZhenYingZhanResultPanel/btnOK");
        Frames(60);
    };
    sendFight(1);
    std::string fighter = endBattle();
    sendFight(3);
    // The second fight arrived before the replays of the first were over; neither it nor the lost
    // model entry may change what the next rounds show.
    Data().zhenYingModel->zhenYingBattle = nullptr;  // a new link forgets it
    closeResult();
    EXPECT_EQ(round(), Tr("dishiwupi0004", 2));
    EXPECT_EQ(endBattle(), fighter);
    closeResult();
    EXPECT_EQ(endBattle(), fighter);
    closeResult();
    EXPECT_EQ(round(), "") << "there are three";

    sendFight(3);
    EXPECT_NE(endBattle(), fighter);
    // Leaving while the result is open must keep the next round from opening later.
    Panels().ClearMainUpPanel(0);  // the player goes elsewhere
    Frames(60);
    EXPECT_EQ(round(), "");

    OpenBattlefield();
    sendFight(1);
    // Here the battle is destroyed from outside before it has ended, and it must not come back
    // either.
    Panels().Destroy(PANEL_ID::BattlePanel2);  // another battle needs the screen
    Frames(60);
    EXPECT_EQ(round(), "");
}
