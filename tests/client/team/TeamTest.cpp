/*
 * Plays a team member against a scripted server and checks the team panels, the logs, the chat
 * channel and the dispatch of parties. Most tests open a panel, change the server's state with a
 * piece of Lua or tap through the popups, and then look at nodes, tips or requests. Parties that
 * are planned but not yet sent are read from the shared ZuDuiTaskTaskTempData::instance.
 */
#include "client/core/constants/ChatDefine.h"
#include "client/model/DataPool.h"
#include "client/model/ZuDuiModel.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/social/chat/ChatRules.h"
#include "client/team/dispatch/DispatchRules.h"
#include "client/team/dispatch/ZuDuiTaskPanel.h"
#include "client/team/dispatch/ZuDuiTaskTaskTempData.h"
#include "client/team/joining/TeamNamePanel.h"
#include "client/team/map/ZuDuiBOSSInfoPanel.h"
#include "client/team/members/ZuDuiInfoPanel.h"
#include "client/team/members/ZuDuiTeamPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/PlayerTest.h"

namespace {
class TeamTest : public PlayerTest {
protected:
    TeamTest() : PlayerTest("team-leader") {}
};
}

TEST_F(TeamTest, AMembersMenuOffersWhatTheViewerMayDo) {
    // Each row gives the fields to override and how often each of the four buttons must then
    // appear. With the viewer in l, for instance, kicking is offered for a plain member but not
    // for one who is in e or l himself.
    const struct {
        const char* roles;
        int transfer, appoint, revoke, kick;
    } cases[] = {{"e = me, l = {}", 1, 1, 0, 1},         {"e = me, l = {him}", 1, 0, 1, 1},
                 {"e = 'x', l = {me}", 0, 0, 0, 1},      {"e = him, l = {me}", 0, 0, 0, 0},
                 {"e = 'x', l = {me, him}", 0, 0, 0, 0}, {"e = 'x', l = {}", 0, 0, 0, 0}};
    Open<ZuDuiTeamPanel>();
    for (const auto& one : cases) {
        SCOPED_TRACE(one.roles);
        // The roles are pasted into the same Lua chunk that declares the locals, which is why a
        // row can simply write me and him.
        Server(std::string(
                   "local me, him = role().b, state(RESPONSE_GROUP_INFO).f[1].a set(state(RESPONSE_GROUP_INFO), {") +
               one.roles + "})");
        Tap("ZuDuiTeamBar{Juniper}");
        Frames(2);
        EXPECT_EQ(Count("btnRangWei"), one.transfer);
        EXPECT_EQ(Count("btnRenMing"), one.appoint);
        EXPECT_EQ(Count("btnCheXiao"), one.revoke);
        EXPECT_EQ(Count("btnKick"), one.kick);
        // The menu must be gone before the next row, or its buttons would be counted again.
        Panels().Destroy(PANEL_ID::ZuDuiSubListPanel);
        Frames(2);
    }
}

TEST_F(TeamTest, ABeatenBossClosesAllThatShowsHim) {
    Open<ZuDuiBOSSInfoPanel>();
    Open<ZuDuiTaskPanel>();
    Server("state(RESPONSE_GROUP_EVERYDAYTASK).c = state(RESPONSE_GROUP_EVERYDAYTASK).c + 1");
    EXPECT_FALSE(IsOpen(PANEL_ID::ZuDuiBOSSInfoPanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::ZuDuiTaskPanel));
    EXPECT_EQ(Tips(), Tr("dishipi0347"));
}

TEST_F(TeamTest, TheLogWritesTheTimeOfDamageWithoutZeros) {
    Data().zuDuiModel->junTuanInfoVo->inoutLog->Clear();
    // The instant is 01:05 UTC, so the server's clock runs eight hours ahead. Here the time is the
    // second part of the entry; in the damage log it is the first.
    Data().zuDuiModel->junTuanInfoVo->inoutLog->Add("1#1709600700000#Fern");  // 2024-03-05 09:05 of the server
    Data().zuDuiModel->junTuanInfoVo->damageLog->Clear();
    Data().zuDuiModel->junTuanInfoVo->damageLog->Add("1709600700000#Fern#77#1");
    Open<BasePanel>(PANEL_ID::ZuDuiInfoPanel);
    EXPECT_TRUE(Shown("ZuDuiInfoBar/txtTime").ends_with(" 09:05")) << Shown("ZuDuiInfoBar/txtTime");
    // Index 1 switches to the damage log. The blank before 9:5 in the expected text also rules out
    // 09:5.
    Open<ZuDuiInfoPanel>()->OnSelectChange(1);
    Frames(2);
    EXPECT_TRUE(Shown("ZuDuiInfoBar/txtTime").ends_with(" 9:5")) << Shown("ZuDuiInfoBar/txtTime");
}

TEST_F(TeamTest, TheChatLeavesTheChannelOfATeamThatIsLeft) {
    ChatPanel::TurnAllTo(ChatDefine::GROUP_CHANEL, "");
    // A change that leaves the team intact must not move the chat, so the switch further down is
    // due to leaving alone.
    Server("state(RESPONSE_GROUP_INFO).k = 1");
    EXPECT_EQ(ChatPanel::nowChatType, ChatDefine::GROUP_CHANEL) << "still in the team";
    Server("set(state(RESPONSE_GROUP_INFO), {a = -1})");
    EXPECT_NE(ChatPanel::nowChatType, ChatDefine::GROUP_CHANEL);
    // The stored channel is kept apart from nowChatType and could still name the team.
    EXPECT_NE(ChatRules::StoredChannel(), ChatDefine::GROUP_CHANEL);
}

TEST_F(TeamTest, TheMemberListKeepsItsPlace) {
    Ref<EndlessScrollView> list = Open<ZuDuiTeamPanel>()->scroller;
    list->MoveToIndex(12);
    // Taken after the move, so it is the scrolled place that must survive the loss of one of 30
    // members.
    Vector2 place = list->panel->ClipOffset();
    Server("table.remove(state(RESPONSE_GROUP_INFO).f, 20)");
    EXPECT_EQ(list->datas->Count(), 29);
    EXPECT_EQ(list->panel->ClipOffset().y, place.y);
}

TEST_F(TeamTest, ANameIsAtMostFourChineseCharactersWide) {
    Open<ZuDuiRenamePanel>();
    // Reading the requests also empties them, so the check after the loop sees only what the taps
    // sent.
    Sent();
    // A Chinese character counts as two and a Latin letter as one, with eight as the limit: these
    // names measure 9, 10 and 9, while the accepted one below measures 3 * 2 + 2 = 8.
    for (const char* name : {"ninechars", "一二三四五", "一二三abc"}) {
        Write("inputTeamName", name);
        Tap("btnOK");
        EXPECT_EQ(Count("txtWarn"), 1) << name;
    }
    EXPECT_EQ(Sent(), "");
    Write("inputTeamName", "一二三ab");
    Tap("btnOK");
    EXPECT_EQ(Sent({"operate", "paramString"}), "10 一二三ab");
}

TEST_F(TeamTest, APartyIsPlannedWhenItsPopupClosesButNotWhenItWasSent) {
    Open<ZuDuiTaskPanel>();
    // The order matters: closing the popup leaves one planned party, and the second round starts
    // with it and must end with none.
    for (const char* way : {"ZuDuiTaskInfoPanel/btnCloseBg", "btnPaiQuan"}) {
        Tap("ZuDuiTaskBar[1]/btnPaiQian");
        Tap("btnYiJian");
        Tap(way);
        Frames(60);
        EXPECT_EQ(ZuDuiTaskTaskTempData::instance->ZuDuiTaskList->Count(), way == std::string("btnPaiQuan") ? 0 : 1);
    }
}

TEST_F(TeamTest, PlanningAllSendsNobodyTwice) {
    // One hero meets a type of the first task; for the others any will do.
    Server(R"(
        for place, task in ipairs(state(RESPONSE_GROUP_EVERYDAYTASK).a) do task.c = {9, 9, place == 1 and row("Hero", 80400005).type or 9} end
        while #heroes.all() > 14 do heroes.remove(heroes.all()[#heroes.all()].index) end
        heroes.add(80400005))");
    // The division rounds down, so heroes left over from the last full party are not expected to
    // be planned.
    const int parties = DispatchRules::FreeHeroes()->Count() / DispatchRules::PartySize;
    // With fewer than two parties no hero could be in two of them, and with too few tasks the
    // tasks and not the heroes would set the limit.
    ASSERT_TRUE(parties > 1 && parties < Data().zuDuiModel->cells->Count());
    Open<ZuDuiTaskPanel>();
    Tap("btnXuanZe");
    Ref<List<int>> planned = NewList();
    for (const Ref<List<int>>& party : *ZuDuiTaskTaskTempData::instance->ZuDuiTaskHeroList)
        for (int index : *party) {
            EXPECT_FALSE(planned->Contains(index));
            planned->Add(index);
        }
    // Together with the check for duplicates this shows that the expected number of full parties
    // was planned.
    EXPECT_EQ(planned->Count(), parties * DispatchRules::PartySize);

    Sent();
    Tap("buttons/btnPaiQian");
    EXPECT_EQ(std::ssize(SentRequests()), parties);
    Tap("buttons/btnPaiQian");
    EXPECT_EQ(Sent(), "");
}
