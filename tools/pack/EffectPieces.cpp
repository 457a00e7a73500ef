/*
 * Paints pieces of light and shadow around the point (0, 0) and offers them by name in one set.
 * All have the same signature, so callers need not know which of them use the look: ring, spark
 * and swoosh take their light from it, the others ignore it.
 */
#include "tools/pack/EffectPieces.h"

#include "tools/pack/Faces.h"
#include "tools/pack/Palette.h"

using namespace Palette;

namespace {
const Color White{1, 1, 1, 1};

/// Somebody's light has a hint of his colour.
Color Light(const Recipe& look) {
    return look.Text("who").empty() ? White : Lighter(Mix(Faces::Tone(look.Text("who")), Find("gold"), 0.3f), 0.45f);
}

Shape Twinkle(float radius) { return Shape::Star(0, 0, radius, radius * 0.2f, 4); }

void Shadow(Painter& painter, const Recipe&) { painter.Glow(Shape::Ellipse(0, 0, 42, 9), Color{0, 0, 0, 0.35f}, 9); }

void Glow(Painter& painter, const Recipe&) { painter.Glow(Shape::Circle(0, 0, 37), White, 72); }

void Hoop(Painter& painter, const Recipe&) {
    painter.Glow(Shape::Circle(0, 0, 63).Rim(8), White.WithAlpha(0.7f), 12);
    painter.Flat(Shape::Circle(0, 0, 63).Rim(4), White);
}

void Ring(Painter& painter, const Recipe& look) {
    Color light = Light(look);
    painter.Flat(Shape::Circle(0, 0, 66), light.WithAlpha(0.2f));
    painter.Flat(Shape::Circle(0, 0, 67).Rim(5), light);
    painter.Flat(Shape::Circle(0, 0, 55).Rim(3.5f), light);
    painter.Flat(Shape::Star(0, 0, 54, 31, 6).Rim(4), light);
}

void Spark(Painter& painter, const Recipe& look) {
    painter.Glow(Shape::Circle(0, 0, 22), Light(look), 38);
    // Turned by 45 degrees, the four small points fall between those of the large star.
    painter.Flat(Twinkle(26).Turned(45, 0, 0), Light(look));
    painter.Flat(Twinkle(40), White);
}

void Swoosh(Painter& painter, const Recipe& look) {
    // Circles cut from the right side leave sickles: at y = 0 the coloured one runs from about x =
    // 71 to 102, the white one on top of it from about 91.
    Shape outer = Shape::Circle(12, 0, 90) & Shape::Box(8, -94, 98, 188);
    painter.Flat(outer - Shape::Circle(-26, -14, 98), {Light(look).WithAlpha(0), Light(look)});
    painter.Flat(outer - Shape::Circle(-2, -6, 93), {White.WithAlpha(0.2f), White});
}

// All 44 layers overlap at the axis, but only 22 of them cover a point 30 to the side.
void Beam(Painter& painter, const Recipe&) {
    // Many faint layers make the soft sides.
    for (float half = 52; half > 8; half -= 1)
        painter.Flat(Shape::Box(-half, -184, half * 2, 184) | Shape::Ellipse(0, 0, half, half / 4),
                     {White.WithAlpha(0), White.WithAlpha(0.055f)});
}

void Rays(Painter& painter, const Recipe&) {
    // Twelve rays stand 30 degrees apart, every second one at 0.7 of the size.
    for (int ray = 0; ray < 12; ++ray) {
        Painter turned = painter.Inner(0, 0, ray % 2 ? 0.7f : 1, static_cast<float>(ray) * 30);
        // Soft wedges within each other, so that the light fades outwards without steps.
        for (float length = 80; length > 12; length -= 3)
            turned.Glow(Shape::Polygon({{0, -2}, {-length / 10, -length}, {length / 10, -length}}),
                        White.WithAlpha(0.055f), 8);
    }
}

// Seven points are about 51 degrees apart, so turning the smaller star by 26 puts its points
// between those of the larger one.
void Blast(Painter& painter, const Recipe&) {
    painter.Flat(Shape::Star(0, 0, 68, 28, 7) | Shape::Star(0, 0, 50, 26, 7).Turned(26, 0, 0), White);
}

void Crescent(Painter& painter, const Recipe&) {
    // The first circle reaches x = 34 and the second x = 10, which leaves 24 at the thickest; the
    // box cuts the tips off at 84 above and below.
    Shape crescent = (Shape::Circle(-66, 0, 100) - Shape::Circle(-150, 0, 160)) & Shape::Box(-20, -84, 60, 168);
    painter.Glow(crescent, White.WithAlpha(0.6f), 10);
    painter.Flat(crescent, White);
}

void Comet(Painter& painter, const Recipe&) {
    // The 42 wedges share their base at x = 0, so the tail is densest at the head and thins out to
    // the left. The head is painted after them to lie on top.
    for (float length = 114; length > 30; length -= 2)
        painter.Flat(Shape::Polygon({{0, -19}, {-length, 0}, {0, 19}}), White.WithAlpha(0.05f));
    painter.Glow(Shape::Circle(0, 0, 21), White, 14);
}

void Star(Painter& painter, const Recipe&) {
    painter.Glow(Shape::Circle(0, 0, 10), White.WithAlpha(0.7f), 20);
    painter.Flat(Twinkle(28), White);
}

void Plus(Painter& painter, const Recipe&) {
    painter.Add(Shape::Box(-14, -5, 28, 10, 3) | Shape::Box(-5, -14, 10, 28, 3), White, 1.5f);
}

void Arrow(Painter& painter, const Recipe&) { painter.Flat(Shape::Line({{-26, 14}, {0, -14}, {26, 14}}, 13), White); }
}

const Pieces::Set& Pieces::OfEffect() {
    static const Set pieces{{"shadow", Shadow}, {"glow", Glow},         {"hoop", Hoop},   {"ring", Ring},
                            {"spark", Spark},   {"swoosh", Swoosh},     {"beam", Beam},   {"rays", Rays},
                            {"blast", Blast},   {"crescent", Crescent}, {"comet", Comet}, {"star", Star},
                            {"plus", Plus},     {"arrow", Arrow}};
    return pieces;
}
