/*
 * Paints pictures from recipes. The public methods take a sheet in the recipe's size or a default
 * one, lay shapes, figures and symbols on it from back to front, and hand it on as Art. Strip
 * leaves the painting to Tile, which repeats things across the left and right sides so that the
 * strip can follow itself. Tile and Scene place things with a number generator seeded from the
 * recipe's name, so an added, removed or moved draw changes whatever is drawn after it.
 */
#include "tools/pack/ThingArt.h"

#include "engine/base/Text.h"
#include "tools/pack/Faces.h"
#include "tools/pack/Palette.h"
#include "tools/pack/Puppet.h"
#include "tools/pack/Symbols.h"

#include <array>
#include <cmath>
#include <functional>
#include <vector>

using namespace Palette;

namespace {
// The size is cut to whole pixels. Callers therefore read width and height back from the drawing
// and not from the recipe.
Drawing Sheet(const Recipe& recipe, Vector2 otherwise) {
    auto [width, height] = recipe.Size("size", otherwise);
    return Drawing(static_cast<int>(width), static_cast<int>(height));
}

/// The symbol, or one of those in `among`: always the same for a name.
std::string SymbolOf(const Recipe& recipe, const std::string& among) {
    // A symbol in the recipe wins. Otherwise the seed of the name, modulo the length of the list,
    // picks one, so adding or removing an entry in a list can change the symbol of names that
    // never set their own.
    if (std::string symbol = recipe.Text("symbol"); !symbol.empty()) return symbol;
    std::vector<std::string> fitting = Text::Split(recipe.Text("among", among), ",");
    return fitting[Seed(recipe.Text("name")) % fitting.size()];
}
}

Art ThingArt::Portrait(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {100, 100});
    float width = static_cast<float>(drawing.Width()), height = static_cast<float>(drawing.Height());
    std::string who = recipe.Text("who");
    Color behind = recipe.Tint("color", Mix(Faces::Tone(who), Find("gold"), 0.35f));
    Shape frame = Shape::Box(0, 0, width, height, 12);
    drawing.Fill(frame, {Lighter(behind, 0.25f), Darker(behind, 0.5f)});
    drawing.Glow(Shape::Circle(width / 2, height * 0.42f, width * 0.2f), Lighter(behind, 0.7f).WithAlpha(0.5f),
                 width * 0.6f);
    Faces::Bust(drawing, who, width / 2, height * 0.55f, height * 0.92f);
    // Comes last because the glow and the bust can reach past the rounded frame: on 100 by 100 the
    // glow has a radius of 20 and spreads 60 more.
    drawing.Keep(frame);
    return Art(std::move(drawing));
}

Art ThingArt::Figure(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {320, 480});
    float width = static_cast<float>(drawing.Width()), height = static_cast<float>(drawing.Height());
    // The last argument is held to four fifths of the height, so a broad sheet does not make the
    // figure too large for it. On 320 by 480 it is min(320, 384) = 320.
    Puppet::Standing(drawing, recipe.Text("who"), width / 2, height * 0.88f, std::min(width, height * 0.8f));
    return Art(std::move(drawing));
}

Art ThingArt::Item(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {84, 84});
    float size = static_cast<float>(std::min(drawing.Width(), drawing.Height())), middle = size / 2;
    std::string symbol = SymbolOf(recipe, "stone,leaf,scroll,gift,shard,bag");
    // Without a name the symbol stands in for it, so nameless items with the same symbol share a
    // colour.
    Color color = recipe.Tint("color", Of(recipe.Text("name", symbol)));
    int grade = recipe.Number("grade", 1);
    // Drawn before the symbol, so that the glow lies behind it.
    if (grade >= 5)
        drawing.Glow(Shape::Circle(middle, middle, size * 0.26f), Lighter(color, 0.6f).WithAlpha(0.55f), size * 0.42f);
    Symbols::Draw(drawing, symbol, middle, middle, size * 0.9f, color);
    // Grade 4 gets one spark, 5 two, and 6 or more three. The cap at 6 keeps i - 4 within the
    // three places, which are shares of the size.
    for (int i = 4; i <= std::min(grade, 6); ++i) {
        constexpr std::array<Vector2, 3> sparks{{{0.82f, 0.18f}, {0.16f, 0.3f}, {0.84f, 0.78f}}};
        Vector2 at = sparks[i - 4];
        drawing.Fill(Shape::Star(at.x * size, at.y * size, size * 0.1f, size * 0.03f, 4), Find("white"));
    }
    if (std::string text = recipe.Text("text"); !text.empty())
        drawing.Text(text, middle, middle, static_cast<int>(size * 0.42f), Find("white"), Darker(color, 0.7f), 2,
                     size * 0.8f);
    return Art(std::move(drawing));
}

Art ThingArt::Skill(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {84, 84});
    float size = static_cast<float>(std::min(drawing.Width(), drawing.Height())), middle = size / 2;
    std::string name = recipe.Text("name");
    std::string symbol = SymbolOf(recipe,
                                  "sword,swords,flame,snow,lightning,shield,heart,star,wind,drop,sun,moon,leaf,skull,"
                                  "wing,eye,paw,note,target,staff,bow,hammer");
    Color color = recipe.Tint("color", Of(name));
    // Each disc covers the middle of the one before and leaves a ring of it. On 84 pixels the
    // radii are 40, 38.5, 35.5 and 34: 1.5 of dark wood, 3 of gold, 1.5 of dark colour, then the
    // face.
    Shape disc = Shape::Circle(middle, middle, middle - 2);
    drawing.Fill(disc, Darker(Find("wood"), 0.75f));
    drawing.Fill(disc.Grown(-1.5f), {Lighter(Find("gold"), 0.3f), Darker(Find("gold"), 0.4f)});
    drawing.Fill(disc.Grown(-4.5f), Darker(color, 0.72f));
    drawing.Fill(disc.Grown(-6), {Darker(color, 0.05f), Darker(color, 0.55f)});
    Symbols::Draw(drawing, symbol, middle, middle, size * 0.6f, Lighter(color, 0.5f));
    return Art(std::move(drawing));
}

namespace {
/// A tile of a landscape: whatever leaves it at one side comes in at the other.
class Tile {
public:
    // The part goes into the seed but not into the colours: the strips of one name differ in their
    // hills and plants, yet share light and earth.
    Tile(Drawing& drawing, const Recipe& recipe, const std::string& part)
        : drawing_(drawing),
          recipe_(recipe),
          width_(static_cast<float>(drawing.Width())),
          height_(static_cast<float>(drawing.Height())),
          seed_(Seed(recipe.Text("name") + part)),
          light_(recipe.Tint("color", Of(recipe.Text("name")))),
          earth_(Mix(light_, Find("green"), 0.45f)) {}

    /// Hills in the haze that lies over the horizon. Each fades into it downwards, so that they stand behind each
    /// other.
    void DrawFar() {
        const Color haze = Mix(light_, Find("cream"), 0.6f), wood = Darker(Mix(earth_, Find("green"), 0.25f), 0.3f);
        Fill(haze);
        drawing_.Fill(Shape::Box(-2, -2, width_ + 4, height_ * 0.66f),
                      {Darker(Mix(light_, Find("blue"), 0.55f), 0.3f), haze});
        for (int i = 0; i < 6; ++i) DrawCloud();
        // Rows go from far to near, each lower, flatter, darker and more thickly planted. On a
        // height of 520 their edges lie around 312, 364, 416 and 468, swinging with 24, 19, 14 and
        // 9, and they carry 3, 6, 9 and 12 plants.
        for (int row = 0; row < 4; ++row) {
            const auto place = static_cast<float>(row);
            const Color hill = Mix(haze, wood, 0.2f + 0.2f * place);
            const Edge edge = Hills(height_ * (0.6f + 0.1f * place), 24 - 5 * place);
            for (int i = 0; i < 3 + 3 * row; ++i) {
                float x = NextX(), size = 22 + 15 * place + Next(12);
                // The farthest row has pines only; in the others about one plant in five is the
                // recipe's `with`. The foot reaches a little below the edge, and the land drawn
                // after the loop hides it.
                Plant(row > 0 && Next(5) < 1 ? recipe_.Text("with", "home") : "pine", x, edge(x) - size * 0.34f, size,
                      Mix(hill, wood, 0.35f), 0);
            }
            DrawLand(edge, hill, Mix(hill, haze, 0.55f));
        }
    }

    /// Grass and bushes that pass before the heroes.
    void DrawNear() {
        const Color grass = Darker(Mix(earth_, Find("green"), 0.3f), 0.4f);
        for (int i = 0; i < 90; ++i) DrawBlade(grass, height_ * 0.8f, 22 + Next(46));
        for (int i = 0; i < 5; ++i) Plant("bush", NextX(), height_ * 0.7f, 60 + Next(30), grass, 0);
        // The land comes after the blades and bushes to cover their feet.
        DrawLand(Hills(height_ * 0.78f, 5), Darker(grass, 0.15f), Darker(grass, 0.45f));
    }

    /// The way that the heroes walk, between meadows. Bushes and grass hide where they begin.
    void DrawWay() {
        const Color meadow = Lighter(earth_, 0.1f), way = Mix(light_, Color::Bytes(222, 184, 134), 0.75f);
        const Edge rim = Hills(36, 9), upper = Hills(height_ * 0.33f, 7), lower = Hills(height_ * 0.8f, 9);
        for (int i = 0; i < 15; ++i) {
            float x = NextX(), size = 44 + Next(44);
            // Next(4) / 10 mixes in 0, 0.1, 0.2 or 0.3 of green, so that neighbouring bushes
            // differ a little.
            Plant("bush", x, rim(x) - size * 0.06f, size, Darker(Mix(earth_, Find("green"), Next(4) / 10), 0.2f), 0);
        }
        for (int i = 0; i < 90; ++i) DrawBlade(Darker(meadow, 0.1f), 46, 16 + Next(18));
        DrawLand(rim, meadow, Darker(earth_, 0.38f));
        for (int i = 0; i < 26; ++i) {
            // Two patches of three lie above the way and the third below it. On a height of 360
            // they start at about 50 and 317.
            float x = NextX(), y = i % 3 ? height_ * 0.14f + Next(50) : height_ * 0.88f + Next(36);
            DrawPatch(x, y, 26 + Next(50), (i % 2 ? Lighter(meadow, 0.2f) : Darker(meadow, 0.3f)).WithAlpha(0.3f));
        }
        // The result is negative between the two edges, which counts as inside, and `wider` moves
        // both edges outwards. Where upper is 119 and lower 288, y = 116 gives 3: outside the band
        // of 0, but inside the band of 5. Filling the wider one first leaves a dark border 5 wide
        // on both sides of the way.
        const auto band = [&](float wider) {
            return Shape([=](float x, float y) { return std::max(upper(x) - y, y - lower(x)) - wider; }, 0, 0, width_,
                         height_);
        };
        drawing_.Fill(band(5), Darker(way, 0.42f));
        drawing_.Fill(band(0), {way, Darker(way, 0.2f)});
        for (int i = 0; i < 34; ++i) {
            // From 0.4 to 0.73 of the height, which keeps the centres on the way: on 360 that is
            // 144 to about 263, while the edges swing around 119 and 288 by at most 10 and 13.
            float y = height_ * (0.4f + Next(34) / 100);
            DrawPatch(NextX(), y, 16 + Next(60), (i % 3 ? Darker(way, 0.25f) : Lighter(way, 0.3f)).WithAlpha(0.28f));
        }
        for (int i = 0; i < 20; ++i) {
            float x = NextX(), y = i % 2 ? height_ * 0.18f + Next(30) : height_ * 0.87f + Next(20);
            // About a third of each: the second draw is made only when the first did not choose a
            // stone.
            const char* what = Next(3) < 1 ? "stone" : Next(2) < 1 ? "flower" : "bush";
            Plant(what, x, y, 18 + Next(18), i % 3 ? Mix(earth_, Find("green"), 0.4f) : light_, 4);
        }
    }

private:
    float Next(uint32_t range) {
        // The product wraps around at 32 bits, as is meant for such a generator. Its low bits
        // repeat after few steps, so 12 of them are dropped. The result is a whole number from 0
        // to range - 1, and range must not be 0.
        seed_ = seed_ * 1664525 + 1013904223;
        return static_cast<float>((seed_ >> 12) % range);
    }
    float NextX() { return Next(1000) / 1000 * width_; }

    /// The height of the ground at each x.
    using Edge = std::function<float(float)>;

    Edge Hills(float top, float high) {
        // One whole wave and three whole waves fit into the width, so the edge has the same height
        // at both sides and tiles join. Any other factor of x * turn must be a whole number too.
        // The two sines together stay within 1.45 * high of top.
        float turn = 2 * 3.14159265f / width_, one = Next(628) / 100, two = Next(628) / 100;
        return [=](float x) {
            return top + std::sin(x * turn + one) * high + std::sin(x * turn * 3 + two) * high * 0.45f;
        };
    }

    void Fill(const Drawing::Paint& paint) { drawing_.Fill(Shape::Box(-2, -2, width_ + 4, height_ + 4), paint); }

    void DrawLand(const Edge& edge, const Color& top, const Color& bottom) {
        // Negative below the edge, which counts as inside.
        drawing_.Fill(Shape([edge](float x, float y) { return edge(x) - y; }, 0, edge(0) - 40, width_, height_ + 2),
                      {top, bottom});
    }

    /// Worn ground or thicker grass.
    void DrawPatch(float x, float y, float size, const Color& color) {
        // On a width of 740, a patch at 730 is also drawn at -10 and 1470, so the part cut off at
        // the right appears at the left. Three copies are enough as long as things are narrower
        // than the tile.
        for (float shift : {-width_, 0.0f, width_})
            drawing_.Fill(Shape::Ellipse(x + shift, y, size, size * 0.09f + 1.5f), color);
    }

    void Plant(const std::string& what, float x, float y, float size, const Color& color, float rim) {
        for (float shift : {-width_, 0.0f, width_})
            if (std::abs(x + shift - width_ / 2) < width_ / 2 + size)
                Symbols::Draw(drawing_, what, x + shift, y, size, color, rim);
    }

    void DrawCloud() {
        float x = NextX(), y = height_ * (0.1f + Next(40) / 100), size = 20 + Next(26);
        for (float shift : {-width_, 0.0f, width_})
            drawing_.Fill(Shape::Ellipse(x + shift, y, size * 2.2f, size * 0.5f) |
                              Shape::Ellipse(x + shift + size * 0.4f, y - size * 0.4f, size, size * 0.6f),
                          Find("cream").WithAlpha(0.3f));
    }

    void DrawBlade(const Color& grass, float ground, float high) {
        // The tip leans by at most a third of the height, to the left or right, so tall blades
        // bend as much as short ones.
        float x = NextX(), lean = (Next(30) - 15) * high / 45;
        for (float shift : {-width_, 0.0f, width_})
            if (std::abs(x + shift - width_ / 2) < width_ / 2 + 20)
                drawing_.Fill(
                    Shape::Polygon(
                        {{x + shift - 5, ground}, {x + shift + 5, ground}, {x + shift + lean, ground - high}}),
                    {Lighter(grass, 0.16f), grass});
    }

    // Both are references: the drawing and the recipe must outlive the tile.
    Drawing& drawing_;
    const Recipe& recipe_;
    const float width_, height_;
    uint32_t seed_;
    // earth_ is mixed from light_ in the constructor, and members are set up in the order they are
    // declared, so light_ has to stay first.
    const Color light_, earth_;
};
}

Art ThingArt::Strip(const Recipe& recipe) {
    const std::string part = recipe.Text("part");
    // Any part other than "far" and "near", an empty one included, gets the height and the
    // painting of the way.
    Drawing drawing = Sheet(recipe, {740, part == "far" ? 520.0f : part == "near" ? 120.0f : 360.0f});
    Tile tile(drawing, recipe, part);
    if (part == "far") tile.DrawFar();
    else if (part == "near") tile.DrawNear();
    else tile.DrawWay();
    return Art(std::move(drawing));
}

Art ThingArt::Scene(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {360, 640});
    float width = static_cast<float>(drawing.Width()), height = static_cast<float>(drawing.Height());
    uint32_t seed = Seed(recipe.Text("name"));
    auto next = [&](uint32_t range) {
        seed = seed * 1664525 + 1013904223;
        return static_cast<float>((seed >> 12) % range);
    };
    Color light = recipe.Tint("color", Of(recipe.Text("name")));
    // The recipe gives the horizon in percent of the height from the top: 45 on a height of 640 is
    // 288.
    float horizon = height * recipe.Number("horizon", 45) / 100;
    Shape all = Shape::Box(-2, -2, width + 4, height + 4);
    drawing.Fill(all, {Darker(Mix(light, Find("blue"), 0.5f), 0.45f), Mix(light, Find("gold"), 0.45f)});
    const bool field = recipe.Text("field") == "yes";
    // The moon or the last of the sun, and what shines beside it.
    float sunX = width * (0.2f + next(60) / 100), sunY = horizon * ((field ? 0.5f : 0.3f) + next(30) / 100),
          radius = width * 0.07f;
    if (recipe.Text("moon") != "no") {
        drawing.Glow(Shape::Circle(sunX, sunY, radius), Find("cream").WithAlpha(0.5f), radius * 4);
        drawing.Fill(Shape::Circle(sunX, sunY, radius), Find("cream"));
    }
    for (int i = 0; i < 26; ++i)
        drawing.Fill(Shape::Circle(next(1000) / 1000 * width, next(1000) / 1000 * horizon * 0.8f, 0.7f + next(8) / 10),
                     Find("white").WithAlpha(0.6f));

    // Hills, the far ones pale; each carries trees or houses. A field reaches up to the first of them.
    std::function<float(float)> edge;
    for (int row = 0; row < 4; ++row) {
        // The square crowds the far crests together. On a height of 640 with the horizon at 288,
        // the tops are about 256, 278, 342 and 450; with a field the last is about 326.
        float share = static_cast<float>(row) / 3,
              top = horizon + share * share * (height - horizon) * (field ? 0.2f : 0.55f) - height * 0.05f;
        Color hill =
            Mix(Mix(light, Find("gold"), 0.3f), Darker(Mix(light, Find("green"), 0.35f), 0.5f), 0.25f + share * 0.75f);
        float wide = width * (0.25f + next(30) / 100), shift = next(628) / 100,
              high = height * (0.02f + next(25) / 1000) * (field ? 0.6f : 1);
        edge = [=](float x) {
            return top + std::sin(x / wide * 3 + shift) * high + std::sin(x / wide * 7 + shift * 2) * high * 0.3f;
        };
        // The limit is drawn anew at each test, so a row gets between three and six plants. The
        // nearest row gets none and takes no number for them.
        for (int i = 0; row < 3 && i < 3 + static_cast<int>(next(4)); ++i) {
            float x = next(1000) / 1000 * width, size = height * (0.035f + share * 0.06f);
            std::string what = next(3) < 1 ? recipe.Text("with", "home") : "pine";
            Symbols::Draw(drawing, what, x, edge(x) - size * 0.36f, size, Mix(hill, Find("green"), 0.2f), 0);
        }
        drawing.Fill(
            Shape([edge](float x, float y) { return (edge(x) - y) * 0.95f; }, 0, top - high * 2, width, height + 2),
            {hill, row < 3 ? Mix(hill, Mix(light, Find("gold"), 0.45f), 0.3f) : Darker(hill, 0.3f)});
    }
    const Color earth = Mix(light, Find("brown"), 0.5f);
    if (field) {
        // Trampled ground with tufts around it.
        const float middle = horizon + (height - horizon) * 0.36f;
        const Shape land([edge](float x, float y) { return edge(x) - y; }, 0, 0, width, height);
        // The three ellipses lie on each other, so the ground is faint at its rim and denser
        // towards the middle. The cut with `land` keeps it below the crest.
        for (float share : {1.0f, 0.94f, 0.8f})
            drawing.Fill(Shape::Ellipse(width / 2, middle, width * 0.6f * share, height * 0.15f * share) & land,
                         {Mix(earth, Find("cream"), 0.25f).WithAlpha(0.26f), earth.WithAlpha(0.26f)});
        for (int i = 0; i < 60; ++i) {
            float x = next(1000) / 1000 * width, y = horizon + (0.14f + next(80) / 100) * (height - horizon),
                  size = width * (0.02f + next(60) / 1000);
            drawing.Fill(Shape::Ellipse(x, y, size, size * 0.12f),
                         (i % 2 ? Find("cream") : Find("dark")).WithAlpha(0.07f));
        }
        return Art(std::move(drawing));
    }
    // The way that everybody walks comes over the last crest.
    float path = width * (0.35f + next(30) / 100), ground = edge(path);
    drawing.Fill(Shape(
                     [=](float x, float y) {
                         // `near` runs from 0 at the crest to 1 at the bottom, and stays 0 above
                         // the starting point. The way swings sideways less as it comes closer,
                         // while half its width grows with the square: on 360 pixels from about 6
                         // to 99. The last term of the maximum hides what would rise above the
                         // crest.
                         float near = std::max(0.0f, (y - ground) / (height - ground));
                         float middle = path + std::sin(near * 4) * width * 0.12f * (1 - near * 0.5f);
                         return std::max((std::abs(x - middle) - width * (0.016f + near * near * 0.26f)) * 0.9f,
                                         edge(x) - y);
                     },
                     0, ground - height * 0.05f, width, height),
                 {Mix(light, Find("cream"), 0.5f).WithAlpha(0.5f), earth.WithAlpha(0.7f)});
    return Art(std::move(drawing));
}
