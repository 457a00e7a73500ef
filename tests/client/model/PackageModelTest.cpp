/*
 * Checks how stacks, timed slots and artifacts follow the messages that change them. Each test
 * fills what it needs of tables, level or clock first, then receives messages and asks the models.
 * Several messages in a row go to the same models, so later expectations depend on the state that
 * earlier messages left. Objects taken from a model before a message show whether it is updated in
 * place.
 */
#include "client/config/StaticItemPool.h"
#include "client/model/ChouJiangCellVo.h"
#include "client/model/LianZhiModel.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "client/net/Opcodes.h"
#include "tests/Thrown.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/ModelTest.h"

namespace {
class PackageModelTest : public ModelTest {
public:
    void Send(const char* stacks) { Receive(Opcodes::RESPONSE_PACKAGE, std::string("\"a\":[") + stacks + "]"); }
};
}

TEST_F(PackageModelTest, EmptyStacksGo) {
    PackageModel& bag = *data->packageModel;
    // Column 0 is the item's id and column 1 its type. Item 10 has 20 in column 3, the role level
    // from which holding it raises the tip. Item 99 is sent below without having a row here.
    tables->staticItemPool = Filled<StaticItemPool>({Line(15, {{0, "10"}, {1, "2"}, {2, "5|1|1"}, {3, "20"}, {8, "1"}}),
                                                     Line(15, {{0, "11"}, {1, "3"}, {2, "5|1|1"}})});
    data->roleVo->level = 19;
    // Five stacks are sent and four kept, because the one at index 9 has a count of 0. Item 10
    // lies in two stacks of 3 and 5, and the number expected for it is 3, that of the first stack
    // and not the sum.
    Send(R"({"a":1,"b":10,"c":3},{"a":2,"b":11,"c":4},{"a":3,"b":10,"c":5},{"a":4,"b":99,"c":1},{"a":9,"b":11,"c":0})");
    EXPECT_EQ(bag.items->Count(), 4);
    EXPECT_EQ(bag.GetItemNumByTemplateId(10), 3);
    EXPECT_EQ(bag.GetItemNumByTemplateId(12), 0);
    EXPECT_EQ(bag.GetItemByTypeint(2)->Count(), 2);
    EXPECT_FALSE(bag.tip);

    Ref<PackageVo> second = bag.GetItemByIndex(2);
    data->roleVo->level = 20;
    // A count of 0 removes stack 1, so item 10 is now counted from stack 3. Stack 2 goes from 4 to
    // 1 in the object fetched before the message.
    Send(R"({"a":1,"b":10,"c":0},{"a":2,"b":11,"c":1})");
    EXPECT_EQ(second->num, 1);
    EXPECT_EQ(bag.GetItemNumByTemplateId(10), 5);
    EXPECT_TRUE(bag.tip);
    Send(R"({"a":3,"b":10,"c":0})");
    EXPECT_FALSE(bag.tip);
}

TEST_F(PackageModelTest, ManyStacksAtOnceAreTheSameAsFew) {
    std::string all;
    // The indexes run from 0 to 19 twice, so half of the entries repeat a stack from the same
    // message and must not add a second one.
    for (int i = 0; i < 40; ++i)
        all += (i ? "," : "") + Text::Replace(R"({"a":#,"b":1,"c":2})", "#", std::to_string(i % 20));
    Send(all.c_str());
    EXPECT_EQ(data->packageModel->items->Count(), 20);
    Send(Text::Replace(all, "\"c\":2", "\"c\":0").c_str());
    EXPECT_EQ(data->packageModel->items->Count(), 0);
}

TEST_F(PackageModelTest, AnItemJoinsASlotThatHasJustBegun) {
    const int64_t now = 1600000000000;
    Now(now);
    auto slot = [&](int id, int item, int64_t age, int num) {
        return Text::Replace("{'id':" + std::to_string(id) + ",'itemId':" + std::to_string(item) +
                                 ",'exp':0,'startTime':" + std::to_string(now - age) + ",'num':" + std::to_string(num) +
                                 "}",
                             "'", "\"");
    };
    // For item 5, the first case passes over slot 1, which already holds 6, and slot 2, begun
    // 700000 ms ago, and takes the empty slot 3. In the second case slot 2 holds 5 and is 300000
    // ms old, so it is joined although slot 3 is empty. With nothing but another item's slot the
    // answer is -1.
    const struct {
        std::string slots;
        int free;
    } CASES[] = {
        {slot(1, 5, 0, 6) + "," + slot(2, 5, 700000, 1) + "," + slot(3, 0, 0, 0), 3},
        {slot(1, 6, 0, 1) + "," + slot(2, 5, 300000, 5) + "," + slot(3, 0, 0, 0), 2},
        {slot(1, 6, 0, 1), -1},
    };
    for (const auto& c : CASES) {
        Receive(Opcodes::RESPONSE_LIANZHI, "\"lianzhis\":[" + c.slots + "]");
        EXPECT_EQ(data->lianzhiModel->GetLianZhiNonePos(5), c.free) << c.slots;
    }
    // The tip depends on the server's clock, which Now has set: a time one second past raises it,
    // one a minute ahead clears it.
    Receive(Opcodes::RESPONSE_CHOUJIANG, "\"tenRmbExp\":1,\"oneRmbTime\":" + std::to_string(now - 1000));
    EXPECT_TRUE(data->choujiangVo->tip);
    Receive(Opcodes::RESPONSE_CHOUJIANG, "\"tenRmbExp\":1,\"oneRmbTime\":" + std::to_string(now + 60000));
    EXPECT_FALSE(data->choujiangVo->tip);
}

TEST_F(PackageModelTest, ArtifactsAreUpdatedInPlace) {
    const char* const artifact = R"({"a":8,"b":3,"c":35,"d":4,"e":35,"f":2,"g":35,"h":9,"i":1,"j":5,"k":6})";
    ShenQiModel& artifacts = *data->shenQiModel;
    Ref<Json> list = Json::MakeArray();
    list->Add(Json::Parse(artifact));
    Ref<Json> message = Json::MakeObject();
    message->Set("pd", 1095);
    message->Set("shenqis", list);
    message->Set("nowUseId", 2);
    Receive(message);
    Ref<ShenQiVo> held = artifacts.GetShenQi(8);
    // The 2 under f decides the first two answers: a demand of 2 is met and one of 3 is not. A
    // demand of 0 holds even for 99, which the artifact does not have.
    EXPECT_TRUE(held->IfShuXingAdd(35, 3, 2));
    EXPECT_FALSE(held->IfShuXingAdd(35, 3, 3));
    EXPECT_TRUE(held->IfShuXingAdd(99, 1, 0));
    EXPECT_EQ(held->GetLevelByPos(4), 9);
    Receive(message);
    EXPECT_EQ(artifacts.shenqis->Count(), 1);

    // The main character has three forms; a message with one fills that one.
    Thrown::Expect("server message 1103: item 1 of a list of 1");
    // The same list is sent under another number. Its one artifact gives form 1 the level 5 from j
    // before reading the next item throws, so form 2 keeps level 0. Forms count from 1, and 4
    // gives null.
    message->Set("pd", 1103);
    Receive(message);
    EXPECT_EQ(artifacts.GetMainShenqi(1)->level, 5);
    EXPECT_EQ(artifacts.GetMainShenqi(2)->level, 0);
    EXPECT_FALSE(artifacts.GetMainShenqi(4));
}
