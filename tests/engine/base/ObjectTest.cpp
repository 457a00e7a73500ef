/*
 * Checks the base types the engine rests on: counted objects and weak references, callbacks,
 * lists, values, text, numbers and JSON. Unused objects are not freed at once but by
 * Object::FreeUnused, so the tests call it wherever a frame would end. Counter serves as the
 * sample object; its static freed counts destructors, which is why tests that read it set it to 0
 * first. The list tests at the end ask what remains of a list when a callback throws or changes
 * it.
 */
#include "engine/prelude.h"

#include <gtest/gtest.h>

namespace {
class Counter : public Object {
public:
    ~Counter() override { ++freed; }
    void Add(int number) { sum += number; }
    // The caller passes the very reference that holds this object, so the method drops its own
    // last owner and then still writes a field.
    void DropAndGoOn(Ref<Counter>& last) {
        last = nullptr;
        sum = 7;  // still there: nobody is freed inside a callback
    }
    int sum = 0;
    static inline int freed = 0;
};
}

TEST(Object, IsFreedAtTheEndOfTheFrame) {
    Counter::freed = 0;
    Ref<Counter> counter = New<Counter>();
    Weak<Counter> weak = counter;
    counter->DropAndGoOn(counter);
    EXPECT_EQ(Counter::freed, 0);
    Ref<Counter> again = weak.Lock();  // somebody picks it up before the frame ends
    // The object had no owner for a moment, but again holds it now, so this call must spare it.
    Object::FreeUnused();
    EXPECT_EQ(again->sum, 7);
    again = nullptr;
    Object::FreeUnused();
    EXPECT_EQ(Counter::freed, 1);
    EXPECT_FALSE(weak);
}

TEST(Object, EmptyReferenceThrows) {
    Ref<Counter> none;
    EXPECT_THROW(none->Add(1), NullReference);
    EXPECT_TRUE(none == nullptr);
}

TEST(Callback, IsEqualByObjectAndMethod) {
    Ref<Counter> a = New<Counter>(), b = New<Counter>();
    Callback<void(int)> call = Bind(a, &Counter::Add);
    EXPECT_TRUE(call == Bind(a, &Counter::Add));
    EXPECT_FALSE(call == Bind(b, &Counter::Add));
    call(3);
    EXPECT_EQ(a->sum, 3);

    Value boxed = call;  // as row data or payload
    boxed.Get<Callback<void(int)>>()(4);
    EXPECT_EQ(a->sum, 7);

    a = nullptr;
    Object::FreeUnused();
    call(5);  // the object is gone: nothing happens
}

TEST(List, NoticesChangesInsideALoop) {
    Ref<List<int>> list = New<List<int>>(std::initializer_list<int>{1, 2, 3});
    // The Add itself goes through; the loop notices it when it moves on. The list then has four
    // elements, which makes 4 below the first index past the end.
    EXPECT_THROW(for (int item : *list) if (item == 1) list->Add(4), ListError);
    EXPECT_THROW(list->At(4), ListError);
    EXPECT_THROW(list->At(-1), ListError);
}

TEST(List, SortIsStableAndSurvivesNonsense) {
    Ref<List<std::string>> names =
        New<List<std::string>>(std::initializer_list<std::string>{"b1", "a1", "b2", "a2", "a3"});
    names->Sort([](const std::string& a, const std::string& b) { return a[0] - b[0]; });
    std::string joined;
    for (const std::string& name : *names) joined += name;
    EXPECT_EQ(joined, "a1a2a3b1b2");

    Ref<List<int>> numbers = NewList();
    for (int i = 0; i < 500; ++i) numbers->Add(i);
    // An order that contradicts itself must neither hang nor lose elements; the sum 124750 would
    // show a number dropped or doubled.
    numbers->Sort([](int, int) { return Random::Int(-1, 2); });
    int sum = 0;
    for (int number : *numbers) sum += number;
    EXPECT_EQ(sum, 499 * 500 / 2);
}

TEST(Value, KeepsKindsApart) {
    Value number = 5;
    EXPECT_TRUE(number.Is<int>());
    // Get wants the exact kind, even where the number would fit; Convert is the way to change it.
    EXPECT_THROW(number.Get<int64_t>(), WrongKind);
    EXPECT_EQ(number.Convert<float>(), 5.0f);
    EXPECT_EQ(Value(Color{1, 0, 0, 1}).Get<Color>().r, 1);
    EXPECT_TRUE(Value(Ref<Counter>()).IsNone());
    EXPECT_FALSE(number.As<Counter>());
}

TEST(Text, CountsUtf16Units) {
    // Lengths and places count UTF-16 units, not bytes: each of the two Chinese characters is one,
    // while the emoji below takes two.
    EXPECT_EQ(Text::Length("英雄ab"), 4);
    EXPECT_EQ(Text::Length("😀a"), 3);
    EXPECT_EQ(Text::Sub("英雄ab", 1, 2), "雄a");
    EXPECT_EQ(Text::Sub("ab", 5, 2), "");
    EXPECT_EQ(Text::IndexOf("英雄ab", "a"), 2);
    // The empty piece between the two marks is kept.
    EXPECT_EQ(Text::Split("a##b", "#").size(), 3u);
    EXPECT_EQ(Text::Lines("a\r\nb\rc\n").size(), 3u);
}

TEST(Number, HasOneForm) {
    struct {
        double number;
        // Noise in the last digits disappears, as 0.1 + 0.2 shows, and minus zero loses its sign.
        const char* text;
    } cases[] = {{2.5, "2.5"}, {100, "100"}, {1e15, "1E+15"}, {0.0001, "0.0001"}, {0.1 + 0.2, "0.3"}, {-0.0, "0"}};
    for (auto& [number, text] : cases) EXPECT_EQ(Number::ToText(number), text);
    EXPECT_EQ(Number::ToText(0.1f), "0.1");
    // Halves are rounded away from zero, on both sides of it.
    for (auto [number, text] : {std::pair{6.25, "6.3"}, {-6.25, "-6.3"}, {5.0, "5.0"}, {6.2499, "6.2"}})
        EXPECT_EQ(Number::ToFixed(number, 1), text);
    // Numbers too large stop at the largest int, and fractions are cut off instead of rounded.
    // ParseInt is stricter and throws in such cases.
    EXPECT_EQ(Number::ToInt(3e9), 2147483647);
    EXPECT_EQ(Number::ToInt(-2.9), -2);
    EXPECT_EQ(Number::ParseInt(" +12 "), 12);
    EXPECT_THROW(Number::ParseInt("1.5"), BadNumber);
    EXPECT_THROW(Number::ParseInt("99999999999"), BadNumber);
    EXPECT_THROW(Div(1, 0), std::runtime_error);
}

TEST(Json, KeepsTheOrderOfKeys) {
    Ref<Json> json = Json::MakeObject();
    json->Set("b", 1);
    json->Set("a", "x");
    // Setting a key again replaces its value but keeps its first place, so "b" is still written
    // before "a".
    json->Set("b", New<List<int>>(std::initializer_list<int>{1, 2}));
    json->Set("n", Value());
    EXPECT_EQ(json->ToText(), R"({"b":[1,2],"a":"x","n":null})");

    Ref<Json> parsed = Json::Parse(R"({"i":5,"l":5000000000,"d":5.0,"o":{"x":[true]}})");
    EXPECT_EQ(parsed->Long("i"), 5);
    EXPECT_EQ(parsed->Double("i"), 5);
    // 5000000000 does not fit into an int; it is refused, not cut down.
    EXPECT_THROW(parsed->Int("l"), BadJson);
    EXPECT_THROW(parsed->Int("missing"), BadJson);
    Ref<Json> inner = parsed->At("o");
    parsed = nullptr;
    Object::FreeUnused();
    EXPECT_EQ(inner->ToText(), R"({"x":[true]})");  // keeps the document
    EXPECT_THROW(Json::Parse("{\"a\":"), BadJson);
}

TEST(Object, AConstructorThatThrowsAfterBindingIsFreedOnce) {
    // The constructor makes a callback to the object before it fails. C++ then destroys the
    // Counter part by itself, so FreeUnused must not do it a second time.
    struct Failing : Counter {
        Failing() {
            Bind(this, &Counter::Add);
            throw std::runtime_error("no");
        }
    };
    // Clears away what earlier tests left, which would otherwise be counted here.
    Object::FreeUnused();
    Counter::freed = 0;
    EXPECT_THROW(New<Failing>(), std::runtime_error);
    Object::FreeUnused();
    EXPECT_EQ(Counter::freed, 1);
}

namespace {
using Words = Ref<List<std::string>>;

Words MakeWords(const std::string& text) {
    Words words = New<List<std::string>>();
    for (const std::string& word : Text::Split(text, " ")) words->Add(word);
    return words;
}
std::string Joined(const Words& words) {
    std::string text;
    for (const std::string& word : *words) text += word;
    return text;
}
}

TEST(List, ASortThatFailsLeavesTheListAsItWas) {
    // Lets the comparison fail at the first call, then at the second, up to the sixth. Wherever
    // the sort is interrupted, the old order must still stand.
    for (int calls = 0; calls < 6; ++calls) {
        Words words = MakeWords("e d c b a");
        int left = calls;
        auto failing = [&](const std::string& a, const std::string& b) {
            if (left-- == 0) throw std::runtime_error("no");
            return a.compare(b);
        };
        EXPECT_THROW(words->Sort(failing), std::runtime_error);
        EXPECT_EQ(Joined(words), "edcba") << calls;
    }
    Words words = MakeWords("b a");
    // The comparison adds to the very list being sorted, which counts as a change during a loop.
    auto meddling = [&](const std::string& a, const std::string& b) { return words->Add("x"), a.compare(b); };
    EXPECT_THROW(words->Sort(meddling), ListError);
}

TEST(List, TheElementOfALoopOutlivesAChangeInItsBody) {
    // Each case pairs a change with the words left after it. Among them are growth, a shift of the
    // elements and an emptied list, where the loop may not simply end but has to report the
    // change.
    const std::pair<void (*)(const Words&), const char*> cases[] = {
        {[](const Words& words) { words->AddAll(MakeWords("c d e f g")); }, "abcdefg"},
        {[](const Words& words) { words->Insert(0, "z"); }, "zab"},
        {[](const Words& words) { words->RemoveAt(0); }, "b"},
        {[](const Words& words) { words->Reverse(); }, "ba"},
        {[](const Words& words) { words->Clear(); }, ""}};
    for (auto [change, after] : cases) {
        Words words = MakeWords("a b");
        std::string seen;
        auto loop = [&, change = change] {
            for (const std::string& outer : *words)
                for (const std::string& inner : *words) {
                    change(words);
                    // Even a clean-up at this point must not free the text that outer and inner
                    // refer to. The next line reads both, then the inner loop throws at its next
                    // step, so seen is "aa" and no more.
                    Object::FreeUnused();
                    seen += outer + inner;
                }
        };
        EXPECT_THROW(loop(), ListError) << after;
        EXPECT_EQ(seen, "aa");
        EXPECT_EQ(Joined(words), after);
    }
}
