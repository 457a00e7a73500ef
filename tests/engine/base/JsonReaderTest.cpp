#include <gtest/gtest.h>

#include "engine/prelude.h"

namespace {
class Stack : public Object {
public:
    int id = 0;
    int count = 0;
    void Update(Ref<Json> message) {
        JsonReader in(message);
        in.Read("a", id);
        in.Read("b", count);
    }
};

Ref<Json> Stacks(int from, int to, int count) {
    std::string text = "{\"stacks\":[";
    for (int id = from; id < to; ++id)
        text += (id > from ? ",{\"a\":" : "{\"a\":") + std::to_string(id) + ",\"b\":" + std::to_string(count) + "}";
    return Json::Parse(text + "]}");
}
}

TEST(JsonReader, MergesFewAndManyRecordsAlike) {
    RefList<Stack> held = NewList();
    const struct { int from, to, total; } CASES[] = {{0, 3, 3}, {2, 40, 40}, {0, 60, 60}, {59, 60, 60}};
    for (const auto& c : CASES) {
        Ref<Stack> first = held->IsEmpty() ? nullptr : held->First();
        JsonReader(Stacks(c.from, c.to, c.to)).Merge("stacks", held, &Stack::id, "a");
        ASSERT_EQ(held->Count(), c.total);
        for (int i = 0; i < c.total; ++i) EXPECT_EQ(held->At(i)->id, i);
        for (int i = c.from; i < c.to; ++i) EXPECT_EQ(held->At(i)->count, c.to);
        if (first) {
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
    for (const char* text : {"{}", R"({"list":null})", R"({"list":{"a":1}})"}) {
        JsonReader in(Json::Parse(text));
        EXPECT_THROW(in.Read("list", list), BadJson);
        EXPECT_THROW(in.Refill("list", list), BadJson);
        EXPECT_EQ(list->Count(), 2) << text;
    }
}

TEST(RecordFinder, ForgetsWhatWasRemoved) {
    RefList<Stack> held = NewList();
    JsonReader(Stacks(0, 30, 1)).Merge("stacks", held, &Stack::id, "a");
    RecordFinder<Stack, int> finder(held, &Stack::id);
    for (int id = 0; id < 30; ++id) {
        Ref<Stack> stack = finder.Find(id);
        ASSERT_TRUE(stack) << id;
        finder.Remove(stack);
        EXPECT_FALSE(finder.Find(id));
    }
    EXPECT_EQ(held->Count(), 0);
}

TEST(JsonReader, ARecordThatFailsJoinsNoList) {
    JsonReader in(Json::Parse(R"({"stacks":[{"a":1,"b":1},{"a":2,"b":"many"}]})"));
    Ref<List<Ref<Stack>>> appended = New<List<Ref<Stack>>>(), merged = New<List<Ref<Stack>>>();
    EXPECT_THROW(in.Append("stacks", appended), BadJson);
    EXPECT_THROW(in.Merge("stacks", merged, &Stack::id, "a"), BadJson);
    EXPECT_EQ(appended->Count(), 1);
    EXPECT_EQ(merged->Count(), 1);
}

TEST(Json, DeepNestingIsAnError) {
    auto nested = [](size_t depth) { return std::string(depth, '[') + std::string(depth, ']'); };
    EXPECT_EQ(Json::Parse(nested(Json::MaxDepth))->ToText(), nested(Json::MaxDepth));
    EXPECT_THROW(Json::Parse(nested(150'000)), BadJson);
    std::string objects;
    for (int i = 0; i < 150'000; ++i) objects += R"({"a":)";
    EXPECT_THROW(Json::Parse(objects), BadJson);

    Ref<List<Value>> circle = New<List<Value>>();
    circle->Add(circle);
    EXPECT_THROW(Json::MakeArray()->Add(circle), BadJson);
    circle->Clear();
}
