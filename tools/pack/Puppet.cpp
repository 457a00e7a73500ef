/*
 * Turns skeleton files and the lines of the faces into sheets, templates and standing figures.
 * `ReadSkeleton` reduces an engine figure to a plain `Skeleton` and stores it under its file's
 * name; the painting methods look it up there. `Paint` then finds the function for each piece by
 * the kind of the look. The store has no lock, so the skeletons must be read before painting
 * starts on other threads.
 */
#include "tools/pack/Puppet.h"

#include "engine/assets/TemplateText.h"
#include "engine/figure/FigureData.h"
#include "tools/pack/EffectPieces.h"
#include "tools/pack/Faces.h"
#include "tools/pack/HeroPieces.h"
#include "tools/pack/MonsterPieces.h"

#include <cmath>
#include <numbers>
#include <sstream>
#include <stdexcept>

namespace {
/// Pixels for a unit on the two sheets of a figure.
constexpr float SmallScale = 1.1f, LargeScale = 2.6f;

/// What painters need of a skeleton. They work on several threads, where the engine's objects may not go.
struct Skeleton {
    struct Shown {
        std::string piece;
        Vector2 at;
        float degrees;
    };
    std::vector<FigureData::Piece> pieces;
    Vector2 sheetSize;
    std::vector<Shown> atRest;  // from back to front
};

// Made on the first call. References into a map survive the adding of other names, but reading the
// same name again overwrites the skeleton in place.
std::map<std::string, Skeleton>& Skeletons() {
    static std::map<std::string, Skeleton> all;
    return all;
}

const Skeleton& SkeletonNamed(const std::string& name) {
    auto found = Skeletons().find(name);
    if (found == Skeletons().end()) throw std::invalid_argument("there is no figure \"figures/" + name + "\"");
    return found->second;
}

std::string SkeletonOf(const Recipe& look) {
    return look.kind == "thing" ? "creature" : look.kind == "beast" ? "beast" : "hero";
}

void Paint(Painter painter, const std::string& piece, const Recipe& look) {
    const Pieces::Set& own = look.kind == "thing"   ? Pieces::OfCreature()
                             : look.kind == "beast" ? Pieces::OfBeast()
                                                    : Pieces::OfHero();
    // The look's own set comes first, so its piece wins over an effect of the same name.
    for (const Pieces::Set* set : {&own, &Pieces::OfEffect()})
        if (auto found = set->find(piece); found != set->end()) return found->second(painter, look);
    throw std::invalid_argument("nobody paints the piece \"" + piece + "\"");
}

void PaintAtRest(const Painter& painter, const Recipe& look) {
    for (const Skeleton::Shown& shown : SkeletonNamed(SkeletonOf(look)).atRest)
        Paint(painter.Inner(shown.at.x, -shown.at.y, 1, -shown.degrees), shown.piece, look);
}

Drawing PaintSheet(const Skeleton& skeleton, const Recipe& look, float scale) {
    auto pixels = [](float length) { return static_cast<int>(std::lround(length)); };
    Drawing sheet(pixels(skeleton.sheetSize.x * scale), pixels(skeleton.sheetSize.y * scale));
    for (const FigureData::Piece& piece : skeleton.pieces) {
        // On a drawing of its own, so that nothing spills over to a neighbour.
        Drawing own(pixels(piece.size.x * scale), pixels(piece.size.y * scale));
        // The cell's middle lies `offset` away from the bone, with y pointing up. For a piece of
        // 100 x 80 with offset (10, 5) at scale 2, the bone falls on (80, 90), left of and below
        // the middle at (100, 80).
        Vector2 bone = Vector2{piece.size.x / 2 - piece.offset.x, piece.size.y / 2 + piece.offset.y} * scale;
        Paint(Painter(own, bone.x, bone.y, scale), piece.name, look);
        sheet.Add(own, pixels(piece.corner.x * scale), pixels(piece.corner.y * scale));
    }
    return sheet;
}
}

std::string Puppet::ReadSkeleton(const std::string& text, const std::string& file) {
    Ref<FigureData> data = FigureData::Read(text, file);
    Skeleton skeleton{data->pieces, data->sheetSize, {}};
    std::vector<bool> hidden;
    // A bone is hidden by its own alpha or with its parent. This needs parents to stand before
    // their children in `bones`, as the parent's answer is looked up in what is already filled.
    for (const FigureData::Bone& bone : data->bones)
        hidden.push_back(bone.alpha == 0 || (bone.parent >= 0 && hidden[static_cast<size_t>(bone.parent)]));
    // Following the draw order lets `PaintAtRest` paint over what lies further back. The pieces
    // come from the first skin, so there must be one.
    for (size_t bone : data->drawOrder) {
        const std::string& piece = data->skins.front().parts[bone].shows;
        const Transform& rest = data->bones[bone].rest;
        if (piece.empty() || hidden[bone]) continue;
        skeleton.atRest.push_back(
            {piece, {rest.x, rest.y}, std::atan2(rest.b, rest.a) * 180 / std::numbers::pi_v<float>});
    }

    // The state is written before the skeleton is moved into the store, which leaves nothing to
    // read here.
    std::ostringstream state;
    for (const auto& [name, corner, size, offset] : skeleton.pieces)
        state << name << size.x << ' ' << size.y << ' ' << offset.x << ' ' << offset.y;
    for (const auto& [piece, at, degrees] : skeleton.atRest) state << piece << at.x << ' ' << at.y << ' ' << degrees;
    // Without a slash `rfind` gives `npos`, and adding 1 wraps it to 0, the start of the name.
    // "figures/hero.figure" is stored as "hero".
    size_t name = file.rfind('/') + 1;
    Skeletons()[file.substr(name, file.rfind('.') - name)] = std::move(skeleton);
    return state.str();
}

std::string Puppet::Manner(const Recipe& look) {
    if (look.kind == "thing") return look.Text("limbs", "fists") == "fists" ? "" : "fly";
    static const std::map<std::string, std::string> byArms{{"sword", ""},  {"swords", ""},     {"hammer", ""},
                                                           {"bow", "bow"}, {"shield", "bash"}, {"", "bash"}};
    // No arms at all give "bash" through the empty key; arms that the table does not list give
    // "cast".
    auto known = byArms.find(look.Text("arms"));
    return known == byArms.end() ? "cast" : known->second;
}

std::vector<Puppet::File> Puppet::Files(const std::string& who) {
    Recipe look = Faces::Look(who);
    auto text = [](std::string line) { return [line] { return line + "\n"; }; };
    // The functions keep copies of the look and the scale, as they may run after `Files` has
    // returned. The skeleton is looked up only then, so it has to be known by that time, not
    // earlier.
    auto sheet = [look](float scale) {
        return [look, scale] { return PaintSheet(SkeletonNamed(SkeletonOf(look)), look, scale).Png(); };
    };
    std::string own = "Heros/" + who + "/" + who;
    return {{"Heros/Figure(" + who + ").ui", text(who + ": HeroFigure who=" + who)},
            {"SpineHerosBig/" + who + ".ui", text(who + ": LargeFigure who=" + who)},
            {own + "_ske.figure", text(who + ": like=figures/" + SkeletonOf(look) + " manner=" + Manner(look))},
            {own + "_tex.png", sheet(SmallScale)},
            {own + "_large.png", sheet(LargeScale)}};
}

Art Puppet::Sheet(const Recipe& recipe) {
    // Without `who` the look has no kind, so `Paint` tries the hero's pieces and then the effects.
    Recipe look = recipe.Text("who").empty() ? Recipe() : Faces::Look(recipe.Text("who"));
    return Art(PaintSheet(SkeletonNamed(recipe.Text("of")), look, static_cast<float>(recipe.Number("scale", 1))));
}

void Puppet::Standing(Drawing& drawing, const std::string& who, float x, float y, float width) {
    Recipe look = Faces::Look(who);
    // Units across the room; a width of 392 for 196 units gives scale 2.
    float room = look.kind == "beast" ? 244 : 196;
    PaintAtRest(Painter(drawing, x, y, width / room).Inner(look.kind == "face" ? -10 : 0, 0, 1), look);
}

void Puppet::Portrait(Drawing& drawing, const std::string& who, float x, float y, float size) {
    Recipe look = Faces::Look(who);
    Vector2 middle = look.kind == "beast" ? Vector2{42, 100} : Vector2{0, 84};
    // Moves the feet so that `middle` falls on the given pixel. At size 292 the scale is 2, and
    // the feet of anything but a beast lie 168 pixels below it.
    PaintAtRest(Painter(drawing, x, y, size / 146).Inner(-middle.x, middle.y, 1), look);
}
