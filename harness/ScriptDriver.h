#pragma once

#include "harness/NodeSearch.h"

/// Uses the program as a person would: touches, drags, types, waits and looks. Tests call it, and a Lua script can
/// drive a whole run with these functions, which downloaded scripts never see:
///
///     frames(60)                          -- lets so many sixtieths of a second pass
///     find("ShopPanel/btnBuy")            -- a visible node or nil; `NodeSearch` tells how paths are written
///     find_all("ShopCell")                -- a list of them; both take a node to search below as a second argument
///     touch("btnStart")                   -- `Tap`; wherever a path is taken, so is a node or a component
///     hold("btnAdd", 2)                   -- seconds
///     click("btnStart")                   -- at once, and whatever lies on top of it
///     drag("scroller", 0, 300)            -- the finger's way in units of the screen
///     drag_to("hero[1]", "slot[3]")
///     scroll_to("ShopCell{Herb}")         -- `Reveal`
///     write("inputName", "Ann")
///     back()                              -- the phone's back key
///     text_of("txtName")
///     matches(text, "@key")
///     phone_answers("pay", "PayResult%%...")  -- what the native side answers from now on; no text for no answer
///     phone_says("OnAdEnd%%")             -- unasked
///     phone_asked("pay")                  -- a list of the messages of these requests
///     screenshot("build/pictures/start.png")
///     quit(0)
///
/// Whatever waits counts the game's time, not the machine's, and throws `ScriptError` with the reason when it gives up.
class ScriptDriver {
public:
    /// A node, or the path of one that may still have to come.
    struct Target {
        Target(const char* path) : path(path) {}
        Target(std::string path) : path(std::move(path)) {}
        Target(Ref<Node> node) : node(std::move(node)) {}
        template <std::derived_from<Component> T>
        Target(const Ref<T>& component) : node(component->GetNode()) {}

        std::string path;
        Ref<Node> node;
    };

    static Ref<Node> Find(const std::string& path) { return NodeSearch::First(path); }
    /// Waits for the node and scrolls it into view. A row that its list has not made yet is looked for by scrolling.
    static Ref<Node> Reveal(const Target& target);

    /// Reveals the node, waits until it rests and touches it. Fails when something else would take the touch.
    static void Tap(const Target& target) { Hold(target, 0); }
    static void Hold(const Target& target, float seconds);
    /// Taps a text field, clears it and types.
    static void Write(const Target& field, const std::string& text);
    static void Back();

    /// A finger goes down in the middle of a node in one frame and up in the next, whatever lies there.
    static void Click(const Ref<Node>& node);
    /// Down on the node, over to a point `step` units away within some frames, and up.
    static void Drag(const Ref<Node>& node, Vector2 step, int frames = 10);

    /// Runs a script file; time passes only when it asks. Returns what it quits with, 0 at its end, 1 when it fails.
    static int Run(const std::string& file);
    /// Gives scripts the functions above.
    static void DefineFunctions();
};
