#pragma once

#include "tools/pack/Drawing.h"

#include <map>
#include <string>
#include <vector>

struct TemplateLine;

/// Small pictures of things, described by shapes in a square of 100 by 100: "content/art/symbols.art".
///
///     potion:
///         box: at=42,12 size=16x24 round=4 color=cream
///         circle: at=50,62 radius=30
///
/// Shapes are `box`, `circle`, `oval`, `poly`, `line`, `star` and `arc`. The colour is one of the palette,
/// "light" or "dark" for a tone of the symbol's own, or the own one. `turn` turns the shape about its middle,
/// `cut=yes` takes it out of the one before, `flip=yes` adds its mirror image.
class Symbols {
public:
    /// Throws `TemplateError` for a broken line.
    static void Read(const TemplateLine& list, const std::string& file);

    /// Around a middle, in the game's way: soft light from above and a dark rim.
    /// Throws `std::invalid_argument` when there is no such symbol.
    static void Draw(Drawing& drawing, const std::string& name, float x, float y, float size, const Color& color,
                     float rim = 5);
    /// Its outline, to fill it in another way.
    static Shape Outline(const std::string& name, float x, float y, float size);

private:
    struct Layer {
        Shape shape;
        std::string color;
        bool flat;
    };
    static std::map<std::string, std::vector<Layer>>& All();
    static const std::vector<Layer>& Find(const std::string& name);
    static Shape ReadShape(const TemplateLine& line, const std::string& file);
};
