#include "tests/GameTest.h"
#include "tests/Thrown.h"

namespace {
/// Counts its hooks, and runs what the test gives it in two of them.
class Probe : public Component {
public:
    static inline int created = 0, destroyed = 0, frames = 0;
    std::function<void()> onDestroy = [] {}, onMoved = [] {};

    void OnCreate() override { ++created; }
    void OnFrame() override { ++frames; }
    void OnDestroy() override {
        ++destroyed;
        onDestroy();
    }
    void OnMoved() override { onMoved(); }
};

class DestructionTest : public GameTest {
public:
    DestructionTest() { Probe::created = Probe::destroyed = Probe::frames = 0; }

    static Ref<Probe> MakeProbe(const Ref<Node>& parent) { return Node::Make("probe", parent)->Add<Probe>(); }
    void ExpectAllEnded(const char* name) {
        Probe::frames = 0;
        Frames(2);
        EXPECT_EQ(Probe::frames, 0) << name;
        EXPECT_EQ(Probe::destroyed, Probe::created) << name;
        EXPECT_EQ(problems, std::vector<std::string>()) << name;
    }
};
}

TEST_F(DestructionTest, ParentThenChildThenAnotherScene) {
    Ref<Node> parent = Node::Make("parent"), child = MakeProbe(parent)->GetNode();
    bool filled = false;
    parent->Destroy();
    child->Destroy();
    Frame::ChangeScene([&] { filled = true; });
    Frames();
    EXPECT_TRUE(filled);
    ExpectAllEnded("scene");
}

TEST_F(DestructionTest, WhatAHookAddsToADyingTreeEndsWithIt) {
    Ref<Node> ended, outsider;  // `ended` has had its hooks when the meddler's runs
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"a child", [&] { MakeProbe(ended); }},
        {"a component", [&] { ended->Add<Probe>(); }},
        {"a running node moves in", [&] { MakeProbe(outsider)->GetNode()->Parent(ended); }},
        {"the ended node moves out", [&] { ended->Parent(outsider); }},
        {"off and on", [&] { ended->Active(false), ended->Active(true); }},
        {"a hook of the newcomer", [&] { MakeProbe(ended)->onDestroy = [&] { MakeProbe(ended); }; }}};
    for (bool withScene : {false, true})
        for (const auto& [name, meddle] : cases) {
            outsider = Node::Make("outsider", Frame::LastingRoot());
            Ref<Node> root = Node::Make("root");
            ended = MakeProbe(root)->GetNode();
            MakeProbe(root)->onDestroy = meddle;
            Frames();
            if (withScene) Frame::ChangeScene([] {});
            else root->Destroy();
            Frames();
            EXPECT_FALSE(ended) << name;
            ExpectAllEnded(name);
        }
}

TEST_F(DestructionTest, AHookThatAlwaysMakesASuccessorIsCutOff) {
    Ref<Node> root = Node::Make("root");
    std::function<void()> reopen = [&] { MakeProbe(root)->onDestroy = reopen; };
    reopen();
    root->Destroy();
    Frames();
    EXPECT_FALSE(root);
    EXPECT_EQ(problems.size(), 1u);
    Probe::frames = 0;
    Frames(2);
    EXPECT_EQ(Probe::frames, 0);
}

TEST_F(DestructionTest, AFailingMoveHookCostsOnlyItself) {
    Thrown::Expect("moved: no");
    Ref<Probe> failing = MakeProbe(nullptr);
    bool told = false;
    failing->onMoved = [] { throw std::runtime_error("no"); };
    MakeProbe(failing->GetNode())->onMoved = [&] { told = true; };
    failing->GetNode()->Parent(Node::Make("other"));
    EXPECT_TRUE(told);
    EXPECT_EQ(problems.size(), 1u);
}
