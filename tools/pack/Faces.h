#pragma once

#include "tools/pack/Painter.h"
#include "tools/pack/Recipe.h"

#include <map>
#include <string>

struct TemplateLine;

/// What everybody in the game looks like: "content/art/faces.art" has a line for each.
///
///     hero00601: face hair=flame tone=orange skin=light cloth=red with=feather
///     hero00903: thing symbol=bell tone=teal eyes=50 limbs=wings
///     hero00902: beast tone=grey eyes=gold
///
/// `hair`: short, side, spiky, bob, long, tails, bun, curls, flame, hood, none. `ears`: bear, wolf, rabbit, fin, wing,
/// leaf, horns. `with`: hat, helmet, glasses, beard, scarf, band, crown, lamp, flower, star, feather. `arms`: sword,
/// swords, hammer, staff, bow, shield, flag, or any symbol, which is then held as a charm. `cape` is a colour. `mouth`:
/// grim, sad, grin. A thing has its `eyes` so far down its symbol, and `limbs`: fists, wings, tendrils or none. Who has
/// no line gets a face by the name.
class Faces {
public:
    static void Read(const TemplateLine& list);

    /// Head and shoulders, in a square of that size.
    static void Bust(Drawing& drawing, const std::string& who, float x, float y, float size);
    /// The colour that stands for somebody.
    static Color Tone(const std::string& who);

    /// Whose skin that is: "hero00601" for "hero00601s1".
    static std::string BaseOf(const std::string& who);
    /// Somebody's line, with the name under "who".
    static Recipe Look(const std::string& who);
    static Color Skin(const Recipe& look);

    // The layers of a face from back to front, in a square of 100 by 100.
    enum class Mood { Calm, Fierce, Shut, Hurt, Out };
    static void Hair(Painter painter, const Recipe& look);
    static void Head(Painter painter, const Recipe& look);
    static void Expression(Painter painter, const Recipe& look, Mood mood);
};
