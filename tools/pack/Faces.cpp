#include "tools/pack/Faces.h"

#include "engine/assets/TemplateText.h"
#include "tools/pack/Palette.h"
#include "tools/pack/Recipe.h"
#include "tools/pack/Symbols.h"

using namespace Palette;

namespace {
std::map<std::string, Recipe>& All() {
    static std::map<std::string, Recipe> all;
    return all;
}

/// A skin of somebody is named like "hero00601s1" or "hero00601j": the same face in other clothes.
Recipe LookOf(const std::string& who) {
    if (auto found = All().find(who); found != All().end()) return found->second;
    size_t digits = who.find_first_of("0123456789"), end = who.find_first_not_of("0123456789", digits);
    if (digits != std::string::npos && end != std::string::npos)
        if (auto found = All().find(who.substr(0, end)); found != All().end()) {
            Recipe look = found->second;
            const char* cloths[] = {"red", "blue", "green", "purple", "teal", "rose", "amber", "cream"};
            look.values["cloth"] = cloths[Seed(who) % std::size(cloths)];
            return look;
        }
    auto pick = [&, seed = Seed(who)](std::initializer_list<const char*> all) mutable {
        seed = seed * 1664525 + 1013904223;
        return std::string(all.begin()[(seed >> 16) % all.size()]);
    };
    return {"face",
            {{"hair", pick({"short", "side", "spiky", "bob", "long", "tails", "bun", "curls"})},
             {"tone", pick({"brown", "wood", "gold", "orange", "dark", "grey", "red", "blue"})},
             {"skin", pick({"light", "tan", "brown"})},
             {"cloth", pick({"red", "blue", "green", "purple", "teal", "brown"})}}};
}

/// Paints parts in a square of 100 by 100, each with a dark rim.
class Painter {
public:
    Painter(Drawing& drawing, float left, float top, float size)
        : drawing_(drawing), left_(left), top_(top), scale_(size / 100) {}

    void Add(const Shape& shape, const Color& color, float rim = 2) {
        Shape placed = shape.Scaled(scale_).Moved(left_, top_);
        if (rim > 0) drawing_.Fill(placed.Grown(std::max(1.0f, rim * scale_)), Darker(color, 0.74f));
        drawing_.Fill(placed, {Lighter(color, 0.14f), Darker(color, 0.1f)});
    }
    void Flat(const Shape& shape, const Color& color) { drawing_.Fill(shape.Scaled(scale_).Moved(left_, top_), color); }
    void Thing(const std::string& symbol, float x, float y, float size, const Color& color) {
        Symbols::Draw(drawing_, symbol, left_ + x * scale_, top_ + y * scale_, size * scale_, color);
    }

private:
    Drawing& drawing_;
    float left_, top_, scale_;
};

Shape Both(const Shape& left) {
    Shape right([distance = left.distance](float x, float y) { return distance(100 - x, y); }, 100 - left.right,
                left.top, 100 - left.left, left.bottom);
    return left | right;
}

Color Skin(const Recipe& look) {
    static const std::map<std::string, Color> skins{
        {"light", Color::Bytes(250, 214, 178)}, {"tan", Color::Bytes(226, 172, 128)},
        {"brown", Color::Bytes(164, 108, 76)},  {"pale", Color::Bytes(226, 218, 232)},
        {"green", Color::Bytes(150, 182, 120)}, {"blue", Color::Bytes(138, 184, 208)},
        {"ember", Color::Bytes(240, 158, 108)}, {"shadow", Color::Bytes(122, 106, 148)}};
    std::string name = look.Text("skin", "light");
    auto known = skins.find(name);
    return known == skins.end() ? Find(name) : known->second;
}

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

void Ears(Painter& painter, const std::string& ears, const Color& tone, const Color& skin) {
    Color inner = Lighter(skin, 0.2f);
    if (ears.empty()) painter.Add(Both(Shape::Ellipse(24.5f, 50, 5, 7)), skin);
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

void Features(Painter& painter, const Recipe& look, const Color& skin, const Color& tone, uint32_t seed) {
    Color ink = Color::Bytes(52, 32, 34);
    bool closed = look.Text("eyes") == "closed";
    if (closed) painter.Flat(Both(Shape::Arc(39.5f, 47, 5.5f, 2.4f, 110, 250)), ink);
    else {
        painter.Flat(Both(Shape::Ellipse(39.5f, 51, 4.6f, 6.2f)), look.Tint("eyes", ink));
        painter.Flat(Shape::Circle(38, 48.5f, 1.9f) | Shape::Circle(59, 48.5f, 1.9f), Find("white"));
    }
    float tilt = static_cast<float>(seed % 3) - 1;
    painter.Flat(Both(Shape::Line({{34, 41 + tilt}, {44, 41 - tilt}}, 2.2f)), Darker(tone, 0.45f));
    painter.Flat(Both(Shape::Ellipse(33, 59, 4.5f, 2.8f)), Color::Bytes(236, 110, 100, 90));
    if (look.Text("ears") == "bear" || look.Text("ears") == "wolf" || look.Text("ears") == "rabbit") {
        painter.Flat(Shape::Ellipse(50, 62, 10, 7.5f), Lighter(skin, 0.55f));
        painter.Flat(Shape::Ellipse(50, 58.5f, 4, 2.8f), ink);
        painter.Flat(Shape::Arc(50, 60, 4.5f, 1.7f, 130, 230), ink);
    } else painter.Flat(Shape::Arc(50, 56.5f, 6, 2, seed % 2 ? 135 : 145, seed % 5 ? 225 : 200), Darker(skin, 0.6f));
}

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
    if (with == "glasses") {
        painter.Flat(Both(Shape::Circle(39.5f, 51, 10).Rim(2.2f)), Find("wood"));
        painter.Flat(Shape::Line({{48, 50}, {52, 50}}, 2.2f), Find("wood"));
    }
    if (with == "scarf") {
        painter.Add(Shape::Box(26, 73, 48, 13, 6), Find("red"));
        painter.Add(Shape::Box(60, 78, 11, 22, 4), Find("red"));
    }
    if (with == "band") painter.Add(Shape::Ellipse(50, 43, 28, 30).Rim(30) & Shape::Box(20, 28, 60, 6), Find("red"), 1);
    if (with == "crown") painter.Thing("crown", 50, 10, 34, Find("gold"));
    if (with == "flower") painter.Thing("flower", 74, 24, 26, Find("rose"));
    if (with == "star") painter.Thing("star", 74, 24, 24, Find("gold"));
    if (with == "lamp") painter.Thing("lamp", 84, 78, 34, Find("gold"));
    if (with == "feather") painter.Thing("feather", 76, 18, 30, Find("gold"));
}

void Thing(Painter& painter, const Recipe& look, uint32_t seed) {
    painter.Thing(look.Text("symbol", "stone"), 50, 52, 84, look.Tint("tone", Find("grey")));
    float y = static_cast<float>(look.Number("eyes", 52));
    painter.Flat(Both(Shape::Ellipse(39, y, 8, 9)), Find("night"));
    painter.Flat(Both(Shape::Ellipse(39.5f, y + 1, 4.5f, 5.5f)), seed % 2 ? Find("gold") : Lighter(Find("teal"), 0.5f));
}
}

void Faces::Read(const TemplateLine& list) {
    for (const TemplateLine& line : list.children) {
        Recipe& look = All()[line.name];
        for (const TemplateLine::Part& part : line.parts) {
            look.kind = part.kind;
            look.values.insert(part.values.begin(), part.values.end());
        }
    }
}

Color Faces::Tone(const std::string& who) {
    Recipe look = LookOf(who);
    return look.Tint("cloth", look.Tint("tone", Find("brown")));
}

void Faces::Bust(Drawing& drawing, const std::string& who, float x, float y, float size) {
    Painter painter(drawing, x - size / 2, y - size / 2, size);
    Recipe look = LookOf(who);
    uint32_t seed = Seed(who);
    if (look.kind == "thing") return Thing(painter, look, seed);
    Color tone = look.Tint("tone", Find("brown")), cloth = look.Tint("cloth", Find("brown")), skin = Skin(look);
    std::string hair = look.Text("hair", "short"), ears = look.Text("ears");

    HairBehind(painter, hair, tone);
    painter.Add(Shape::Box(14, 80, 72, 40, 18), cloth);
    painter.Flat(Shape::Polygon({{40, 80}, {60, 80}, {50, 98}}), Lighter(cloth, 0.5f));
    painter.Add(Shape::Box(43, 68, 14, 16, 5), Darker(skin, 0.12f), 1.5f);
    if (ears == "bear" || ears == "wolf" || ears == "rabbit") Ears(painter, ears, tone, skin);
    painter.Add(Shape::Ellipse(50, 49, 25, 26), skin);
    if (ears != "bear" && ears != "wolf" && ears != "rabbit") Ears(painter, ears, tone, skin);
    if (look.Text("with") == "beard")
        painter.Add(
            Shape::Polygon({{27, 54}, {36, 60}, {50, 56}, {64, 60}, {73, 54}, {68, 76}, {50, 90}, {32, 76}}).Grown(2),
            Lighter(tone, 0.15f), 1.5f);
    Features(painter, look, skin, tone, seed);
    HairBefore(painter, hair, tone);
    Extras(painter, look.Text("with"), cloth);
}

void Faces::Figure(Drawing& drawing, const std::string& who, float x, float y, float height) {
    Recipe look = LookOf(who);
    float top = y - height / 2;
    Painter body(drawing, x - height / 4, top + height / 2, height / 2);
    Color cloth = look.Tint("cloth", Find("brown"));
    if (look.kind == "thing") {
        Painter painter(drawing, x - height / 4, top + height * 0.4f, height / 2);
        return Thing(painter, look, Seed(who));
    }
    Color skin = Skin(look);
    body.Add(Both(Shape::Box(32, 58, 15, 32, 5)), Darker(cloth, 0.45f));
    body.Add(Both(Shape::Box(27, 84, 21, 13, 6)), Find("wood"));
    body.Add(Both(Shape::Line({{26, 12}, {14, 44}}, 13)), cloth);
    body.Add(Both(Shape::Circle(13, 49, 7)), skin);
    body.Add(Shape::Polygon({{28, 0}, {72, 0}, {78, 70}, {22, 70}}).Grown(3), cloth);
    body.Add(Shape::Box(25, 36, 50, 8, 3), Find("wood"), 1.5f);
    body.Add(Shape::Box(44, 34, 12, 12, 3), Find("gold"), 1.5f);
    if (std::string arms = look.Text("arms"); !arms.empty())
        body.Thing(arms, 88, 34, 62, look.Tint("steel", Find("gold")));
    Bust(drawing, who, x, top + height * 0.27f, height * 0.5f);
}
