/*
 * Checks reading records and lists out of JSON into objects, and below that the parser and writer
 * themselves. Stacks produces messages with numbered records, which JsonReader hands to the Update
 * method of the objects it fills. Many tests look at what is left after a failure: lists keep
 * their earlier elements, a half-read record is not added, and a refused value leaves its JSON
 * object unchanged. Number tests cover the borders between int, long and double.
 */
#include <gtest/gtest.h>

#include "engine/prelude.h"

#include <limits>

namespace {
class Stack : public Object {
public:
    int id = 0;
    int count = 0;
    // Reads id before count, so a bad "b" throws when the id is already set.
    // ARecordThatFailsJoinsNoList depends on this order.
    void Update(Ref<Json> message) {
        JsonReader in(message);
        in.Read("a", id);
        in.Read("b", count);
    }
};

// Gives records for the ids from up to but not including to, each with the same count. Stacks(0,
// 2, 5) is {"stacks":[{"a":0,"b":5},{"a":1,"b":5}]}.
Ref<Json> Stacks(int from, int to, int count) {
    std::string text = "{\"stacks\":[";
    for (int id = from; id < to; ++id)
        text += (id > from ? ",{\"a\":" : "{\"a\":") + std::to_string(id) + ",\"b\":" + std::to_string(count) + "}";
    return Json::Parse(text + "]}");
}
}

TEST(JsonReader, MergesFewAndManyRecordsAlike) {
    RefList<Stack> held = NewList();
    struct Case {
        int from, to, total;
    };
    // The list is carried from case to case. The second one, for example, updates id 2, adds 3 to
    // 39 and leaves 0 and 1 as they were, so the total is 40 after a message of 38 records.
    const Case CASES[] = {{0, 3, 3}, {2, 40, 40}, {0, 60, 60}, {59, 60, 60}};
    for (const auto& c : CASES) {
        Ref<Stack> first = held->IsEmpty() ? nullptr : held->First();
        JsonReader(Stacks(c.from, c.to, c.to)).Merge("stacks", held, &Stack::id, "a");
        ASSERT_EQ(held->Count(), c.total);
        for (int i = 0; i < c.total; ++i) EXPECT_EQ(held->At(i)->id, i);
        for (int i = c.from; i < c.to; ++i) EXPECT_EQ(held->At(i)->count, c.to);
        if (first) {
            // The same object must still be there: a merge updates known records in place, so
            // references held elsewhere stay valid.
            EXPECT_EQ(held->First(), first);
        }
    }
}

TEST(JsonReader, TellsKeysApartThatDifferInOneCharacter) {
    for (size_t length = 1; length <= 20; ++length) {
        std::string key(length, 'k');
        for (size_t at = 0; at < length; ++at) {
            std::string other = key;
            other[at] = 'x';
            // The similar key stands first, so a comparison that skips the changed character would
            // find 1 instead of 2. For length 3 and place 1 the text is {"kxk":1,"kkk":2}.
            JsonReader in(Json::Parse("{\"" + other + "\":1,\"" + key + "\":2}"));
            int value = 0;
            in.Read(key, value);
            EXPECT_EQ(value, 2) << key << " " << other;
            in.Read(other, value);
            EXPECT_EQ(value, 1) << key << " " << other;
        }
    }
}

TEST(JsonReader, AMissingListLeavesTheOldOne) {
    Ref<List<int>> list = New<List<int>>(std::initializer_list<int>{1, 2});
    // An absent key, null and an object in place of the list are all refused, and the old two
    // elements survive both calls.
    for (const char* text : {"{}", R"({"list":null})", R"({"list":{"a":1}})"}) {
        JsonReader in(Json::Parse(text));
        EXPECT_THROW(in.Read("list", list), BadJson);
        EXPECT_THROW(in.Refill("list", list), BadJson);
        EXPECT_EQ(list->Count(), 2) << text;
    }
}

TEST(JsonReader, ARecordMayKeepItsMessage) {
    class Keeper : public Object {
    public:
        Ref<Json> kept;
        void Update(Ref<Json> message) {
            // Only the even records keep their message. Each kept one must still show its own
            // number after the later records were read, so a message that somebody holds can't be
            // used again for the next record.
            if (message->Int("a") % 2 == 0) kept = message;
        }
    };
    RefList<Keeper> keepers = NewList();
    JsonReader(Stacks(0, 5, 1)).Read("stacks", keepers);
    for (int i = 0; i < 5; i += 2) EXPECT_EQ(keepers->At(i)->kept->Int("a"), i);
}

TEST(JsonReader, AListThatSomebodyHoldsStaysAsItIs) {
    JsonReader in(Json::Parse(R"({"list":[1,2]})"));
    // Both names refer to one list. Read has to put a new list into field, because filling the
    // shared one would change held as well.
    Ref<List<int>> field = NewList(), held = field;
    in.Read("list", field);
    EXPECT_EQ(field->Count(), 2);
    EXPECT_EQ(held->Count(), 0);
}

TEST(JsonReader, ARecordThatFailsJoinsNoList) {
    // The second record fails at "b", after its id was read. It must not appear in the list, while
    // the first, complete record stays.
    JsonReader in(Json::Parse(R"({"stacks":[{"a":1,"b":1},{"a":2,"b":"many"}]})"));
    Ref<List<Ref<Stack>>> appended = New<List<Ref<Stack>>>(), merged = New<List<Ref<Stack>>>();
    EXPECT_THROW(in.Append("stacks", appended), BadJson);
    EXPECT_THROW(in.Merge("stacks", merged, &Stack::id, "a"), BadJson);
    EXPECT_EQ(appended->Count(), 1);
    EXPECT_EQ(merged->Count(), 1);
}

TEST(Json, ReadsWhateverATextMayHold) {
    const struct {
        const char *text, *compact;
    } CASES[] = {
        {" { \"a\" : [ 1 , -2 ] ,\n\t\"b\" : { } , \"c\":[ ]} ", R"({"a":[1,-2],"b":{},"c":[]})"},
        {"[0,999999999,1000000000,2147483648,-9223372036854775808]",
         "[0,999999999,1000000000,2147483648,-9223372036854775808]"},
        {"[2.5,-0.125,1e3]", "[2.5,-0.125,1000.0]"},
        {R"([true,false,null,"",{"":1}])", R"([true,false,null,"",{"":1}])"},
        {R"({"\u82f1\n":"a\"b\\","英":"雄"})", R"({"英\n":"a\"b\\","英":"雄"})"},
    };
    for (const auto& c : CASES) EXPECT_EQ(Json::Parse(c.text)->ToText(), c.compact);
    // 2147483647 is the largest 32-bit int; one more and the value is held in 64 bits.
    EXPECT_TRUE(Json::Parse("[2147483647]")->Get(0).Is<int32_t>());
    EXPECT_TRUE(Json::Parse("[2147483648]")->Get(0).Is<int64_t>());
}

TEST(Json, HalfAPairOfUnitsCostsOneCharacterAndNotTheMessage) {
    // A character beyond 16 bits is escaped as two units. A half without its partner becomes
    // U+FFFD and the text around it is kept; of two first halves in a row, the second still joins
    // the half that follows. An escaped backslash before "ud83d" starts no unit at all.
    const struct {
        const char *text, *name;
    } CASES[] = {
        {R"(["\ud83d\ude00"])", "\U0001F600"},  {R"(["Ann\ud83d"])", "Ann\uFFFD"},
        {R"(["\uDE00Ann"])", "\uFFFDAnn"},      {R"(["\ud83d\ud83d\ude00"])", "\uFFFD\U0001F600"},
        {R"(["\ud83d\n"])", "\uFFFD\n"},        {R"(["\\ud83d"])", "\\ud83d"},
        {R"(["\\\ud83d\u0041"])", "\\\uFFFDA"},
    };
    for (const auto& c : CASES) EXPECT_EQ(Json::Parse(c.text)->Get(0).Get<std::string>(), c.name) << c.text;
}

TEST(Json, ReadsEachDigitOfANumberAndTheFirstOfEqualKeys) {
    Ref<Json> json = Json::Parse(R"({"a":114.99999999999999,"b":1,"a":2,"b":3})");
    // The second round shows that a lookup gives the same answer again after other keys were read.
    for (int time = 0; time < 2; ++time) {
        EXPECT_EQ(json->Double("a"), 114.99999999999999);
        EXPECT_EQ(json->Int("b"), 1);
    }
}

TEST(Json, ANumberOfAnySizeIsReadOrRefused) {
    auto zeros = [](size_t count) { return "0." + std::string(count, '0'); };
    const struct {
        // Zeros and exponent count together: thirty zeros and 1e-320 make 1e-351, which is below
        // the smallest double and reads as 0. Three hundred zeros and 25 make 2.5e-301, which must
        // not be lost.
        std::string text;
        double number;
    } CASES[] = {{zeros(360) + "5", 0},
                 {zeros(30) + "1e-320", 0},
                 {"-1e-400", 0},
                 {zeros(300) + "25", 2.5e-301},
                 {"5e-324", 5e-324},
                 {"1.7976931348623157e308", 1.7976931348623157e308},
                 {"18446744073709551615", 18446744073709551615.0},
                 {"-9223372036854775809", -9223372036854775809.0}};
    for (const auto& c : CASES) EXPECT_EQ(Json::Parse("{\"a\":" + c.text + "}")->Double("a"), c.number) << c.text;
    // Too small becomes 0, but too large is an error and never infinity.
    for (const std::string& large : {std::string("1e309"), std::string(400, '9')})
        EXPECT_THROW(Json::Parse("[" + large + "]"), BadJson);
}

TEST(Json, RefusesNumbersThatNoTextCanHold) {
    constexpr double infinity = std::numeric_limits<double>::infinity();
    Ref<Json> request = Json::Parse(R"({"a":1})");
    for (const Value& wrong : {Value(infinity), Value(-infinity), Value(std::nan("")), Value(std::nanf(""))}) {
        EXPECT_THROW(request->Set("b", wrong), WrongKind);
        // The wrong number is also found inside a packed row, and neither attempt leaves a key "b"
        // behind.
        EXPECT_THROW(request->Set("b", Pack(1, wrong)), WrongKind);
    }
    EXPECT_EQ(request->ToText(), R"({"a":1})");
}

TEST(Json, TellsWhereATextIsNoJson) {
    const struct {
        const char* text;
        int place;
    } CASES[] = {{"", 0},      {"[1,]", 3}, {"[1 2]", 3},    {"[01]", 2},       {"{\"a\" 1}", 5}, {"{\"a\":tru}", 8},
                 {"{a:1}", 1}, {"[1]]", 3}, {"{\"a\":1", 6}, {"[\"a\nb\"]", 3}, {"[\"a", 3},      {"[1.]", 3}};
    for (const auto& c : CASES) {
        // Stays empty when nothing is thrown, so a text that is wrongly accepted fails the check
        // below.
        std::string error;
        try {
            Json::Parse(c.text);
        } catch (const BadJson& bad) {
            error = bad.what();
        }
        EXPECT_TRUE(error.starts_with("no JSON at character " + std::to_string(c.place) + ":"))
            << c.text << ": " << error;
    }
}

TEST(Json, DeepNestingIsAnError) {
    auto nested = [](size_t depth) { return std::string(depth, '[') + std::string(depth, ']'); };
    // The limit itself is still allowed, for reading as well as for writing.
    EXPECT_EQ(Json::Parse(nested(Json::MaxDepth))->ToText(), nested(Json::MaxDepth));
    EXPECT_THROW(Json::Parse(nested(150'000)), BadJson);
    std::string objects;
    for (int i = 0; i < 150'000; ++i) objects += R"({"a":)";
    EXPECT_THROW(Json::Parse(objects), BadJson);

    Ref<List<Value>> circle = New<List<Value>>();
    circle->Add(circle);
    EXPECT_THROW(Json::MakeArray()->Add(circle), BadJson);
    // Breaks the ring; a list that holds a reference to itself would never be freed.
    circle->Clear();
}
