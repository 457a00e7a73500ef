/*
 * Keeps the described faces and paints heads and busts from them on a field of 100 by 100, with
 * Both mirroring what comes in pairs. Read fills the shared store; Look and Tone then ask LookOf,
 * which also makes up looks for skins and for names that are not in the store. A head is painted
 * from back to front, Hair, then Head, then Expression, and a body goes in after Hair. Bust does
 * all this for a portrait and hands looks of another kind to Puppet.
 */
#include "tools/pack/Faces.h"

#include "engine/assets/TemplateText.h"
#include "tools/pack/Palette.h"
#include "tools/pack/Puppet.h"

using namespace Palette;

namespace {
const Color Ink = Color::Bytes(52, 32, 34);

// One store for the whole program, made on first use. It has no lock, so Read must not run while
// another thread looks up a face.
std::map<std::string, Recipe>& All() {
    static std::map<std::string, Recipe> all;
    return all;
}

/// A skin of somebody is named like "hero00601s1" or "hero00601j": the same face in other clothes.
Recipe LookOf(const std::string& who) {
    if (auto found = All().find(who); found != All().end()) return found->second;
    if (auto found = All().find(Faces::BaseOf(who)); found != All().end()) {
        Recipe look = found->second;
        const char* cloths[] = {"red", "blue", "green", "purple", "teal", "rose", "amber", "cream"};
        look.values["cloth"] = cloths[Seed(who) % std::size(cloths)];
        // Silver is not among the eight, so a made-up skin never wears the cloth of its base.
        if (look.Text("cloth") == found->second.Text("cloth")) look.values["cloth"] = "silver";
        // Three places further in the same list, so the cape differs from the cloth picked above.
        look.values["cape"] = who.ends_with('j') ? "gold" : cloths[(Seed(who) + 3) % std::size(cloths)];
        return look;
    }
    // The lambda keeps its seed from call to call, so all choices follow from the one name. The
    // braces below call it from left to right; another order of the keys or other words in a list
    // would change the made-up faces.
    auto pick = [&, seed = Seed(who)](std::initializer_list<const char*> all) mutable {
        seed = seed * 1664525 + 1013904223;
        // The upper bits choose, since the lowest bits of such a generator repeat after a few
        // steps.
        return std::string(all.begin()[(seed >> 16) % all.size()]);
    };
    return {"face",
            {{"hair", pick({"short", "side", "spiky", "bob", "long", "tails", "bun", "curls"})},
             {"tone", pick({"brown", "wood", "gold", "orange", "dark", "grey", "red", "blue"})},
             {"skin", pick({"light", "tan", "brown"})},
             {"cloth", pick({"red", "blue", "green", "purple", "teal", "brown"})}}};
}

Shape Both(const Shape& left) {
    // Mirrors at x = 50: what spans 33 to 45 appears again at 55 to 67, so left and right swap
    // roles. The distance function is copied because the new shape may outlive the old one.
    Shape right([distance = left.distance](float x, float y) { return distance(100 - x, y); }, 100 - left.right,
                left.top, 100 - left.left, left.bottom);
    return left | right;
}

Color SkinOf(const Recipe& look) {
    static const std::map<std::string, Color> skins{
        {"light", Color::Bytes(250, 214, 178)}, {"tan", Color::Bytes(226, 172, 128)},
        {"brown", Color::Bytes(164, 108, 76)},  {"pale", Color::Bytes(226, 218, 232)},
        {"green", Color::Bytes(150, 182, 120)}, {"blue", Color::Bytes(138, 184, 208)},
        {"ember", Color::Bytes(240, 158, 108)}, {"shadow", Color::Bytes(122, 106, 148)}};
    std::string name = look.Text("skin", "light");
    auto known = skins.find(name);
    // The table comes before the palette, so "green" here is the skin's green; a name that the
    // table lacks is looked up as a palette colour.
    return known == skins.end() ? Find(name) : known->second;
}

// Paints what shows around the head, so it has to come before the head. Styles without a branch
// here, such as short and side, show nothing behind.
void HairBehind(Painter& painter, const std::string& hair, const Color& tone) {
    if (hair == "long") painter.Add(Shape::Box(20, 18, 60, 74, 26), Darker(tone, 0.2f));
    if (hair == "bob") painter.Add(Shape::Box(21, 20, 58, 48, 22), Darker(tone, 0.2f));
    if (hair == "tails") painter.Add(Both(Shape::Ellipse(14, 54, 11, 22)), Darker(tone, 0.1f));
    if (hair == "bun") painter.Add(Shape::Circle(50, 12, 11), tone);
    if (hair == "curls")
        painter.Add(Both(Shape::Circle(25, 40, 12) | Shape::Circle(24, 56, 10) | Shape::Circle(32, 24, 13)),
                    Darker(tone, 0.1f));
    if (hair == "spiky") painter.Add(Shape::Star(50, 38, 40, 26, 11), Darker(tone, 0.15f));
    if (hair == "flame")
        painter.Add(Shape::Polygon({{22, 56},
                                    {14, 34},
                                    {26, 36},
                                    {24, 12},
                                    {40, 22},
                                    {50, 0},
                                    {60, 22},
                                    {78, 10},
                                    {74, 36},
                                    {86, 32},
                                    {78, 56}})
                        .Grown(2),
                    tone);
    if (hair == "hood") painter.Add(Shape::Ellipse(50, 48, 36, 42), tone);
}

void HairBefore(Painter& painter, const std::string& hair, const Color& tone) {
    if (hair == "none") return;
    Shape cap = Shape::Ellipse(50, 43, 27, 29);
    if (hair == "hood") {
        painter.Add(Shape::Ellipse(50, 46, 33, 36) - Shape::Ellipse(50, 50, 24, 26), tone, 1.5f);
        return;
    }
    // The cap covers the top of the head and the fringe decides how far down it reaches. Styles
    // not named here, such as long or bun, get the last one, which parts in the middle at y = 25.
    Shape fringe =
        hair == "side" ? Shape::Polygon({{10, 0}, {90, 0}, {90, 46}, {74, 44}, {60, 28}, {40, 38}, {24, 50}, {10, 50}})
        : hair == "spiky" ? Shape::Polygon({{10, 0},
                                            {90, 0},
                                            {90, 42},
                                            {76, 46},
                                            {70, 32},
                                            {62, 42},
                                            {54, 30},
                                            {45, 42},
                                            {38, 31},
                                            {30, 44},
                                            {10, 42}})
        : hair == "bob" ? Shape::Polygon({{10, 0}, {90, 0}, {90, 56}, {73, 56}, {70, 36}, {30, 36}, {27, 56}, {10, 56}})
        : hair == "short"
            ? Shape::Polygon({{10, 0}, {90, 0}, {90, 44}, {74, 44}, {68, 30}, {32, 30}, {26, 44}, {10, 44}})
            : Shape::Polygon({{10, 0}, {90, 0}, {90, 54}, {75, 54}, {66, 36}, {50, 25}, {34, 36}, {25, 54}, {10, 54}});
    painter.Add(cap & fringe, tone, 1.5f);
    painter.Flat(Shape::Arc(50, 45, 22, 3, -35, 8) & fringe, Lighter(tone, 0.5f).WithAlpha(0.6f));
}

// No name means human ears in the colour of the skin; a name without a branch paints nothing.
void Ears(Painter& painter, const std::string& ears, const Color& tone, const Color& skin) {
    Color inner = Lighter(skin, 0.2f);
    if (ears.empty()) painter.Add(Both(Shape::Ellipse(24, 52, 5, 6.5f)), skin);
    if (ears == "bear") {
        painter.Add(Both(Shape::Circle(26, 18, 12)), tone);
        painter.Flat(Both(Shape::Circle(27, 19, 6)), inner);
    }
    if (ears == "wolf") {
        painter.Add(Both(Shape::Polygon({{18, 36}, {18, 2}, {44, 20}}).Grown(1)), tone);
        painter.Flat(Both(Shape::Polygon({{24, 28}, {23, 12}, {35, 20}})), inner);
    }
    if (ears == "rabbit") {
        painter.Add(Both(Shape::Ellipse(34, 8, 8, 25).Turned(-10, 34, 20)), tone);
        painter.Flat(Both(Shape::Ellipse(34, 9, 4, 18).Turned(-10, 34, 20)), inner);
    }
    if (ears == "fin")
        painter.Add(Both(Shape::Polygon({{27, 42}, {6, 32}, {11, 46}, {5, 56}, {27, 60}}).Grown(1)), tone);
    if (ears == "wing")
        painter.Add(Both(Shape::Polygon({{27, 54}, {14, 50}, {18, 44}, {6, 36}, {12, 32}, {2, 18}, {26, 38}}).Grown(1)),
                    Find("cream"));
    if (ears == "leaf")
        painter.Add(Both(Shape::Polygon({{27, 50}, {6, 44}, {2, 28}, {18, 32}}).Grown(2)), Find("green"));
    if (ears == "horns")
        painter.Add(Both(Shape::Polygon({{36, 22}, {24, 28}, {10, 10}, {14, -4}, {22, 12}}).Grown(2)), Find("cream"));
    if (ears == "fin" || ears == "wing" || ears == "leaf" || ears == "horns") return;
}

// The three kinds of ears that bring a snout and a larger head, and that Head paints behind the
// head.
bool HasMuzzle(const Recipe& look) {
    std::string ears = look.Text("ears");
    return ears == "bear" || ears == "wolf" || ears == "rabbit";
}

void Mouth(Painter& painter, const Recipe& look, Faces::Mood mood) {
    using enum Faces::Mood;
    // Varies the plain smile from person to person: it starts at 135 or 145 degrees, and ends at
    // 200 instead of 225 when the seed divides by five.
    uint32_t seed = Seed(look.Text("who"));
    if (HasMuzzle(look)) {
        painter.Flat(Shape::Ellipse(50, 62, 10, 7.5f), Lighter(SkinOf(look), 0.55f));
        painter.Flat(Shape::Ellipse(50, 58.5f, 4, 2.8f), Ink);
    }
    if (mood == Calm || mood == Shut) {
        std::string mouth = look.Text("mouth");
        if (mouth == "grim") painter.Flat(Shape::Line({{46, 63}, {54, 63}}, 2), Ink);
        else if (mouth == "sad") painter.Flat(Shape::Arc(50, 68, 6, 2, -45, 45), Ink);
        else if (mouth == "grin") painter.Flat(Shape::Circle(50, 58, 10) - Shape::Circle(50, 48, 15), Ink);
        else if (HasMuzzle(look)) painter.Flat(Shape::Arc(50, 60, 4.5f, 1.7f, 130, 230), Ink);
        else
            painter.Flat(Shape::Arc(50, 56.5f, 6, 2, seed % 2 ? 135 : 145, seed % 5 ? 225 : 200),
                         Darker(SkinOf(look), 0.6f));
        return;
    }
    // The box cuts the fierce mouth flat at y = 61.5; hurt gives an ellipse with a half width of
    // 4.5, the remaining moods one of 2.8.
    Shape open = mood == Fierce ? Shape::Ellipse(50, 62, 6, 7) & Shape::Box(40, 61.5f, 20, 10)
                                : Shape::Ellipse(50, 65, mood == Hurt ? 4.5f : 2.8f, 3.6f);
    painter.Flat(open, Color::Bytes(110, 36, 40));
    // Cut with the mouth, so that the tongue does not stick out of it.
    painter.Flat(open & Shape::Circle(50, 70, 4), Find("rose"));
}

void Eyes(Painter& painter, const Recipe& look, Faces::Mood mood) {
    using enum Faces::Mood;
    bool closed = look.Text("eyes") == "closed";
    // "closed" is no colour, so it must not reach Tint.
    Color color = closed ? Ink : look.Tint("eyes", Ink);
    // Hurt and Out replace eyes and brows altogether, hence the early returns.
    if (mood == Hurt) return painter.Flat(Both(Shape::Line({{35, 46.5f}, {43.5f, 51}, {35, 55}}, 2.6f)), color);
    if (mood == Out)
        return painter.Flat(
            Both(Shape::Line({{35.5f, 47}, {43.5f, 55}}, 2.6f) | Shape::Line({{43.5f, 47}, {35.5f, 55}}, 2.6f)), color);
    // Someone with closed eyes keeps them closed while calm; when fierce they open, in Ink.
    if (mood == Shut || (closed && mood == Calm)) {
        painter.Flat(Both(Shape::Arc(39.5f, 48, 5.5f, 2.4f, 110, 250)), color);
    } else {
        Shape eyes = Both(Shape::Ellipse(39.5f, 51, 4.6f, 6.2f));
        // Cuts the top of each eye along a slope towards the nose. The glint moves down to 51 for
        // this mood, as at 48.5 the right one would cross the cut.
        if (mood == Fierce) eyes = eyes - Shape::Polygon({{30, 43}, {50, 51}, {70, 43}, {50, 30}});
        painter.Flat(eyes, color);
        float glint = mood == Fierce ? 51 : 48.5f;
        // The glints are not mirrored: both sit 1.5 to the left of their eye's middle, as under
        // one light.
        painter.Flat(Shape::Circle(38, glint, 1.9f) | Shape::Circle(59, glint, 1.9f), Find("white"));
    }
    // Gives 0.2, -0.4 or -1: at -1 the brow runs from y = 40 at the outside to 42 near the nose.
    float tilt = static_cast<float>(Seed(look.Text("who")) % 3) * -0.6f + 0.2f;
    Shape brow = mood == Fierce ? Shape::Line({{33, 43}, {45, 47.5f}}, 2.6f)
                                : Shape::Line({{34, 41 + tilt}, {44, 41 - tilt}}, 2.2f);
    painter.Flat(Both(brow), Darker(look.Tint("tone", Find("brown")), 0.45f));
}

// Things worn on the head, which Head paints after the hair. Beard, glasses, scarf and lamp have
// no branch here, as each is painted at its own step in the order from back to front.
void Extras(Painter& painter, const std::string& with, const Color& cloth) {
    if (with == "hat") {
        painter.Add(Shape::Box(30, 2, 40, 26, 9), cloth);
        painter.Add(Shape::Ellipse(50, 29, 40, 7), cloth);
        painter.Flat(Shape::Box(30, 19, 40, 6), Find("gold"));
    }
    if (with == "helmet") {
        painter.Add(Shape::Ellipse(50, 32, 30, 25) & Shape::Box(0, 0, 100, 36), Find("grey"));
        painter.Add(Shape::Box(20, 32, 60, 7, 3), Find("silver"));
        painter.Add(Shape::Circle(50, 21, 7), Find("gold"));
    }
    if (with == "band") painter.Add(Shape::Ellipse(50, 43, 28, 30).Rim(30) & Shape::Box(20, 28, 60, 6), Find("red"), 1);
    if (with == "crown") painter.Thing("crown", 50, 10, 34, Find("gold"));
    if (with == "flower") painter.Thing("flower", 74, 24, 26, Find("rose"));
    if (with == "star") painter.Thing("star", 74, 24, 24, Find("gold"));
    if (with == "feather") painter.Thing("feather", 76, 18, 30, Find("gold"));
}

}

void Faces::Read(const TemplateLine& list) {
    for (const TemplateLine& line : list.children) {
        // A face that is already known keeps its values and gains only new keys, as insert does
        // not overwrite.
        Recipe& look = All()[line.name];
        for (const TemplateLine::Part& part : line.parts) {
            look.kind = part.kind;
            look.values.insert(part.values.begin(), part.values.end());
        }
    }
}

// Takes everything up to the end of the first run of digits: "hero00601s1" gives "hero00601". A
// name without digits, or with nothing behind them, comes back whole, as npos then reaches substr.
std::string Faces::BaseOf(const std::string& who) {
    return who.substr(0, who.find_first_not_of("0123456789", who.find_first_of("0123456789")));
}

Recipe Faces::Look(const std::string& who) {
    Recipe look = LookOf(who);
    // The seeds for smile and brows are taken from this value, so a look without it loses its
    // personal traits.
    look.values["who"] = who;
    return look;
}

Color Faces::Skin(const Recipe& look) { return SkinOf(look); }

Color Faces::Tone(const std::string& who) {
    Recipe look = LookOf(who);
    return look.Tint("cloth", look.Tint("tone", Find("brown")));
}

void Faces::Hair(Painter painter, const Recipe& look) {
    HairBehind(painter, look.Text("hair", "short"), look.Tint("tone", Find("brown")));
}

void Faces::Head(Painter painter, const Recipe& look) {
    Color tone = look.Tint("tone", Find("brown")), skin = SkinOf(look);
    std::string ears = look.Text("ears");
    // Human ears and those of muzzled faces go behind the head, which hides their inner ends;
    // fins, wings, leaves and horns lie on top.
    if (HasMuzzle(look) || ears.empty()) Ears(painter, ears, tone, skin);
    painter.Add(Shape::Ellipse(50, 49, HasMuzzle(look) ? 28 : 25, HasMuzzle(look) ? 28 : 26), skin);
    if (!HasMuzzle(look) && !ears.empty()) Ears(painter, ears, tone, skin);
    if (look.Text("with") == "beard")
        painter.Add(
            Shape::Polygon({{28, 60}, {40, 67}, {53, 60}, {66, 67}, {73, 60}, {68, 74}, {53, 85}, {35, 74}}).Grown(2),
            Lighter(tone, 0.55f), 1.5f);
    HairBefore(painter, look.Text("hair", "short"), tone);
    Extras(painter, look.Text("with"), look.Tint("cloth", Find("brown")));
}

void Faces::Expression(Painter painter, const Recipe& look, Mood mood) {
    // Blush only where no mouth is named, so grim, sad and grinning faces have none.
    if (look.Text("mouth").empty())
        painter.Flat(Both(Shape::Ellipse(34.5f, 59.5f, 4, 2.6f)), Color::Bytes(236, 110, 100, 90));
    Eyes(painter, look, mood);
    Mouth(painter, look, mood);
    if (look.Text("with") == "glasses")
        painter.Flat(Both(Shape::Circle(39.5f, 51, 10).Rim(2.2f)) | Shape::Line({{48, 50}, {52, 50}}, 2.2f),
                     Find("wood"));
}

void Faces::Bust(Drawing& drawing, const std::string& who, float x, float y, float size) {
    Recipe look = Look(who);
    if (look.kind != "face") return Puppet::Portrait(drawing, who, x, y, size);
    // Puts the field of 100 by 100 with its middle at (x, y): a size of 200 scales by 2.
    Painter painter(drawing, x - size / 2, y - size / 2, size / 100);
    Color cloth = look.Tint("cloth", Find("brown"));
    Hair(painter, look);
    // From back to front: the shoulders cover the hair that hangs behind, the neck covers the top
    // of the collar, and the head covers the top of the neck.
    painter.Add(Shape::Box(14, 80, 72, 40, 18), cloth);
    painter.Flat(Shape::Polygon({{40, 80}, {60, 80}, {50, 98}}), Lighter(cloth, 0.5f));
    painter.Add(Shape::Box(43, 68, 14, 16, 5), Darker(SkinOf(look), 0.12f), 1.5f);
    Head(painter, look);
    Expression(painter, look, Mood::Calm);
    if (look.Text("with") == "scarf") {
        painter.Add(Shape::Box(26, 73, 48, 13, 6), Find("red"));
        painter.Add(Shape::Box(60, 78, 11, 22, 4), Find("red"));
    }
    if (look.Text("with") == "lamp") painter.Thing("lamp", 84, 78, 34, Find("gold"));
}
