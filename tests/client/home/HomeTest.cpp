/*
 * Plays the home screens against a scripted server and checks what the client asks for, shows and
 * takes back. Tests alter the home record in Lua through Change, act by taps and read the requests
 * with Sent, which also clears them. The same record answers requests and brings unrelated news,
 * so several cases change a mere own.y to prove that the client does not take it for its answer.
 * Refuse gives the other outcome, after which the client must undo what it showed early.
 */
#include "client/home/Home.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/home/JiaYuanPanel.h"
#include "client/home/decoration/JiaYuanMovableCell.h"
#include "client/home/decoration/JiaYuanZhuangBanStage.h"
#include "client/home/decoration/Map.h"
#include "client/home/farm/JiaYuanFarmPanel.h"
#include "client/home/house/JiaYuanHeroCell.h"
#include "client/home/house/JiaYuanHeroTalkController.h"
#include "client/home/house/JiaYuanHeroWalkController.h"
#include "client/home/house/JiaYuanHousePanel.h"
#include "client/home/pet/JiaYuanPetRenamePanel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "engine/ui/TouchArea.h"
#include "tests/PlayerTest.h"

/// A home with residents, crops in every state and the items of two visitors.
class HomeTest : public PlayerTest {
public:
    HomeTest() : PlayerTest("homely") { Sent(); }

    /// The server changes the record, `own`, and sends it.
    void Change(const std::string& lua) {
        // An empty script sends the record unchanged, which makes the client read it anew.
        Server("local own = state(RESPONSE_JIAYUAN) " + lua + " send(RESPONSE_JIAYUAN)");
        Frames(2);
    }
    template <class P>
    Ref<P> Enter(PANEL_ID id) {
        Ref<P> panel = Open<P>(id);
        panel->Create(Home::OWN);
        Frames(2);
        return panel;
    }
    std::string Requests() { return Sent({"operate", "param", "index"}); }
};

TEST_F(HomeTest, ATargetRefreshPaysOnlyAfterItsOwnAnswer) {
    Ref<JiaYuanFarmPanel> farm = Open<JiaYuanFarmPanel>();
    Tap("wanted/items5");
    Tap("btnShuaXin");
    // Neither of these two records touches own.i, so neither may count as the answer; one request
    // is expected in all.
    Change("own.y = 38");  // a like while the crops are shuffled
    Seconds(0.5f);
    Change("own.y = 39");  // and one before the answer
    Seconds(0.5f);
    EXPECT_EQ(Requests(), "2 3 0");
    Change("own.i = 1");  // the same crop again
    Seconds(0.5f);
    EXPECT_EQ(Requests(), "2 3 0");
    Change("own.i = 2 own.g[4] = '3|0|9'");
    Seconds(0.5f);
    EXPECT_EQ(Requests(), "2 4 0");
    // The values 1 and 2 in own.i each let out one more request; 100 ends the run with its two
    // tips and takes the mask away.
    Change("own.i = 100");
    EXPECT_EQ(Tips(), Tr("dishipi0053") + "; " + Tr("dishipi0054"));
    EXPECT_FALSE(farm->mask->Active());
}

TEST_F(HomeTest, ARefusalOrSilenceEndsTheTargetRefresh) {
    Ref<JiaYuanFarmPanel> farm = Open<JiaYuanFarmPanel>();
    // A refusal ends the refresh with a tip, silence ends it within nine seconds and without one.
    // The button must work again in the second pass.
    for (bool refused : {true, false}) {
        Tap("btnShuaXin");
        Seconds(0.5f);
        EXPECT_TRUE(farm->mask->Active());
        if (refused) Refuse(Opcodes::REQUEST_JIAYUAN);
        else Seconds(9);
        EXPECT_FALSE(farm->mask->Active());
        EXPECT_EQ(Requests(), "2 4 0");
        EXPECT_EQ(Tips(), refused ? "No." : "");
    }
}

TEST_F(HomeTest, TheHarvestGrowsWhileItWaits) {
    Open<JiaYuanFarmPanel>();
    for (auto [minutes, total, extra] : {std::array{30, 104, 4}, {20 * 60, 200, 100}}) {
        // The crop of 100 has been ripe for so many minutes. Half an hour adds 4 and twenty hours
        // add 100, which makes 104 and 200.
        Change("own.g[1] = '1|0|100' own.h[1] = now() - " + std::to_string(minutes) + " * MINUTE");
        Tap("farmCells0/btnShouHuo");
        // The blank at the end keeps 4 from matching the start of 40.
        std::string told = "x" + std::to_string(total) + ", of which " + std::to_string(extra) + " ";
        EXPECT_NE(Question().find(told), std::string::npos) << Question();
        Decline();
    }
}

TEST_F(HomeTest, FieldsThatTheRecordLacksLookLocked) {
    // The lists hold 3, 0 and 2 entries; yard and farm must not read past the end of the short
    // ones.
    Change("own.f, own.g, own.h = {3, 99, 3}, {}, {0, 0}");
    Enter<JiaYuanPanel>(PANEL_ID::JiaYuanPanel);
    Open<JiaYuanFarmPanel>();
    EXPECT_EQ(Count("txtOpen"), 5);
}

TEST_F(HomeTest, AVisitWaitsForTheOtherHome) {
    const std::string other = Server("return set(home.bare('7'), {pd = RESPONSE_JIAYUAN, roleName = 'Finn'})");
    const std::string answer = other[0] == '[' ? other.substr(1, other.size() - 2) : other;
    Open<BasePanel>(PANEL_ID::JiaYuanFriendPanel);
    Tap("btnVisit");
    // This packet ends the visit, so the record that comes after it must open nothing.
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":26,"b":4,"c":"","d":290)");
    Receive(answer);
    EXPECT_FALSE(IsOpen(PANEL_ID::JiaYuanPanel1));

    Tap("btnVisit");
    // The player's own record has the same opcode as that of the home he visits, and the event
    // below carries no record at all; neither may open the panel.
    Change("own.y = 38");
    Events().CallEvent(Opcodes::RESPONSE_JIAYUAN, Value());
    EXPECT_FALSE(IsOpen(PANEL_ID::JiaYuanPanel1));
    Receive(answer);
    EXPECT_EQ(Shown("JiaYuanPanel1/txtName"), Tr("dishiyipi0067", "Finn"));
}

TEST_F(HomeTest, ARefusedPlotIsNotShownAsBought) {
    Change("own.a = 0");
    Open<BasePanel>(PANEL_ID::JiaYuanStreetPanel);
    Receive(Opcodes::RESPONSE_JIEQU, R"("a":2,"b":3,"c":"203","roles":[])");
    Sent();
    Tap("streetCell3");
    Tap("btnOK");
    Tap("btnOK");
    EXPECT_EQ(Sent({"operate", "jieIndex", "quIndex", "pos", "buyType"}), "2 2 3 3 1");
    // own.a is still 0 here, so the record proves no purchase; the home may open once it is set.
    Change("own.y = 38");
    EXPECT_EQ(Tips(), "");
    EXPECT_FALSE(IsOpen(PANEL_ID::JiaYuanPanel));
    Change("own.a = 2");
    EXPECT_TRUE(IsOpen(PANEL_ID::JiaYuanPanel));
}

TEST_F(HomeTest, ItemsOfVisitorsGoEachAtItsOwnTime) {
    // One item turns a day old in 3 seconds, the other in 6. After the first wait of 3.2 seconds
    // just one is due, after 6.4 the second, so each wait brings one request.
    Change(
        "set(own, lists('F G H I J K')) "
        "home.add_item(own, 'Ann', 57000001, 8, 20, now() - DAY + 3000) "
        "home.add_item(own, 'Ben', 57000001, 8, 22, now() - DAY + 6000)");
    Data().roleVo->roleName = "Renamed";
    Enter<JiaYuanPanel>(PANEL_ID::JiaYuanPanel);
    Enter<JiaYuanHousePanel>(PANEL_ID::JiaYuanHousePanel);  // they are not in here
    EXPECT_EQ(Sent(), "");
    for (const char* request : {"15 8 20", "15 8 22"}) {
        Seconds(3.2f);
        EXPECT_EQ(Sent({"operate", "x", "y"}), request);
    }
}

TEST_F(HomeTest, AVisitorIsAnnouncedOnceAndOnlyWhileHisItemStands) {
    Enter<JiaYuanPanel>(PANEL_ID::JiaYuanPanel);
    EXPECT_EQ(Panels().paoMaDengList->Count(), 1);
    Data().jiaYuanModel->InitReadLog();  // as after a restart
    Change("own.y = 38");
    EXPECT_EQ(Panels().paoMaDengList->Count(), 1);
}

TEST_F(HomeTest, OnlyAWorkerWhoIsGoneIsDismissedAndOnlyOnce) {
    Ref<HeroVo> assistant = New<HeroVo>();
    assistant->index = 9001;
    assistant->templateId = 80500001;
    Ref<ZhuZhanVo> assists = New<ZhuZhanVo>();
    assists->heros->Add(assistant);
    Data().zhuzhanModel->zuzhanHeros->Add(assists);
    // Worker 9001 is known as an assistant, while no hero here is 9002. The first therefore keeps
    // his place and the second is dismissed, once, though two records arrive.
    Change("own.v[1].c, own.v[2].c = 9001, 9002");
    Open<BasePanel>(PANEL_ID::JiaYuanWorkPanel);
    Change("own.y = 38");
    EXPECT_EQ(Requests(), "11 2 9002");
    EXPECT_TRUE(Find("bar0/place1/heroIcon"));
}

TEST_F(HomeTest, HeroesWhoArriveAfterTheHomeStayInIt) {
    Ref<JiaYuanHousePanel> house = Enter<JiaYuanHousePanel>(PANEL_ID::JiaYuanHousePanel);
    Open<BasePanel>(PANEL_ID::JiaYuanWorkPanel);
    // The home record comes before the heroes, so a resident cannot be told from one who is gone.
    // The client must leave him without his hero row and wait for the end of the start packets
    // before it judges.
    Ref<HeroModel> heroes = std::exchange(Data().heroModel, New<HeroModel>());
    Data().jiaYuanModel = New<JiaYuanModel>();
    Change("");
    EXPECT_FALSE(house->heros->First()->staticHeroVo);
    Data().heroModel = heroes;
    Events().CallEvent(Opcodes::RESPONSE_STARTPACKET_END, {});
    Frames(2);
    EXPECT_TRUE(house->heros->First()->staticHeroVo);
    EXPECT_TRUE(Find("bar0/place1/heroIcon"));
    EXPECT_EQ(Sent({"operate"}).find("11"), std::string::npos) << "nobody is dismissed";
}

TEST_F(HomeTest, ResidentsKeepOffTheFurnitureAndEachOther) {
    Ref<JiaYuanHousePanel> house = Enter<JiaYuanHousePanel>(PANEL_ID::JiaYuanHousePanel);
    Ref<JiaYuanHeroWalkController> walk = house->walkController;
    walk->walkDelta = 0.05f;
    walk->InitWalk(house->zhuangban);
    for (int frame = 0; frame < 300; ++frame, Frames())
        for (int hero = 0; hero < 3; ++hero) {
            Vector2 cell = walk->heroPoses->At(hero);
            ASSERT_TRUE(walk->nowMap->IsFree(Number::ToInt(cell.x), Number::ToInt(cell.y)));
            // IndexOf gives the first resident on a cell, so a number lower than hero would mean
            // that two share it.
            ASSERT_EQ(walk->heroPoses->IndexOf(cell), hero);
        }
    // The next step is now 5 seconds away, longer than the wait of 2, so any movement would be
    // left over from the step that was broken off.
    walk->walkDelta = 5;
    walk->InitWalk(house->zhuangban);  // in the middle of a step
    Vector3 dealt = house->heros->First()->GetNode()->Position();
    Seconds(2);
    EXPECT_EQ(house->heros->First()->GetNode()->Position(), dealt);
}

TEST_F(HomeTest, ASilentSpeakerDoesNotSilenceTheRoom) {
    Change("own.v = {own.v[2]}");
    Ref<JiaYuanHousePanel> house = Enter<JiaYuanHousePanel>(PANEL_ID::JiaYuanHousePanel);
    // The one resident has no words for himself. His turn must still end, since talking left on
    // would hold back the next speaker.
    house->heros->First()->staticJiaYuanTalkSelfVo = nullptr;
    Seconds(1.5f);
    EXPECT_FALSE(house->talkController->talking);
}

TEST_F(HomeTest, ARefusedFeedingOrLikeCanBeTriedAgain) {
    auto refuse = [this] { Refuse(Opcodes::REQUEST_JIAYUAN); };
    Change("own.o, own.s = 0, 0");
    Open<BasePanel>(PANEL_ID::JiaYuanPetPanel);
    for (int attempt = 0; attempt < 2; ++attempt) {
        Tap("btnFeed");
        if (!Question().empty()) Decline();
        EXPECT_EQ(Sent({"operate"}), "7");
        refuse();
    }
    Panels().Destroy(PANEL_ID::JiaYuanPetPanel);

    Data().fJiaYuanModel->roleId = Data().fJiaYuanModel->roleName = "Ann";
    Open<JiaYuanPanel>(PANEL_ID::JiaYuanPanel1)->Create(Home::VISITED);
    Tap("JiaYuanPanel1/btnDianZan");
    // The like is counted before the server answers; a refusal takes it back and brings the button
    // again.
    EXPECT_EQ(Shown("JiaYuanPanel1/txtDianZan"), "1");
    refuse();
    EXPECT_EQ(Shown("JiaYuanPanel1/txtDianZan"), "0");
    EXPECT_TRUE(Find("JiaYuanPanel1/btnDianZan"));

    Tap("JiaYuanPanel1/btnDianZan");
    // Ann among the roles liked today means that this like went through, so the refusal belongs to
    // some other request and the 1 stays.
    Data().jiaYuanModel->todayDianZanRoles->Add("Ann");
    refuse();
    EXPECT_EQ(Shown("JiaYuanPanel1/txtDianZan"), "1") << "another request was refused";
}

TEST_F(HomeTest, ARefusedFirstNameIsStillFreeTheNextTime) {
    Change("own.r = 0");
    Open<BasePanel>(PANEL_ID::JiaYuanPetPanel);
    for (int attempt = 0; attempt < 2; ++attempt) {
        EXPECT_EQ(Shown("JiaYuanPetRenamePanel/txtTitle"), Tr("dishipi0096"));
        Write("inputName", "Rex");
        Tap("JiaYuanPetRenamePanel/btnOK");
        Agree();
        EXPECT_EQ(Sent({"operate", "cwName"}), "9 Rex");
        Refuse(Opcodes::REQUEST_JIAYUAN);
        Frames(2);
    }
}

TEST_F(HomeTest, AnIdeographCountsTwiceInAPetsName) {
    Enter<JiaYuanPetRenamePanel>(PANEL_ID::JiaYuanPetRenamePanel);
    // The limit is 16, with 2 for an ideograph and 1 for a letter: eight ideographs, or seven and
    // ab, just fit, while nine come to 18. An empty name is refused.
    const std::pair<const char*, bool> names[] = {
        {"一二三四五六七八", true},   {"一二三四五六七八九", false}, {"abcdefghijklmnop", true},
        {"abcdefghijklmnopq", false}, {"一二三四五六七ab", true},    {"", false},
    };
    for (auto [name, fits] : names) {
        Write("inputName", name);
        Tap("JiaYuanPetRenamePanel/btnOK");
        EXPECT_EQ(Tips().empty(), fits) << name;
        if (fits) Decline();
        Seconds(1);
    }
}

TEST_F(HomeTest, ADoubleTapCollectsOrDismissesOnce) {
    Enter<JiaYuanPanel>(PANEL_ID::JiaYuanPanel);
    // The second tap falls before any answer, so the client itself must hold it back.
    auto tapTwice = [&](const Target& target) {
        Tap(target);
        Tap(target);
        return Sent({"operate"});
    };
    EXPECT_EQ(tapTwice("btnPet"), "8");
    Change("own.v = {own.v[1], set(copy(own.v[2]), {a = home.FARM, b = 0})}");
    Enter<JiaYuanHousePanel>(PANEL_ID::JiaYuanHousePanel);
    EXPECT_EQ(tapTwice("heros0/boxCollider"), "17");
    Tap("btnRuZhu");
    EXPECT_EQ(tapTwice("bar1/heroIcon"), "11");
}

TEST_F(HomeTest, APieceThatTheServerRefusesGoesBack) {
    Ref<JiaYuanPanel> yard = Enter<JiaYuanPanel>(PANEL_ID::JiaYuanPanel);
    for (bool done : {false, true}) {
        // Decorating goes on into the second pass, which leaves it by btnBack before the refusal
        // comes. The piece returns either way, and the refusal does not change the mode.
        if (!done) Tap("btnZhuangBan");
        Seconds(0.5f);
        Vector3 stood = yard->zhuangBan->cells->First()->jiaJuVo->pos;
        yard->zhuangBan->cells->First()->nowPos = {0, 0};
        yard->zhuangBan->cells->First()->ApplyPos({});
        if (done) Tap("zhuangBanMenu/btnBack");
        Refuse(Opcodes::REQUEST_JIAYUAN);
        EXPECT_EQ(yard->zhuangBan->cells->First()->jiaJuVo->pos, stood);
        EXPECT_EQ(yard->zhuangBan->ZhuangBanMode, !done);
    }
}

TEST_F(HomeTest, AMoveThatWasUndoneWithARefusedOneComesBackWhenItWasAccepted) {
    Ref<JiaYuanPanel> yard = Enter<JiaYuanPanel>(PANEL_ID::JiaYuanPanel);
    yard->zhuangBan->cells->First()->nowPos = {0, 0};
    yard->zhuangBan->cells->First()->ApplyPos({});
    Refuse(Opcodes::REQUEST_JIAYUAN);
    // The refusal has undone the move on the client; this record has the piece at 9, 30 and must
    // win over that.
    Change("own.A[1], own.B[1] = 9, 30");
    EXPECT_EQ(yard->zhuangBan->cells->First()->jiaJuVo->pos, (Vector3{9, 30}));
}

TEST_F(HomeTest, AnUnknownPieceInTheYardTakesNoneOutOfTheHand) {
    Ref<JiaYuanPanel> yard = Enter<JiaYuanPanel>(PANEL_ID::JiaYuanPanel);
    Tap("btnZhuangBan");
    // own.t gains a spare of the first placed piece, to be taken out below; own.u gains a placed
    // one, 999, that the client does not know. The piece in hand must outlast the next record all
    // the same.
    Change("append(own.t, own.u[1]) append(own.u, 999) append(own.A, 1) append(own.B, 1) append(own.C, 0)");
    Refuse(Opcodes::REQUEST_JIAYUAN);
    Events().CallEvent(GameEventTypeDefine::JiaYuanZhuangBanUp, yard->zhuangBan->cells->First()->staticZhuangBanVo);
    Change("");
    EXPECT_EQ(yard->zhuangBan->tempCells->Count(), 1);
}

TEST_F(HomeTest, NobodyIsStruckWhileThePlayerDecorates) {
    Change("own.l.e = 'norole' own.k = 10");
    Ref<JiaYuanPanel> yard = Enter<JiaYuanPanel>(PANEL_ID::JiaYuanPanel);
    EXPECT_TRUE(yard->boxFeiQiu->Enabled());
    Tap("btnZhuangBan");
    // A record that arrives while he decorates must not switch the box on again.
    Change("own.y = 38");
    EXPECT_FALSE(yard->boxFeiQiu->Enabled());
    Back();
    Frames(2);
    EXPECT_TRUE(yard->boxFeiQiu->Enabled());
}

TEST_F(HomeTest, TheStreetIsSearchedAgainOnlyAfterANewLink) {
    Open<BasePanel>(PANEL_ID::JiaYuanStreetPanel);
    EXPECT_EQ(Sent({"operate"}), "5");
    Change("own.y = 38");
    EXPECT_EQ(Sent(), "");
    // A changed home is no reason to repeat the search; the end of the start packets is, as it
    // marks a new link.
    Events().CallEvent(Opcodes::RESPONSE_STARTPACKET_END, {});
    EXPECT_EQ(Sent({"operate"}), "5");
}

TEST_F(HomeTest, TheBackKeyEndsTheDecoratingFirst) {
    Enter<JiaYuanPanel>(PANEL_ID::JiaYuanPanel);
    Enter<JiaYuanHousePanel>(PANEL_ID::JiaYuanHousePanel);
    // The first press leaves the mode and keeps the panel, the second closes it. The house was
    // opened over the yard, so it goes first.
    for (const char* panel : {"JiaYuanHousePanel", "JiaYuanPanel"}) {
        Tap(std::string(panel) + "/btnZhuangBan");
        Seconds(0.5f);
        Back();
        Seconds(0.5f);
        EXPECT_FALSE(Find("zhuangBanMenu"));
        EXPECT_TRUE(Find(panel));
        Back();
        Seconds(1);
        EXPECT_FALSE(Find(panel));
    }
}

TEST_F(HomeTest, OnlyAGuestWhoCameClosesTheMonument) {
    Open<BasePanel>(PANEL_ID::JiaYuanMonumentPanel);
    Tap("btnZhaoHuan");
    Refuse(Opcodes::REQUEST_JIAYUAN);
    Change("own.y = 38");
    EXPECT_TRUE(IsOpen(PANEL_ID::JiaYuanMonumentPanel));
    Change("own.D = 1");
    EXPECT_FALSE(IsOpen(PANEL_ID::JiaYuanMonumentPanel));
}

TEST_F(HomeTest, EachBuildingCountsToItsNextEvent) {
    Server("clock.next_day()");
    // The first clock runs to 12 hours after d, so 11 hours leave one. Among the crops the nearest
    // end counts, an hour from now; 0 and math.maxinteger must not win.
    Change(
        "own.v = {set(own.v[1], {d = now() - 11 * HOUR})} own.h = {now() + 3 * HOUR, 0, math.maxinteger, now() + HOUR} "
        "own.o = 1 own.l.e = 'norole' own.k = 0");
    Enter<JiaYuanPanel>(PANEL_ID::JiaYuanPanel);
    const std::pair<const char*, const char*> clocks[] = {{"JiaYuanCountDownZhuWu", "0:59:"},
                                                          {"JiaYuanCountDownNongTian", "0:59:"},
                                                          {"JiaYuanCountDownFeiQiu", "23:5"},
                                                          {"JiaYuanCountDownChongWu", "23:5"}};
    Seconds(1);
    for (auto [clock, left] : clocks) EXPECT_EQ(Shown(clock).find(left), 0u) << clock << ": " << Shown(clock);
    // The events are now reached: 13 hours are past the 12, and one ripe crop is enough to hide
    // the farm's clock.
    Change("own.v[1].d = now() - 13 * HOUR own.h[2] = now() - HOUR own.o = 0 own.k = 1");
    EXPECT_EQ(Count("JiaYuanPanel/txtCountDown"), 0);
}

TEST_F(HomeTest, TheYardTellsWhenACropRipensAndThePetReturns) {
    Change("own.h = {now() + 3000} own.s = now() + 3000");
    Ref<JiaYuanPanel> yard = Panels().Open<JiaYuanPanel>();
    yard->Create(Home::OWN);
    // Both times lie 3 seconds ahead. No further record is sent, so the yard has to notice by its
    // own clock.
    EXPECT_FALSE(yard->blTsNongTian || yard->blTsChongWu);
    Seconds(5);
    EXPECT_TRUE(yard->blTsNongTian);
    EXPECT_TRUE(yard->blTsChongWu);
}
