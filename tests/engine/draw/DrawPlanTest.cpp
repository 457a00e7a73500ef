/*
 * Checks that a DrawPlan, which takes the calls of a Canvas and merges them into fewer, still
 * gives the right pixels. A test lays out images, Planned() paints them into a plan, and
 * ShowsTheSamePixels() replays that plan on a SoftwareCanvas and compares it with what the Screen
 * captures by itself. The plans of a test share the fixture's sheet, so what one plan left there
 * is still there for the next. The counts of calls depend on which pictures fit into that sheet
 * and which need a texture of their own.
 */
#include "engine/draw/DrawPlan.h"

#include "engine/draw/PictureContent.h"
#include "engine/draw/SharedSheet.h"
#include "engine/draw/SoftwareCanvas.h"
#include "engine/ui/Image.h"
#include "tests/engine/ui/DrawnTest.h"

#include <random>

namespace {
class DrawPlanTest : public DrawnTest {
protected:
    Ref<Image> Put(const Ref<Picture>& picture, Vector2 place, Vector2 size, const Ref<Node>& parent = nullptr) {
        Ref<Image> image = Make<Image>("image", parent ? parent : root, place);
        image->SetPicture(picture);
        image->Size(static_cast<int>(size.x), static_cast<int>(size.y));
        return image;
    }

    // Records the scene as it is now. The plan is new but the sheet is not, which lets a test
    // compare two plans or let the sheet age over many of them.
    DrawPlan Planned() {
        DrawPlan plan(&sheet);
        plan.Begin(Color::Black());
        ClipPanel::PaintAll(plan);
        plan.End();
        return plan;
    }

    // The capture paints the current scene, so nothing may move between Planned() and this call.
    bool ShowsTheSamePixels(const DrawPlan& plan) {
        SoftwareCanvas canvas(Screen::Width(), Screen::Height());
        plan.Replay(canvas);
        return canvas.Pixels() == Screen::Capture()->GetContent().pixels;
    }

    SharedSheet sheet;
    // One more than the sheet's longest side, so a picture of this width has to be drawn from a
    // texture of its own.
    const int large = SharedSheet::LongestSide + 1;
};
}

TEST_F(DrawPlanTest, OverlappingAndClippedShapesKeepTheirOrder) {
    Ref<Picture> pictures[] = {Plain(large, 2, {1, 0, 0, 1}), Plain(large, 2, {0, 1, 0, 0.5f}),
                               Plain(4, 4, {0, 0, 1, 1}), Plain(4, 4, {1, 1, 0, 0.5f})};
    Ref<Node> window = Node::Make("window", root);
    Ref<ClipPanel> clip = window->Add<ClipPanel>();
    clip->Depth(1);
    clip->Clipping(true);
    clip->BaseClipRegion({0, 0, 300, 500});
    // The fixed seed repeats the same scene in each run, so a failure can be reproduced.
    std::mt19937 chance(7);
    auto below = [&](int end) { return static_cast<float>(chance() % end); };
    constexpr int Shapes = 300;
    for (int i = 0; i < Shapes; ++i) {
        // Every twentieth shape may be up to 2 + 2 * 249 = 500 units long, the others 2 + 2 * 39 =
        // 80. The few big ones overlap many others and so limit what may be merged.
        int longest = i % 20 == 0 ? 250 : 40;
        Put(pictures[chance() % 4], {below(720) - 360, below(1280) - 640},
            {2 + 2 * below(longest), 2 + 2 * below(longest)}, i % 3 == 0 ? window : root);
    }
    DrawPlan plan = Planned();
    EXPECT_TRUE(ShowsTheSamePixels(plan));
    // Fewer than 60 calls for 300 shapes: correct pixels alone would also come from a plan that
    // merges nothing.
    EXPECT_LT(plan.CallCount(), Shapes / 5);
}

TEST_F(DrawPlanTest, AGridTakesOneCallForEachLayerOfItsCells) {
    Ref<Picture> frame = Plain(large, 2, {1, 1, 1, 0.5f});
    for (int cell = 0; cell < 40; ++cell) {
        // Five columns from -240 to 240 and eight rows from -480 to 360. The cells are 100 wide
        // and 120 apart, so neighbours do not overlap and their order among each other is free.
        Vector2 place{cell % 5 * 120 - 240.0f, cell / 5 * 120 - 480.0f};
        Put(frame, place, {100, 100});
        Put(Plain(84, 84, {cell / 40.0f, 0, 1, 1}), place, {80, 80});
        Put(frame, place, {20, 20});
    }
    DrawPlan plan = Planned();
    // 120 images in three layers: the frames, the pictures on them, the small frames on top. The
    // frame's texture is used twice, but its two layers cannot be joined because the pictures lie
    // between them.
    EXPECT_EQ(plan.CallCount(), 3);
    EXPECT_TRUE(ShowsTheSamePixels(plan));
}

TEST_F(DrawPlanTest, PortraitsWithTexturesOfTheirOwnShareTheCallOfTheirCaptions) {
    Ref<Picture> caption = Plain(4, 4, {1, 1, 1, 0.5f});
    for (int cell = 0; cell < 5; ++cell) {
        Vector2 place{cell * 120 - 240.0f, 0};
        Put(Plain(large, 2, {cell / 5.0f, 0, 1, 1}), place, {80, 80});
        Put(caption, place, {20, 20});
    }
    DrawPlan plan = Planned();
    // Five portraits with five textures, then one call for the captions. A caption may wait until
    // after the other portraits because they stand 120 apart and are only 80 wide.
    EXPECT_EQ(plan.CallCount(), 5 + 1);
    EXPECT_TRUE(ShowsTheSamePixels(plan));
}

TEST_F(DrawPlanTest, APictureThatAlternatesWithItsShapeTakesOneCall) {
    constexpr int Width = 512, Height = 15;
    std::mt19937 chance(3);
    std::string rgba(Width * Height * 4, '\0');
    for (char& part : rgba) part = static_cast<char>(chance());
    Ref<Picture> picture = Picture::FromPixels(Width, Height, rgba, "figure");
    Mesh mesh;
    // Ten steps with two looks give 20 quads, each almost wholly over the one before, so a wrong
    // order or look would change the pixels.
    for (float at = 0; at < 40; at += 4)
        for (Picture::Look look : {Picture::Look::Normal, Picture::Look::Shape}) {
            Color color = look == Picture::Look::Normal ? Color::White() : Color{1, 0, 0, 0.5f};
            float right = at + 2 * Width, bottom = at + 2 * Height;  // enlarged, so that filtering reaches the edges
            mesh.Use(picture, look, {0, 0, Width, Height});
            mesh.Quad({at, at, 0, 0, color}, {right, at, 1, 0, color}, {right, bottom, 1, 1, color},
                      {at, bottom, 0, 1, color});
        }
    auto draw = [&](Canvas& canvas) {
        canvas.Begin(Color::Black());
        canvas.Draw(mesh, {1, 0, 0, 1, 0, 0});
        canvas.End();
    };
    DrawPlan plan(&sheet);
    draw(plan);
    EXPECT_EQ(plan.CallCount(), 1);
    // The last quad starts at 36 and ends at 36 + 1024 = 1060 and 36 + 30 = 66, so nothing is cut
    // off by the canvas.
    SoftwareCanvas direct(1100, 80), planned(1100, 80);
    draw(direct);
    plan.Replay(planned);
    EXPECT_TRUE(direct.Pixels() == planned.Pixels());
}

TEST_F(DrawPlanTest, OnlyAChangeThatShowsMakesAnotherPlan) {
    Ref<Image> walker = Put(Plain(4, 4, {1, 0, 0, 1}), {0, 0}, {50, 50});
    Ref<Picture> paper = Plain(large, 2, {0, 1, 0, 1});
    Ref<Image> page = Put(paper, {0, 0}, {720, 1280});
    DrawPlan first = Planned();
    walker->GetNode()->Position(Vector2{30, 0});
    EXPECT_TRUE(Planned() == first) << "it moved behind an opaque page";

    uint32_t white = 0xffffffff;
    // Writes a single texel. Comparing shapes alone would call the plans equal and leave the old
    // picture on the screen.
    paper->GetContent().Write({0, 0, 1, 1}, &white);
    EXPECT_FALSE(Planned() == first) << "the same mesh with other pixels";

    // At an opacity of 0.9 the walker shows through, so now its move has to count.
    page->SetPicture(Plain(large, 2, {0, 1, 0, 0.9f}));
    DrawPlan seeThrough = Planned();
    walker->GetNode()->Position(Vector2{60, 0});
    EXPECT_FALSE(Planned() == seeThrough);
}

TEST_F(DrawPlanTest, PicturesBeyondTheSheetAreDrawnOnTheirOwnUntilItHasRoomAgain) {
    std::vector<Ref<Image>> images;
    for (int i = 0; i < 40; ++i) {
        Vector2 place{i % 5 * 120 - 240.0f, i / 5 * 120 - 480.0f};
        images.push_back(Put(Plain(250, 250, {i / 40.0f, 1, 0, 1}), place, {100, 100}));
    }
    EXPECT_GT(Planned().CallCount(), 1);
    EXPECT_TRUE(ShowsTheSamePixels(Planned()));
    for (int i = 0; i < 30; ++i) images[i]->GetNode()->Active(false);
    // Thirty of the forty pictures are hidden now, but their room in the sheet comes back only in
    // the course of later plans.
    for (int frame = 0; frame < 200; ++frame) Planned();
    EXPECT_EQ(Planned().CallCount(), 1);
    EXPECT_TRUE(ShowsTheSamePixels(Planned()));
}

TEST_F(DrawPlanTest, PicturesOverTheBudgetLoseTheirPixelsAndComeBackWhenDrawn) {
    auto fromFile = [](const Color& color) { return Picture::Decode(Plain(64, 64, color)->EncodePng(), "file"); };
    Ref<Image> left = Put(fromFile({1, 0, 0, 1}), {-100, 0}, {64, 64});
    Put(fromFile({0, 0, 1, 1}), {100, 0}, {64, 64});
    Screen::Capture();
    left->GetNode()->Active(false);
    Planned();
    // Left was not in the latest plan, so its pixels go. The 64 * 64 * 4 = 16384 bytes that remain
    // belong to the right picture, which was.
    Picture::Content::Trim(0);
    EXPECT_EQ(Picture::Content::EvictableBytes(), 64 * 64 * 4) << "what this frame drew stays";
    left->GetNode()->Active(true);
    EXPECT_EQ(Shown({-100, 0}), "ff0000");
}
