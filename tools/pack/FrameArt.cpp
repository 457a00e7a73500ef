/*
 * Paints the pictures that screens are built from, with one recipe going in and one Art coming out
 * of a method. Apart from Letters, which works out its own canvas, the methods get an empty
 * Drawing from Sheet, look up colours with a default for each, and lay shapes over one another,
 * mostly from the largest to the smallest. Growing a shape by a negative number insets it, so a
 * border is whatever the next layer leaves uncovered, and swapping two fills can hide one. The Art
 * takes over the Drawing at the end. The class keeps no state, so its methods can be called in any
 * order.
 */
#include "tools/pack/FrameArt.h"

#include "tools/pack/Palette.h"
#include "tools/pack/Symbols.h"

#include <algorithm>
#include <cmath>

using namespace Palette;

namespace {
// The size is cut to whole pixels here, so callers measure the finished Drawing and not the
// recipe.
Drawing Sheet(const Recipe& recipe, Vector2 otherwise) {
    auto [width, height] = recipe.Size("size", otherwise);
    return Drawing(static_cast<int>(width), static_cast<int>(height));
}

// Holds the measures as floats so that halves survive: a width of 31 has its centre at 15.5, where
// whole numbers would give 15.
struct Size {
    float width, height;
    explicit Size(const Drawing& drawing)
        : width(static_cast<float>(drawing.Width())), height(static_cast<float>(drawing.Height())) {}
};

// Only the exact word counts. A missing key, "true" or "1" all mean no.
bool Yes(const Recipe& recipe, const std::string& key) { return recipe.Text(key) == "yes"; }
}

// Tries `sunk` first, then `hollow`, then the full panel, so a recipe that asks for both gets the
// sunk one. Only the sunk branch uses `clear`: 40 gives an alpha of 0.6.
Art FrameArt::Panel(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {96, 96});
    Size size(drawing);
    Color color = recipe.Tint("color", Find("dark")), rim = recipe.Tint("rim", Find("gold"));
    float round = static_cast<float>(recipe.Number("round", 18)),
          border = static_cast<float>(recipe.Number("border", 0));
    float clear = static_cast<float>(recipe.Number("clear", 0)) / 100;
    if (Yes(recipe, "sunk")) {
        Shape hole = Shape::Box(1, 1, size.width - 2, size.height - 2, round);
        Color deep = Darker(color, 0.35f).WithAlpha(1 - clear);
        drawing.Fill(hole, {deep, color.WithAlpha(1 - clear)});
        drawing.Fill(hole.Rim(2), {Darker(color, 0.7f).WithAlpha(0.9f), Lighter(color, 0.22f).WithAlpha(0.8f)});
        return Art(std::move(drawing), static_cast<int>(round) + 4);
    }
    if (Yes(recipe, "hollow")) {
        drawing.Fill(Shape::Box(3, 3, size.width - 6, size.height - 6, round).Rim(5), rim);
        return Art(std::move(drawing), static_cast<int>(round) + 6);
    }
    // Leaves three pixels at the sides, two above and five below, because the shadow is moved down
    // by two.
    Shape outer = Shape::Box(3, 2, size.width - 6, size.height - 7, round);
    drawing.Glow(outer.Moved(0, 2), Color{0, 0, 0, 0.45f}, 7);
    drawing.Fill(outer, Darker(Find("wood"), 0.75f));
    // How far the next layer is inset from the outer edge. It grows as layers are laid: without a
    // border the rim starts at 2, the dark line inside it at 4 and the face at 5.5. With a border
    // of 8 the wood starts at 2, its inner line at 10, the rim at 11.5 and the face at 15.
    float at = 2;
    if (border > 0) {
        drawing.Fill(outer.Grown(-at), {Lighter(Find("brown"), 0.12f), Find("wood")});
        drawing.Fill(outer.Grown(-at).Rim(1.5f), {Lighter(Find("brown"), 0.4f), Find("wood")});
        at += border;
        drawing.Fill(outer.Grown(-at), Darker(Find("wood"), 0.75f));
        at += 1.5f;
    }
    drawing.Fill(outer.Grown(-at), {Lighter(rim, 0.25f), Darker(rim, 0.35f)});
    at += 2;
    drawing.Fill(outer.Grown(-at), Darker(color, 0.5f));
    drawing.Fill(outer.Grown(-at - 1.5f), {Lighter(color, 0.07f), Darker(color, 0.12f)});
    // The border counts here because it pushes the face inwards: round 18 with border 8 gives 34,
    // without a border 26.
    return Art(std::move(drawing), static_cast<int>(round + border) + 8);
}

// Depth comes from three stacked shapes: a dark copy three pixels lower, the front side, and a
// lighter top that ends sooner. At a height of 72 the top ends at 59 and the front at 64, so five
// pixels of the front stay visible below.
Art FrameArt::Button(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {72, 72});
    Size size(drawing);
    Color color = recipe.Tint("color", Find("amber"));
    float round = static_cast<float>(recipe.Number("round", 20));
    Shape body = Shape::Box(3, 2, size.width - 6, size.height - 8, round);
    drawing.Glow(body.Moved(0, 3), Color{0, 0, 0, 0.4f}, 6);
    drawing.Fill(body.Moved(0, 3), Darker(color, 0.78f));
    drawing.Fill(body, Darker(color, 0.72f));
    // The side that faces the player, then the top with its light.
    drawing.Fill(body.Grown(-2), {Darker(color, 0.1f), Darker(color, 0.42f)});
    Shape top = Shape::Box(5, 4, size.width - 10, size.height - 17, round - 2);
    drawing.Fill(top, {Lighter(color, 0.34f), color});
    // A pale sheen over the upper part of the top. Its radius is smaller than the top's because it
    // sits further in.
    drawing.Fill(Shape::Box(9, 6, size.width - 18, (size.height - 16) * 0.42f, round - 6),
                 Color{1, 0.98f, 0.9f, 0.17f});
    drawing.Fill(top.Rim(1.5f), {Lighter(color, 0.7f).WithAlpha(0.9f), color.WithAlpha(0.2f)});
    return Art(std::move(drawing), static_cast<int>(round) + 6);
}

// Rings come from circles of shrinking radius around one centre. In a 72 by 72 drawing the radius
// is 32, the gold starts at 30, the dark line at 27 and the coloured face at 25.5.
Art FrameArt::Knob(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {72, 72});
    Size size(drawing);
    Color color = recipe.Tint("color", Find("red"));
    // The shorter side sets the radius, so the knob stays round in an oblong drawing. The centre
    // sits one pixel high to leave room for the shadow.
    float radius = std::min(size.width, size.height) / 2 - 4, x = size.width / 2, y = size.height / 2 - 1;
    drawing.Glow(Shape::Circle(x, y + 3, radius), Color{0, 0, 0, 0.45f}, 7);
    drawing.Fill(Shape::Circle(x, y + 2, radius), Darker(Find("wood"), 0.75f));
    drawing.Fill(Shape::Circle(x, y, radius), Darker(Find("wood"), 0.75f));
    drawing.Fill(Shape::Circle(x, y, radius - 2), {Lighter(Find("gold"), 0.3f), Darker(Find("gold"), 0.4f)});
    drawing.Fill(Shape::Circle(x, y, radius - 5), Darker(color, 0.6f));
    drawing.Fill(Shape::Circle(x, y, radius - 6.5f), {Lighter(color, 0.25f), Darker(color, 0.2f)});
    if (std::string symbol = recipe.Text("symbol"); !symbol.empty())
        Symbols::Draw(drawing, symbol, x, y, radius * 1.25f, recipe.Tint("ink", Find("cream")), 6);
    return Art(std::move(drawing));
}

// Draws both ends first and the middle over them. At a width of 220 the left end reaches from 2 to
// 44 and the middle starts at 26, so they overlap by 18 pixels and no gap can open between them.
Art FrameArt::Ribbon(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {220, 76});
    Size size(drawing);
    Color color = recipe.Tint("color", Find("red"));
    float width = size.width, high = size.height - 16;
    // The ends hang behind the middle.
    Shape left = Shape::Polygon({{2, 16}, {44, 16}, {44, high + 12}, {2, high + 12}, {16, high / 2 + 14}});
    // Mirrors the left end by asking for its distance at width - x. The bounds have to be mirrored
    // as well, which swaps left and right: the end's right bound becomes the new left one. The
    // distance is copied into the lambda, so the new shape does not depend on `left` staying
    // alive.
    Shape right([distance = left.distance, width](float x, float y) { return distance(width - x, y); },
                width - left.right, left.top, width - left.left, left.bottom);
    Shape middle = Shape::Box(26, 3, width - 52, high, 8);
    for (const Shape& end : {left, right}) {
        drawing.Fill(end.Grown(1.5f), Darker(color, 0.8f));
        drawing.Fill(end, {Darker(color, 0.3f), Darker(color, 0.45f)});
    }
    drawing.Glow(middle.Moved(0, 3), Color{0, 0, 0, 0.5f}, 8);
    drawing.Fill(middle.Grown(1.5f), Darker(color, 0.8f));
    drawing.Fill(middle, {Lighter(color, 0.16f), Darker(color, 0.2f)});
    drawing.Fill(middle.Grown(-4).Rim(1.8f), {Lighter(Find("gold"), 0.3f), Darker(Find("gold"), 0.2f)});
    Art art(std::move(drawing));
    // Set by hand because only the sides need it: 52 covers the ends up to 44 and the rounded
    // corners of the middle, which finish at 34.
    art.left = art.right = 52;
    return art;
}

// A tab that is not chosen starts five pixels lower and has weaker light, so the chosen one stands
// out even when both have the same `color`.
Art FrameArt::Tab(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {72, 64});
    Size size(drawing);
    bool on = Yes(recipe, "on");
    Color color = recipe.Tint("color", on ? Find("amber") : Find("wood"));
    float top = on ? 2 : 7;
    // The lower edge runs into the panel below.
    Shape body = Shape::Box(2, top, size.width - 4, size.height + 30, 16);
    drawing.Fill(body, Darker(color, 0.7f));
    drawing.Fill(body.Grown(-2), {Lighter(color, on ? 0.3f : 0.1f), Darker(color, on ? 0.25f : 0.3f)});
    drawing.Fill(body.Grown(-2).Rim(1.5f), Lighter(color, on ? 0.6f : 0.25f).WithAlpha(0.7f));
    Art art(std::move(drawing));
    // The bottom gets no margin, since the body runs off the drawing there and has no corners to
    // keep.
    art.left = art.right = art.top = 20;
    return art;
}

// Lays a vertical gradient, a lattice and a glow from the top edge. The box is two pixels larger
// than the drawing on each side, so that its own edge never shows.
Art FrameArt::Ground(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {360, 720});
    Size size(drawing);
    Color color = recipe.Tint("color", Find("wood"));
    Shape all = Shape::Box(-2, -2, size.width + 4, size.height + 4);
    drawing.Fill(all, {color, Darker(color, 0.55f)});
    // A faint lattice, as on a wall that the lamp reaches.
    constexpr float step = 45;
    // A shape made from a bare distance: negative is inside. std::remainder gives the signed way
    // to the nearest multiple of 45, so both sides of a line are treated alike.
    Shape lattice(
        [](float x, float y) {
            // The sum x + y is constant along one diagonal and x - y along the other. At (25, 20)
            // the sum is 45, which leaves 0 and lies on a line; at (30, 20) the two values are 5
            // and 10, so the point is 4.1 outside.
            float across = std::abs(std::remainder(x + y, step)), down = std::abs(std::remainder(x - y, step));
            return std::min(across, down) - 0.9f;
        },
        0, 0, size.width, size.height);
    drawing.Fill(lattice, Lighter(color, 0.3f).WithAlpha(0.10f));
    drawing.Glow(Shape::Ellipse(size.width / 2, 0, size.width * 0.35f, size.height * 0.2f),
                 Find("gold").WithAlpha(0.22f), size.height * 0.55f);
    return Art(std::move(drawing));
}

// The mere presence of `color` decides what is drawn: without it the rounded groove, with it the
// filling.
Art FrameArt::Bar(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {32, 28});
    Size size(drawing);
    if (recipe.Text("color").empty()) {
        Shape body = Shape::Box(0, 0, size.width, size.height, 9);
        drawing.Fill(body, {Darker(Find("brown"), 0.55f), Lighter(Find("brown"), 0.1f)});
        drawing.Fill(body.Grown(-2), {Find("night"), Find("dark")});
        return Art(std::move(drawing), 11);
    }
    // Without ends of its own: it may be cut anywhere.
    Color color = recipe.Tint("color", Find("green"));
    // Starts nine pixels left of the drawing and ends nine right of it, so both side edges fall
    // outside and the filling is even across its width.
    drawing.Fill(Shape::Box(-9, 0, size.width + 18, size.height), {color, Darker(color, 0.2f)});
    // The light keeps to the upper edge, clear of a number on the bar.
    drawing.Fill(Shape::Box(-9, 0, size.width + 18, 4), {Lighter(color, 0.6f), Lighter(color, 0.2f)});
    return Art(std::move(drawing), 4);
}

// Builds a frame of nested boxes, a glow in the middle and, with `set=yes`, gold in the four
// corners.
Art FrameArt::Cell(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {100, 100});
    Size size(drawing);
    Color color = recipe.Tint("color", Find("grey"));
    Shape body = Shape::Box(1, 1, size.width - 2, size.height - 2, 14);
    drawing.Fill(body, Darker(color, 0.75f));
    drawing.Fill(body.Grown(-2), {Lighter(color, 0.45f), Darker(color, 0.1f)});
    drawing.Fill(body.Grown(-5), Darker(color, 0.65f));
    drawing.Fill(body.Grown(-6), {Darker(color, 0.42f), Darker(color, 0.12f)});
    // Lamplight from behind the thing that will lie on it.
    drawing.Glow(Shape::Circle(size.width / 2, size.height * 0.55f, size.width * 0.12f) & body.Grown(-6),
                 Lighter(color, 0.5f).WithAlpha(0.35f), size.width * 0.5f);
    if (Yes(recipe, "set")) {
        Color gold = Lighter(Find("gold"), 0.3f);
        for (float x : {0.0f, 1.0f})
            for (float y : {0.0f, 1.0f}) {
                Shape corner = Shape::Polygon({{0, 0}, {30, 0}, {0, 30}}).Turned(0, 0, 0);
                // One triangle serves for four corners: the point is turned back into the
                // triangle's own coordinates, counted from the nearest edges less 4. At a width of
                // 100 the point (90, 10) becomes (6, 6) for the top right corner, which is inside.
                Shape placed(
                    [=, distance = corner.distance](float atX, float atY) {
                        return distance(x > 0 ? size.width - 4 - atX : atX - 4,
                                        y > 0 ? size.height - 4 - atY : atY - 4);
                    },
                    0, 0, size.width, size.height);
                // Cutting with the body keeps the sharp triangle within the rounded corner. The
                // gold is inset further than its dark backing, which leaves an outline.
                drawing.Fill(placed & body.Grown(-3), Darker(gold, 0.7f));
                drawing.Fill(placed.Grown(-2.5f) & body.Grown(-4), {gold, Darker(gold, 0.25f)});
            }
    }
    // Matches the gold corners: 4 pixels of offset plus legs of 30.
    return Art(std::move(drawing), 34);
}

// `shape=round` wins over `from`, and a `from` that is none of the three words gives an even fill.
Art FrameArt::Shade(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {32, 32});
    Size size(drawing);
    Color color = recipe.Tint("color", Find("night"));
    // The strongest alpha that is reached: `clear` of 30 gives 0.7.
    float most = 1 - static_cast<float>(recipe.Number("clear", 0)) / 100;
    std::string from = recipe.Text("from");
    Shape all = Shape::Box(-2, -2, size.width + 4, size.height + 4);
    if (recipe.Text("shape") == "round") {
        float radius = std::min(size.width, size.height) / 2;
        drawing.Glow(Shape::Circle(size.width / 2, size.height / 2, radius / 2), color.WithAlpha(most), radius);
    } else if (from == "top") drawing.Fill(all, {color.WithAlpha(most), color.WithAlpha(0)});
    else if (from == "bottom") drawing.Fill(all, {color.WithAlpha(0), color.WithAlpha(most)});
    else if (from == "middle") {
        // Thick in the middle, gone at both sides: behind a line of text.
        for (int x = 0; x < drawing.Width(); ++x) {
            // Measured at the middle of the pixel, so that left and right fade alike. In a width
            // of 32 the first and last columns are both 0.97 away and keep 6 percent of the
            // strength; the column at 16 keeps nearly all of it.
            float at = static_cast<float>(x) + 0.5f, away = std::abs(at / size.width * 2 - 1);
            // One column at a time, because a fill with two colours runs from top to bottom and
            // cannot fade sideways.
            drawing.Fill(Shape::Box(static_cast<float>(x), 0, 1, size.height),
                         color.WithAlpha(most * (1 - away * away)));
        }
    } else drawing.Fill(all, color.WithAlpha(most));
    return Art(std::move(drawing));
}

// Without a `color` the word itself picks one. Radius and letters shrink with the height: 80 gives
// 12 and 34, 40 gives 10 and 22.
Art FrameArt::Plate(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {80, 80});
    Size size(drawing);
    Color color = recipe.Tint("color", Of(recipe.Text("text")));
    float round = std::min(12.0f, size.height / 4);
    Shape body = Shape::Box(1, 1, size.width - 2, size.height - 2, round);
    drawing.Fill(body, Darker(color, 0.75f));
    drawing.Fill(body.Grown(-2), {Lighter(color, 0.25f), Darker(color, 0.2f)});
    drawing.Fill(body.Grown(-2).Rim(1.5f), Lighter(color, 0.55f).WithAlpha(0.6f));
    if (std::string text = recipe.Text("text"); !text.empty())
        drawing.Text(text, size.width / 2, size.height / 2, std::min(34, static_cast<int>(size.height * 0.56f)),
                     Find("white"), Darker(color, 0.7f), 2, size.width - 10);
    return Art(std::move(drawing), static_cast<int>(round) + 2);
}

// Writes on a canvas that is deliberately too wide and crops it afterwards, so the width follows
// the letters. Three letters at height 36 get 144 pixels. The extra letter's width also keeps the
// canvas from being empty when there is no text.
Art FrameArt::Letters(const Recipe& recipe) {
    std::string text = recipe.Text("text");
    int height = recipe.Number("height", 36);
    Drawing wide(height * (static_cast<int>(text.size()) + 1), height);
    Size size(wide);
    Color color = recipe.Tint("color", Find("gold"));
    int font = static_cast<int>(static_cast<float>(height) * 0.8f);
    float bold = static_cast<float>(recipe.Number("bold", 0));  // pixels added around every stroke
    wide.Text(text, size.width / 2, size.height / 2, font, color, recipe.Tint("rim", Darker(color, 0.75f)),
              bold + std::max(2.0f, static_cast<float>(height) / 14));
    // The first pass used the rim colour out to bold plus the rim. This one covers the inner part
    // in the letter's colour, so the strokes get thicker while the rim keeps its width. It has to
    // come second.
    if (bold > 0) wide.Text(text, size.width / 2, size.height / 2, font, color, color, bold);
    return Art(wide.Cropped(recipe.Number("space", 0)));
}

// With a disc behind it the symbol shrinks to stay inside: at 64 it is drawn at about 44, without
// a disc at about 59.
Art FrameArt::Symbol(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {64, 64});
    Size size(drawing);
    float most = std::min(size.width, size.height);
    Color color = recipe.Tint("color", Find("gold"));
    if (!recipe.Text("behind").empty()) {
        Color behind = recipe.Tint("behind", color);
        Shape disc = Shape::Circle(size.width / 2, size.height / 2, most / 2 - 1);
        drawing.Fill(disc, Darker(behind, 0.7f));
        drawing.Fill(disc.Grown(-2), {Lighter(behind, 0.2f), Darker(behind, 0.25f)});
        most *= 0.74f;
    }
    Symbols::Draw(drawing, recipe.Text("symbol"), size.width / 2, size.height / 2, most * 0.92f, color,
                  static_cast<float>(recipe.Number("rim", 5)));
    return Art(std::move(drawing));
}

// The white disc shows as a ring of 2.5 pixels around the coloured one.
Art FrameArt::Dot(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {30, 30});
    Size size(drawing);
    Color color = recipe.Tint("color", Find("red"));
    Shape disc = Shape::Circle(size.width / 2, size.height / 2, size.width / 2 - 2);
    drawing.Glow(disc.Moved(0, 1), Color{0, 0, 0, 0.4f}, 4);
    drawing.Fill(disc, Find("white"));
    drawing.Fill(disc.Grown(-2.5f), {Lighter(color, 0.3f), Darker(color, 0.15f)});
    return Art(std::move(drawing));
}

// Any `side` other than "left" counts as right. The gem sits at the end near the heading and the
// line fades away from it.
Art FrameArt::Flourish(const Recipe& recipe) {
    Drawing drawing = Sheet(recipe, {140, 16});
    Size size(drawing);
    Color color = recipe.Tint("color", Find("gold"));
    float y = size.height / 2, gem = y - 2;
    // Counted from the end that faces the heading.
    auto x = [&, left = recipe.Text("side") == "left"](float away) { return left ? size.width - away : away; };
    // Starts past the gem, which covers 2 to 14 at a height of 16. Going through the pixel's
    // middle makes both sides land on whole pixels: 16 on the right piece is 123 on the left one
    // at a width of 140.
    for (float away = size.height; away < size.width; ++away)
        drawing.Fill(Shape::Box(x(away + 0.5f) - 0.5f, y - 1, 1, 2), color.WithAlpha(1 - away / size.width));
    drawing.Fill(Shape::Polygon({{x(y) - gem, y}, {x(y), y - gem}, {x(y) + gem, y}, {x(y), y + gem}}),
                 {Lighter(color, 0.4f), Darker(color, 0.2f)});
    return Art(std::move(drawing));
}

// The drawing stays unpainted, but it still has a size.
Art FrameArt::Nothing(const Recipe& recipe) { return Art(Sheet(recipe, {4, 4})); }
