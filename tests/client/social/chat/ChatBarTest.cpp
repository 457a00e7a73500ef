#include "client/social/chat/ChatBar.h"

#include "client/config/StaticBiaoQingPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticStringPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/core/constants/ChatDefine.h"
#include "client/model/ChatModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/RolePackets.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/social/chat/ChatBarView.h"
#include "client/social/chat/ChatDescSorter.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/script/Scripts.h"
#include "tests/client/config/Filled.h"
#include "tests/client/ui/PanelsTest.h"

/// A list of chat messages, as the chat panel holds them.
class ChatBarTest : public PanelsTest {
public:
    ChatBarTest() {
        Resources::SetFolder(Engine::GetOptions().content);
        Ref<StaticDataPool> tables = StaticDataPool::instance;
        tables->staticBiaoQingPool =
            Filled<StaticBiaoQingPool>({"1,[笑],1,1,biaoqing01,60,60", "2,[墙],1,0,biaoqing02,900,60"});
        tables->staticStringPool =
            Filled<StaticStringPool>({"dishisanpi0004,^ wants you", "dishipi0389,^1 open. Join ^2?",
                                      "dishipi0399,three at most", "dishipi0458,^1:^2:^3"});
        tables->staticHeroPool = New<StaticHeroPool>();
        tables->staticTitlePool = New<StaticTitlePool>();
        tables->staticEquipPool = New<StaticEquipPool>();
        Ref<StaticEquipVo> hat = New<StaticEquipVo>();
        hat->id = 77;
        hat->name = "Hat";
        hat->zhuangdeng = 5;
        tables->staticEquipPool->datapool->Add(hat);
        Data().roleVo->roleName = "Me";

        Scripts::Define("noteSent", [this](std::span<Value> arguments) {
            if (Ref<ZuDuiPacket> join = arguments[0].As<ZuDuiPacket>())
                sent += "team " + std::to_string(join->param) + " ";
            if (Ref<GetChatInfoPacket> ask = arguments[0].As<GetChatInfoPacket>())
                sent += "item " + std::to_string(ask->msgId) + " ";
            return Value();
        });
        Scripts::Run("hotfix(GameMain, 'Send', function(pkt) noteSent(pkt) end)", "sent");
        list = Template::Read("list: EndlessScrollView size=640x900", "list.ui")
                   ->Instantiate(manager->center)
                   ->Get<EndlessScrollView>();
    }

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
        Ref<ChatBarView> view = row->groupMe->GetNode()->Active() ? row->groupMe : row->groupHe;
        Ref<Node> lines = view->desc->containerInside->GetNode();
        for (int i = 0; i < lines->ChildCount(); ++i) {
            if (!lines->Child(i)->Active()) continue;
            Ref<Widget> widget = lines->Child(i)->Get<Widget>();
            Region covers = widget->Covers();
            Vector2 middle = lines->Child(i)->Position().Flat() + Vector2{covers.x, covers.y};
            Vector2 half{covers.width / 2, covers.height / 2};
            Ref<Label> label = Cast<Label>(widget);
            pieces.push_back({label ? label->PrintedText() : "*", middle - half, middle + half});
        }
        return pieces;
    }

    Ref<EndlessScrollView> list;
    std::string sent;
};

TEST_F(ChatBarTest, TextsAndEmotesFlowIntoLines) {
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
            bool follows = pieces[i].from.x == pieces[i - 1].to.x && pieces[i].from.y == pieces[i - 1].from.y;
            bool nextLine = pieces[i].from.x == left && pieces[i].to.y <= pieces[i - 1].from.y;
            EXPECT_TRUE(follows || (nextLine && !oneLine)) << pieces[i].text;
        }
        bool own = std::string(who) == "Me";
        EXPECT_EQ(own ? right : left, own ? 440 : 0);
        Ref<ChatBarView> view = own ? row->groupMe : row->groupHe;
        EXPECT_GE(view->imgBg->Width(), right - left + 51);
        Vector2 built = view->desc->size;
        EXPECT_EQ(view->desc->GetSize(), built);  // the chat panel only measures
    }
}

TEST_F(ChatBarTest, ATouchFollowsTheLink) {
    Ref<ChatBar> row = Say("You", "77", ChatDefine::MSG_TYPE_EQUIP);
    EXPECT_EQ(Pieces(row).at(0).text, "[Hat R.5]");
    Click(row->GetNode());
    EXPECT_EQ(std::exchange(sent, ""), "item 12 ");

    Ref<ZuDuiModel> teams = Data().zuDuiModel;
    Data().SetServerTime(1700000000000);
    row = Say("You", "groupyaoqing#The [Owls]#31");
    EXPECT_EQ(Pieces(row).at(0).text + Pieces(row).at(1).text, "The [Owls] wants you");
    std::string all;
    for (const Piece& piece : Pieces(Say("You", "groupyaoqing#Night Watchmen#31"))) all += piece.text;
    EXPECT_EQ(all, "Night Watchmen wants you");
    row = Cast<ChatBar>(list->GetBar(0));
    teams->outGroupTime = 1700000000000 - 23 * 3600000ll;
    Click(row->GetNode());
    EXPECT_EQ(manager->told.back(), "1:0:0");
    teams->outGroupTime = 0;
    Click(row->GetNode());
    ASSERT_EQ(manager->asked.size(), 1u);
    EXPECT_EQ(manager->asked[0].text, "0 open. Join 31?");
    list->Remove();  // the row shows another message by now
    Say("You", "hello");
    manager->asked[0].ok();
    EXPECT_EQ(std::exchange(sent, ""), "team 31 ");

    for (const char* broken : {"groupyaoqing#a#b#31", "groupyaoqing#a#99999999999"})
        Click(Say("You", broken)->GetNode());
    EXPECT_EQ(manager->asked.size(), 1u);
    EXPECT_EQ(sent, "");
}
