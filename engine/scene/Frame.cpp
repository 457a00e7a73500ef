/*
 * Drives one frame: joined work and component hooks run stage by stage, then what was destroyed is
 * taken apart. All state sits in one `World`: step lists that components enter once started and
 * leave when switched off, a queue of starts, and queues of dying nodes and components. `Run`
 * guards steps and destruction separately, so an error in the first does not keep the second from
 * running. `EndAll` empties the trees and queues but keeps the joined work.
 */
#include "engine/scene/Frame.h"

#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/scene/Clock.h"

#include <algorithm>
#include <array>

namespace {
using Step = detail::ComponentKind::Step;

constexpr int MaxDestructionRounds = 100;

/// The components that take part in one kind of step. Taking one out leaves a hole, so that a pass
/// that is under way neither skips nor repeats anybody.
struct Steps {
    // These pointers count no reference, so a component must be unlisted before it goes;
    // `ReleaseComponent` sees to that by switching it off.
    std::vector<Component*> items;
    bool holes = false;

    void Remove(Component* component) {
        auto found = std::find(items.rbegin(), items.rend(), component);
        if (found == items.rend()) return;
        *found = nullptr;
        holes = true;
    }

    /// Those that join during the pass wait for the next one.
    template <class F>
    void Pass(F&& call) {
        // Goes by index because a call may append and make the vector move its storage. With three
        // items, one added during the pass gets index 3 and is first called in the next pass.
        for (size_t i = 0, count = items.size(); i < count; ++i)
            if (items[i]) call(*items[i]);
        if (holes) {
            std::erase(items, nullptr);
            holes = false;
        }
    }
};

struct World {
    std::array<std::vector<std::function<void()>>, static_cast<size_t>(Frame::Stage::Count)> joined;
    Steps frames, fixed, late;
    // Counted references, so a component that waits for its start stays valid until the queue is
    // cleared.
    std::vector<Ref<Component>> starts;
    std::vector<Ref<Node>> dyingNodes;
    std::vector<Ref<Component>> dyingComponents;
    Ref<Node> scene, lasting;
    std::function<void()> nextScene;
};
World& Now() {
    // Not deleted at exit, so destructors of other static objects can still reach it.
    static auto* world = new World;
    return *world;
}

std::string Describe(const Component& component, const char* step) {
    std::string text(component.GetType().Name());
    if (Ref<Node> node = component.GetNode()) text += " on \"" + node->Name() + "\"";
    return text + ", " + step;
}

void RunJoined(Frame::Stage stage) {
    auto& works = Now().joined[static_cast<size_t>(stage)];
    for (size_t i = 0; i < works.size(); ++i) Guarded(works[i], [] { return std::string("frame"); });
}
}

void Frame::Join(Stage stage, std::function<void()> work) {
    Now().joined[static_cast<size_t>(stage)].push_back(std::move(work));
}

void Frame::GoesFirst(const Ref<Component>& component) {
    auto& items = Now().frames.items;
    auto found = std::find(items.begin(), items.end(), component.Get());
    // Moves one item to the front and keeps the order of the rest: with A, B, C, D and C found,
    // the list becomes C, A, B, D. A component that is not listed yet, because it has not started,
    // is left alone.
    if (found != items.end()) std::rotate(items.begin(), found, found + 1);
}

void Frame::List(Component& component) {
    uint8_t steps = component.kind_->steps;
    if (steps & Step::Frame) Now().frames.items.push_back(&component);
    if (steps & Step::Fixed) Now().fixed.items.push_back(&component);
    if (steps & Step::Late) Now().late.items.push_back(&component);
    component.listed_ = true;
}

void Frame::Unlist(Component& component) {
    uint8_t steps = component.kind_->steps;
    if (steps & Step::Frame) Now().frames.Remove(&component);
    if (steps & Step::Fixed) Now().fixed.Remove(&component);
    if (steps & Step::Late) Now().late.Remove(&component);
    component.listed_ = false;
}

void Frame::AwaitStart(Component& component) { Now().starts.push_back(&component); }
void Frame::AwaitDestruction(const Ref<Node>& node) { Now().dyingNodes.push_back(node); }
void Frame::AwaitDestruction(const Ref<Component>& component) { Now().dyingComponents.push_back(component); }

/// A component that a start hook makes starts in the same pass: a panel's rows show with the panel.
void Frame::RunStarts() {
    auto& starts = Now().starts;
    for (size_t i = 0; i < starts.size(); ++i) {
        // The reference is copied out because a start hook may queue more and move the vector's
        // storage.
        Ref<Component> component = starts[i];
        // One that was switched off before its start is dropped here; switching it on queues it
        // again, as `started_` is still false. One that was queued twice starts once.
        if (!component || !component->live_ || component->started_) continue;
        component->started_ = true;
        // Listed before its hook runs: if `OnStart` disables the component, `Switch` finds
        // `listed_` set and takes it out again.
        if (component->kind_->steps & (Step::Frame | Step::Fixed | Step::Late)) List(*component);
        if (component->kind_->steps & Step::Start)
            Guarded([&] { component->OnStart(); }, [&] { return Describe(*component, "start"); });
    }
    starts.clear();
}

void Frame::RunFixedSteps() {
    // A frame may hold no fixed step or several. If 0.05 s of game time are open, steps of 0.02 s
    // run twice and 0.01 s is carried over to the next frame.
    while (Clock::EnterFixedStep()) {
        Now().fixed.Pass([](Component& component) {
            Guarded([&] { component.OnFixedStep(); }, [&] { return Describe(component, "fixed step"); });
        });
        RunJoined(Stage::FixedSteps);
    }
    // Without this `Clock::Time` and `Clock::Delta` would go on giving the fixed step's values to
    // the frame hooks.
    Clock::LeaveFixedSteps();
}

void Frame::RunDestruction() {
    World& world = Now();
    // Taken out before anything runs, so a scene change asked for by a hook or by `fill` itself is
    // kept for the next frame.
    if (std::function<void()> fill = std::exchange(world.nextScene, nullptr)) {
        if (world.scene) world.scene->Destroy();
        // The old scene's hooks run and its nodes are released before `fill` builds the new one.
        DestroyPending();
        Guarded(fill, [] { return std::string("scene"); });
    }
    DestroyPending();
}

/// Destruction hooks may destroy more, and add to what is being destroyed, so they run in rounds until one finds
/// nothing left. No node is released before that.
void Frame::DestroyPending() {
    World& world = Now();
    std::vector<Ref<Node>> nodes;
    bool busy = !world.dyingNodes.empty() || !world.dyingComponents.empty();
    for (int round = 0; busy && round < MaxDestructionRounds; ++round) {
        // The queue is emptied before the loop, so hooks can queue more for the next round without
        // disturbing this one.
        for (const Ref<Component>& component : std::exchange(world.dyingComponents, {})) {
            if (!component || !component->node_) continue;
            component->End();
            std::erase(component->node_->components_, component);
            Node::ReleaseComponent(*component);
        }
        for (Ref<Node>& node : std::exchange(world.dyingNodes, {}))
            if (node) nodes.push_back(std::move(node));
        busy = false;
        // All nodes gathered so far are visited again, since a hook may have added to one that was
        // done. One plain node takes two rounds: the first ends it, the second finds nothing. `|=`
        // does not short-circuit, so no node is passed over.
        for (const Ref<Node>& node : nodes) busy |= node->RunDestroyHooks();
        busy |= !world.dyingNodes.empty() || !world.dyingComponents.empty();
    }
    if (busy) Log::Error("destruction hooks keep making new things to destroy");
    ReleaseNodes(nodes);
}

void Frame::ReleaseNodes(const std::vector<Ref<Node>>& nodes) {
    // Lists end with thousands of rows at once, so each parent drops all its dying children in one pass.
    std::vector<Node*> parents;
    for (const Ref<Node>& node : nodes) {
        if (!node->parent_) continue;
        // Must come before `parent_` is cleared, as the search for the surface climbs through the
        // parents.
        node->NoteChange();
        // Siblings usually come in a row, so this keeps most repeats out; sorting removes the
        // rest.
        if (parents.empty() || parents.back() != node->parent_) parents.push_back(node->parent_);
        node->parent_ = nullptr;
    }
    std::sort(parents.begin(), parents.end());
    parents.erase(std::unique(parents.begin(), parents.end()), parents.end());
    // A cleared `parent_` is the mark by which a parent knows the children it has to drop.
    for (Node* parent : parents)
        std::erase_if(parent->children_,
                      [&](const Ref<Node>& child) { return static_cast<Node*>(child.Raw())->parent_ != parent; });
    for (const Ref<Node>& node : nodes)
        if (node) node->Release();
}

/// Callbacks have their own guards. These catch the engine's own errors, which then cost a part of one frame.
void Frame::Run() {
    Guarded(RunSteps, [] { return std::string("frame"); });
    Guarded(RunDestruction, [] { return std::string("destruction"); });
    RunJoined(Stage::Destruction);
    Object::FreeUnused();
}

void Frame::RunSteps() {
    RunJoined(Stage::Input);
    RunJoined(Stage::Replies);
    RunStarts();
    RunJoined(Stage::Starts);
    RunFixedSteps();
    Now().frames.Pass([](Component& component) {
        Guarded([&] { component.OnFrame(); }, [&] { return Describe(component, "frame"); });
    });
    RunJoined(Stage::Frames);
    RunJoined(Stage::Tasks);
    RunJoined(Stage::Motion);
    Now().late.Pass([](Component& component) {
        Guarded([&] { component.OnLateFrame(); }, [&] { return Describe(component, "late frame"); });
    });
    RunJoined(Stage::LateFrames);
    RunJoined(Stage::Layout);
    RunJoined(Stage::Draw);
    RunJoined(Stage::EndOfFrame);
}

Ref<Node> Frame::SceneRoot() {
    Ref<Node>& root = Now().scene;
    if (!root) {
        root = New<Node>("scene");
        // A root has no parent to take its activity from, and `Active` cannot turn it on without
        // one, so the flag is set directly.
        root->activeInTree_ = true;
    }
    return root;
}

Ref<Node> Frame::LastingRoot() {
    Ref<Node>& root = Now().lasting;
    if (!root) {
        root = New<Node>("lasting");
        root->activeInTree_ = true;
    }
    return root;
}

// If this is called several times before the scene changes, the last `fill` wins.
void Frame::ChangeScene(std::function<void()> fill) { Now().nextScene = std::move(fill); }

void Frame::EndAll() {
    World& world = Now();
    world.nextScene = nullptr;
    if (world.scene) world.scene->Destroy();
    RunDestruction();
    // Comes after the scene, so that the scene's destruction hooks still find the lasting nodes.
    if (world.lasting) world.lasting->Destroy();
    DestroyPending();
    // A hook of a lasting node may have made a node without a parent, and with it a new scene.
    if (world.scene) world.scene->Destroy();
    DestroyPending();
    world.nextScene = nullptr;
    world.scene = world.lasting = nullptr;
    world.starts.clear();
    Object::FreeUnused();
}
