#include "tools/pack/Artist.h"

#include "engine/base/Text.h"
#include "tools/pack/Palette.h"

#include <functional>
#include <stdexcept>

namespace {
Art Plate(const Recipe& recipe) {
    auto [width, height] = recipe.Size("size", {80, 80});
    Drawing drawing(static_cast<int>(width), static_cast<int>(height));
    Color color = recipe.Tint("color", Palette::Of(recipe.Text("text")));
    Shape plate = Shape::Box(1, 1, width - 2, height - 2, 10);
    drawing.Fill(plate, {Palette::Lighter(color, 0.25f), Palette::Darker(color, 0.15f)});
    drawing.Fill(plate.Rim(2.5f), Palette::Darker(color, 0.5f));
    drawing.Text(recipe.Text("text"), width / 2, height / 2, static_cast<int>(height * 0.4f), Palette::Find("white"),
                 Palette::Darker(color, 0.6f), 2, width - 12);
    return Art(std::move(drawing), 12);
}

const std::map<std::string, std::function<Art(const Recipe&)>> kinds{
    {"plate", Plate},
};
}

Art Artist::Draw(const Recipe& recipe) {
    auto kind = kinds.find(recipe.kind);
    if (kind == kinds.end()) throw std::invalid_argument("there is no kind of picture \"" + recipe.kind + "\"");
    return kind->second(recipe);
}

Recipe Artist::Guess(const std::string& path) {
    std::string name = path.substr(path.rfind('/') + 1);
    size_t word = name.find_last_of("_-. ");
    return {"plate", {{"text", Text::Sub(name.substr(word + 1), 0, 2)}}};
}
