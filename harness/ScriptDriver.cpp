/*
 * Plays a person at the screen for tests and Lua scripts. A tap first goes through `Reveal`, which
 * waits for the node and scrolls it into view, then through `AwaitSpot`, which looks for a point
 * where a finger reaches it and waits for that to rest, and then through `Press`, which moves the
 * pointer in `Input` while frames run. `Click` and `Drag` skip the waiting and take a node that is
 * already there. The lower half wraps all this as script functions. `Run` sets the clock, defines
 * them and slows the waits through `shortestFrame`, which it sets back at the end.
 */
#include "harness/ScriptDriver.h"

#include "engine/Engine.h"
#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/draw/Screen.h"
#include "engine/native/NativeHost.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Input.h"
#include "engine/script/Scripts.h"
#include "engine/storage/Files.h"
#include "engine/ui/DragItem.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Listener.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TouchArea.h"

#include <chrono>
#include <optional>
#include <thread>

namespace {
using Target = ScriptDriver::Target;

// In frames.
constexpr int Patience = 10 * 60;
// A node that is merely late gets two seconds to appear before lists are moved about for it.
constexpr int UntilListsAreSearched = 2 * 60;
constexpr int UntilMotionIsAccepted = 60;  // some buttons never rest

/// Under `Run` the peers are other programs, so the game's time must not pass much faster than theirs.
std::chrono::milliseconds shortestFrame{0};

// Goes frame by frame, so that a wait ends with an exception as soon as the engine stops. While
// `shortestFrame` is zero, the moment to sleep until has already passed and nothing is slowed.
void RunFrames(int count) {
    for (int i = 0; i < count; ++i) {
        auto end = std::chrono::steady_clock::now() + shortestFrame;
        if (!Engine::RunFrames(1)) throw ScriptError("the program ends");
        std::this_thread::sleep_until(end);
    }
}

std::string NameOf(const Target& target) { return target.node ? NodeSearch::PathOf(target.node) : target.path; }

// A path is searched anew at each call, so it may lead to a different node from one frame to the
// next.
std::vector<Ref<Node>> Candidates(const Target& target) {
    if (!target.path.empty()) return NodeSearch::All(target.path);
    if (NodeSearch::Visible(target.node)) return {target.node};
    return {};
}

/// The node's touch area, or else its widget, in its own space.
Region AreaOf(const Ref<Node>& node) {
    if (Ref<TouchArea> area = node->Get<TouchArea>()) return area->GetArea();
    if (Ref<Widget> widget = node->Get<Widget>()) return widget->Covers();
    return {};
}

// ---- scrolling

/// How far something has to move along one axis to lie inside a window; what is larger goes to the middle.
float WayInto(float middle, float size, float windowMiddle, float windowSize) {
    // Something 100 wide at 200, in a window 300 wide around 0, has a play of (300 - 100) / 2 =
    // 100, so its way is 100 - 200 = -100. What already lies inside gets 0, and what is larger has
    // no play at all.
    float play = std::max(windowSize - size, 0.0f) / 2, apart = middle - windowMiddle;
    return std::clamp(apart, -play, play) - apart;
}

/// False when the content is at its end.
bool Scroll(const Ref<ScrollView>& view, Vector2 way) {
    // The position is compared after the view has pulled its content back into bounds, so a step
    // that is undone counts as none. Less than one unit is taken as the end.
    Vector3 before = view->GetNode()->Position();
    view->MoveBy({view->Moves(false) ? way.x : 0, view->Moves(true) ? way.y : 0});
    if (view->restrictWithinPanel) view->RestrictWithinBounds(true);
    return (view->GetNode()->Position() - before).Flat().Length() >= 1;
}

// Works from the inside out, as lists may lie in lists. The node's place is worked out anew for
// each, because scrolling an inner list has already moved it.
void ScrollIntoView(const Ref<Node>& node) {
    Region area = AreaOf(node);
    for (Ref<Node> above = node->Parent(); above; above = above->Parent()) {
        Ref<ScrollView> view = above->Get<ScrollView>();
        if (!view || !view->Panel()) continue;
        Region window = view->Panel()->Window();
        Vector3 middle = above->ToLocal(node->ToWorld({area.x, area.y}));
        Vector2 way{WayInto(middle.x, area.width, window.x, window.width),
                    WayInto(middle.y, area.height, window.y, window.height)};
        if (way.Length() >= 1) Scroll(view, way);
    }
}

/// Pages through the lists that a finger can reach until the path is found; a list without it goes back.
void SearchLists(const std::string& path) {
    constexpr int MostPages = 400;  // some lists go round
    for (const Ref<Node>& node : NodeSearch::All("ScrollView")) {
        // Frames run within this loop, so a node found at the start may be gone when its turn
        // comes.
        Ref<ScrollView> view = node ? node->Get<ScrollView>() : nullptr;
        if (!view || !view->Panel()) continue;
        Vector3 start = node->Position();
        Region window = view->Panel()->Window();
        for (float direction : {1.0f, -1.0f})
            for (int page = 0; page < MostPages && view; ++page) {
                // Steps of a third of the window keep a row in sight for several pages. The first
                // direction runs to one end, the second from there past the start to the other.
                if (!Scroll(view, Vector2{-window.width / 3, window.height / 3} * direction)) break;
                RunFrames(2);
                if (NodeSearch::First(path)) return;
            }
        // In steps, as lists make their rows while they move.
        for (int page = 0; page < MostPages && view; ++page) {
            // At 1000 units from the start, a window 300 high gives a factor of 100 / 1000, a step
            // of 100. The last stretch is taken whole; after it hardly any way is left, so
            // `Scroll` returns false and ends the loop. The inner `max` prevents a division by
            // zero there.
            Vector2 way = (start - node->Position()).Flat();
            if (!Scroll(view, way * std::min(1.0f, window.height / 3 / std::max(way.Length(), 1.0f)))) break;
            RunFrames(1);
        }
    }
}

// ---- aiming

bool Handles(const Ref<Node>& node) { return node->Get<Listener>() || node->Get<DragItem>(); }

// The world's zero is the middle of the screen, so half its size is the limit on either side;
// beyond it there is nothing for a finger to touch.
Ref<Node> TouchedAt(const Vector3& world) {
    bool onScreen = std::abs(world.x) <= Screen::DesignWidth / 2.0f && std::abs(world.y) <= Screen::ActiveHeight() / 2;
    Ref<TouchArea> area = onScreen ? ClipPanel::HitTest(world) : nullptr;
    return area ? area->GetNode() : nullptr;
}

/// A node without a touch area stands for the button in it or around it.
bool Reaches(const Ref<Node>& touched, const Ref<Node>& node) {
    // A node with a touch area or handler of its own has to be hit itself. A plain text counts as
    // hit when the button around it takes the touch, and a plain group when something inside it
    // does.
    if (!touched || touched == node) return touched == node;
    if (node->Get<TouchArea>() || Handles(node)) return false;
    return touched->IsBelow(node) || (node->IsBelow(touched) && Handles(touched));
}

/// Where a finger reaches the node. That is its middle, unless one of its own buttons lies there or it is a backdrop.
std::optional<Vector3> Aim(const Ref<Node>& node, std::string& obstacle) {
    Region area = AreaOf(node);
    Vector3 middle = node->ToWorld({area.x, area.y});
    Ref<Node> touched = TouchedAt(middle);
    if (Reaches(touched, node)) return middle;
    // Other points are tried in these two cases alone. When something foreign covers the middle of
    // an ordinary node the aim fails, which is how a tap notices a covered button.
    bool backdrop = area.width >= Screen::DesignWidth && area.height >= Screen::DesignHeight / 2.0f;
    if (backdrop || (touched && touched->IsBelow(node) && Handles(touched)))
        for (float y : {0.0f, 0.3f, -0.3f, 0.48f, -0.48f})
            for (float x : {0.0f, -0.3f, 0.3f, -0.48f, 0.48f}) {
                // The points go from the middle outwards; 0.48 stays just inside the edge, at 480
                // of 500 units for a width of 1000.
                Vector3 point = node->ToWorld({area.x + x * area.width, area.y + y * area.height});
                if (Reaches(TouchedAt(point), node)) return point;
            }
    // Names what lies over the middle, even when other points were tried after it.
    obstacle = touched ? NodeSearch::PathOf(touched) + " takes the touch" : "it takes no touches, or is out of reach";
    return std::nullopt;
}

struct Spot {
    Ref<Node> node;
    Vector3 point;
};

Spot AwaitSpot(const Target& target) {
    // `Reveal` has a patience of its own, so the count below starts afresh.
    ScriptDriver::Reveal(target);
    std::string obstacle;
    Spot before;
    for (int frame = 0; frame < Patience; ++frame, RunFrames(1)) {
        std::vector<Ref<Node>> candidates = Candidates(target);
        obstacle = "it is gone again";
        if (candidates.empty()) continue;
        ScrollIntoView(candidates[0]);
        std::optional<Vector3> point = Aim(candidates[0], obstacle);
        if (!point) continue;
        // Takes the same node at nearly the same point as when it was last aimed at. `before`
        // starts without a node, so at least one frame passes before the touch.
        bool rests = before.node == candidates[0] && (*point - before.point).Flat().Length() < 0.5f;
        before = {candidates[0], *point};
        if (rests || frame >= UntilMotionIsAccepted) return before;
    }
    throw ScriptError("cannot tap " + NameOf(target) + ": " + obstacle);
}

// The frame after the release lets the game handle it before the caller goes on.
void Press(const Vector3& world, int frames) {
    Input::MovePointer(Screen::ToPixel(world.Flat()));
    Input::PressPointer();
    Engine::RunFrames(frames);
    Input::ReleasePointer();
    Engine::RunFrames(1);
}
}

Ref<Node> ScriptDriver::Reveal(const Target& target) {
    for (int frame = 0; frame < Patience; ++frame, RunFrames(1)) {
        // Happens once, at frame 120, and for paths alone. The frames that the search takes do not
        // count against `Patience`, and its find is picked up right below.
        if (frame == UntilListsAreSearched && !target.path.empty()) SearchLists(target.path);
        std::vector<Ref<Node>> candidates = Candidates(target);
        if (candidates.empty()) continue;
        ScrollIntoView(candidates[0]);
        return candidates[0];
    }
    throw ScriptError("there is no " + NameOf(target) + " to be seen");
}

void ScriptDriver::Hold(const Target& target, float seconds) {
    // Rounds to the nearest frame, but holds for at least one, so that the press is seen: 2
    // seconds are 120 frames, and the 0 from `Tap` becomes 1.
    Press(AwaitSpot(target).point, std::max(1, static_cast<int>(seconds * 60 + 0.5f)));
}

void ScriptDriver::Write(const Target& target, const std::string& text) {
    Spot spot = AwaitSpot(target);
    // The path may name a node around the field.
    Ref<InputField> field = spot.node->GetFirstBelow<InputField>();
    if (!field) throw ScriptError(NameOf(target) + " is no text field");
    Press(spot.point, 1);
    // `Input::Type` names no field, so the focus has to be there before the old text is cleared
    // and the new one typed.
    if (!field->IsSelected()) throw ScriptError(NameOf(target) + " does not take the focus");
    field->SetValue("");
    Input::Type(text);
    RunFrames(1);
}

void ScriptDriver::Back() {
    Input::PressKey(Input::Key::Back);
    Engine::RunFrames(1);
}

void ScriptDriver::Click(const Ref<Node>& node) { Press(node->WorldPosition(), 1); }

void ScriptDriver::Drag(const Ref<Node>& node, Vector2 step, int frames) {
    Vector2 start = node->WorldPosition().Flat();
    // A list's node moves with its content; its window stays.
    if (Ref<ScrollView> view = node->Get<ScrollView>(); view && view->Panel()) {
        Region window = view->Panel()->Window();
        start = node->ToWorld({window.x, window.y}).Flat();
    }
    Input::MovePointer(Screen::ToPixel(start));
    Input::PressPointer();
    // Lets the press land at the start before the finger moves.
    Engine::RunFrames(1);
    for (int i = 1; i <= frames; ++i) {
        // Reckoned from the start each time, so the last step ends on `start + step`: 300 units in
        // 10 frames are 30 a frame. With `frames` at 0 the finger goes down and up without moving.
        Input::MovePointer(Screen::ToPixel(start + step * (static_cast<float>(i) / static_cast<float>(frames))));
        Engine::RunFrames(1);
    }
    Input::ReleasePointer();
    Engine::RunFrames(1);
}

// ---- scripts

namespace {
using Arguments = std::span<Value>;

// Numbers and other values are refused rather than turned into a path.
Target TargetOf(const Value& value) {
    if (Ref<Node> node = value.As<Node>()) return node;
    if (Ref<Component> component = value.As<Component>()) return component;
    if (!value.Is<std::string>()) throw ScriptError("a node or a path is needed");
    return value.Get<std::string>();
}

// Unlike `Reveal` this does not wait: a path must lead to a visible node now. A node that is
// handed over is taken as it is, visible or not.
Ref<Node> NodeOf(const Value& value) {
    Target target = TargetOf(value);
    Ref<Node> node = target.node ? target.node : ScriptDriver::Find(target.path);
    if (!node) throw ScriptError("there is no " + target.path + " to be seen");
    return node;
}

// `count` is the least number of arguments; further ones are passed on, which is how `find` and
// `quit` get their optional ones. A function that returns nothing yields an empty `Value`.
template <class F>
void Define(const std::string& name, size_t count, F call) {
    Scripts::Define(name, [=](Arguments arguments) -> Value {
        if (arguments.size() < count) throw ScriptError(name + " takes " + std::to_string(count) + " arguments");
        if constexpr (std::is_void_v<decltype(call(arguments))>) return call(arguments), Value();
        else return Value(call(arguments));
    });
}

void DefineLooking() {
    // A nil as second argument counts as none, and then the search is not limited to a node.
    auto search = [](Arguments a) {
        return NodeSearch::All(a[0].ToText(), a.size() > 1 && !a[1].IsNone() ? NodeOf(a[1]) : nullptr);
    };
    Define("find", 1, [=](Arguments a) {
        std::vector<Ref<Node>> found = search(a);
        return found.empty() ? nullptr : found[0];
    });
    Define("find_all", 1, [=](Arguments a) {
        Ref<List<Value>> found = New<List<Value>>();
        for (const Ref<Node>& node : search(a)) found->Add(node);
        return found;
    });
    Define("text_of", 1, [](Arguments a) { return NodeSearch::TextOf(NodeOf(a[0])); });
    Define("matches", 2, [](Arguments a) { return NodeSearch::Matches(a[0].ToText(), a[1].ToText()); });
    Define("screenshot", 1, [](Arguments a) { return Screen::Save(a[0].Get<std::string>()); });
}

void DefineTouching() {
    Define("touch", 1, [](Arguments a) { ScriptDriver::Tap(TargetOf(a[0])); });
    Define("hold", 2, [](Arguments a) { ScriptDriver::Hold(TargetOf(a[0]), a[1].Convert<float>()); });
    Define("click", 1, [](Arguments a) { ScriptDriver::Click(NodeOf(a[0])); });
    Define("drag", 3, [](Arguments a) {
        ScriptDriver::Drag(ScriptDriver::Reveal(TargetOf(a[0])), {a[1].Convert<float>(), a[2].Convert<float>()});
    });
    Define("drag_to", 2, [](Arguments a) {
        // The dragged node comes last, since it is the one that must be at rest and in reach when
        // the finger goes down. Both positions are read afterwards, because scrolling to one may
        // move the other.
        Ref<Node> to = ScriptDriver::Reveal(TargetOf(a[1])), from = AwaitSpot(TargetOf(a[0])).node;
        ScriptDriver::Drag(from, (to->WorldPosition() - from->WorldPosition()).Flat(), 20);
    });
    Define("scroll_to", 1, [](Arguments a) { return ScriptDriver::Reveal(TargetOf(a[0])); });
    Define("write", 2, [](Arguments a) { ScriptDriver::Write(TargetOf(a[0]), a[1].ToText()); });
    Define("back", 0, [](Arguments) { ScriptDriver::Back(); });
}

void DefinePhone() {
    Define("phone_answers", 1, [](Arguments a) {
        std::vector<std::string> answers;
        // `Define` has made sure of the first argument, so `subspan(1)` is valid; with nothing
        // after it the list of answers is empty.
        for (const Value& answer : a.subspan(1)) answers.push_back(answer.ToText());
        NativeHost::Answer(a[0].ToText(), answers);
    });
    Define("phone_says", 1, [](Arguments a) { NativeHost::Say(a[0].ToText()); });
    Define("phone_asked", 1, [](Arguments a) {
        Ref<List<Value>> messages = New<List<Value>>();
        for (const NativeHost::Request& request : NativeHost::Requests())
            if (request.type == a[0].ToText()) messages->Add(request.message);
        return messages;
    });
}
}

void ScriptDriver::DefineFunctions() {
    DefineLooking();
    DefineTouching();
    DefinePhone();
    Define("frames", 1, [](Arguments a) { RunFrames(a[0].Convert<int>()); });
    Define("quit", 0, [](Arguments a) {
        Engine::Quit(a.empty() ? 0 : a[0].Convert<int>());
        // Unwinds the script, which would otherwise run on after `Engine::Quit`. `Run` tells this
        // from a failure by asking `Engine::Quitting`.
        throw ScriptError("the script ends");
    });
}

int ScriptDriver::Run(const std::string& file) {
    std::optional<std::string> text = Files::Read(file);
    if (!text) {
        Log::Error("there is no script " + file);
        return 1;
    }
    // Game time starts at the present and from here on moves by hand, so this has to come before
    // the script.
    Clock::DriveByHand(Clock::UtcMillis());
    DefineFunctions();
    // With 60 frames to a second of game time, a second spent in `RunFrames` lasts at least 240
    // ms, about a quarter of a real one.
    shortestFrame = std::chrono::milliseconds(4);
    bool failed = false;
    try {
        Scripts::Run(*text, file);
    } catch (...) {
        failed = !Engine::Quitting();  // else it is how `quit` ends the script
        if (failed) LogFailure("script");
    }
    // Reached after a failure too, as the handler above lets no exception out; otherwise later
    // waits in the same program would stay slowed.
    shortestFrame = {};
    return failed ? 1 : Engine::ExitCode();
}
