/*
 * Passes chat messages through the client's message handling and checks which channel shows them,
 * which are refused, and which of them shine. Private messages take a further path: they are
 * written to local storage in fifty slots, and InitPivateChat brings them back after data->Init()
 * has reset the model. The loadfinished flag parts the login's history from live messages, so its
 * value at the moment a message arrives matters.
 */
#include "client/config/StaticLanguagePool.h"
#include "client/core/FrameCenterManager.h"
#include "client/core/PlayerKey.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/model/ChatModel.h"
#include "client/model/EquipVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/social/chat/ChatPanel.h"
#include "client/social/chat/ChatRules.h"
#include "tests/Thrown.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

namespace {
class ChatModelTest : public ModelTest {
public:
    ChatModelTest() {
        data->loadfinished = true;
        // The English row ends in 11, the channel that the history test reads for this language.
        tables->staticLanguagePool = Filled<StaticLanguagePool>({"0,Chinese,zh,0,10", "1,English,en,0,11"});
        game->nowLanguage = LanguageDefine::English;
    }
    void Say(const std::string& keys) { Receive(Messages::Make(Opcodes::RESPONSE_CHAT, keys)); }
    /// What a channel shows, in order.
    std::string Shown(int channel) {
        std::string text;
        for (const Ref<ChatVo>& chat : *data->chatModel->GetChannel(channel)->list) text += chat->msg + " ";
        return text;
    }
    std::string Stored(int slot) { return localStorage::getItem(PlayerKey("privateChat" + std::to_string(slot))); }
};
}

TEST_F(ChatModelTest, AChannelKeepsFiftyMessages) {
    // The line break is dropped, giving "onetwo", and j above zero puts the message on the shining
    // list.
    Say(R"({"c":1,"b":"one\ntwo","j":1})");
    EXPECT_EQ(Shown(1), "onetwo ");
    EXPECT_EQ(data->chatModel->shuaguangList->Count(), 1);
    for (int i = 0; i < 50; ++i) Say(R"({"c":1,"b":"next"})");
    Ref<ChatChannelVo> world = data->chatModel->GetChannel(1);
    EXPECT_EQ(world->list->Count(), 50);
    // Counts the messages taken, 1 + 50, while the list is cut to fifty by dropping the oldest.
    EXPECT_EQ(world->chatSum, 51);
    EXPECT_EQ(data->chatModel->shuaguangList->Count() + data->chatModel->shuaguangTmList->Count(), 0)
        << "gone messages don't shine";
}

TEST_F(ChatModelTest, WhatIsRefused) {
    *data->uiData->blackList = List<std::string>({"", "12#Anna", "Bob"});
    // A black-list entry with a number, 12#Anna, hits only the Anna whose l is 12; a bare Bob hits
    // him with l 3 as well. The empty entry must not hit an empty name. Cid's message with d 1 is
    // refused when it carries l 3 and shown when it has no l.
    const struct {
        const char* message;
        bool shown;
        bool taken;  // becomes the last message
    } CASES[] = {
        {R"({"a":"Anna","c":1,"l":12})", false, false},
        {R"({"a":"Anna","c":1,"l":3})", true, true},
        {R"({"a":"Anna","c":1})", true, true},
        {R"({"a":"Bob","c":1,"l":3})", false, false},
        {R"({"a":"","c":1})", true, true},
        {R"({"a":"Cid","c":1,"l":3,"d":1})", false, false},
        {R"({"a":"Cid","c":1,"d":1})", true, true},
        {R"({"a":"Cid","c":1,"l":3,"b":"groupyaoqing#1"})", false, false},
        {R"({"a":"Cid","c":5,"l":3})", false, true},  // the blood war is this server's own
        {R"({"a":"Cid","c":5})", true, true},
        {R"({"a":"Cid","c":77})", false, true},
    };
    for (const auto& c : CASES) {
        data->chatModel = New<ChatModel>();
        Say(c.message);
        int shown = 0;
        for (const Ref<ChatChannelVo>& channel : *data->chatModel->channels) shown += channel->list->Count();
        // The bool is compared as a number, so a shown message must stand in exactly one channel.
        EXPECT_EQ(shown, c.shown) << c.message;
        EXPECT_EQ(data->chatModel->nowChat != nullptr, c.taken) << c.message;
    }
}

TEST_F(ChatModelTest, TheLoginsHistoryShowsInTheLanguageChannel) {
    // Called twice, since the second call must not add the channel again.
    data->chatModel->AddLanguageChannel();
    data->chatModel->AddLanguageChannel();
    EXPECT_EQ(data->chatModel->channels->Count(), 10);
    data->loadfinished = false;
    Say(R"({"c":11,"b":"own"})");
    Say(R"({"c":1,"b":"w1"})");
    Say(R"({"c":3,"b":"team"})");
    Say(R"({"c":5,"b":"war"})");
    // Messages of channels 1 and 5 are copied in, in their order, ahead of the channel's own
    // message although that came first; channel 3 is left out.
    EXPECT_EQ(Shown(11), "w1 war own ");
    data->loadfinished = true;
    Say(R"({"c":1,"b":"later"})");
    EXPECT_EQ(Shown(11), "w1 war own ");
    EXPECT_EQ(Shown(1), "w1 later ");
}

TEST_F(ChatModelTest, PrivateMessagesOutliveTheSession) {
    data->chatModel->InitPivateChat();
    for (int i = 0; i < 52; ++i) Say(R"({"c":2,"a":"Ann","b":")" + std::to_string(i) + "\"}");
    // Of 0 to 51 the first two fell out, so slot 0 holds 2 and slot 49 holds 51. The quotes in the
    // search keep 2 from matching 12.
    EXPECT_NE(Stored(0).find("\"2\""), std::string::npos);
    EXPECT_NE(Stored(49).find("\"51\""), std::string::npos);

    // The connection broke: everything starts over, and a message comes before the login is answered.
    data->Init();
    // Loading the stored fifty puts this one aside, so the list then runs from 2 to 51.
    Say(R"({"c":2,"b":"early"})");
    data->chatModel->InitPivateChat();
    EXPECT_EQ(data->chatModel->GetChannel(2)->list->Count(), 50);
    EXPECT_EQ(data->chatModel->GetChannel(2)->list->First()->msg, "2");
    EXPECT_EQ(data->chatModel->GetChannel(2)->list->Last()->msg, "51");
    EXPECT_TRUE(ChatRules::HasUnreadPrivate()) << "nobody has read them yet";

    ChatPanel::lastReadPrivateMsg = data->chatModel->GetChannel(2)->chatSum;
    for (int attempt = 0; attempt < 2; ++attempt) data->Init();
    EXPECT_FALSE(ChatRules::HasUnreadPrivate());
    data->chatModel->InitPivateChat();
    EXPECT_FALSE(ChatRules::HasUnreadPrivate()) << "they come back as read";

    // One entry is damaged, one is of somebody who is black-listed by now: the rest stays, once.
    for (int slot = 0; slot < 50; ++slot) localStorage::setItem(PlayerKey("privateChat" + std::to_string(slot)), "");
    localStorage::setItem(PlayerKey("privateChat0"), "{\"a\":");
    localStorage::setItem(PlayerKey("privateChat1"),
                          Messages::Make(Opcodes::RESPONSE_CHAT, R"({"c":2,"a":"Bob","b":"no"})")->ToText());
    localStorage::setItem(PlayerKey("privateChat7"),
                          Messages::Make(Opcodes::RESPONSE_CHAT, R"({"c":2,"a":"Ann","b":"yes"})")->ToText());
    data->Init();
    // Stored after the reset and before loading, so InitPivateChat meets Bob as black-listed and
    // drops his entry.
    localStorage::setItem("blacklistann7", "|7#Cid|Bob|");
    data->chatModel->InitPivateChat();
    EXPECT_EQ(Shown(2), "yes ");
    // The survivor moves from slot 7 to slot 0, and its old slot is cleared, or it would be loaded
    // twice next time.
    EXPECT_NE(Stored(0).find("yes"), std::string::npos);
    EXPECT_EQ(Stored(1) + Stored(7), "");
    EXPECT_NE(problems.back().find("privateChat0"), std::string::npos);
}

TEST_F(ChatModelTest, WhatWasStoredFromTheOldestOnComesIntoItsOrderOnce) {
    // Slot s holds message (s + 20) % 50, so message 0 lies in slot 30, the one privateChatOldest
    // names. Loading rewrites the slots from 0 on; the second login fails if the order is turned
    // once more.
    for (int slot = 0; slot < 50; ++slot)
        localStorage::setItem(
            PlayerKey("privateChat" + std::to_string(slot)),
            Messages::Make(Opcodes::RESPONSE_CHAT, R"({"c":2,"b":")" + std::to_string((slot + 20) % 50) + "\"}")
                ->ToText());
    localStorage::setItem(PlayerKey("privateChatOldest"), "30");
    for (int login = 0; login < 2; ++login) {
        data->Init();
        data->chatModel->InitPivateChat();
        EXPECT_EQ(data->chatModel->GetChannel(2)->list->First()->msg, "0");
        EXPECT_EQ(data->chatModel->GetChannel(2)->list->Last()->msg, "49");
        EXPECT_NE(Stored(0).find("\"0\""), std::string::npos);
    }
}

TEST_F(ChatModelTest, RebornPlayersShineEveryFiveSeconds) {
    std::vector<Value>& shining = Listen(GameEventTypeDefine::ShowZhuanShengEft);
    for (int rebirths : {0, 1, 2, 3}) Say(R"({"c":1,"j":)" + std::to_string(rebirths) + "}");
    // Sixty frames make a second: nothing by second 4, two events by second 6, four by second 11.
    Frames(60 * 4);
    EXPECT_EQ(shining.size(), 0u);
    Frames(60 * 2);
    ASSERT_EQ(shining.size(), 2u);
    EXPECT_EQ(shining[1].As<ChatVo>()->zhuansheng, 2);
    Frames(60 * 5);
    EXPECT_EQ(shining.size(), 4u);
    for (int i = 0; i < 500; ++i) Say(R"({"c":12,"j":1})");
    EXPECT_EQ(data->chatModel->shuaguangList->Count(), 450) << "what no channel takes does not pile up";

    data->Init();
    Frames(60 * 6);
    EXPECT_EQ(shining.size(), 4u) << "messages of before the relink are gone";
    EXPECT_EQ(FrameCenterManager::instance->list->Count(), 0);
}

TEST_F(ChatModelTest, ShownEquipmentIsAPieceOfItsOwn) {
    panels->opensPanels = false;
    Thrown::Allow("empty reference to EquipInfoPanel");
    Receive(Messages::Make(Opcodes::RESPONSE_GET_EQUIP_INFO, R"({"a":{"b":5}})"));
    Ref<EquipVo> first = data->chatModel->equipVo;
    Receive(Messages::Make(Opcodes::RESPONSE_GET_EQUIP_INFO, R"({"a":{"b":6}})"));
    // Fails with 6 if the second message is read into the object the first one made.
    EXPECT_EQ(first->equipTemlateId, 5);
    EXPECT_EQ(data->chatModel->equipVo->equipTemlateId, 6);
}
