/*
 * Exercises the event bus with listeners that append their names to one common string, so that the
 * string tells who was called and in which order. Post clears the string, sends one event and
 * returns what was heard. A listener's act runs in the middle of that delivery, which is how the
 * tests add, remove or throw while the bus walks its list. The last test reaches the underlying
 * listener tables from a script.
 */
#include "client/core/EventCenter.h"
#include "client/core/ListenerTables.h"
#include "engine/script/Scripts.h"
#include "tests/GameTest.h"
#include "tests/Thrown.h"

namespace {
constexpr int Id = 1000;

/// Writes down who was called, and can change the bus while it is called.
class Hearer : public Object {
public:
    // The string is held by reference and belongs to the fixture, so a hearer must not be called
    // after the fixture is gone.
    Hearer(std::string name, std::string& heard) : name(std::move(name)), heard(heard) {}

    void Hear(Value) {
        heard += name;
        // The name is written before act runs, so a listener that throws or removes itself has
        // still been heard.
        if (act) act();
    }
    void HearWithId(Value, int id) { heard += name + std::to_string(id); }

    std::string name;
    std::string& heard;
    std::function<void()> act;
};

class EventCenterTest : public GameTest {
public:
    Ref<Hearer> Add(const std::string& name) {
        Ref<Hearer> hearer = New<Hearer>(name, heard);
        bus->AddListener(Id, Bind(hearer, &Hearer::Hear));
        return hearer;
    }
    // Bind makes a new delegate here; the bus finds the old one because object and method are the
    // same.
    void Remove(const Ref<Hearer>& hearer) { bus->RemoveListener(Id, Bind(hearer, &Hearer::Hear)); }
    std::string Post() {
        heard.clear();
        bus->CallEvent(Id, {});
        return heard;
    }

    std::string heard;
    Ref<EventCenter> bus = New<EventCenter>();
};
}

TEST_F(EventCenterTest, TheLastListenerTakesTheRemovedPlace) {
    Ref<Hearer> a = Add("A"), b = Add("B"), c = Add("C");
    // A removes itself at index 0 and C, the last, moves there. The walk goes on at index 1 with B
    // and ends, so C misses this one event and comes first in the next.
    a->act = [&] { Remove(a); };
    EXPECT_EQ(Post(), "AB");
    EXPECT_EQ(Post(), "CB");

    // Who is removed behind the one being called makes nobody miss the event.
    Ref<Hearer> d = Add("D");
    // The list is now C, B, D. Removing B at index 1 brings D to that place, which is still ahead
    // of the walk.
    c->act = [&] { Remove(b); };
    EXPECT_EQ(Post(), "CD");
}

TEST_F(EventCenterTest, NobodyMissesAnEventOfWhichOthersLeave) {
    Ref<Hearer> a = Add("A"), b = Add("B"), c = Add("C"), d = Add("D");
    // Leave goes to the table directly and, unlike RemoveListener, keeps the order of those who
    // stay.
    auto leave = [this](const Ref<Hearer>& hearer) { bus->dicArray->Leave(Id, Bind(hearer, &Hearer::Hear)); };
    a->act = [&] {
        leave(a);
        leave(c);
        // An event of another id inside the delivery must not disturb the outer walk over this
        // list.
        bus->CallEvent(Id + 1, {});
    };
    b->act = [&] {
        leave(b);
        // B leaves and joins again while it is being called. It goes to the end behind D but is
        // not heard a second time in this delivery.
        bus->AddListener(Id, Bind(b, &Hearer::Hear));
    };
    EXPECT_EQ(Post(), "ABD");
    EXPECT_EQ(Post(), "DB");
    leave(b);
    EXPECT_EQ(Post(), "D");
}

TEST_F(EventCenterTest, ListenersThatJoinAreHeardAtOnceAndOnlyOnce) {
    Ref<Hearer> a = Add("A"), b = Add("B"), d;
    a->act = [&] {
        // The act runs on each post, and a new D would be a different object that the bus does not
        // take for a duplicate.
        if (!d) d = Add("D");
    };
    EXPECT_EQ(Post(), "ABD");
    // A second registration of the same object and method is ignored and does not change A's
    // place.
    bus->AddListener(Id, Bind(a, &Hearer::Hear));
    EXPECT_EQ(Post(), "ABD");
    Remove(a);
    EXPECT_EQ(Post(), "DB");
}

TEST_F(EventCenterTest, ListenersWithIdComeLastAndOutliveClear) {
    Ref<Hearer> a = Add("A");
    bus->AddListenerWithId(Id, Bind(a, &Hearer::HearWithId));
    // B joins after the listener with id and is still heard before it, because the plain listeners
    // are served first. Clear then empties the plain ones alone.
    Ref<Hearer> b = Add("B");
    EXPECT_EQ(Post(), "ABA1000");
    bus->Clear();
    EXPECT_EQ(Post(), "A1000");
}

TEST_F(EventCenterTest, AFailingListenerStopsNobody) {
    Thrown::Expect("broken");
    Ref<Hearer> a = Add("A"), b = Add("B");
    a->act = [] { throw std::runtime_error("broken"); };
    EXPECT_EQ(Post(), "AB");
    EXPECT_EQ(problems.size(), 1u);
}

TEST_F(EventCenterTest, AThousandIdsAreToldApartAndNoMoreTaken) {
    Ref<Hearer> hearer = New<Hearer>("", heard);
    // The ids are spread from negative to positive without a repeat: number 0 gives -32768500,
    // number 1 gives -1021952 and number 500 gives 0. Many share their low bits, so a lookup that
    // compared just a part of the id would mix them up.
    auto idOf = [](int number) { return (number - 500) * (number % 2 ? 2048 : 65537); };
    // This makes 1001 registrations; the one with number 1000 is refused and reported once.
    for (int i = 0; i <= 1000; ++i) bus->AddListenerWithId(idOf(i), Bind(hearer, &Hearer::HearWithId));
    EXPECT_EQ(problems.size(), 1u);
    for (int i = 0; i <= 1100; ++i) {
        heard.clear();
        bus->CallEvent(idOf(i), {});
        ASSERT_EQ(heard, i < 1000 ? std::to_string(idOf(i)) : "");
    }
}

TEST_F(EventCenterTest, ScriptsReachTheListenerTables) {
    // Adding twice keeps one entry, and ContainId gives an index or -1. Removing the last listener
    // empties the list the script already holds, but the id keeps its place in the table.
    Scripts::Run(R"(
        local table = DictionaryArray()
        local function listener() end
        table:Add(7, listener)
        table:Add(7, listener)
        local listeners = table:GetFunctions(7)
        assert(table.length == 1 and table:ContainId(7) == 0 and table:ContainId(8) == -1)
        assert(listeners.length == 1 and listeners:Contain(listener) == 0)
        table:Remove(7, listener)
        assert(listeners.length == 0 and table.length == 1)
        assert(DictionaryArrayWithId().length == 0 and DelegateArray().length == 0))",
                 "tables");
}
