/*
 * Checks in which order timers and frame listeners are called, and what becomes of them when the
 * lists change during a pass or an owner is destroyed. Each Caller writes its name and parameter
 * into one string of the fixture, so that string is the order of calls. After moves the clock by
 * hand, updates the timers and then the frame listeners, and returns what this one step added.
 */
#include "client/core/FrameCenterManager.h"
#include "tests/GameTest.h"

namespace {
// Holds a reference to the fixture's string, so it must not be called once the fixture is gone.
class Caller : public Object {
public:
    Caller(std::string name, std::string& called) : name(std::move(name)), called(called) {}

    void Ring(Value param) {
        called += name + param.ToText();
        // Runs after the name is written, so a caller that removes itself still shows in that
        // pass.
        if (act) act();
    }
    void Step() { Ring(""); }

    std::string name;
    std::string& called;
    std::function<void()> act;
};

class TimeLineTest : public GameTest {
public:
    Ref<Caller> Make(const std::string& name) { return New<Caller>(name, called); }
    void Add(const Ref<Caller>& caller, float delay, const Value& param = "") {
        timers->AddTimeEvent(Bind(caller, &Caller::Ring), delay, param, owner);
    }
    /// What is called when so much time has passed.
    std::string After(double seconds) {
        called.clear();
        Clock::Step(seconds);
        timers->Update();
        frames->Update();
        return called;
    }

    std::string called;
    Ref<TimeLine> timers = New<TimeLine>();
    Ref<FrameCenterManager> frames = New<FrameCenterManager>();
    Ref<Node> owner = Node::Make("owner");
};
}

TEST_F(TimeLineTest, DueCallsRunOnceInTheOrderOfAdding) {
    Ref<Caller> a = Make("A"), b = Make("B");
    Add(a, 2, 1);
    Add(b, 1, 2);
    Add(a, 1, 3);
    EXPECT_EQ(After(0.9), "");
    // At 1.1 seconds both calls with delay 1 are due and B comes first because it was added first.
    // A1 follows at 2.1.
    EXPECT_EQ(After(0.2), "B2A3");
    EXPECT_EQ(After(1), "A1");
    EXPECT_EQ(After(1), "");
}

TEST_F(TimeLineTest, APassWorksOnWhatStoodWhenItBegan) {
    Ref<Caller> a = Make("A"), b = Make("B"), c = Make("C");
    // The pass has begun when A removes B and adds C. B is still called, and C waits for the next
    // pass although its delay is 0.
    a->act = [&] {
        timers->RemoveTimeEvent(Bind(b, &Caller::Ring));
        Add(c, 0);
    };
    Add(a, 0);
    Add(b, 0);
    EXPECT_EQ(After(0.1), "AB");
    EXPECT_EQ(After(0.1), "C");

    // Clear spares the pass under way too, so B runs, while C with its 5 seconds is dropped.
    a->act = [&] { timers->Clear(); };
    Add(a, 0);
    Add(b, 0);
    Add(c, 5);
    EXPECT_EQ(After(0.1), "AB");
    EXPECT_EQ(After(9), "");
}

TEST_F(TimeLineTest, NothingRunsForAnOwnerThatIsGone) {
    Ref<Caller> a = Make("A");
    Add(a, 1);
    frames->AddListener(owner, Bind(a, &Caller::Step));
    timers->AddTimeEvent(Bind(a, &Caller::Ring), 1, "", nullptr);
    owner->Destroy();
    Frames();
    EXPECT_EQ(After(0), "");
    EXPECT_TRUE(frames->list->IsEmpty());
    EXPECT_EQ(timers->list->Count(), 2);
    // Takes both events: one was added without an owner, and the destroyed owner of the other
    // counts as null as well.
    timers->RemoveTimeEventByGameobject(nullptr);
    EXPECT_TRUE(timers->list->IsEmpty());
}

TEST_F(TimeLineTest, FrameListenersRunNewestFirstEachOnce) {
    Ref<Caller> a = Make("A"), b = Make("B"), c = Make("C"), d = Make("D");
    for (const Ref<Caller>& caller : {a, b, c, d}) frames->AddListener(owner, Bind(caller, &Caller::Step));
    // A second owner does not make A run twice, and a listener without an owner is not taken in at
    // all.
    frames->AddListener(Node::Make("other"), Bind(a, &Caller::Step));
    frames->AddListener(nullptr, Bind(Make("E"), &Caller::Step));
    EXPECT_EQ(After(0), "DCBA");

    // The null owner shows that a listener is found by its callback alone.
    auto remove = [&](const Ref<Caller>& caller) { frames->RemoveListener(nullptr, Bind(caller, &Caller::Step)); };
    struct Case {
        std::vector<Ref<Caller>> removed;  // by C, while it is called
        std::string pass, next;
    };
    // Unlike with timers, a removal counts at once: when C removes A and B the pass ends as "DC".
    // When it removes D and A, D has already run, so the pass is "DCB" and the next "CB".
    for (const Case& test : {Case{{c}, "DCBA", "DBA"}, Case{{a, b}, "DC", "DC"}, Case{{d, a}, "DCB", "CB"},
                             Case{{a, b, c, d}, "DC", ""}}) {
        frames->list->Clear();
        frames->goList->Clear();
        for (const Ref<Caller>& caller : {a, b, c, d}) frames->AddListener(owner, Bind(caller, &Caller::Step));
        c->act = [&] {
            for (const Ref<Caller>& caller : test.removed) remove(caller);
        };
        EXPECT_EQ(After(0), test.pass);
        c->act = nullptr;
        EXPECT_EQ(After(0), test.next);
    }
}
