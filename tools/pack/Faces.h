#pragma once

#include "tools/pack/Drawing.h"

#include <map>
#include <string>

struct TemplateLine;

/// What everybody in the game looks like: "content/art/faces.art" has a line for each.
///
///     hero00601: face hair=flame tone=orange skin=light cloth=red with=feather
///     hero00903: thing symbol=bell tone=teal
///
/// `hair`: short, side, spiky, bob, long, tails, bun, curls, flame, hood, none. `ears`: bear, wolf, rabbit, fin, wing,
/// leaf, horns. `with`: hat, helmet, glasses, beard, scarf, band, crown. Who has no line gets a face by the name.
class Faces {
public:
    static void Read(const TemplateLine& list);

    /// Head and shoulders, in a square of that size.
    static void Bust(Drawing& drawing, const std::string& who, float x, float y, float size);
    /// From head to foot, in a rectangle that is half as wide as high.
    static void Figure(Drawing& drawing, const std::string& who, float x, float y, float height);
    /// The colour that stands for somebody.
    static Color Tone(const std::string& who);
};
