/*
 * Gives an engine test a fresh engine on a temporary folder, with one clipping panel and a clock
 * that is stepped by hand. The pointer helpers set the input first and then run frames, so a
 * handler has been called by the time they return. Tests put touch areas below the panel, let
 * handlers note what they got through Hear, and compare the record with TakeHeard.
 */
#pragma once

#include "engine/Engine.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Input.h"
#include "engine/ui/ClipPanel.h"
#include "engine/ui/TouchArea.h"
#include "engine/ui/Touches.h"
#include "engine/ui/Widget.h"
#include "tests/engine/storage/TemporaryFolder.h"

#include <gtest/gtest.h>

#include <fstream>

/// A screen in memory with one panel, and a finger on it. Places are units from the middle of the screen.
class UiTest : public testing::Test {
protected:
    void SetUp() override {
        Clock::DriveByHand();
        // The stream is a temporary that closes at the end of this statement, so the file is
        // complete before the engine gets its path.
        std::ofstream(folder_ / "settings.json") << "{}";
        Engine::Start({.storage = folder_.Path(), .settings = folder_ / "settings.json"});
        panel = Node::Make("panel");
        panel->Add<ClipPanel>();
    }
    void TearDown() override {
        Touches::Cancel();
        // The panel is let go first, so that the fixture holds no node past the end of the engine.
        panel = nullptr;
        Engine::End();
    }

    void Frames(int count = 1, double seconds = 1.0 / 60) {
        for (int i = 0; i < count; ++i) {
            Clock::Step(seconds);
            Frame::Run();
        }
    }
    void MoveTo(Vector2 place) {
        Input::MovePointer(Screen::ToPixel(place));
        Frames();
    }
    void Press(Vector2 place) {
        Input::MovePointer(Screen::ToPixel(place));
        Input::PressPointer();
        Frames();
    }
    void Release() {
        Input::ReleasePointer();
        Frames();
    }
    void Tap(Vector2 place) {
        Press(place);
        Release();
    }
    /// Evenly, then rests there, so that nothing is flung.
    void DragTo(Vector2 from, Vector2 to, int frames = 10) {
        // The finger stays down; a caller that wants the touch to end calls Release.
        Press(from);
        // From 0 to 100 in ten frames the stops are 10, 20 and so on up to 100 itself. Without the
        // cast the division would be in whole numbers and give 0 until the last step.
        for (int i = 1; i <= frames; ++i) MoveTo(from + (to - from) * (static_cast<float>(i) / frames));
        Frames(20);
    }

    /// A widget that takes touches.
    Ref<Node> MakeArea(const std::string& name, const Ref<Node>& parent, Vector2 place, int width, int height,
                       int depth = 0) {
        Ref<Node> node = Node::Make(name, parent);
        node->Position(place);
        Ref<Widget> widget = node->Add<Widget>();
        widget->Size(width, height);
        widget->Depth(depth);
        node->Add<TouchArea>()->SetArea({0, 0, static_cast<float>(width), static_cast<float>(height)});
        return node;
    }

    /// What the handlers of a test heard, in order.
    void Hear(const std::string& what) { heard += (heard.empty() ? "" : " ") + what; }
    std::string TakeHeard() { return std::exchange(heard, {}); }

    Ref<Node> panel;
    std::string heard;

private:
    TemporaryFolder folder_;
};
