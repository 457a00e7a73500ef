#include "engine/scene/Input.h"

#include <gtest/gtest.h>

namespace {
/// What one frame shows of the pointer.
std::string Shown() {
    Input::NextFrame();
    std::string shown = std::to_string(static_cast<int>(Input::Pointer().x));
    if (Input::PointerPressed()) shown += " pressed";
    if (Input::PointerHeld()) shown += " held";
    if (Input::PointerReleased()) shown += " released";
    if (Input::PointerLost()) shown += " lost";
    return shown;
}
}

TEST(InputTest, AQuickTapIsSeenInTwoFramesWhereItHappened) {
    Input::MovePointer({10, 0});
    Input::PressPointer();
    Input::MovePointer({11, 0});
    Input::ReleasePointer();
    Input::ReleasePointer();
    Input::MovePointer({90, 0});
    EXPECT_EQ(Shown(), "10 pressed held");
    EXPECT_EQ(Shown(), "11 released");
    EXPECT_EQ(Shown(), "90");

    Input::PressPointer();
    EXPECT_EQ(Shown(), "90 pressed held");
    Input::MovePointer({95, 0});
    EXPECT_EQ(Shown(), "95 held");
    Input::ReleasePointer();
    Input::PressPointer();
    EXPECT_EQ(Shown(), "95 released");
    EXPECT_EQ(Shown(), "95 pressed held");
    Input::ReleasePointer();
    EXPECT_EQ(Shown(), "95 released");
}

TEST(InputTest, ATapCountsAlthoughTheWindowIsLostRightAfterIt) {
    Input::MovePointer({10, 0});
    Input::PressPointer();
    Input::ReleasePointer();
    Input::LosePointer();
    EXPECT_EQ(Shown(), "10 pressed held");
    EXPECT_EQ(Shown(), "10 released");
    EXPECT_EQ(Shown(), "10 lost");

    Input::PressPointer();
    Input::LosePointer();
    Input::ReleasePointer();  // the finger comes up over another window
    EXPECT_EQ(Shown(), "10 pressed held");
    EXPECT_EQ(Shown(), "10 lost");
    EXPECT_EQ(Shown(), "10");
}

TEST(InputTest, KeysAndLettersLastOneFrame) {
    Input::PressKey(Input::Key::Backspace);
    Input::PressKey(Input::Key::Backspace);
    Input::PressKey(Input::Key::Back);
    Input::Type("中");
    Input::Type("a");
    EXPECT_EQ(Input::Typed(), "") << "not before the next frame";
    Input::NextFrame();
    EXPECT_EQ(Input::Typed(), "中a");
    EXPECT_TRUE(Input::KeyPressed(Input::Key::Back) && Input::KeyPressed(Input::Key::Backspace));
    Input::NextFrame();
    EXPECT_EQ(Input::Typed(), "");
    EXPECT_FALSE(Input::KeyPressed(Input::Key::Back));
    EXPECT_TRUE(Input::KeyPressed(Input::Key::Backspace)) << "the second press";
    Input::NextFrame();
    EXPECT_FALSE(Input::KeyPressed(Input::Key::Backspace));
}
