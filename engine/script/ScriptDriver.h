#pragma once

#include "engine/scene/Node.h"

#include <string>

/// Uses the program as a person would: touches, drags, waits and looks. Tests call it, and a Lua script can
/// drive a whole run with these functions, which downloaded scripts never see:
///
///     frames(60)                        -- lets so many sixtieths of a second pass
///     click(find("btnStart"))           -- or by name: click("btnStart")
///     print(find("txtName"):Get(Label).Text)
///     drag("scroller", 0, 300)          -- the finger's way in units of the screen
///     screenshot("build/pictures/start.png")
///     quit(0)
///
/// `find` gives a node that is to be seen, by its name or by a path such as "MainPanel/btnBag", or nil.
class ScriptDriver {
public:
    /// A finger goes down in the middle of a node in one frame and up in the next.
    static void Click(const Ref<Node>& node);
    /// Down on the node, over to a point `step` units away within some frames, and up.
    static void Drag(const Ref<Node>& node, Vector2 step, int frames = 10);
    static Ref<Node> Find(const std::string& path);

    /// Runs a script file; time passes only when it asks. Returns what it quits with, 0 at its end, 1 when it fails.
    static int Run(const std::string& file);
};
