#pragma once

#include "engine/base/Geometry.h"
#include "tools/pack/Drawing.h"

#include <algorithm>
#include <map>
#include <string>

/// How a picture looks, as an art list says it: "button color=green size=200x80".
class Recipe {
public:
    Recipe() = default;
    Recipe(std::string kind, std::map<std::string, std::string> values)
        : kind(std::move(kind)), values(std::move(values)) {}

    std::string Text(const std::string& key, const std::string& otherwise = "") const;
    int Number(const std::string& key, int otherwise) const;
    Vector2 Size(const std::string& key, Vector2 otherwise) const;
    /// A name of the palette or "RRGGBB".
    Color Tint(const std::string& key, const Color& otherwise) const;

    /// The same for two recipes that make the same picture.
    std::string Written() const;

    std::string kind;
    std::map<std::string, std::string> values;
};

/// A drawn picture, with the border that a sliced sprite does not stretch.
struct Art {
    Drawing drawing;
    int left = 0, top = 0, right = 0, bottom = 0;

    explicit Art(Drawing drawn, int border = 0) : drawing(std::move(drawn)) {
        // Something is left to stretch between the borders.
        left = right = std::min(border, (drawing.Width() - 1) / 2);
        top = bottom = std::min(border, (drawing.Height() - 1) / 2);
    }
};
