/*
 * These tests build single chat rows and check how text and emotes are laid out and what a touch
 * on a link does. Say puts one message into a real scroll list and returns its row. Pieces then
 * reads the visible labels and emotes of that row back with their edges, so the layout is judged
 * by what is on the screen. The link tests click the row and look at the tip, the question or the
 * packet that follows. The small emote and equipment tables set up in the constructor are what the
 * messages refer to.
 */
#include "client/config/StaticDataPool.h"
#include "client/model/DataPool.h"
#include "client/social/chat/ChatBar.h"

#include "client/config/StaticBiaoQingPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/core/constants/ChatDefine.h"
#include "client/model/ChatModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/prelude.h"
#include "client/social/chat/ChatBarView.h"
#include "client/social/chat/ChatDescSorter.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/assets/Template.h"
#include "tests/PlayerTest.h"
#include "tests/client/config/Filled.h"

/// A list of chat messages, as the chat panel holds them.
class ChatBarTest : public PlayerTest {
public:
    static constexpr int OverTheMainScreen = 90;

    ChatBarTest() {
        Ref<StaticDataPool> tables = StaticDataPool::instance;
        // The first emote is 60 wide and fits into a line, while the second, at 900, is wider than
        // any line can be.
        tables->staticBiaoQingPool =
            Filled<StaticBiaoQingPool>({"1,[笑],1,1,biaoqing01,60,60", "2,[墙],1,0,biaoqing02,900,60"});
        tables->staticEquipPool = New<StaticEquipPool>();
        Ref<StaticEquipVo> hat = New<StaticEquipVo>();
        hat->id = 77;
        hat->name = "Hat";
        hat->zhuangdeng = 5;
        tables->staticEquipPool->datapool->Add(hat);
        Data().roleVo->roleName = "Me";

        list = Template::Read("list: EndlessScrollView size=640x900", "list.ui")
                   ->Instantiate(Panels().center)
                   ->Get<EndlessScrollView>();
        list->GetNode()->Get<ClipPanel>()->Depth(OverTheMainScreen);
    }

    // The list is emptied first, so the new message is at index 0. A row from an earlier call may
    // be showing this message afterwards. The fixed msgId of 12 is what an equipment link has to
    // send.
    Ref<ChatBar> Say(const std::string& who, const std::string& text, int type = ChatDefine::MSG_TYPE_NORMAL) {
        Ref<ChatVo> message = New<ChatVo>();
        message->roleName = who;
        message->msg = text;
        message->msgType = type;
        message->msgId = 12;
        list->Remove();
        list->AddChild("UI/ChatPanel/ChatBar", message);
        list->Init();
        Frames(2);
        return Cast<ChatBar>(list->GetBar(0));
    }

    struct Piece {
        std::string text;  // "*" for an emote
        Vector2 from, to;
    };
    /// What the player sees of a message, piece by piece, in the space that its lines have.
    static std::vector<Piece> Pieces(const Ref<ChatBar>& row) {
        std::vector<Piece> pieces;
        // A row has one view for the player's own messages and one for those of others, and only
        // one of them is active.
        Ref<ChatBarView> view = row->groupMe->GetNode()->Active() ? row->groupMe : row->groupHe;
        Ref<Node> lines = view->desc->containerInside->GetNode();
        for (int i = 0; i < lines->ChildCount(); ++i) {
            // Inactive children are not on the screen and would add pieces that nobody sees.
            if (!lines->Child(i)->Active()) continue;
            Ref<Widget> widget = lines->Child(i)->Get<Widget>();
            Region covers = widget->Covers();
            // The x and y of the covered region are the offset of its middle from the node, so
            // half the size on either side gives the edges.
            Vector2 middle = lines->Child(i)->Position().Flat() + Vector2{covers.x, covers.y};
            Vector2 half{covers.width / 2, covers.height / 2};
            Ref<Label> label = Cast<Label>(widget);
            pieces.push_back({label ? label->PrintedText() : "*", middle - half, middle + half});
        }
        return pieces;
    }

    Ref<EndlessScrollView> list;
};

TEST_F(ChatBarTest, TextsAndEmotesFlowIntoLines) {
    // 45 letters without a space can only be cut by length, into 20, 20 and 5. Where there are
    // spaces the cut goes back to the last one: "This has twenty long" is exactly 20 characters,
    // yet "long" moves on to the next piece.
    const std::string long45 = "abcdefghijklmnopqrstabcdefghijklmnopqrstabcde";
    const struct {
        const char* who;
        std::string text;
        std::vector<std::string> pieces;
        bool oneLine;
    } cases[] = {
        {"You", "abc[笑]def", {"abc", "*", "def"}, true},
        {"You", "[笑][笑]", {"*", "*"}, true},
        {"You", "a[b[c] [ff0000]x[-] [哭]", {"a[b[c] [ff0000]x[-] ", "[哭]"}, true},
        {"You", long45, {"abcdefghijklmnopqrst", "abcdefghijklmnopqrst", "abcde"}, false},
        {"You", "a[墙]b", {"a", "b"}, false},  // wider than a line
        {"You", "This sentence has long words", {"This sentence has ", "long words"}, true},
        {"You", "This has twenty long words", {"This has twenty ", "long words"}, true},
        {"Me", "abc[笑]def", {"abc", "*", "def"}, true},
        {"Me", long45, {"abcdefghijklmnopqrst", "abcdefghijklmnopqrst", "abcde"}, false},
    };
    for (const auto& [who, text, expected, oneLine] : cases) {
        SCOPED_TRACE(std::string(who) + ": " + text);
        Ref<ChatBar> row = Say(who, text);
        std::vector<Piece> pieces = Pieces(row);
        std::vector<std::string> texts;
        float left = 1e9f, right = 0;
        for (const Piece& piece : pieces) {
            texts.push_back(piece.text);
            left = std::min(left, piece.from.x);
            right = std::max(right, piece.to.x);
        }
        EXPECT_EQ(texts, expected);
        for (size_t i = 1; i < pieces.size(); ++i) {
            // A piece either begins exactly where the one before it ends, on the same height, or
            // starts a new line at the left edge. As y grows upwards, the top of a new line may
            // not be above the bottom of the last one. A case with oneLine false allows such a
            // break but does not demand it.
            bool follows = pieces[i].from.x == pieces[i - 1].to.x && pieces[i].from.y == pieces[i - 1].from.y;
            bool nextLine = pieces[i].from.x == left && pieces[i].to.y <= pieces[i - 1].from.y;
            EXPECT_TRUE(follows || (nextLine && !oneLine)) << pieces[i].text;
        }
        bool own = std::string(who) == "Me";
        // Own messages are aligned to the right edge at 440, those of others to the left edge at
        // 0.
        EXPECT_EQ(own ? right : left, own ? 440 : 0);
        Ref<ChatBarView> view = own ? row->groupMe : row->groupHe;
        // The bubble needs a margin of at least 51 around the widest line.
        EXPECT_GE(view->imgBg->Width(), right - left + 51);
        Vector2 built = view->desc->size;
        // Measuring without building has to give the same size, or rows would get a height that
        // does not fit their text.
        EXPECT_EQ(view->desc->GetSize(), built);  // the chat panel only measures
    }
}

TEST_F(ChatBarTest, ATouchFollowsTheLink) {
    auto shown = [](const Ref<ChatBar>& row) {
        std::string all;
        for (const Piece& piece : Pieces(row)) all += piece.text;
        return all;
    };
    Ref<ChatBar> row = Say("You", "77", ChatDefine::MSG_TYPE_EQUIP);
    EXPECT_EQ(shown(row), "[Hat R.5]");
    Click(row->GetNode());
    EXPECT_EQ(Sent({"msgId"}), "12");

    // The brackets belong to the team's name and must be printed, not taken for markup.
    EXPECT_EQ(shown(Say("You", "groupyaoqing#The [Owls]#31")), Tr("dishisanpi0004", "The [Owls]"));
    row = Say("You", "groupyaoqing#Night Watchmen#31");
    EXPECT_EQ(shown(row), Tr("dishisanpi0004", "Night Watchmen"));
    Ref<ZuDuiModel> teams = Data().zuDuiModel;
    // The player left a team 22 h 29 min 30 s ago. The wait is 24 hours, which leaves 1 h 30 min
    // 30 s, and the half minute to spare keeps the tip at 30 minutes while the test runs.
    teams->outGroupTime = Data().GetServerTime() - (22 * 3600 + 29 * 60 + 30) * 1000ll;
    Click(row->GetNode());
    EXPECT_TRUE(NodeSearch::Matches(Tips(), "1 h 30 m"));
    teams->outGroupTime = 0;
    Click(row->GetNode());
    EXPECT_EQ(Question(), Tr("dishipi0389", 0, 31));
    Say("You", "hello");  // the row shows another message by now
    Agree();
    // The answer goes to team 31 from the link that was touched, not to whatever the row holds
    // when the player agrees.
    EXPECT_EQ(Sent({"param"}), "31");

    // The first link has one separator too many, and the number in the second does not fit into an
    // int. Neither may lead to a question or a packet.
    for (const char* broken : {"groupyaoqing#a#b#31", "groupyaoqing#a#99999999999"})
        Click(Say("You", broken)->GetNode());
    EXPECT_EQ(Question(), "");
    EXPECT_EQ(Sent(), "");
}
