/*
 * These tests use the chat as a player does: typing, reading, switching channels, blocking someone
 * and saving the log. Hear delivers a line as the server would, and Say types one and returns
 * either what was sent or the tip that refused it. The channel and the time of the last line are
 * static in ChatPanel and shared by all boxes, so the constructor turns every box to channel 1 and
 * Say resets the time on each call.
 */
#include "client/config/StaticDataPool.h"
#include "client/core/PlayerKey.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/social/chat/ChatBar.h"
#include "client/social/chat/ChatBarView.h"
#include "client/social/chat/ChatDescSorter.h"
#include "client/social/chat/ChatLog.h"
#include "client/social/chat/ChatMaxPanel.h"
#include "client/social/chat/ChatPanel.h"
#include "client/social/chat/ChatRules.h"
#include "client/social/chat/ChatSubListPanel.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/storage/Files.h"
#include "engine/ui/InputField.h"
#include "tests/PlayerTest.h"

namespace {
std::string Times(int count, const std::string& piece) {
    std::string text;
    while (count-- > 0) text += piece;
    return text;
}
}

class ChatPanelTest : public PlayerTest {
public:
    ChatPanelTest() {
        OpenChat();
        ChatPanel::TurnAllTo(1, "");
        // Opening the chat and turning the channel may send packets, which would spoil the first
        // check of a test.
        Sent();
    }

    void OpenChat() {
        chat = Open<ChatMaxPanel>()->chatPn;
        Frames(2);
    }
    // Sender, text, channel and server fill the marks. The text may contain marks such as "^1" of
    // its own, and these must arrive unchanged.
    void Hear(const std::string& who, const std::string& text, int channel = 1, int server = 0) {
        Receive(Opcodes::RESPONSE_CHAT,
                FillMarks(R"("a":"^1","b":"^2","c":^3,"d":0,"e":0,"f":0,"g":80000001,"h":"","i":"7","l":^4)",
                          {who, text, channel, server}));
        Frames(1);
    }
    /// What goes out, or else the tip.
    std::string Say(const std::string& text, float secondsSinceLast = 11) {
        ChatPanel::LastSpeakTime = Clock::Time() - secondsSinceLast;
        chat->txtMsg->SetValue(text);
        chat->BtnClick(chat->btnSend);
        Frames(2);
        return Sent({"msg"}) + Tips();
    }
    Ref<ChatBar> Row(int index) { return Cast<ChatBar>(chat->myScroller->GetBar(index)); }
    // Compares the place of a reader by its text, since the index of a row changes when older ones
    // drop out.
    std::string TopLine() { return Row(chat->myScroller->TopIndex())->chatVo->msg; }

    Ref<ChatPanel> chat;
};

TEST_F(ChatPanelTest, WhatIsSentAndWhatIsRefused) {
    // Masking "bad" also hits the start of "badge", which leaves "***ge". The asterisk is on the
    // list as well, so the mask itself contains a forbidden word.
    for (const char* word : {"badge", "bad", "坏蛋", "*"}) Tables().AddPbz(word);
    const std::pair<std::string, std::string> cases[] = {
        {"bad day badge 坏蛋", "*** day ***ge **"},
        {Times(50, "灯"), Times(50, "灯")},
        {Times(51, "灯"), Tr("dishipi0004")},
        {Times(75, "i"), Times(75, "i")},
        {Times(76, "i"), Tr("dishipi0004")},
        {"a[困][笑]", "a[笑]"},
        {"[困]", Tr("diwupi0104")},
        {Times(15, "[笑]"), Tr("dishiwupi0016")},
        {"groupyaoqing#a#b#1", Tr("diwupi0104")},
    };
    // The limit depends on the width of the characters: 50 wide ones or 75 narrow ones pass, and
    // one more is refused. An unknown emote is cut out, so "[困]" alone leaves nothing to send. An
    // invitation to a team cannot be typed by hand.
    for (const auto& [typed, outcome] : cases) EXPECT_EQ(Say(typed), outcome) << typed;
    // Half a second of the ten is still missing, and the tip rounds it up to 1. The text is kept,
    // so the player need not type it again.
    EXPECT_EQ(Say("soon", 9.5f), Tr("diwupi0102", 1));
    EXPECT_EQ(Data().uiData->chatMsg, "soon");
    ChatPanel::TurnAllTo(2, "");
    EXPECT_EQ(Say("anybody?"), Tr("diwupi0103"));
    ChatPanel::TurnAllTo(4, "");
    EXPECT_EQ(Say("join us"), Tr("dishipi0003"));
}

TEST_F(ChatPanelTest, AReaderKeepsHisPlaceUntilHeSpeaks) {
    for (int i = 0; i < 49; ++i) Hear("You", "line " + std::to_string(i) + (i == 0 ? "[笑]" : ""));
    chat->myScroller->MoveToIndex(20);
    chat->OnScrollerMoveToEnd();
    std::string reading = TopLine();
    for (int unread = 1; unread <= 4; ++unread) {  // the channel fills up, and rows of two heights drop out
        Hear("You", "more");
        EXPECT_EQ(TopLine(), reading);
        EXPECT_EQ(Shown("ChatMaxPanel/carNum"), std::to_string(unread));
    }
    // Speaking takes the player to the end of the list, and the count of unread lines disappears.
    Hear(Data().roleVo->roleName, "back");
    EXPECT_TRUE(chat->myScroller->CheckEnd());
    EXPECT_FALSE(chat->groupTip->Active());
}

TEST_F(ChatPanelTest, ALineThatComesDuringAFlickLeavesTheReaderWhereHeIs) {
    for (int i = 0; i < 40; ++i) Hear("You", "line");
    // The list is still moving by itself when the next line arrives, and that must not be mistaken
    // for standing at the end.
    ScriptDriver::Drag(chat->myScroller->GetNode(), {0, -400}, 5);
    Hear("You", "more");
    EXPECT_FALSE(chat->myScroller->CheckEnd());
    EXPECT_EQ(Shown("ChatMaxPanel/carNum"), "1");
}

TEST_F(ChatPanelTest, ABoxThatBeginsWithAWarsChannelLeavesTheOthersOnTheirs) {
    ChatPanel::TurnAllTo(1, "");
    Ref<ChatPanel> wars = Make<ChatPanel>(chat->GetNode()->Parent());
    wars->ChangeChannelBeforeStart(5, "");
    Frames(2);
    // The second box starts in channel 5 without pulling the first one along, which the packet
    // from channel 1 below confirms.
    EXPECT_EQ(wars->channelType, 5);
    Sent();
    ChatPanel::LastSpeakTime = -100;
    chat->txtMsg->SetValue("hello");
    Frames(1);
    // What is typed in one box shows up in the other, so it also has to vanish there once it is
    // sent.
    EXPECT_EQ(wars->txtMsg->GetValue(), "hello");
    chat->BtnClick(chat->btnSend);
    Frames(1);
    EXPECT_EQ(Sent({"chanel", "msg"}), "1 hello");
    EXPECT_EQ(wars->txtMsg->GetValue(), "") << "sent already";
}

TEST_F(ChatPanelTest, TheFirstLineAfterARelinkShows) {
    ChatPanel::TurnAllTo(5, "");
    Hear("You", "before", 5);
    ASSERT_EQ(Data().chatModel->GetChannel(5)->chatSum, 1) << "as many as will have come after it";
    // Init replaces the models, so the next line brings the count back to 1, the same as before. A
    // panel that looked only at the count would see nothing new.
    Data().Init();
    Hear("You", "after", 5);
    EXPECT_EQ(chat->items->Last()->msg, "after");
}

TEST_F(ChatPanelTest, LinesOfOthersStayInTheirRows) {
    // The name is full of markup and even has a mark of its own, and must still be printed letter
    // by letter. The long text checks that the bubble grows with its lines.
    Hear("[ff0000]^1[u]", Times(400, "long[笑]"));
    Ref<ChatBarView> view = Row(chat->items->Count() - 1)->groupHe;
    EXPECT_EQ(view->txtName->PrintedText(), "[ff0000]^1[u]");
    float bubbleBottom = view->imgBg->GetNode()->WorldPosition().y;
    // The position of the background is its lower edge, so no piece may lie beneath it.
    for (const Ref<Widget>& piece : *view->desc->containerInside->GetNode()->GetBelow<Widget>(Node::Include::Active))
        EXPECT_GE(piece->GetNode()->WorldPosition().y, bubbleBottom);

    std::string team = "[ff0000][s][[x][-]", shown;
    Hear("You", "groupyaoqing#" + team + "#3");
    for (const Ref<Label>& label :
         *Row(chat->items->Count() - 1)->groupHe->desc->GetNode()->GetBelow<Label>(Node::Include::Active))
        shown += label->PrintedText();
    EXPECT_EQ(shown, Tr("dishisanpi0004", team));
}

TEST_F(ChatPanelTest, ABadStoredChannelIsTheLanguages) {
    // Only the 5 is taken as stored. An unusable number, an empty or non-numeric text, a negative
    // value and one too large for an int all fall back to 11.
    for (auto [stored, channel] :
         {std::pair{"5", 5}, {"6", 11}, {"10", 11}, {"", 11}, {"x", 11}, {"-3", 11}, {"99999999999", 11}}) {
        localStorage::setItem(PlayerKey("channelInfo"), stored);
        EXPECT_EQ(ChatRules::StoredChannel(), channel) << stored;
    }
}

TEST_F(ChatPanelTest, TheChooserShowsUnreadTalkAndLockedChannels) {
    Hear("Mira", "psst", 2);
    // The talk came in while the box was on channel 1, so the button is marked until that channel
    // is opened.
    EXPECT_TRUE(chat->imgChannelBg->Active());
    Data().fubenModel->guajiLevel = 1100;
    Data().zhuanShenModel->zhuanshen = 0;
    Tap(chat->btnChannel);
    Frames(15);
    // At level 1100 this channel is still locked, and the tip names the stage that opens it.
    Tap("ChatMaxPanel/ChatChannelBar{@dishierpi0035}");
    EXPECT_EQ(Tips(), Tr("battle0002", "6-100"));
    Tap("ChatMaxPanel/ChatChannelBar{@battle0011}");
    // Opening the private channel picks the one who wrote last and clears the mark.
    EXPECT_EQ(chat->chatRole, "Mira");
    EXPECT_FALSE(chat->imgChannelBg->Active());
}

TEST_F(ChatPanelTest, APlayerOfAnotherServerCanOnlyBeBlocked) {
    Hear("Bob", "hello", 1, 9);
    Tap("ChatMaxPanel/ChatBar{Bob}/btnList");
    EXPECT_FALSE(Find("btnJingYan"));
    Tap("ChatSubListPanel/btnAdd");
    EXPECT_EQ(Tips(), Tr("dishisipi0012"));
    // Blocking the same player again must not add a second entry.
    for (int twice = 0; twice < 2; ++twice) {
        Tap("ChatSubListPanel/btnPingBi");
        Agree();
    }
    EXPECT_EQ(Sent(), "");
    // The list is read back from storage, as nothing was sent to the server that could have kept
    // it.
    Data().uiData->LoadBlackList();
    ASSERT_EQ(Data().uiData->blackList->Count(), 1);
    Hear("Bob", "again", 1, 9);
    EXPECT_EQ(chat->items->Last()->msg, "hello");
}

TEST_F(ChatPanelTest, TheLogGoesToItsFolderWhateverWasTyped) {
    chat->txtMsg->SetValue("..");
    Hear("Mira", "^1 hello");
    Hear("Mira", "a secret", 2);
    Events().CallEvent(GameEventTypeDefine::SaveChatLog, {});
    // The file is named after the server time, and its folder stays the same although ".." is in
    // the input field.
    Ref<List<std::string>> lines =
        Tools::LoadFile(ChatLog::Folder(), "chatlog" + std::to_string(Data().GetServerTime()) + ".txt");
    ASSERT_TRUE(lines && !lines->IsEmpty());
    EXPECT_TRUE(lines->First().ends_with("  Mira(7):^1 hello")) << lines->First();
    // Private talk must not get into the log.
    for (const std::string& line : *lines) EXPECT_EQ(line.find("secret"), std::string::npos);
}

TEST_F(ChatPanelTest, ASavedLogStays) {
    Files::Write(ChatLog::Folder() + "/chatlog1.txt", "old");
    Events().CallEvent(GameEventTypeDefine::SaveChatLog, {});
    EXPECT_TRUE(Files::Exists(ChatLog::Folder() + "/chatlog1.txt"));
}

TEST_F(ChatPanelTest, TheBattleButtonsFollowTheStageMap) {
    Data().zhuanShenModel->zhuanshen = 0;
    Data().fubenModel->guajiLevel = 30;
    Data().fubenModel->attackTime = 0;
    Tap("ChatMaxPanel/btnAttack");
    Tap("ChatMaxPanel/btnLianXuTiaoZhan");
    EXPECT_EQ(Tips(), Tr("diqipi0049"));
    EXPECT_FALSE(Find("ChatMaxPanel/btnLianXuTiaoZhanCancel"));
    // At 30 the series of battles was refused with a tip. At 60 it starts, shows its countdown and
    // swaps its button for the one that cancels it.
    Data().fubenModel->guajiLevel = 60;
    Tap("ChatMaxPanel/btnLianXuTiaoZhan");
    EXPECT_EQ(Shown("ChatMaxPanel/numLianXu"), std::to_string(Data().lianXuTiaoZhanTime));
    Tap("ChatMaxPanel/btnLianXuTiaoZhanCancel");
    EXPECT_TRUE(Find("ChatMaxPanel/btnLianXuTiaoZhan"));
}

TEST_F(ChatPanelTest, NothingOfAWideLineIsLost) {
    for (const std::string& text :
         {Times(40, "W"), Times(40, "灯"), Times(19, "a") + "😀" + Times(25, "b"), Times(20, "@")}) {
        Hear("You", text);
        std::string shown;
        for (const Ref<Label>& label :
             *Row(chat->items->Count() - 1)->groupHe->desc->GetNode()->GetBelow<Label>(Node::Include::Active))
            shown += label->GetText();
        EXPECT_EQ(shown, text);
    }
}
