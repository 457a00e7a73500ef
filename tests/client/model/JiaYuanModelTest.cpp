/*
 * Feeds messages to the home model and compares what it holds afterwards: placed pieces, used
 * items, workers and shown log entries. Send leaves it to Messages::Make to fill in the required
 * keys a test does not name, while Places and ReadLog turn lists into short text, so that content
 * and order are compared at once. The log test also needs localStorage to be written before the
 * message arrives.
 */
#include "client/core/PlayerKey.h"
#include "client/core/localStorage.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JieQuModel.h"
#include "client/net/Opcodes.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

namespace {
class JiaYuanModelTest : public ModelTest {
public:
    void Send(const std::string& keys) { Receive(Messages::Make(Opcodes::RESPONSE_JIAYUAN, keys)); }
    std::string ReadLog() {
        std::string text;
        for (const Ref<LogVo>& entry : *home->readLogList) text += std::to_string(entry->time) + entry->data + " ";
        return text;
    }
    static std::string Places(const RefList<JiaJuVo>& pieces) {
        std::string text;
        for (const Ref<JiaJuVo>& piece : *pieces)
            text += std::to_string(piece->id) + "@" + Number::ToText(piece->pos.x) + "," +
                    Number::ToText(piece->pos.y) + "/" + std::to_string(piece->type) + " ";
        return text;
    }
    // A reference to the slot in data, not a Ref of its own: a test that assigns a new model to
    // home puts it where the messages arrive.
    Ref<JiaYuanModel>& home = data->jiaYuanModel;
};
}

TEST_F(JiaYuanModelTest, DecorationsStandOnTwoLayers) {
    // The x in "A" picks the layer. From 10000 on the type is 1 and 10000 comes off both
    // coordinates, so 10000,10005 becomes 0,5, while 9999,10005 stays as it is with type 0. "B"
    // has two entries, so the third piece has no place. "K" has one time, so only the first of the
    // two names becomes a used item.
    Send(R"({"t":[5,7,5],"u":[5,7,9],"A":[9999,10000,1],"B":[10005,10005],"C":[0,0,0],"D":3,"E":2,
            "F":["Ann","Bob"],"G":[5,6],"H":[1,2],"I":[1,2],"J":[0,0],"K":[5000000000]})");
    EXPECT_EQ(Places(home->useJiaJuList), "5@9999,10005/0 7@0,5/1 ") << "a piece without a place is left out";
    EXPECT_EQ(Places(home->GetUsedJiaJuVosByType(1)), "7@0,5/1 ");
    EXPECT_EQ(home->GetJiaJusById(5)->Count(), 2);
    EXPECT_EQ(home->GetUsedJiaJusById(5)->Count(), 1);
    ASSERT_EQ(home->useItemList->Count(), 1);
    EXPECT_EQ(home->useItemList->At(0)->userName, "Ann");
    EXPECT_EQ(home->useItemList->At(0)->time, 5000000000);

    Send(R"({"l":{"a":"Ann","e":"norole"}})");
    EXPECT_EQ(home->useJiaJuList->Count() + home->useItemList->Count() + home->useJiaJuX->Count(), 0);
    EXPECT_EQ(home->feiqiuTime * 10 + home->kuozhan, 32) << "kept while they are not sent";
    EXPECT_EQ(home->feiqiuRoleName + home->feiqiuRoleId, "Annnorole");

    Ref<JieQuModel> street = data->jieQuModel;
    Receive(Messages::Make(Opcodes::RESPONSE_JIEQU, R"({"roles":[{"b":4,"d":[5],"j":[10001],"k":[10002],"l":[0]}]})"));
    EXPECT_EQ(Places(street->GetJieQuByPos(4)->GetUsedJiaJuVosByType(1)), "5@1,2/1 ");
    EXPECT_FALSE(street->GetJieQuByPos(5));
}

TEST_F(JiaYuanModelTest, WorkersAreFoundByPlaceOrOrder) {
    // Type 2 is looked up by the place in "b". Type 1 goes by order, counted from 1, as both its
    // entries have 9 there: index 2 gives 40. Index 0, an index past the end and a type without
    // workers give -1.
    Send(R"({"v":[{"a":2,"b":3,"c":10},{"a":1,"b":9,"c":20},{"a":2,"b":1,"c":30},{"a":1,"b":9,"c":40}]})");
    const struct {
        int type, index, hero;
    } CASES[] = {{2, 3, 10}, {2, 1, 30}, {2, 2, -1}, {1, 1, 20}, {1, 2, 40}, {1, 0, -1}, {1, 3, -1}, {4, 1, -1}};
    for (const auto& c : CASES) EXPECT_EQ(home->GetHeroByIndex(c.type, c.index), c.hero) << c.type << " " << c.index;
}

TEST_F(JiaYuanModelTest, ShownLogEntriesAreRemembered) {
    const char* const LOG = R"({"x":[{"b":200,"c":"a"},{"b":300,"c":"b"},{"b":300,"c":"c"},{"b":5000000000}]})";
    // Stored times are matched with the log that arrives. 100 has no entry and is dropped, 300 has
    // two and takes the first, and a text or a fraction in the list is passed over.
    const std::pair<const char*, const char*> CASES[] = {{"", ""},
                                                         {"null", ""},
                                                         {"[100,200,300]", "200a 300b "},
                                                         {"[300,\"x\",5000000000,1.5]", "300b 5000000000 "},
                                                         {"{\"a\":1}", ""},
                                                         {"[200", ""}};
    for (auto [stored, restored] : CASES) {
        // A model reads the stored times once, so each case needs a new one, with the storage
        // written before its first message.
        home = New<JiaYuanModel>();
        localStorage::setItem(ServerPlayerKey("jiayuanReadLog"), stored);
        Send(LOG);
        EXPECT_EQ(ReadLog(), restored) << stored;
    }
    localStorage::setItem(ServerPlayerKey("jiayuanReadLog"), "[200]");
    Send(LOG);
    EXPECT_EQ(ReadLog(), "") << "asked for once";
}
