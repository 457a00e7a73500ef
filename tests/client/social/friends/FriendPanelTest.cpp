/*
 * These tests drive the friend list, its small panels and the hero view with made-up server
 * answers. Ids and player records arrive separately, as in the real message, so an id can lack a
 * record. The constructor installs a new model, opens the panel, delivers five friends and drops
 * the packets sent so far. Most tests then tap a row and check the packet, paying attention to
 * what changes between the tap and the answer.
 */
#include "client/config/StaticDataPool.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/OtherRoleInfo.h"
#include "client/net/Opcodes.h"
#include "client/social/friends/FriendBattleBar.h"
#include "client/social/friends/FriendInfoPanel.h"
#include "client/social/friends/FriendListPanel.h"
#include "client/social/friends/FriendPanel.h"
#include "tests/PlayerTest.h"

class FriendPanelTest : public PlayerTest {
public:
    FriendPanelTest() {
        // The model is replaced before the panel opens, so no friends from elsewhere are in it.
        Data().friendModel = New<FriendModel>();
        Open<FriendPanel>();
        ReceiveFriends(R"("ghost","A","Bob","amy","D")", Player("A", false, 5) + "," + Player("Bob", true, 0) + "," +
                                                             Player("amy", true, 0) + "," + Player("D", true, 2));
        Sent();
    }
    // The name also serves as the roleId, which makes the packets easy to read. Further fields in
    // more need a leading comma, as they go in right behind the last one.
    static std::string Player(const char* name, bool online, int rebirths, const char* more = "") {
        return FillMarks(
            R"({"roleId":"^1","name":"^1","level":9,"zhanli":1,"online":^2,"lastLogoutTime":0,"templateId":80000001,"a":^3^4})",
            {name, online ? "true" : "false", rebirths, more});
    }
    void ReceiveFriends(const std::string& ids, const std::string& records) {
        Receive(
            1026,
            R"("operate":1,"zengsongTime":0,"lingquTime":0,"qiecuoTime":0,"applyIds":[],"zengsongs":[],"lingqus":[],"friends":[)" +
                ids + R"(],"roleList":[)" + records + "]");
    }
};

TEST_F(FriendPanelTest, OnlineFriendsComeFirstAndOneWithoutARecordLast) {
    std::string order;
    for (const std::string& id : *Data().friendModel->friends) order += id + " ";
    // Being online counts first, so A comes after the others despite 5 rebirths, and among those
    // online D leads with 2. amy and Bob are equal in all else. Comparing plain character codes
    // would put the capital B first, so case does not count here.
    EXPECT_EQ(order, "D amy Bob A ghost ");
    EXPECT_EQ(FriendListPanel::SortFriend("ghost", "A"), 1);
    EXPECT_EQ(Shown("FriendPanel/txtNum"), "5 / 150");
    // Row 5 is ghost, who has no record to show, so this tap must do nothing. Row 4 is A, who is
    // offline and gives the tip.
    Tap("FriendListCell[5]/btnInfo");
    Tap("FriendListCell[4]/btnChat");
    EXPECT_EQ(Tips(), Tr("diwupi0035"));
    EXPECT_EQ(Sent(), "");
}

TEST_F(FriendPanelTest, TheFriendWhoWasAskedAboutIsDeleted) {
    Tap("FriendListCell[1]/btnDelete");
    ReceiveFriends(R"("new")", Player("new", true, 8));  // takes his row
    Agree();
    // D was in the first row when the question came up, and the packet must name him even though
    // someone else is there now.
    EXPECT_EQ(Sent({"operate", "roleId"}), "3 D");
}

TEST_F(FriendPanelTest, SparsAreTenSecondsApart) {
    Tap("FriendListCell[2]/btnBattle");
    // The fight bar needs the heroes of the friend, which are requested with operate 11. It opens
    // when this answer arrives.
    Receive(Opcodes::RESPONSE_FRIEND_FIND_IFNO,
            R"("role":)" + Player("amy", true, 0, R"(,"heros":[{"templateId":80000001}])"));
    Tap("FriendBattleBar/btnBattle");
    Tap("FriendBattleBar/btnBattle");
    // Only the first of the two taps sends a fight with operate 8, and the second gets the tip
    // with the seconds left to wait.
    EXPECT_EQ(Sent({"operate", "roleId"}), "11 amy; 8 amy");
    EXPECT_EQ(Tips(), Tr("diwupi0037", 10));
    Tap("FriendListCell[1]/head");
    EXPECT_FALSE(Find("FriendBattleBar"));
}

TEST_F(FriendPanelTest, NotesAreShortAndDecent) {
    Tables().AddPbz("坏");
    Tap("FriendListCell[1]/btnEdit");
    // Seven characters are too many, and a forbidden word is named in the tip. The third note has
    // six, passes, and shows its brackets as plain text.
    for (auto [note, tip] : {std::pair<const char*, std::string>{"1234567", Tr("diqipi0077")},
                             {"a坏b", Tr("diqipi0080") + "坏"},
                             {"[u]456", ""}}) {
        Write("txtBeiZhu", note);
        Tap("FriendBeiZhuPanel/btnOK");
        EXPECT_EQ(Tips(), tip);
    }
    EXPECT_EQ(Shown("FriendListCell[1]/txtName"), "[u]456");
}

TEST_F(FriendPanelTest, BrowsingSkipsEmptySlotsAndEndsWithoutHeroes) {
    Ref<List<int>> formation = Data().buzhenVo->poses;
    int other = formation->Find([](int index) { return index > 1; });
    // A 0 is an empty slot. With heroes only in slots 1 and 4, one step to the right has to pass
    // over 2 and 3.
    for (int slot = 0; slot < formation->Count(); ++slot) formation->At(slot) = slot == 1 ? 1 : slot == 4 ? other : 0;
    Ref<FriendInfoPanel> panel = Open<FriendInfoPanel>();
    Tap("FriendInfoPanel/btnRight1");
    EXPECT_EQ(panel->nowHeroVo1->index, other);
    // With no hero left, a search for the next one must end instead of going round forever, and
    // both hero views disappear.
    formation->At(1) = formation->At(4) = 0;
    for (const char* button : {"btnLeft1", "btnRight1", "btnLeft0", "btnRight0", "equips00"})
        Tap(std::string("FriendInfoPanel/") + button);
    EXPECT_FALSE(Find("FriendInfoPanel/heroInfo0") || Find("FriendInfoPanel/heroInfo1"));
}

TEST_F(FriendPanelTest, AFriendsHeroKeepsHisNameWhateverArrives) {
    Data().otherRoleInfo->roleName = "Bob";
    Data().otherRoleInfo->heros->Add(Data().heroModel->GetMainRole());
    Open<FriendInfoPanel>();
    // The panel must keep the name it was opened with, as the new object knows no name.
    Data().otherRoleInfo = New<OtherRoleInfo>();  // as after a relink
    Events().CallEvent(Opcodes::RESPONSE_ROLE_HERO_INFO, {});
    EXPECT_TRUE(Find("FriendInfoPanel/heroInfo0/txtName{Bob}"));
    Tap("FriendInfoPanel/btnRight0");
    EXPECT_TRUE(Find("FriendInfoPanel/heroInfo0/txtName{Bob}"));
}

TEST_F(FriendPanelTest, ARequestIsAnsweredOnce) {
    Tap("tabRequests");
    Data().friendModel->applyIds->Add("Bob");
    Events().CallEvent(Opcodes::RESPONSE_FRIEND_IFNO, {});
    Frames(2);
    Sent();
    // The first answer settles the request, so a second tap or a change of mind sends nothing
    // more.
    for (const char* button : {"btnAgree", "btnAgree", "btnRefuse"}) Tap(std::string("FriendApplyCell/") + button);
    EXPECT_EQ(Sent({"operate", "roleId"}), "4 Bob");
}

TEST_F(FriendPanelTest, RecommendationsThatWereLostAreAskedForAfterARelink) {
    Tap("tabFind");
    EXPECT_EQ(Sent({"operate"}), "1");
    // The first request was never answered, so the panel has to ask again once the connection is
    // back.
    Events().CallEvent(Opcodes::RESPONSE_STARTPACKET_END, {});
    EXPECT_EQ(Sent({"operate"}), "1");
}
