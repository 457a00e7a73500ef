/*
 * Checks the relation between screen pixels and the units of the layout, and that an open window
 * and a hidden screen give the same picture. Screen is global: OpenHidden() starts a new layout,
 * Resize() keeps the old one and scales it, and Present() draws into the window. Tests that open a
 * window set SDL's environment variables just before and remove them right after, because they
 * belong to the whole process and would reach later tests.
 */
#include "tests/engine/ui/DrawnTest.h"

#include "engine/draw/PictureContent.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

#include <SDL.h>

#include <cstdlib>

using ScreenTest = DrawnTest;

TEST_F(ScreenTest, ShowsTheWholeWidthAndAtLeastTheDesignedHeight) {
    struct Case {
        int width, height;
        float unit, activeHeight;
    };
    // The unit is the smaller of width / 720 and height / 1280. 1080x2340 gives 1.5 and 2340 / 1.5
    // = 1560 units of height, while 1280x1280 is limited by its height, gets 1 and has width to
    // spare.
    for (const Case& screen : {Case{720, 1280, 1, 1280}, Case{1080, 2340, 1.5f, 1560}, Case{360, 640, 0.5f, 1280},
                               Case{1280, 1280, 1, 1280}}) {
        Screen::OpenHidden(screen.width, screen.height);
        EXPECT_FLOAT_EQ(Screen::PixelsPerUnit(), screen.unit);
        EXPECT_FLOAT_EQ(Screen::ActiveHeight(), screen.activeHeight);
        EXPECT_FLOAT_EQ(Screen::ActiveWidth(), 720);
        Vector2 corner = Screen::ToWorld({0, 0});
        // Measured over the full width: at 1280x1280 the corner is at -640, although the active
        // part begins at -360.
        EXPECT_FLOAT_EQ(corner.x, -screen.width / screen.unit / 2) << "the origin is in the middle";
        EXPECT_FLOAT_EQ(corner.y, -screen.activeHeight / 2) << "y points up";
        EXPECT_EQ(Screen::ToPixel(corner), (Vector2{0, 0}));
    }
}

TEST_F(ScreenTest, AWindowThatChangesItsSizeStillShowsAllThatWasLaidOut) {
    Screen::OpenHidden(720, 1600);
    struct Case {
        int width, height;
        float unit;
    };
    // The layout stays 720x1600 whatever the window does, so the unit is the smaller of width /
    // 720 and height / 1600. For 720x1280 that is 1280 / 1600 = 0.8.
    for (const Case& window : {Case{720, 1280, 0.8f}, {400, 1600, 400 / 720.0f}, {1440, 3200, 2}, {720, 1600, 1}}) {
        Screen::Resize(window.width, window.height);
        EXPECT_FLOAT_EQ(Screen::PixelsPerUnit(), window.unit);
        EXPECT_FLOAT_EQ(Screen::ActiveHeight(), 1600);
    }
}

TEST_F(ScreenTest, AWideScreenGetsBlackBars) {
    Ref<Image> image = Make<Image>("wide", root);
    image->SetPicture(Plain(1, 1, {1, 0, 0, 1}));
    image->Size(3000, 3000);
    // One unit is one pixel here, and the 720 active ones stand in the middle with 280 black ones
    // on either side. The image is larger than the screen, so the bars have to cut it: -360 is the
    // first red column and 359 the last.
    Screen::Resize(1280, 1280);
    Ref<Picture> picture = Screen::Capture();
    EXPECT_EQ(Shown(picture, {-361, 0}), "000000");
    EXPECT_EQ(Shown(picture, {-360, 0}), "ff0000");
    EXPECT_EQ(Shown(picture, {359, 639}), "ff0000");
    EXPECT_EQ(Shown(picture, {360, 0}), "000000");
}

TEST_F(ScreenTest, AWindowDoesNotChangeThePicture) {
    Make<Label>("text", root, {10, 20})->SetText("英雄 Lv.30");
    Make<Image>("image", root, {0, 300}, -1)->SetPicture(Plain(8, 8, {0.2f, 0.6f, 1, 0.5f}));
    std::string hidden = Screen::Capture()->EncodePng();

    setenv("SDL_VIDEODRIVER", "dummy", 1);  // a window that nobody sees
    bool opened = Screen::OpenWindow(720, 1280, "test");
    unsetenv("SDL_VIDEODRIVER");
    ASSERT_TRUE(opened);
    Screen::Resize(720, 1280);
    Screen::Present();
    EXPECT_TRUE(Screen::PumpEvents());
    EXPECT_TRUE(Screen::Capture()->EncodePng() == hidden);
    Screen::Close();
    EXPECT_TRUE(Screen::Capture()->EncodePng() == hidden);
}

TEST_F(ScreenTest, ACardThatLostItsMemoryGetsThePicturesAgain) {
    Ref<Picture> picture = Plain(300, 300, {1, 0, 0, 1});  // too large for the shared sheet
    Make<Image>("image", root)->SetPicture(picture);
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    setenv("SDL_RENDER_DRIVER", "software", 1);
    bool opened = Screen::OpenWindow(720, 1280, "test");
    unsetenv("SDL_VIDEODRIVER");
    unsetenv("SDL_RENDER_DRIVER");
    ASSERT_TRUE(opened);
    // Presenting is what gives the picture its texture in the window's renderer.
    Screen::Present();
    const SDL_Texture* lost = picture->GetContent().texture;
    ASSERT_TRUE(lost);
    // SDL sends this event when the device was reset and its textures are gone. Pushing it by hand
    // makes PumpEvents() take the same path without a real loss.
    SDL_Event reset{.type = SDL_RENDER_DEVICE_RESET};
    SDL_PushEvent(&reset);
    Screen::PumpEvents();
    Screen::Present();
    // The old pointer is only compared, not followed, since its texture may be gone by now.
    EXPECT_NE(picture->GetContent().texture, lost);
    Screen::Close();
}
