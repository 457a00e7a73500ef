#pragma once

#include "engine/Engine.h"
#include "engine/prelude.h"

#include <gtest/gtest.h>

/// A running engine without a window, with a clock that only `Frames` moves and an empty device.
class GameTest : public testing::Test {
public:
    GameTest();
    ~GameTest() override;

    /// So many frames of a sixtieth of a second.
    void Frames(int count = 1);
    void Seconds(float seconds) { Frames(static_cast<int>(seconds * 60 + 0.5f)); }
    /// Frames until the condition holds; false when it does not within so many seconds of the game.
    template <class F>
    bool Until(F condition, float seconds = 60) {
        for (int frame = 0; frame < static_cast<int>(seconds * 60); ++frame) {
            if (condition()) return true;
            Frames();
            GiveTime();
        }
        return condition();
    }

    /// A touch in the middle of a node, as a finger does it: down in one frame, up in the next.
    void Click(const Ref<Node>& node);
    /// Down on the node, over to a point `step` units away within some frames, and up.
    void Drag(const Ref<Node>& node, Vector2 step, int frames = 10);

    /// Takes the calls to the phone's native side since the last call: "GetMac; pay {...}". `NativeHost` can be told
    /// what to answer.
    std::string NativeCalls();

    /// The folder that stands for the device.
    std::string storage;
    /// What was logged so far: warnings and errors.
    std::vector<std::string> problems;

private:
    /// Sockets of this process answer soon, but not at once.
    static void GiveTime();

    size_t nativeCallsTaken_ = 0;
};
