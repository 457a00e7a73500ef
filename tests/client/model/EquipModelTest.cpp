/*
 * Feeds equipment messages to the client models and checks what the bag then holds, which pieces
 * the change event names, how power is worked out and what the template queries return. The
 * fixture lays a few changed keys over one sample piece and sends the result with an operation
 * code. The bag tests start listening before the messages they check and read the last recorded
 * event. Steps within a test build on the same bag, so their order matters.
 */
#include "client/config/StaticEquipPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/EquipJianDingModel.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/net/Opcodes.h"
#include "tests/client/model/ModelTest.h"
#include "tests/client/model/Samples.h"

namespace {
// Base for the pieces that Send builds, so a test names just the keys that differ. Here "a" is the
// piece's index, "b" its template id and "e" its strengthening level.
const char* const PIECE = R"({"suo":false,"a":1,"b":2001,"c":1,"d":2,"e":0,"f":0,"g":0,"h":0,"atts":[]})";

class EquipModelTest : public ModelTest {
public:
    enum { ADD = 1, REMOVE = 2, HIDE = 3 };
    void Send(int operation, std::initializer_list<const char*> pieces) {
        // The list is complete before it is attached, and an empty argument list still gives a
        // message with an empty "b".
        Ref<Json> message = Json::Parse("{\"pd\":1007}"), list = Json::MakeArray();
        for (const char* changes : pieces) list->Add(Message(PIECE, changes));
        message->Set("a", operation);
        message->Set("b", list);
        Receive(message);
    }
    // Each index is followed by a space, so an empty list gives "" and a filled one ends in a
    // space.
    static std::string Indexes(const RefList<EquipVo>& pieces) {
        std::string text;
        for (auto& piece : *pieces) text += std::to_string(piece->index) + " ";
        return text;
    }
    /// The pieces that the last event names: "added|removed|updated".
    static std::string Changes(const Value& payload) {
        Ref<List<Value>> lists = payload.As<List<Value>>();
        std::string text;
        for (int i = 0; i < 3; ++i) text += (i ? "|" : "") + Indexes(lists->At(i).As<List<Ref<EquipVo>>>());
        return text;
    }
};
}

TEST_F(EquipModelTest, PowerIsCutAtEveryStep) {
    // In these cases 100 of attribute 12 gives 500 when an attribute 13 stands before it. Alone it
    // gives 550, 560 and 570 at levels 10, 13 and 15, which is 10, 12 and 14 percent more. At
    // level 14, 50 of it gives 250 plus 14 percent, 285. The 1e300 case must stop at the largest
    // 32-bit int instead of overflowing.
    const struct {
        const char* piece;
        int power;
    } CASES[] = {
        {R"({"e":15,"atts":[{"l":35,"v":100},{"l":1,"v":33},{"l":5,"v":999},{"l":37,"v":2.4}]})", 22 + 40 + 7},
        {R"({"e":10,"atts":[{"l":12,"v":100}]})", 550},
        {R"({"e":13,"atts":[{"l":12,"v":100}]})", 560},
        {R"({"e":15,"atts":[{"l":12,"v":100}]})", 570},
        {R"({"e":14,"atts":[{"l":12,"v":50}]})", 285},
        {R"({"e":10,"atts":[{"l":13,"v":100},{"l":12,"v":100}]})", 500},
        {R"({"atts":[{"l":12,"v":1e300}]})", 2147483647},
    };
    for (const auto& c : CASES) {
        // A fresh piece per case keeps attributes and level of the previous case out of the sum.
        Ref<EquipVo> piece = New<EquipVo>();
        piece->Update(Message(PIECE, c.piece));
        EXPECT_EQ(piece->zhanli, c.power) << c.piece;
    }
}

TEST_F(EquipModelTest, TheBagFollowsTheOperations) {
    EquipModel& bag = *data->equipModel;
    std::vector<Value>& changes = Listen(GameEventTypeDefine::EquipPackageUpdate);
    Send(ADD, {R"({"a":1})", R"({"a":2})"});
    EXPECT_EQ(Changes(changes.back()), "1 2 ||");
    // The bag remembers the last piece added, although piece 1 of this first delivery carries no
    // mark of its own.
    EXPECT_EQ(bag.newEquip->index, 2);
    EXPECT_FALSE(bag.GetEquipByIndex(1)->newEquip);

    // This is the template id of the sample piece, so pieces 3 and 4 below differ in whether their
    // template is listed here.
    bag.itemsWare->Add(2001);
    // Held across the next message to show that a known index is updated in place: the same object
    // must report level 9.
    Ref<EquipVo> first = bag.GetEquipByIndex(1);
    Send(ADD, {R"({"a":1,"e":9,"suo":true})"});
    EXPECT_EQ(Changes(changes.back()), "||1 ");
    EXPECT_EQ(first->strengLevel, 9);
    EXPECT_FALSE(bag.newEquip);
    Send(ADD, {R"({"a":3})", R"({"a":4,"b":2002})"});
    EXPECT_FALSE(bag.GetEquipByIndex(3)->newEquip);  // seen on a hero
    EXPECT_TRUE(bag.GetEquipByIndex(4)->newEquip);

    // Index 77 is not in the bag, yet the event still names it among the removed.
    Send(REMOVE, {R"({"a":2})", R"({"a":77})"});
    EXPECT_EQ(Changes(changes.back()), "|2 77 |");
    EXPECT_EQ(Indexes(bag.items), "1 3 4 ");
    // Neither an empty ADD nor the unknown operation 9 may raise an event or change the bag.
    const size_t count = changes.size();
    Send(ADD, {});
    Send(9, {R"({"a":8})"});
    EXPECT_EQ(changes.size(), count);
    // Piece 1 drops out because the second message set its suo flag.
    EXPECT_EQ(Indexes(bag.GetCanRongLianEquip()), "3 4 ");
}

TEST_F(EquipModelTest, WhatABattleBringsWaitsForItsEnd) {
    EquipModel& bag = *data->equipModel;
    std::vector<Value>& changes = Listen(GameEventTypeDefine::EquipPackageUpdate);
    Send(HIDE, {R"({"a":1})", R"({"a":2})"});
    // Listening starts after the hidden message, so the counts below cover just what the two
    // UseHide calls raise.
    std::vector<Value>& refreshed = Listen(Opcodes::RESPONSE_EQUIP);
    EXPECT_EQ(bag.items->Count(), 0);
    EXPECT_TRUE(changes.empty());
    bag.UseHide();
    EXPECT_EQ(Indexes(bag.items), "1 2 ");
    EXPECT_TRUE(bag.GetEquipByIndex(1)->newEquip);
    ASSERT_EQ(refreshed.size(), 1u);
    EXPECT_TRUE(refreshed[0].IsNone());
    EXPECT_EQ(Changes(changes.back()), "1 2 ||");
    // With nothing left waiting, a second call still raises the refresh event but no further
    // package event.
    bag.UseHide();
    EXPECT_EQ(refreshed.size(), 2u);
    EXPECT_EQ(changes.size(), 1u);
}

TEST_F(EquipModelTest, QuestionsGoByTheTemplate) {
    // Column 0 is the template id. Column 5 is what GetEquipByType compares, and a 9 there also
    // counts for position 7, which is why GetEquipByPos(7) finds pieces 1 and 3.
    tables->staticEquipPool = Filled<StaticEquipPool>({EquipLine({{0, "2001"}, {4, "1"}, {5, "9"}}),
                                                       EquipLine({{0, "2002"}, {4, "7"}, {5, "3"}}),
                                                       EquipLine({{0, "2003"}, {4, "0"}, {5, "7"}, {10, "5"}})});
    EquipModel& bag = *data->equipModel;
    Send(ADD, {R"({"a":1})", R"({"a":2,"b":2002})", R"({"a":3,"b":2003})", R"({"a":4,"b":9999})",
               R"({"a":5,"b":2002,"suo":true})"});
    // Even with all flags set, piece 4 stays out for want of a template and piece 5 because of
    // suo. The first flag alone picks piece 1, with 1 in column 4; piece 2, with 7 there, needs
    // one of the others.
    EXPECT_EQ(Indexes(bag.GetRongLianEquip(true, true, true, true, true, true, true)), "1 2 ");
    EXPECT_EQ(Indexes(bag.GetRongLianEquip(true, false, false, false, false, false, false)), "1 ");
    EXPECT_EQ(Indexes(bag.GetEquipByType(7)), "3 ");
    EXPECT_EQ(Indexes(bag.GetEquipByPos(7)), "1 3 ");

    EquipJianDingModel& appraised = *data->equipJianDingModel;
    Receive(Opcodes::RESPONSE_EQUIP_JIANDING, R"("equips":[{"a":1,"b":2001,"c":1,"d":2,"e":3,"atts":[{"l":12,"v":10}]},
                                               {"a":2,"b":2003,"c":1,"d":2,"e":3,"atts":[]}])");
    // Both pieces fit position 7, and the first in the list wins.
    EXPECT_EQ(appraised.GetEquip(7)->index, 1);
    EXPECT_EQ(appraised.GetEquip(9)->index, 1);
    EXPECT_FALSE(appraised.GetEquip(3));
    // Power stays 0 despite an attribute worth points. The message has no suo key either, so the
    // model sets that flag itself.
    EXPECT_EQ(appraised.items->At(0)->zhanli, 0);
    EXPECT_FALSE(appraised.items->At(0)->suo);
    EXPECT_TRUE(appraised.items->At(1)->suo);
}
