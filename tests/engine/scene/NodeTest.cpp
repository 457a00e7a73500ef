#include "tests/GameTest.h"
#include "tests/Thrown.h"

namespace {
std::string steps;

class Recorder : public Component {
public:
    void OnCreate() override { Note("create"); }
    void OnEnable() override { Note("enable"); }
    void OnStart() override { Note("start"); }
    void OnFrame() override { Note("frame"); }
    void OnDisable() override { Note("disable"); }
    void OnDestroy() override { Note("destroy"); }
    void Note(const char* step) { steps += GetNode()->Name() + ":" + step + " "; }
};

std::string Taken() { return std::exchange(steps, ""); }
}

TEST_F(GameTest, HooksRunInOrder) {
    Taken();
    Ref<Node> root = Node::Make("r");
    root->Active(false);
    Ref<Node> child = Node::Make("c", root);
    root->Add<Recorder>();
    child->Add<Recorder>();
    EXPECT_EQ(Taken(), "");  // nothing before the node is first active
    root->Active(true);
    EXPECT_EQ(Taken(), "c:create r:create c:enable r:enable ");
    Frames();
    EXPECT_EQ(Taken(), "c:start r:start c:frame r:frame ");
    child->Active(false);
    EXPECT_EQ(Taken(), "c:disable ");
    child->Active(true);
    Frames();
    EXPECT_EQ(Taken(), "c:enable r:frame c:frame ");
    root->Destroy();
    EXPECT_TRUE(child);  // alive until the end of the frame
    EXPECT_EQ(root->ChildCount(), 1);
    Frames();
    EXPECT_EQ(Taken(), "r:frame c:frame r:disable r:destroy c:disable c:destroy ");
    EXPECT_FALSE(child);
    EXPECT_THROW(child->Name(), NullReference);
}

namespace {
/// Gives its child away while it ends.
class Parting : public Component {
public:
    Ref<Node> child, home;
    void OnDestroy() override { child->Parent(home); }
};
}

TEST_F(GameTest, ChildMovedWhileItsParentEndsSurvives) {
    Ref<Node> parent = Node::Make("parent"), home = Node::Make("home"), child = Node::Make("child", parent);
    child->Add<Recorder>();
    Ref<Parting> parting = parent->Add<Parting>();
    parting->child = child;
    parting->home = home;
    parent->Destroy();
    Frames();
    ASSERT_TRUE(child);
    EXPECT_TRUE(child->Parent() == home);
    Taken();
    Frames();
    EXPECT_EQ(Taken(), "child:frame ");
}

TEST_F(GameTest, SiblingsOfDestroyedNodesKeepTheirOrder) {
    Ref<Node> parents[] = {Node::Make("first"), Node::Make("second")};
    std::vector<Ref<Node>> ending;
    for (int i = 0; i < 6; ++i)
        for (const Ref<Node>& parent : parents) {
            Ref<Node> child = Node::Make(std::to_string(i), parent);
            if (i % 2) ending.push_back(child);
        }
    for (const Ref<Node>& node : ending) node->Destroy();
    Frames();
    for (const Ref<Node>& node : ending) EXPECT_FALSE(node);
    for (const Ref<Node>& parent : parents) {
        ASSERT_EQ(parent->ChildCount(), 3);
        for (int i = 0; i < 3; ++i) EXPECT_EQ(parent->Child(i)->Name(), std::to_string(i * 2));
        parent->Destroy();
    }
}

TEST_F(GameTest, TransformsReachTheWorldAndBack) {
    Ref<Node> parent = Node::Make("p");
    parent->Position({100, 50});
    parent->Scale({-2, 2, 1});
    parent->Rotation(90);
    Ref<Node> child = Node::Make("c", parent);
    child->Position({10, 0});
    EXPECT_NEAR(child->WorldPosition().x, 100, 0.001f);
    EXPECT_NEAR(child->WorldPosition().y, 30, 0.001f);
    Vector3 local = child->ToLocal(child->ToWorld({3, 4}));
    EXPECT_NEAR(local.x, 3, 0.001f);
    EXPECT_NEAR(local.y, 4, 0.001f);
    child->WorldPosition({0, 0});
    EXPECT_NEAR(child->WorldPosition().y, 0, 0.001f);
}

TEST_F(GameTest, FailingHookCostsOnlyItself) {
    Thrown::Expect("Failing on");
    class Failing : public Component {
    public:
        void OnFrame() override { Ref<Node>()->Name(); }
    };
    Ref<Node> node = Node::Make("n");
    node->Add<Failing>();
    node->Add<Recorder>();
    Taken();
    Frames();
    EXPECT_EQ(Taken(), "n:start n:frame ");
    ASSERT_EQ(problems.size(), 1u);
    EXPECT_NE(problems[0].find("empty reference to Node"), std::string::npos) << problems[0];
}

namespace {
class Worker : public Component {
public:
    Task Work(int count) {
        for (int i = 0; i < count; ++i) {
            steps += std::to_string(i);
            co_await NextFrame();
        }
        steps += "done ";
    }
    Task Await(Task other) { co_await other; }
    Task Spell() {
        for (const Value& letter : *Pack("a", "b", "c")) {
            co_await NextFrame();
            steps += letter.ToText();
        }
    }
    Task Outer() {
        co_await Work(2);
        co_await EndOfFrame();
        steps += "outer ";
    }
};
}

TEST_F(GameTest, TasksEndWithTheirOwner) {
    Taken();
    Ref<Worker> worker = Node::Make("w")->Add<Worker>();
    worker->Outer();
    EXPECT_EQ(Taken(), "0");  // runs at once to its first wait
    Frames(4);
    EXPECT_EQ(Taken(), "1done outer ");
    Task task = worker->Work(100);
    Frames(3);
    worker->GetNode()->Destroy();
    Frames();
    Taken();
    Frames(3);
    EXPECT_EQ(Taken(), "");
    EXPECT_TRUE(task.Done());
}

TEST_F(GameTest, WhoAwaitsATaskGoesOnWhenItsOwnerDies) {
    Ref<Worker> doomed = Node::Make("doomed")->Add<Worker>(), patient = Node::Make("patient")->Add<Worker>();
    Task waiting = patient->Await(doomed->Work(100));
    doomed->GetNode()->Destroy();
    Frames(4);
    EXPECT_TRUE(waiting.Done());
}

TEST_F(GameTest, ATaskMayWaitInALoopOverATemporaryList) {
    Taken();
    Node::Make("w")->Add<Worker>()->Spell();
    Frames(4);
    EXPECT_EQ(Taken(), "abc");
}
