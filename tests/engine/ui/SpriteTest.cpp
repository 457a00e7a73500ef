/*
 * Draws sprites of each kind on a black ground, captures the screen and compares single pixels as
 * hexadecimal colours. Frames paints a small atlas and Show sets up one sprite from it; the tests
 * then change size, fill, tint, name or atlas and capture again. The expected places follow from
 * the size of the sprite, which is centred on its position.
 */
#include "engine/ui/Sprite.h"

#include "engine/ui/Image.h"
#include "tests/engine/ui/DrawnTest.h"

namespace {
/// A sprite on a picture of 8 x 8: a red border of 2 around blue, and a green one beside it.
class SpriteTest : public DrawnTest {
protected:
    // The bordered picture takes the left 8 columns, with blue in columns and rows 2 to 5. The
    // green one fills the right 8 columns.
    Ref<Atlas> Frames(const Color& border) {
        std::string pixels;
        for (int y = 0; y < 8; ++y) {
            for (int x = 0; x < 16; ++x) {
                bool inside = x >= 2 && x < 6 && y >= 2 && y < 6;
                Color color = x >= 8 ? Color{0, 1, 0, 1} : inside ? Color{0, 0, 1, 1} : border;
                for (float part : {color.r, color.g, color.b, color.a})
                    pixels += static_cast<char>(std::lround(part * 255));
            }
        }
        // A line holds the name, a tab, the rectangle and, if there is one, the border on the four
        // sides. The tab ends the name, so the name may contain spaces and brackets.
        return Atlas::Make(Picture::FromPixels(16, 8, pixels, "frames"), "kuang (1)\t0 0 8 8 2 2 2 2\ngreen\t8 0 8 8\n",
                           "frames");
    }
    Ref<Sprite> Show(const std::string& name, Sprite::Kind kind, int width, int height) {
        Ref<Sprite> sprite = Make<Sprite>("sprite", root);
        sprite->SetAtlas(Frames({1, 0, 0, 1}));
        sprite->SpriteName(name);
        sprite->SetKind(kind);
        sprite->Size(width, height);
        return sprite;
    }
};
}

TEST_F(SpriteTest, SlicedBordersKeepTheirSize) {
    Ref<Sprite> sprite = Show("kuang (1)", Sprite::Kind::Sliced, 101, 60);
    // A width of 101 would put the left edge at -50.5, and the sprite is drawn from the whole
    // pixel -50. Moved by 1.2 at the end of the first pass, the edge would be at -49.3 and is
    // drawn at -49.
    for (int left : {-50, -49}) {
        Ref<Picture> picture = Screen::Capture();
        EXPECT_EQ(Shown(picture, {left - 1.0f, 0}), "000000");
        EXPECT_EQ(Shown(picture, {left + 1.0f, 0}), "ff0000");
        EXPECT_EQ(Shown(picture, {left + 2.0f, 0}), "0000ff") << "no smear of the border";
        // At 27 the place is just below the upper border, which takes the last 2 of the 30 units
        // above the middle. Columns 99 and 100 are the right border, so 98 is the last blue one.
        EXPECT_EQ(Shown(picture, {left + 98.0f, 27}), "0000ff");
        EXPECT_EQ(Shown(picture, {left + 99.0f, 27}), "ff0000");
        EXPECT_EQ(Shown(picture, {left + 101.0f, 0}), "000000");
        sprite->GetNode()->Position({1.2f, 0});  // between pixels
    }
    // The two borders need 4 units together and only 3 are there, so red covers the middle and no
    // blue is left.
    sprite->Width(3);
    sprite->GetNode()->Position({});
    EXPECT_EQ(Shown({0, 0}), "ff0000") << "narrower than its borders";
    sprite->Width(0);
    EXPECT_EQ(Shown({0, 0}), "000000");
}

TEST_F(SpriteTest, TiledRepeatsThePicture) {
    // The tiles of 8 begin at the lower left corner, which is at -10, and the third one is cut off
    // after 4 columns. The height -6 lies within the blue rows of the lowest tile. The borders are
    // repeated with the picture instead of being stretched.
    Show("kuang (1)", Sprite::Kind::Tiled, 20, 20);
    Ref<Picture> picture = Screen::Capture();
    for (int x = 0; x < 20; ++x)
        EXPECT_EQ(Shown(picture, {x - 10.0f, -6}), x % 8 >= 2 && x % 8 < 6 ? "0000ff" : "ff0000") << x;
}

TEST_F(SpriteTest, FillsTheShareFromTheRightEnd) {
    using Fill = Sprite::Fill;
    Ref<Sprite> sprite = Show("green", Sprite::Kind::Filled, 80, 80);
    struct Case {
        Fill fill;
        float amount;
        bool inverted;
        const char* quarters;  // shown or not: upper left, upper right, lower right, lower left
    };
    // Horizontal fills from the left and Vertical from below. Radial360 runs clockwise from the
    // top, so a quarter covers the upper right; inverted it runs the other way, and three quarters
    // leave out just the upper right. Amounts above 1 count as full, while those below 0 and a NaN
    // show nothing.
    for (const Case& fill : {Case{Fill::Horizontal, 0.5f, false, "x--x"}, Case{Fill::Horizontal, 0.5f, true, "-xx-"},
                             Case{Fill::Vertical, 0.5f, false, "--xx"}, Case{Fill::Vertical, 0.5f, true, "xx--"},
                             Case{Fill::Radial360, 0.25f, false, "-x--"}, Case{Fill::Radial360, 0.5f, false, "-xx-"},
                             Case{Fill::Radial360, 0.75f, true, "x-xx"}, Case{Fill::Radial180, 0.5f, false, "x--x"},
                             Case{Fill::Radial180, 0.5f, true, "-xx-"}, Case{Fill::Radial90, 1, false, "xxxx"},
                             Case{Fill::Radial360, 1, false, "xxxx"}, Case{Fill::Radial360, 7, true, "xxxx"},
                             Case{Fill::Radial360, 0, false, "----"}, Case{Fill::Horizontal, -1, false, "----"},
                             Case{Fill::Horizontal, std::nanf(""), false, "----"}}) {
        sprite->SetFill(fill.fill);
        sprite->FillAmount(fill.amount);
        sprite->Inverted(fill.inverted);
        Ref<Picture> picture = Screen::Capture();
        std::string quarters;
        // One place in each quarter, a little off the diagonals and well away from the axes, where
        // the edge of a fill may run.
        for (Vector2 place : {Vector2{-22, 18}, Vector2{18, 22}, Vector2{22, -18}, Vector2{-18, -22}})
            quarters += Shown(picture, place) == "00ff00" ? 'x' : '-';
        EXPECT_EQ(quarters, fill.quarters) << static_cast<int>(fill.fill) << " " << fill.amount << " " << fill.inverted;
    }
}

TEST_F(SpriteTest, BlackMeansGreyAndOtherTintsMultiply) {
    Ref<Sprite> sprite = Show("green", Sprite::Kind::Simple, 40, 40);
    Ref<Image> image = Make<Image>("image", root, {100, 0});
    image->SetPicture(Plain(8, 8, {0, 1, 0, 1}));
    struct Case {
        Color tint;
        const char* shown;
    };
    // Full black turns green into a grey of 149, and half transparent into 75 on the black ground.
    // Other tints multiply: 0.5 of 255 gives 128. Parts outside 0 to 1 are clamped first, so -3,
    // 2, 5 acts as 0, 1, 1. A dark tint such as 0, 0.2, 0 is not black and still multiplies,
    // giving 51.
    for (const Case& tint :
         {Case{Color::White(), "00ff00"}, Case{Color::Black(), "959595"}, Case{{0, 0, 0, 0.5f}, "4b4b4b"},
          Case{{1, 0.5f, 1, 1}, "008000"}, Case{{-3, 2, 5, 1}, "00ff00"}, Case{{0, 0.2f, 0, 1}, "003300"}}) {
        // Sprite and Image must treat a tint alike, so both get the same one and are checked in
        // the same picture, 100 units apart.
        sprite->Tint(tint.tint);
        image->Tint(tint.tint);
        Ref<Picture> picture = Screen::Capture();
        EXPECT_EQ(Shown(picture, {5, 5}), tint.shown);
        EXPECT_EQ(Shown(picture, {105, 5}), tint.shown);
    }
}

TEST_F(SpriteTest, UnknownNamesShowNothingUntilTheAtlasHasThem) {
    Ref<Sprite> sprite = Show("kuang (1)", Sprite::Kind::Simple, 100, 50);
    sprite->SpriteName("kuang (2)");
    // There is no picture to take a size from, so the call must leave the size alone instead of
    // setting it to 0.
    sprite->MakePixelPerfect();
    EXPECT_EQ(sprite->Width(), 100) << "the size stays";
    EXPECT_EQ(Shown({0, 0}), "000000");
    // The sprite has kept the unknown name, so it finds its picture as soon as an atlas with that
    // name is set.
    sprite->SetAtlas(Atlas::Make(Plain(30, 20, {1, 1, 0, 1}), "kuang (2)\t0 0 30 20\n", "other"));
    sprite->MakePixelPerfect();
    EXPECT_EQ(sprite->Width(), 30);
    EXPECT_EQ(Shown({0, 0}), "ffff00");
    sprite->SpriteName("");
    EXPECT_EQ(Shown({0, 0}), "000000");
    sprite->SetAtlas(nullptr);
    EXPECT_EQ(Shown({0, 0}), "000000");
}
