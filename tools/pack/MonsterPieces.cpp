/*
 * Draws the parts of two kinds of monsters: things, which are a picture with eyes and limbs, and
 * beasts on paws. Each part is a function that takes a painter and a recipe, reads its colors and
 * choices from the recipe and paints around its own origin, with y growing downwards and later
 * shapes covering earlier ones. The two sets at the end give these functions the names by which
 * they are found. Both use the same four names for the moods and share GlowingEyes.
 */
#include "tools/pack/MonsterPieces.h"

#include "tools/pack/Faces.h"
#include "tools/pack/Palette.h"

using namespace Palette;
using Pieces::Rim;
using enum Faces::Mood;

namespace {
// Most other tones are made lighter or darker from this one, so a single "tone" recolors the whole
// body.
Color Hide(const Recipe& look) { return look.Tint("tone", Find("grey")); }

/// Two lights in dark sockets, around the origin.
void GlowingEyes(Painter painter, Faces::Mood mood, const Color& light) {
    for (float side : {-1.0f, 1.0f}) {
        float x = side * 15;
        Shape socket = Shape::Ellipse(x, 0, 11, 12.5f);
        // Height of the lid's inner corner; the outer one stays at -15. At the middle of the eye
        // the lid's edge then lies at -7 for Fierce, a frown, and at -11 for Calm, a thin cut. For
        // the other moods it lies at -17.5, above the socket's top at -12.5, so the socket stays
        // whole.
        float slant = mood == Fierce ? 1 : mood == Calm ? -7 : -20;
        Shape lid = Shape::Polygon({{0, slant}, {side * 30, -15}, {side * 30, -30}, {0, -30}});
        painter.Flat(socket - lid, Find("night"));
        if (mood == Hurt) {
            // The tips point to the middle, so the two eyes look like "> <".
            painter.Flat(Shape::Line({{x + side * 5, -6}, {x - side * 5, 0}, {x + side * 5, 6}}, 3.4f), light);
        } else if (mood == Out) {
            painter.Flat(Shape::Line({{x - 5, -5}, {x + 5, 5}}, 3.4f) | Shape::Line({{x + 5, -5}, {x - 5, 5}}, 3.4f),
                         Find("silver"));
        } else {
            // The grown lid leaves a dark seam of 1.5 between lid and light. Both lights are moved
            // to the right by 2, not mirrored, so that the eyes look the same way.
            painter.Flat(Shape::Ellipse(x + 2, 1.5f, 6, 7.5f) - lid.Grown(1.5f),
                         mood == Fierce ? Mix(light, Find("red"), 0.6f) : light);
            painter.Flat(Shape::Circle(x + 0.5f, 0, 2.2f) - lid, Find("white"));
        }
    }
}

// ---- things

constexpr float TrunkSize = 140;

void Trunk(Painter& painter, const Recipe& look) {
    painter.Thing(look.Text("symbol", "stone"), 0, -58, TrunkSize, Hide(look), 2.2f);
}

// The mood is a template argument because the sets hold plain functions of painter and recipe,
// with no place for a third argument.
template <Faces::Mood mood>
void ThingFace(Painter& painter, const Recipe& look) {
    // "eyes" is a height in percent of the trunk, with 50 in the middle: 52 gives 2 * 140 / 100 =
    // 2.8 below the origin.
    float y = static_cast<float>(look.Number("eyes", 52) - 50) * TrunkSize / 100;
    GlowingEyes(painter.Inner(6, y, 1), mood, Seed(look.Text("who")) % 2 ? Find("gold") : Lighter(Find("teal"), 0.5f));
    if (mood != Fierce) return;
    Shape mouth = Shape::Box(-8, y + 15, 30, 13, 6);
    painter.Flat(mouth, Find("night"));
    // Two fangs hang 8 deep into the mouth, which is 13 high; the cut with the mouth keeps them
    // inside its round corners.
    painter.Flat(mouth & Shape::Polygon({{-5, 0}, {-1, 8}, {3, 1}, {11, 1}, {15, 8}, {19, 0}}).Moved(0, y + 15),
                 Find("white"));
}

// Without "limbs" in the recipe a thing has fists. Fist uses the same default, and the two must
// agree, or arms would lose their hands. With "wings" both draw nothing.
void Stump(Painter& painter, const Recipe& look) {
    std::string limbs = look.Text("limbs", "fists");
    if (limbs == "fists")
        painter.Add(Shape::Line({{0, 0}, {0, 20}}, 17) | Shape::Box(-11, 18, 31, 14, 7), Darker(Hide(look), 0.3f), Rim);
    // The term x / 3 makes the tendrils uneven: they end at 31 and at about 37.
    if (limbs == "tendrils")
        for (float x : {-9.0f, 10.0f})
            painter.Add(Shape::Line({{x, -4}, {x - 3, 10}, {x + 2, 22}, {x - 2, 34 + x / 3}}, 7),
                        Lighter(Hide(look), 0.3f), 2.2f);
}

void Fist(Painter& painter, const Recipe& look) {
    if (look.Text("limbs", "fists") != "fists") return;
    painter.Add(Shape::Line({{0, 0}, {0, 22}}, 13), Darker(Hide(look), 0.3f), Rim);
    painter.Add(Shape::Box(-14, 18, 28, 26, 10), Hide(look), Rim);
    painter.Flat(Shape::Line({{-4, 36}, {-4, 43}}, 2) | Shape::Line({{5, 36}, {5, 43}}, 2), Darker(Hide(look), 0.6f));
}

void Wing(Painter& painter, const Recipe& look) {
    if (look.Text("limbs") != "wings") return;
    Color tone = Lighter(Hide(look), 0.6f);
    // Both feathers turn around the origin, where the wing is attached. The one that is turned
    // further is also longer, with a half length of 38 against 31.
    for (float turn : {4.0f, 32.0f}) {
        painter.Add(Shape::Ellipse(-38 - turn / 6, 0, 30 + turn / 4, 13).Turned(turn, 0, 0), tone, 2.2f);
        painter.Flat(Shape::Line({{-14, 0}, {-54, 0}}, 2).Turned(turn, 0, 0), Darker(tone, 0.25f));
    }
}

// ---- beasts

Color Fluff(const Recipe& look) { return Lighter(Hide(look), 0.75f); }

void Barrel(Painter& painter, const Recipe& look) {
    Shape barrel = Shape::Box(-46, -22, 92, 46, 23) | Shape::Star(24, -3, 31, 25, 9);
    painter.Add(barrel, Hide(look), Rim);
    // Belly and back are cut with the barrel's own shape, so the patches end at its outline and
    // leave the rim uncovered.
    painter.Flat(barrel & (Shape::Ellipse(4, 28, 40, 14) | Shape::Circle(48, 8, 22)), Fluff(look));
    painter.Flat(barrel & Shape::Ellipse(-12, -26, 32, 13), Darker(Hide(look), 0.3f));
    if (!look.Text("cloth").empty())
        painter.Add(Shape::Line({{16, -20}, {26, 0}, {46, 6}}, 12), look.Tint("cloth", {}), Rim);
}

void Brush(Painter& painter, const Recipe& look) {
    Shape tail = (Shape::Ellipse(0, -32, 17, 32) | Shape::Polygon({{-12, -52}, {4, -78}, {13, -50}})).Turned(-38, 0, 0);
    painter.Add(tail, Hide(look), Rim);
    // The star is not turned with the tail, so its place is that of the turned tip: (4, -78)
    // turned by -38 comes to about (-45, -64). Whoever changes the turn has to move the star and
    // the lamp too.
    painter.Flat(tail & Shape::Star(-44, -60, 32, 24, 9), Fluff(look));
    if (look.Text("with") == "lamp") painter.Thing("lamp", -50, -26, 36, Find("gold"));
}

// `shade` is how much darker the leg is, in percent; it sets the far legs apart from the near
// ones.
template <int shade>
void Paw(Painter& painter, const Recipe& look) {
    Shape leg = Shape::Polygon({{-6, -2}, {6, -2}, {2, 34}, {-2, 34}}).Grown(5) | Shape::Box(-7, 30, 23, 12, 6);
    // The rim is painted by hand and only from y = 4 down, so that no line crosses the place where
    // the leg meets the body.
    painter.Flat(leg.Grown(Rim) & Shape::Box(-20, 4, 44, 44), Darker(Hide(look), 0.74f));
    painter.Flat(leg, Darker(Hide(look), shade / 100.0f));
    painter.Flat(leg & Shape::Box(-20, 28, 44, 20), Darker(Fluff(look), shade / 100.0f));
}

void Skull(Painter& painter, const Recipe& look) {
    // The ears come before the skull, which then covers their lower ends.
    for (float x : {26.0f, -14.0f}) {
        Shape ear = Shape::Polygon({{x - 14, -46}, {x - 4, -86}, {x + 16, -52}});
        painter.Add(ear.Grown(2), Hide(look), Rim);
        painter.Flat(ear.Grown(-4), Find("rose"));
    }
    Shape skull = Shape::Ellipse(6, -26, 38, 33) |
                  Shape::Polygon({{-24, -34}, {-43, -16}, {-33, -14}, {-38, -2}, {-8, 4}}) |
                  Shape::Box(16, -24, 48, 22, 11);
    painter.Add(skull, Hide(look), Rim);
    painter.Flat(skull & (Shape::Ellipse(36, -4, 36, 14) | Shape::Ellipse(-8, 4, 36, 15)), Fluff(look));
    painter.Flat(Shape::Ellipse(61, -19, 7, 5.5f), Find("night"));
    painter.Add(Shape::Polygon({{44, -2}, {48, 6}, {52, -2}}), Find("white"), 1.2f);
}

void Jaw(Painter& painter, const Recipe& look) {
    painter.Add(Shape::Box(-2, -4, 42, 13, 6.5f), Fluff(look), Rim);
    painter.Flat(Shape::Box(2, -5, 32, 6, 3), Find("rose"));
}

// For beasts "eyes" is a color, while for things it is a height.
template <Faces::Mood mood>
void BeastFace(Painter& painter, const Recipe& look) {
    GlowingEyes(painter.Inner(2, -5, 0.85f), mood, look.Tint("eyes", Find("gold")));
}
}

const Pieces::Set& Pieces::OfCreature() {
    static const Set pieces{{"trunk", Trunk},
                            {"stump", Stump},
                            {"fist", Fist},
                            {"wing", Wing},
                            {"calm", ThingFace<Calm>},
                            {"fierce", ThingFace<Fierce>},
                            {"hurt", ThingFace<Hurt>},
                            {"out", ThingFace<Out>}};
    return pieces;
}

const Pieces::Set& Pieces::OfBeast() {
    static const Set pieces{
        {"barrel", Barrel},        {"brush", Brush},       {"paw", Paw<3>},           {"farPaw", Paw<28>},
        {"skull", Skull},          {"jaw", Jaw},           {"calm", BeastFace<Calm>}, {"fierce", BeastFace<Fierce>},
        {"hurt", BeastFace<Hurt>}, {"out", BeastFace<Out>}};
    return pieces;
}
