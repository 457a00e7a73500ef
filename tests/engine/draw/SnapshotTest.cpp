/*
 * Checks that TakeSnapshot() gives the designed 720x1280 part of the scene, whatever the real
 * screen's size. SetUp() replaces the painter by one that counts, so a test can tell whether a
 * snapshot painted the scene again or used what the window already shows. ExpectDesignedScreen()
 * looks at four places that differ in colour.
 */
#include "engine/draw/Snapshot.h"

#include "engine/ui/Image.h"
#include "tests/engine/ui/DrawnTest.h"

#include <cstdlib>

namespace {
/// A page that curls away starts as the snapshot, laid over the designed screen, so it has to look the same there.
class SnapshotTest : public DrawnTest {
protected:
    // The blue page of 700x1260 leaves a black edge of 10 units, and a red square at the lower
    // left and a green one at the upper right show a picture that is shifted or upside down.
    void SetUp() override {
        DrawnTest::SetUp();
        Screen::SetPainter([this](Canvas& canvas) {
            ++paintings;
            ClipPanel::PaintAll(canvas);
        });
        Show({0, 0}, {700, 1260}, {0, 0, 1, 1});
        Show({-320, -600}, {60, 60}, {1, 0, 0, 1});
        Show({320, 600}, {60, 60}, {0, 1, 0, 1});
    }
    // The tests leave their window open, so it is closed here, before the base class takes down
    // the rest.
    void TearDown() override {
        Screen::Close();
        DrawnTest::TearDown();
    }

    void Show(Vector2 place, Vector2 size, const Color& color) {
        // Each image gets a greater depth than the one before, which puts the squares in front of
        // the page.
        Ref<Image> image = Make<Image>("image", root, place, depth++);
        image->SetPicture(Plain(2, 2, color));
        image->Size(static_cast<int>(size.x), static_cast<int>(size.y));
    }

    static void ExpectDesignedScreen(const Ref<Picture>& picture) {
        ASSERT_EQ(picture->Width(), Screen::DesignWidth);
        ASSERT_EQ(picture->Height(), Screen::DesignHeight);
        // Texels count from the upper left, the layout from the middle with y upwards: the red
        // square at (-320, -600) is found at (360 - 320, 640 + 600) = (40, 1240).
        auto at = [&](int x, int y) { return picture->At(x, y); };
        EXPECT_EQ(at(360, 640), (Color{0, 0, 1, 1}));
        EXPECT_EQ(at(40, 1240), (Color{1, 0, 0, 1}));
        EXPECT_EQ(at(680, 40), (Color{0, 1, 0, 1}));
        EXPECT_EQ(at(3, 3), Color::Black()) << "the screen's edge";
    }

    int paintings = 0;

private:
    int depth = 0;
};

constexpr Region Whole{0, 0, Screen::DesignWidth, Screen::DesignHeight};
}

TEST_F(SnapshotTest, HasTheDesignedScreenOnEveryPhone) {
    for (auto [width, height] : {std::pair{720, 1280}, {720, 1600}, {1080, 2340}, {360, 640}, {1280, 1280}}) {
        Screen::OpenHidden(width, height);
        ExpectDesignedScreen(TakeSnapshot(Whole));
    }
}

TEST_F(SnapshotTest, APartStandsInItsOwnCorner) {
    // The region counts from the lower left and covers exactly the red square, which spans 10 to
    // 70 both ways. It lands in the lower left corner of the picture, columns 0 to 59 and rows
    // 1220 to 1279, and the rest stays transparent.
    Ref<Picture> part = TakeSnapshot({10, 10, 60, 60});
    EXPECT_EQ(part->At(0, 1279), (Color{1, 0, 0, 1}));
    EXPECT_EQ(part->At(59, 1220), (Color{1, 0, 0, 1}));
    EXPECT_EQ(part->At(60, 1279).a, 0);
    EXPECT_EQ(part->At(0, 1219).a, 0);
}

/// With and without a graphics card.
TEST_F(SnapshotTest, AWindowGivesWhatItShowsWithoutDrawingTheSceneAgain) {
    for (const char* renderer : {"software", ""}) {
        setenv("SDL_VIDEODRIVER", "dummy", 1);  // a window that nobody sees
        setenv("SDL_RENDER_DRIVER", renderer, 1);
        bool opened = Screen::OpenWindow(720, 1600, "test");
        unsetenv("SDL_VIDEODRIVER");
        unsetenv("SDL_RENDER_DRIVER");
        ASSERT_TRUE(opened);
        Screen::Present();
        // Present() has painted too, so the count starts after it.
        paintings = 0;
        ExpectDesignedScreen(TakeSnapshot(Whole));
        EXPECT_EQ(paintings, 0) << renderer;
        // What the window last showed no longer fits its size, so the snapshot may paint again
        // here and the count is not checked.
        Screen::Resize(360, 800);  // nothing was drawn at this size
        ExpectDesignedScreen(TakeSnapshot(Whole));
    }
}
