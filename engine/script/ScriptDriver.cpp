/*
 * Plays a user's input into the engine and offers this to Lua scripts. Run reads a script, takes
 * over the clock, lets DefineFunctions register the functions and then runs the text. These
 * functions turn their arguments into nodes with NodeOf and hand over to Click, Drag, Find or the
 * engine. Errors travel as exceptions up to Run, which turns them into an exit code.
 */
#include "engine/script/ScriptDriver.h"

#include "engine/Engine.h"
#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Input.h"
#include "engine/script/Scripts.h"
#include "engine/storage/Files.h"

#include <chrono>
#include <thread>

// Press and release get a frame each, and the second has run when this returns, so a caller can
// look at the outcome right away.
void ScriptDriver::Click(const Ref<Node>& node) {
    Input::MovePointer(Screen::ToPixel(node->WorldPosition().Flat()));
    Input::PressPointer();
    Engine::RunFrames(1);
    Input::ReleasePointer();
    Engine::RunFrames(1);
}

void ScriptDriver::Drag(const Ref<Node>& node, Vector2 step, int frames) {
    // Read once, so the way stays the same even when the node moves along with the finger.
    Vector2 start = node->WorldPosition().Flat();
    Input::MovePointer(Screen::ToPixel(start));
    Input::PressPointer();
    Engine::RunFrames(1);
    for (int i = 1; i <= frames; ++i) {
        // Computed from the start instead of added up, so rounding errors do not grow. For a step
        // of 300 in 10 frames the offsets are 30, 60 and so on, up to the full 300.
        Input::MovePointer(Screen::ToPixel(start + step * (static_cast<float>(i) / static_cast<float>(frames))));
        Engine::RunFrames(1);
    }
    Input::ReleasePointer();
    Engine::RunFrames(1);
}

namespace {
// Searches depth first in the order of the children. Other nodes may lie between the parts of a
// path: "MainPanel/btnBag" finds btnBag at any depth below MainPanel. An inactive node is skipped
// together with all that is below it.
Ref<Node> FindShown(const Ref<Node>& below, std::string_view path) {
    size_t slash = path.find('/');
    std::string_view first = path.substr(0, slash);
    for (int i = 0; i < below->ChildCount(); ++i) {
        Ref<Node> child = below->Child(i);
        if (!child || !child->ActiveInTree()) continue;
        if (child->Name() == first) {
            Ref<Node> found = slash == std::string_view::npos ? child : FindShown(child, path.substr(slash + 1));
            if (found) return found;
        }
        // Also reached when the name matched but the rest of the path was not found there. The
        // whole path is then tried deeper down.
        if (Ref<Node> found = FindShown(child, path)) return found;
    }
    return nullptr;
}
}

Ref<Node> ScriptDriver::Find(const std::string& path) {
    Ref<Node> found = FindShown(Frame::SceneRoot(), path);
    return found ? found : FindShown(Frame::LastingRoot(), path);
}

// ---- scripts

namespace {
/// The peers of a run are other programs, so its time must not pass much faster than theirs.
constexpr auto RealFrame = std::chrono::milliseconds(4);

// Accepts a node, a component, which stands for its node, or a text, which is searched for at the
// moment of the call.
Ref<Node> NodeOf(const Value& value) {
    if (Ref<Node> node = value.As<Node>()) return node;
    if (Ref<Component> component = value.As<Component>()) return component->GetNode();
    Ref<Node> node = value.Is<std::string>() ? ScriptDriver::Find(value.Get<std::string>()) : nullptr;
    if (!node) throw ScriptError("there is no " + value.ToText() + " to be seen");
    return node;
}

void RunFrames(int count) {
    for (int i = 0; i < count; ++i) {
        // Set before the frame runs, so its own time counts: a frame of 1 ms is followed by a
        // sleep of 3 ms, one of 10 ms by none. 60 frames take at least 240 ms.
        auto end = std::chrono::steady_clock::now() + RealFrame;
        if (!Engine::RunFrames(1)) throw ScriptError("the program ends");
        std::this_thread::sleep_until(end);
    }
}

void DefineFunctions() {
    using Arguments = std::span<Value>;
    // The count is a minimum; further arguments reach the function, which may ignore them. The
    // wrapper copies name and call because it outlives DefineFunctions.
    auto define = [](const std::string& name, size_t count, auto call) {
        Scripts::Define(name, [=](Arguments arguments) -> Value {
            if (arguments.size() < count) throw ScriptError(name + " takes " + std::to_string(count) + " arguments");
            return call(arguments);
        });
    };
    define("frames", 1, [](Arguments a) { return RunFrames(a[0].Convert<int>()), Value(); });
    define("click", 1, [](Arguments a) { return ScriptDriver::Click(NodeOf(a[0])), Value(); });
    define("drag", 3, [](Arguments a) {
        ScriptDriver::Drag(NodeOf(a[0]), {a[1].Convert<float>(), a[2].Convert<float>()});
        return Value();
    });
    define("find", 1, [](Arguments a) { return Value(ScriptDriver::Find(a[0].Get<std::string>())); });
    define("screenshot", 1, [](Arguments a) { return Value(Screen::Save(a[0].Get<std::string>())); });
    define("quit", 0, [](Arguments a) -> Value {
        // Must come before the throw: Run tells this end from a failure by asking
        // Engine::Quitting.
        Engine::Quit(a.empty() ? 0 : a[0].Convert<int>());
        throw ScriptError("the script ends");
    });
}
}

int ScriptDriver::Run(const std::string& file) {
    std::optional<std::string> text = Files::Read(file);
    if (!text) {
        Log::Error("there is no script " + file);
        return 1;
    }
    Clock::DriveByHand(Clock::UtcMillis());
    DefineFunctions();
    try {
        Scripts::Run(*text, file);
    } catch (...) {
        if (!Engine::Quitting()) {  // else it is how `quit` ends the script
            LogFailure("script");
            return 1;
        }
    }
    return Engine::ExitCode();
}
