/*
 * Draws the parts of a hero's figure, each around an origin of its own, and hands them out by name
 * through OfHero. A part reads what it needs from the look and adds shapes from back to front; one
 * that has nothing to show, such as the back of somebody without cape, wings or scarf, leaves the
 * painter alone. Cloth, WearsRobe and WearsArmour are asked by several parts, which keeps body,
 * arms and legs in one style.
 */
#include "tools/pack/HeroPieces.h"

#include "tools/pack/Faces.h"
#include "tools/pack/Palette.h"
#include "tools/pack/Puppet.h"

using namespace Palette;
using Pieces::Rim;

namespace {
// Turns the face's square of 100 into 156. Head, hair and expression must share it or the layers
// no longer fit.
constexpr float HeadScale = 1.56f;

Color Cloth(const Recipe& look) { return look.Tint("cloth", Find("brown")); }
bool WearsRobe(const Recipe& look) { return Puppet::Manner(look) == "cast"; }
// Independent of WearsRobe, so a look can have a long gown and a breastplate together.
bool WearsArmour(const Recipe& look) {
    return look.Text("with") == "helmet" || look.Text("arms") == "shield" || look.Text("arms") == "hammer";
}

// The three offsets put each origin at a different point of the same square. The layers line up,
// unturned, when the hair's origin is at (2, -70) and the expression's at (2, -35) from the
// head's. Whoever changes one offset has to move that origin too.
void Head(Painter& painter, const Recipe& look) { Faces::Head(painter.Inner(-78, -114, HeadScale), look); }
void Hair(Painter& painter, const Recipe& look) { Faces::Hair(painter.Inner(-80, -44, HeadScale), look); }
// The mood is a template argument so that each one becomes a function with the same signature as
// the other parts and fits into the table.
template <Faces::Mood mood>
void Face(Painter& painter, const Recipe& look) {
    Faces::Expression(painter.Inner(-80, -79, HeadScale), look, mood);
}

void Torso(Painter& painter, const Recipe& look) {
    // Arm picks its trim by the same rule, so hem and sleeves match.
    Color cloth = Cloth(look), trim = look.Tint("cape", Lighter(cloth, 0.6f));
    bool robe = WearsRobe(look);
    float hem = robe ? 15 : 5, flare = robe ? 26 : 20;
    Shape gown = Shape::Polygon({{-13, -40}, {13, -40}, {17, -14}, {flare, hem}, {-flare, hem}, {-17, -14}}).Grown(4);
    painter.Add(gown, cloth, Rim);
    painter.Flat(gown & Shape::Box(-40, hem - 2, 80, 10), trim);
    // Subtracting a copy moved right by 7 leaves a strip along the left edge, which becomes the
    // shadow.
    painter.Flat(gown - gown.Moved(7, 0), Color{0, 0, 0, 0.14f});
    if (WearsArmour(look)) {
        painter.Add(Shape::Box(-15, -40, 33, 26, 9), Find("tier05"), 2);
        painter.Flat(Shape::Line({{-8, -32}, {-8, -22}}, 3), Find("silver"));
    } else {
        painter.Flat(Shape::Polygon({{-8, -43}, {14, -43}, {3, -24}}), Lighter(cloth, 0.6f));
    }
    if (robe) painter.Flat(Shape::Polygon({{3, -12}, {12, hem + 4}, {-5, hem + 4}}), trim);
    painter.Add(Shape::Box(-21, -16, 42, 7, 2), robe ? Darker(trim, 0.2f) : Find("wood"), 1.5f);
    // A radius of 5.5 on a box of 11 makes a round clasp for a robe; otherwise it is a square
    // buckle.
    painter.Add(Shape::Box(-2, -18, 11, 11, robe ? 5.5f : 2.5f), Find("gold"), 1.5f);
    if (look.Text("with") == "scarf") painter.Add(Shape::Box(-21, -46, 44, 14, 7), Find("red"), Rim);
}

/// Wings, a cape or the end of a scarf.
void Back(Painter& painter, const Recipe& look) {
    // Cape, wings and scarf do not exclude each other; the later ones lie on top.
    if (!look.Text("cape").empty()) {
        Shape cape = Shape::Polygon({{-8, 0}, {18, 0}, {28, 56}, {4, 60}, {-16, 56}, {-40, 58}, {-26, 22}}).Grown(3);
        painter.Add(cape, Darker(look.Tint("cape", {}), 0.12f), Rim);
        painter.Flat(cape & Shape::Polygon({{-6, 10}, {-18, 64}, {34, 64}, {20, 4}}), Color{0, 0, 0, 0.22f});
    }
    if (look.Text("ears") == "wing") {
        Color feathers = Mix(Find("cream"), look.Tint("tone", Find("cream")), 0.25f);
        // Length and centre change together, so the feathers fan out from nearly the same root: at
        // -34 the unturned ellipse ends at about x = -5, at 18 at about -3.
        for (float turn : {-34.0f, -8.0f, 18.0f})
            painter.Add(Shape::Ellipse(-34 - turn / 6, 8, 30 + turn / 5, 9).Turned(turn, 0, 8), feathers, 2.2f);
    }
    if (look.Text("with") == "scarf")
        painter.Add(Shape::Polygon({{0, -4}, {-22, 2}, {-46, 0}, {-40, 8}, {-46, 15}, {-20, 14}, {0, 6}}).Grown(1),
                    Find("red"), Rim);
}

// The ears decide the tail. Ears not named here get none.
void Tail(Painter& painter, const Recipe& look) {
    std::string ears = look.Text("ears");
    Color tone = look.Tint("tone", Find("brown"));
    if (ears == "bear" || ears == "rabbit") painter.Add(Shape::Circle(-9, -2, 9), tone, Rim);
    if (ears == "wolf") {
        Shape tail = Shape::Ellipse(-22, 0, 24, 11).Turned(35, 0, 0);
        painter.Add(tail, tone, Rim);
        painter.Flat(tail & Shape::Circle(-40, -28, 17), Find("cream"));
    }
    if (ears == "horns" || ears == "fin") {
        painter.Add(Shape::Line({{0, 0}, {-16, 3}, {-28, -3}, {-33, -16}}, 8), Faces::Skin(look), Rim);
        painter.Add(Shape::Polygon({{-33, -12}, {-46, -28}, {-35, -25}, {-26, -34}}).Grown(1.5f), tone, Rim);
    }
}

void Leg(Painter& painter, const Recipe& look) {
    painter.Add(Shape::Line({{0, 0}, {0, 22}}, 14), Darker(Cloth(look), 0.45f), Rim);
    Color boot = WearsArmour(look) ? Find("tier05") : Find("brown");
    // Joined into one shape before adding, so no outline runs between shaft and foot.
    painter.Add(Shape::Box(-8, 18, 16, 17, 4) | Shape::Box(-8, 25, 25, 11, 5.5f), boot, Rim);
    painter.Add(Shape::Box(-9, 16, 18, 5, 2.5f), Lighter(boot, 0.3f), 1.5f);
}

void Arm(Painter& painter, const Recipe& look) {
    Color cloth = Cloth(look);
    float cuff = WearsRobe(look) ? 6.5f : 3.5f;
    Shape sleeve = Shape::Polygon({{-3, -1}, {3, -1}, {cuff, 18}, {-cuff, 18}}).Grown(3);
    // The hand comes before the sleeve, which then covers its upper edge.
    painter.Add(Shape::Circle(0, 27, 7.5f), Faces::Skin(look), Rim);
    painter.Add(sleeve, cloth, Rim);
    painter.Flat(sleeve & Shape::Box(-12, 16.5f, 24, 8), look.Tint("cape", Lighter(cloth, 0.6f)));
    if (WearsArmour(look)) painter.Add(Shape::Ellipse(0, 1, 9.5f, 8), Find("tier05"), 2);
}

// The grip lies around the origin, where the hand is, and the blade points up. The point is 14
// long whatever the length: at 84 the edges run straight up to -70.
void Blade(Painter painter, float length) {
    Shape blade = Shape::Polygon({{-6, -10}, {-7, 14 - length}, {0, -length}, {7, 14 - length}, {6, -10}});
    painter.Add(Shape::Line({{0, -8}, {0, 11}}, 6), Find("wood"), Rim);
    painter.Add(blade, Find("silver"), Rim);
    painter.Flat(blade & Shape::Box(0, -length, 10, length), Find("tier05").WithAlpha(0.7f));
    painter.Add(Shape::Line({{-11, -11}, {11, -11}}, 6) | Shape::Circle(0, 14, 4), Find("gold"), 2.2f);
}

void Weapon(Painter& painter, const Recipe& look) {
    std::string arms = look.Text("arms");
    Color tone = look.Tint("tone", Find("gold")), wood = Find("brown"), gold = Find("gold");
    // Only bow and shield use this painter, which turns them back.
    Painter upright = painter.Inner(0, 0, 1, -14);  // the hand holds things tilted forward
    if (arms == "sword") Blade(painter, 84);
    else if (arms == "swords") Blade(painter, 64);
    else if (arms == "hammer") {
        painter.Add(Shape::Line({{0, 18}, {0, -60}}, 7), wood, Rim);
        painter.Add(Shape::Box(-22, -78, 48, 30, 6), Find("tier05"), Rim);
        painter.Add(Shape::Box(-3, -80, 10, 34, 2), gold, 1.5f);
    } else if (arms == "staff") {
        painter.Add(Shape::Line({{0, 32}, {0, -52}}, 6), wood, Rim);
        painter.Glow(Shape::Circle(0, -68, 18), Lighter(tone, 0.5f).WithAlpha(0.6f), 20);
        painter.Add(Shape::Circle(0, -68, 11), Lighter(tone, 0.2f), 2.2f);
        painter.Flat(Shape::Circle(-3.5f, -72, 3.5f), Find("white"));
        painter.Add(Shape::Arc(0, -68, 15, 4.5f, 70, 290), gold, 2);
    } else if (arms == "flag") {
        painter.Add(Shape::Polygon({{2, -90}, {43, -84}, {32, -72}, {43, -58}, {2, -56}}), Find("red"), Rim);
        painter.Add(Shape::Line({{0, 32}, {0, -92}}, 5), wood, Rim);
        painter.Add(Shape::Circle(0, -95, 5), gold, 2);
    } else if (arms == "bow") {
        upright.Flat(Shape::Line({{-8, -43}, {-8, 43}}, 1.8f), Find("cream"));
        // The arc's ends must meet the string: radius 55 around x = -42 puts them near (-7, -43)
        // and (-7, 43). A new radius or angle means moving the string and the tips as well.
        upright.Add(Shape::Arc(-42, 0, 55, 7.5f, 39, 141), Find("amber"), Rim);
        upright.Add(Shape::Circle(-7, -44, 4) | Shape::Circle(-7, 44, 4), gold, 1.5f);
    } else if (arms == "shield") {
        Shape shield = Shape::Polygon({{14, -32}, {32, -24}, {31, 4}, {14, 26}, {-3, 4}, {-4, -24}}).Grown(4);
        upright.Add(shield, Find("silver"), Rim);
        upright.Add(shield.Grown(-5), Cloth(look), 1.2f);
        upright.Add(Shape::Star(15, -6, 11, 5, 4), gold, 1.5f);
    } else if (!arms.empty()) {
        painter.Glow(Shape::Circle(12, -28, 22), Lighter(gold, 0.5f).WithAlpha(0.4f), 26);
        static const std::map<std::string, std::string> colors{
            {"drop", "7cc8ff"}, {"flame", "orange"}, {"leaf", "green"}, {"potion", "rose"},
            {"mail", "cream"},  {"book", "red"},     {"moon", "cream"}};
        auto known = colors.find(arms);
        // Symbols without an entry in the table are gold.
        painter.Thing(arms, 12, -28, 56, known == colors.end() ? gold : Find(known->second));
    }
}

void Offhand(Painter& painter, const Recipe& look) {
    // The second of the two swords; Weapon draws the first. Scaled by 0.8, its 60 come out as 48.
    if (look.Text("arms") == "swords") Blade(painter.Inner(0, 0, 0.8f, -112), 60);
    // Somebody whose `arms` is a lamp already holds it through Weapon, so no second one is drawn.
    if (look.Text("with") != "lamp" || look.Text("arms") == "lamp") return;
    painter.Glow(Shape::Circle(-2, 20, 14), Find("gold").WithAlpha(0.55f), 20);
    painter.Thing("lamp", -2, 18, 40, Find("gold"));
}
}

const Pieces::Set& Pieces::OfHero() {
    using enum Faces::Mood;
    // Built on the first call and kept, so the reference stays valid for later callers.
    static const Set pieces{{"head", Head},       {"hair", Hair},       {"calm", Face<Calm>}, {"fierce", Face<Fierce>},
                            {"shut", Face<Shut>}, {"hurt", Face<Hurt>}, {"out", Face<Out>},   {"torso", Torso},
                            {"back", Back},       {"tail", Tail},       {"leg", Leg},         {"arm", Arm},
                            {"weapon", Weapon},   {"offhand", Offhand}};
    return pieces;
}
