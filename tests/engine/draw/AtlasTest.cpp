/*
 * Checks how an atlas reads its index: one line per sprite with a name, a tab, then x, y, width
 * and height, and optionally four borders. Pixels play no part, so Make uses an empty 64x64
 * picture. Faulty lines are logged and skipped while the others still count.
 */
#include "engine/draw/Atlas.h"

#include "tests/engine/storage/LogLines.h"

#include <gtest/gtest.h>

namespace {
Ref<Atlas> Make(const std::string& index) {
    return Atlas::Make(Picture::FromPixels(64, 64, std::string(64 * 64 * 4, '\0'), "icons"), index, "icons");
}
}

TEST(AtlasTest, FindsSpritesByAnyName) {
    Ref<Atlas> atlas = Make("shezhi (17)\t0 0 10 20\r\n破防+\t10 0 30 30 4 5 6 7\n");
    ASSERT_TRUE(atlas->Find("shezhi (17)"));
    EXPECT_EQ(atlas->Find("shezhi (17)")->area, (PictureArea{0, 0, 10, 20}));
    const AtlasSprite* sliced = atlas->Find("破防+");
    ASSERT_TRUE(sliced);
    EXPECT_EQ(std::vector({sliced->left, sliced->top, sliced->right, sliced->bottom}), std::vector({4, 5, 6, 7}));
    // Only the whole name finds a sprite, not its beginning.
    EXPECT_FALSE(atlas->Find("shezhi"));
    EXPECT_FALSE(atlas->Find(""));
}

TEST(AtlasTest, LeavesOutWhatLiesOutsideThePicture) {
    // Among these, 60 + 10 passes the width of 64, borders 6 + 6 exceed the sprite's 10, and in
    // the last line x + width is too large for an int.
    for (const char* line : {"bad\t60 0 10 10", "bad\t0 0 10", "bad\t0 0 10 x", "bad", "bad\t-1 0 5 5",
                             "bad\t0 0 10 10 6 0 6 0", "bad\t2147483647 0 2147483647 1"}) {
        LogLines log;
        Ref<Atlas> atlas = Make(std::string(line) + "\ngood\t0 0 64 64\n");
        EXPECT_FALSE(atlas->Find("bad")) << line;
        EXPECT_TRUE(atlas->Find("good")) << line;
        EXPECT_TRUE(log.Has("\"bad\"")) << line << log.Text();
    }
}

TEST(AtlasTest, FramesOfAnAnimationComeInNaturalOrder) {
    Ref<Atlas> atlas =
        Make("walk10\t0 0 1 1\nwalk2\t0 0 1 1\nrun1\t0 0 1 1\nwalk1\t0 0 1 1\nwalk2b\t0 0 1 1\nwalk\t0 0 1 1\n");
    std::string order;
    for (const std::string& name : *atlas->NamesWith("walk")) order += name + " ";
    // Numbers compare by value, so walk10 comes last; by characters it would stand before walk2.
    EXPECT_EQ(order, "walk walk1 walk2 walk2b walk10 ");
}
