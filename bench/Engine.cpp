/*
 * Measures the engine by itself, without a headless game: the start up to the first picture,
 * thousands of plain widgets, and the event bus. Widgets and events are set against a bare C++
 * equivalent timed in the same run, so the result is a ratio that depends less on the machine.
 * Each function has a Bench of its own and so begins with a fresh engine.
 */
#include "engine/Engine.h"

#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/core/EventCenter.h"
#include "client/core/constants/SceneName.h"
#include "engine/assets/Scenes.h"

#include <cstring>
#include <memory>
#include <optional>

/// As the program does it, up to the first frame of the start scene.
void BenchStart() {
    // Built inside the timed part, so that the engine's start is counted, yet kept out here so
    // that the engine still runs when the picture is taken.
    std::optional<Bench> bench;
    double start = Yardstick::Best(1, [&] {
        bench.emplace(Bench::With::Engine);
        Scenes::Load(SceneName::StartScene);
        Engine::RunFrames(2);
    });
    Yardstick::Tell("start to the first frame", start / 1000, "ms", 100);
    Yardstick::Tell("its picture, with all that is unpacked for it", Yardstick::Best(1, &Screen::Capture) / 1000, "ms",
                    200);
}

/// A node with a label and two pictures, as lists and maps hold them by the thousand.
void BenchWidgets() {
    Bench bench(Bench::With::Engine);
    Ref<Node> original = Node::Make("cell");
    original->Active(false);
    Node::Make("text", original)->Add<Label>()->SetText("12");
    Node::Make("icon", original)->Add<Image>();
    Node::Make("frame", original)->Add<Image>();
    Ref<Node> parent = Node::Make("parent");
    parent->Add<ClipPanel>();

    // Each copy has one label and two images, so 1,600 copies make 4,800 widgets, matched by as
    // many bare blocks of 400 bytes.
    constexpr int Copies = 1600, Widgets = 4800, Size = 400;
    auto copyAll = [&] {
        for (int i = 0; i < Copies; ++i) Node::Copy(original, parent)->Active(true);
    };
    auto destroyAll = [&] {
        // The index runs upwards, which relies on destroyed children staying in the list until the
        // next frame.
        for (int i = 0; i < parent->ChildCount(); ++i) parent->Child(i)->Destroy();
        Engine::RunFrames(1);
    };
    std::vector<std::unique_ptr<char[]>> bare(Widgets);
    auto allocate = [&] {
        for (auto& object : bare) {
            object.reset(new char[Size]);
            // Writing the block makes the bare side touch its memory too, as a real object's
            // construction would.
            std::memset(object.get(), 0, Size);
        }
    };
    auto release = [&] {
        for (auto& object : bare) object.reset();
    };
    // One untimed round, so that first-time costs fall outside the samples.
    copyAll();
    destroyAll();
    double bareMake = Yardstick::Best(20, allocate, release);
    double make = Yardstick::Best(20, copyAll, destroyAll);
    Yardstick::Compare("copy 1,600 nodes with a label and two pictures", make, "allocating 4,800 objects", bareMake,
                       12);
    // The preparation clears the parent before it copies, because the timing above leaves its last
    // copies there; otherwise the first sample would destroy 3,200 nodes.
    double destroy = Yardstick::Best(20, destroyAll, [&] { destroyAll(), copyAll(), Engine::RunFrames(2); });
    Yardstick::Compare("destroy them", destroy, "the same", bareMake, 12);

    destroyAll();
    Engine::RunFrames(2);
    // Taken with the parent empty and after two quiet frames, so the difference belongs to the new
    // copies.
    double before = Bench::HeapBytes();
    copyAll();
    Engine::RunFrames(2);
    Yardstick::Tell("memory of these 4,800 widgets", (Bench::HeapBytes() - before) / 1048576, "MB", 4);
    Yardstick::Tell("a frame in which none of them changes", Yardstick::Best(200, [] { Engine::RunFrames(1); }), "us",
                    5);
}

namespace {
// A listener that does next to nothing, so that the time of a call is mostly the way to it.
class Ear : public Object {
public:
    void Hear(Value value) { sum += value.Get<int>(); }
    // One pass adds 0 to 999,999, which is 499,999,500,000 and far beyond 32 bits.
    int64_t sum = 0;
};
}

void BenchEvents() {
    Bench bench(Bench::With::Engine);
    constexpr int Calls = 1000000;
    Ref<EventCenter> bus = New<EventCenter>();
    Ref<Ear> ear = New<Ear>();
    bus->AddListener(1, Bind(ear, &Ear::Hear));
    double events = Yardstick::Best(15, [&] {
        for (int i = 0; i < Calls; ++i) bus->CallEvent(1, i);
    });
    // Holds a plain pointer, so the reference above must outlive it. The list has one entry, to be
    // walked as a bus walks its listeners.
    std::vector<std::function<void(Value)>> functions{[ear = ear.Get()](Value value) { ear->Hear(value); }};
    double bare = Yardstick::Best(15, [&] {
        for (int i = 0; i < Calls; ++i)
            for (auto& function : functions) function(Value(i));
    });
    Yardstick::Compare("a million listener calls", events, "std::function", bare, 4);
}
