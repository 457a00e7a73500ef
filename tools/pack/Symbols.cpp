/*
 * Reads symbols from lists of shapes into one store that lasts as long as the program, and paints
 * them at a given place, size and colour. `Read` makes a layer of a line through `ReadShape`, or
 * carves the line out of the layer before it. `Draw` and `Outline` look the layers up by name, so
 * a symbol has to be read before it is drawn. Both scale the square of 100 to the wanted size and
 * move it so that its middle lies at the given point.
 */
#include "tools/pack/Symbols.h"

#include "engine/assets/TemplateText.h"
#include "engine/base/Number.h"
#include "engine/base/Text.h"
#include "tools/pack/Palette.h"

#include <stdexcept>

namespace {
[[noreturn]] void Fail(const std::string& file, int line, const std::string& what) {
    throw TemplateError(file + ", line " + std::to_string(line) + ": " + what);
}
}

std::map<std::string, std::vector<Symbols::Layer>>& Symbols::All() {
    static std::map<std::string, std::vector<Layer>> all;
    return all;
}

const std::vector<Symbols::Layer>& Symbols::Find(const std::string& name) {
    auto found = All().find(name);
    if (found == All().end()) throw std::invalid_argument("there is no symbol \"" + name + "\"");
    return found->second;
}

Shape Symbols::ReadShape(const TemplateLine& line, const std::string& file) {
    std::map<std::string, std::string> values;
    // `insert` keeps what is there already, so of a key that stands in two parts the first value
    // counts.
    for (const TemplateLine::Part& part : line.parts) values.insert(part.values.begin(), part.values.end());
    // "16x24" and "16,24" read alike. A count of 0 asks for pairs: "10,20,30" is refused, since
    // its second point has no y.
    auto numbers = [&](const std::string& key, size_t count) {
        std::vector<float> read;
        for (const std::string& word : Text::Split(Text::Replace(values[key], "x", ","), ",")) {
            double number = 0;
            if (!Number::TryDouble(word, number)) Fail(file, line.number, key + ": \"" + word + "\" is no number");
            read.push_back(static_cast<float>(number));
        }
        if (read.size() < count || (count == 0 && read.size() % 2 != 0))
            Fail(file, line.number, line.name + " needs more numbers in " + key);
        return read;
    };
    auto number = [&](const std::string& key, float otherwise) {
        return values.contains(key) ? numbers(key, 1)[0] : otherwise;
    };
    auto points = [&] {
        std::vector<float> read = numbers("at", 0);
        std::vector<Vector2> all;
        for (size_t i = 0; i + 1 < read.size(); i += 2) all.push_back({read[i], read[i + 1]});
        return all;
    };
    auto shape = [&]() -> Shape {
        if (line.name == "poly") return Shape::Polygon(points()).Grown(number("round", 0));
        if (line.name == "line") return Shape::Line(points(), number("width", 8));
        // `poly` and `line` took `at` as a list of points; for the shapes below its first two
        // numbers are one point.
        std::vector<float> at = numbers("at", 2);
        if (line.name == "circle") return Shape::Circle(at[0], at[1], number("radius", 20));
        if (line.name == "arc")
            return Shape::Arc(at[0], at[1], number("radius", 20), number("width", 8), number("from", 0),
                              number("to", 360));
        if (line.name == "star")
            return Shape::Star(at[0], at[1], number("radius", 40), number("inner", 20),
                               static_cast<int>(number("points", 5)))
                .Grown(number("round", 0));
        std::vector<float> size = numbers("size", 2);
        if (line.name == "box") return Shape::Box(at[0], at[1], size[0], size[1], number("round", 0));
        if (line.name == "oval") return Shape::Ellipse(at[0], at[1], size[0] / 2, size[1] / 2);
        Fail(file, line.number, "there is no shape " + line.name);
    }();
    // Turning comes before mirroring, so the mirror image leans the other way. After `flip` the
    // middle would be that of both halves together.
    if (values.contains("turn"))
        shape = shape.Turned(number("turn", 0), (shape.left + shape.right) / 2, (shape.top + shape.bottom) / 2);
    if (values["flip"] == "yes") {
        // The mirror stands at x = 50 and the bounds change sides: a shape from 20 to 44 gets its
        // image from 56 to 80. The distance function is captured as a copy, because `shape` itself
        // is replaced below.
        Shape mirrored([distance = shape.distance](float x, float y) { return distance(100 - x, y); },
                       100 - shape.right, shape.top, 100 - shape.left, shape.bottom);
        shape = shape | mirrored;
    }
    return shape;
}

void Symbols::Read(const TemplateLine& list, const std::string& file) {
    for (const TemplateLine& symbol : list.children) {
        std::vector<Layer>& layers = All()[symbol.name];
        // A symbol that is read again replaces the former one instead of adding to it.
        layers.clear();
        for (const TemplateLine& line : symbol.children) {
            Shape shape = ReadShape(line, file);
            std::map<std::string, std::string> values;
            for (const TemplateLine::Part& part : line.parts) values.insert(part.values.begin(), part.values.end());
            if (values["cut"] == "yes") {
                if (layers.empty()) Fail(file, line.number, "there is nothing to cut");
                // A cut touches the last layer alone and adds none, so its own `color` and `flat`
                // have no effect.
                layers.back().shape = layers.back().shape - shape;
                continue;
            }
            std::string color = values["color"];
            // No colour, "light" and "dark" depend on the colour given to `Draw`, so they are kept
            // as words and not looked up in the palette.
            if (!color.empty() && color != "light" && color != "dark") Palette::Find(color);
            layers.push_back({shape, color, values["flat"] == "yes"});
        }
        // `Outline` takes the first layer without asking whether there is one.
        if (layers.empty()) Fail(file, symbol.number, symbol.name + " has no shapes");
    }
}

Shape Symbols::Outline(const std::string& name, float x, float y, float size) {
    const std::vector<Layer>& layers = Find(name);
    Shape all = layers[0].shape;
    // Flat layers add nothing to the outline, except the first, which is its start.
    for (size_t i = 1; i < layers.size(); ++i)
        if (!layers[i].flat) all = all | layers[i].shape;
    // With size 50 and x 200, the square's 0 to 100 becomes 0 to 50 and then 175 to 225.
    return all.Scaled(size / 100).Moved(x - size / 2, y - size / 2);
}

void Symbols::Draw(Drawing& drawing, const std::string& name, float x, float y, float size, const Color& color,
                   float rim) {
    float scale = size / 100;
    // The rim is the grown outline, painted first so that the layers cover all but its edge. It
    // shrinks with the symbol down to 1.3: a rim of 5 gives 2 at size 40, but 1.3 instead of 1 at
    // size 20.
    if (rim > 0)
        drawing.Fill(Outline(name, x, y, size).Grown(std::max(1.3f, rim * scale)), Palette::Darker(color, 0.72f));
    for (const Layer& layer : Find(name)) {
        Color tone = layer.color.empty()      ? color
                     : layer.color == "light" ? Palette::Lighter(color, 0.45f)
                     : layer.color == "dark"  ? Palette::Darker(color, 0.35f)
                                              : Palette::Find(layer.color);
        Shape shape = layer.shape.Scaled(scale).Moved(x - size / 2, y - size / 2);
        if (layer.flat) drawing.Fill(shape, tone);
        else drawing.Fill(shape, {Palette::Lighter(tone, 0.22f), Palette::Darker(tone, 0.14f)});
    }
}
