/*
 * Turns the text of a ".figure" file into a `FigureData`. A `Reader` goes through the parsed lines
 * in a fixed order: bones, their parts, the places of the pieces, the drawing order, and last the
 * skins and animations, because later steps look up what earlier ones stored. The index of a bone
 * ties the lists together: parts, motions and the drawing order all refer to bones by it. A file
 * that is like another figure skips these steps and copies that figure's finished lists. Broken
 * input ends the reading with a `TemplateError`, which the loader set up by `Start` turns into a
 * log line and a null result.
 */
#include "engine/figure/FigureData.h"

#include "engine/assets/Resources.h"
#include "engine/assets/TemplateText.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Text.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <numbers>
#include <numeric>

namespace {
// Good for one file. A failure throws in the middle of the work and leaves the data half filled,
// so the caller has to drop it.
class Reader {
public:
    Reader(FigureData& data, const std::string& path) : data_(data), path_(path) {}

    // The values of the first line come before all children, as `ReadCurve` needs to know whether
    // the figure is smooth. Bones are read wherever their section stands in the file, so skins and
    // animations may be written above them.
    void Read(const TemplateLine& root) {
        std::string like, manner;
        EachValue(root, [&](const std::string& key, const std::string& value) {
            if (key == "like") like = value;
            else if (key == "manner") manner = value;
            else if (key == "smooth") smooth_ = value == "yes";
            else if (key == "blend") data_.blend = Numbers(root, value, ",", 1)[0];
            else Fail(root, "a figure has no " + key);
        });
        if (!like.empty()) return TakeOver(root, like, manner);
        for (const TemplateLine& child : root.children)
            if (child.name == "bones")
                for (const TemplateLine& bone : child.children) ReadBone(bone, -1);
        for (const TemplateLine* line : boneLines_)  // now, as a part may name a bone that comes after it
            data_.skins.front().parts.push_back(ReadPart(*line, BoneKeys::Skip));
        // Has to come before the skins: each starts as a copy of the first skin and takes the
        // areas worked out here with it.
        LayOutPieces();
        SortBones();
        for (const TemplateLine& child : root.children) {
            // Any section that is not called "bones" or "skins" counts as an animation of that
            // name.
            if (child.name == "skins")
                for (const TemplateLine& skin : child.children) ReadSkin(skin);
            else if (child.name != "bones") ReadAnimation(child);
        }
    }

private:
    [[noreturn]] void Fail(const TemplateLine& line, const std::string& what) const {
        throw TemplateError(path_ + ", line " + std::to_string(line.number) + ": " + what);
    }

    // Takes each animation without a slash in its name, or its special form if there is one. With
    // the manner "bow", "Attack01" gets the content of "Attack01/bow", while an "Idle" without
    // such a form stays as it is.
    void TakeOver(const TemplateLine& root, const std::string& like, const std::string& manner) {
        Ref<FigureData> other = Cast<FigureData>(Resources::Find(like));
        if (!other) Fail(root, "there is no figure " + like);
        if (!root.children.empty()) Fail(root, "a figure that is like another has no lines of its own");
        data_.bones = other->bones;
        data_.skins = other->skins;
        data_.drawOrder = other->drawOrder;
        data_.blend = other->blend;
        for (const FigureData::Animation& usual : other->animations) {
            // A special form is no animation of its own here; it only gets in through its usual
            // one.
            if (usual.name.find('/') != std::string::npos) continue;
            const FigureData::Animation* special = other->Find(usual.name + "/" + manner);
            data_.animations.push_back(special ? *special : usual);
            // The copy may be the special form, so it gets the usual names back and is found under
            // the same ones as in the other figure.
            data_.animations.back().name = usual.name;
            data_.animations.back().also = usual.also;
        }
    }

    /// Shelf packing, the tallest first.
    void LayOutPieces() {
        std::vector<FigureData::Piece>& pieces = data_.pieces;
        std::vector<FigureData::Part>& parts = data_.skins.front().parts;
        auto find = [&](const std::string& name) { return std::ranges::find(pieces, name, &FigureData::Piece::name); };
        // The first bone that shows a piece settles its size and offset; later ones of the same
        // name add nothing.
        for (const FigureData::Part& part : parts)
            if (!part.shows.empty() && find(part.shows) == pieces.end())
                pieces.push_back({part.shows, {}, part.size, part.offset});
        // With falling heights the first piece of a shelf is its tallest, so little room is lost
        // above the next shelf. Equal heights keep the order of the file.
        std::ranges::stable_sort(pieces, std::greater(), [](const FigureData::Piece& piece) { return piece.size.y; });

        Vector2& sheet = data_.sheetSize;
        Vector2 next{PieceGap, PieceGap};
        for (FigureData::Piece& piece : pieces) {
            // Pieces of 200x100 and 250x80: the first lies at 2,2 and moves `next.x` to 204. As
            // 204 + 250 is more than 420, the second starts a shelf at 2,104, and the sheet ends
            // up 254 by 186. The check against `PieceGap` lets a piece wider than a shelf stay on
            // an empty one instead of opening another.
            if (next.x > PieceGap && next.x + piece.size.x > ShelfWidth) next = {PieceGap, sheet.y};
            piece.corner = next;
            next.x += piece.size.x + PieceGap;
            sheet = {std::max(sheet.x, next.x), std::max(sheet.y, next.y + piece.size.y + PieceGap)};
        }
        // A second pass, because the areas are fractions of the sheet and its size is only known
        // once the last piece lies.
        for (FigureData::Part& part : parts) {
            if (part.shows.empty()) continue;
            // There is always a match: the first loop added every name that is shown.
            const FigureData::Piece& piece = *find(part.shows);
            part.area = {piece.corner.x / sheet.x, piece.corner.y / sheet.y, piece.size.x / sheet.x,
                         piece.size.y / sheet.y};
            // A bone with a size of its own keeps it and its offset, and so can show a shared
            // piece larger or smaller. The others take both from the piece.
            if (part.size.x > 0) continue;
            part.size = piece.size;
            part.offset = piece.offset;
        }
    }

    // Leaves `bones` alone, since parents and parts count on its order, and sorts indices instead.
    // Layers 1, 0, 1 give the order 1, 0, 2: the stable sort keeps equal layers as they were
    // written.
    void SortBones() {
        data_.drawOrder.resize(data_.bones.size());
        std::iota(data_.drawOrder.begin(), data_.drawOrder.end(), size_t{0});
        std::ranges::stable_sort(data_.drawOrder, {}, [&](size_t bone) { return data_.bones[bone].layer; });
    }

    // Returns exactly `count` numbers or throws, so callers may index the result without a check.
    std::vector<float> Numbers(const TemplateLine& line, std::string_view text, std::string_view separator,
                               size_t count) const {
        std::vector<float> numbers;
        numbers.reserve(count);
        bool areNumbers = true;
        for (std::string_view word : Text::SplitViews(text, separator)) {
            double number = 0;
            areNumbers = areNumbers && Number::TryDouble(word, number);
            numbers.push_back(static_cast<float>(number));
        }
        if (!areNumbers || numbers.size() != count)
            Fail(line, "\"" + std::string(text) + "\" is not " + std::to_string(count) + " numbers");
        return numbers;
    }

    // Hands over the pairs in the order in which they are written. A key given twice therefore
    // reaches `take` twice, and where it is simply assigned the last one wins.
    template <class F>
    void EachValue(const TemplateLine& line, F take) const {
        for (const TemplateLine::Part& part : line.parts) {
            if (!part.kind.empty()) Fail(line, "there is no " + part.kind + " in a figure");
            for (const auto& [key, value] : part.values) take(key, value);
        }
    }

    Vector2 Pair(const TemplateLine& line, const std::string& text, std::string_view separator) const {
        std::vector<float> numbers = Numbers(line, text, separator, 2);
        return {numbers[0], numbers[1]};
    }

    int KnownBone(const TemplateLine& line, const std::string& name) const {
        int bone = data_.FindBone(name);
        if (bone < 0) Fail(line, "there is no bone " + name);
        return bone;
    }

    // Stores the bone before its children, so a parent has the lower index and its `rest` is ready
    // when a child multiplies by it. A body at 0,60 with a head at 0,40, neither turned nor
    // scaled, puts the head's `rest` at 0,100. Unknown keys pass here and are caught when
    // `ReadPart` goes over the same line.
    void ReadBone(const TemplateLine& line, int parent) {
        FigureData::Bone bone;
        bone.name = line.name;
        bone.parent = parent;
        EachValue(line, [&](const std::string& key, const std::string& value) {
            if (key == "at") bone.at = Pair(line, value, ",");
            else if (key == "rotation") bone.rotation = Numbers(line, value, ",", 1)[0];
            else if (key == "scaleX") bone.scale.x = Numbers(line, value, ",", 1)[0];
            else if (key == "scaleY") bone.scale.y = Numbers(line, value, ",", 1)[0];
            else if (key == "alpha") bone.alpha = Numbers(line, value, ",", 1)[0];
            else if (key == "layer") bone.layer = Number::ToInt(Numbers(line, value, ",", 1)[0]);
        });
        bone.rest = FigureData::Place(bone.at, bone.rotation, bone.scale);
        if (parent >= 0) bone.rest = data_.bones[static_cast<size_t>(parent)].rest * bone.rest;
        data_.bones.push_back(bone);
        boneLines_.push_back(&line);
        int own = static_cast<int>(data_.bones.size()) - 1;
        for (const TemplateLine& child : line.children) ReadBone(child, own);
    }

    /// A bone's line tells its place and its part.
    static constexpr std::string_view OfBone[] = {"at", "rotation", "scaleX", "scaleY", "alpha", "layer"};
    // A bone's own line is read twice, so `ReadPart` skips the keys that `ReadBone` took. In a
    // skin they are refused, and so is "shows", as the pieces are laid out from the first skin
    // alone.
    enum class BoneKeys { Skip, Refuse };
    FigureData::Part ReadPart(const TemplateLine& line, BoneKeys boneKeys) const {
        FigureData::Part part;
        std::string weights;
        EachValue(line, [&](const std::string& key, const std::string& value) {
            if (key == "offset") part.offset = Pair(line, value, ",");
            else if (key == "size") part.size = Pair(line, value, "x");
            else if (key == "shows" && boneKeys == BoneKeys::Skip) part.shows = value;
            else if (key == "tinted") part.tinted = value != "no";
            else if (key == "with") part.with = KnownBone(line, value);
            else if (key == "weights") weights = value;
            else if (key == "grid") {
                Vector2 grid = Pair(line, value, "x");
                // Checked before the conversion to int, which is undefined for a float out of
                // range. Written as a negated "inside", it would turn down a NaN too. Fractions
                // are cut off: 2.5 columns become 2.
                if (!(grid.x >= 1 && grid.x <= MostCells && grid.y >= 1 && grid.y <= MostCells))
                    Fail(line, "a grid has 1 to " + std::to_string(MostCells) + " columns and rows");
                part.columns = static_cast<int>(grid.x);
                part.rows = static_cast<int>(grid.y);
            } else if (key == "part") {
                std::vector<float> area = Numbers(line, value, ",", 4);
                part.area = {area[0], area[1], area[2], area[3]};
            } else if (boneKeys == BoneKeys::Refuse || std::ranges::count(OfBone, key) == 0)
                Fail(line, "a bone has no " + key);
        });
        // Waits for the end of the line, because "weights" may stand before the "grid" that tells
        // how many there must be.
        if ((part.with < 0) != weights.empty()) Fail(line, "\"with\" and \"weights\" belong together");
        if (part.with >= 0) part.weights = ReadWeights(line, weights, part);
        return part;
    }

    // A grid of 2x4 has 3 points across and 5 down. Five weights are one for each row and are
    // repeated to 15; otherwise there must be 15 already. The two cannot be mixed up, as a row has
    // at least two points.
    std::vector<float> ReadWeights(const TemplateLine& line, const std::string& text,
                                   const FigureData::Part& part) const {
        size_t across = static_cast<size_t>(part.columns) + 1, down = static_cast<size_t>(part.rows) + 1;
        size_t told = Text::Split(text, ",").size();
        std::vector<float> read = Numbers(line, text, ",", told == down ? down : across * down), weights;
        if (read.size() != down) return read;
        for (float weight : read) weights.insert(weights.end(), across, weight);
        return weights;
    }

    void ReadSkin(const TemplateLine& line) {
        FigureData::Skin skin = data_.skins.front();
        skin.name = line.name;
        // The new part replaces the old one whole: offset, grid and weights of the usual skin are
        // not carried over. Bones that are not named keep theirs.
        for (const TemplateLine& part : line.children)
            skin.parts[static_cast<size_t>(KnownBone(part, part.name))] = ReadPart(part, BoneKeys::Refuse);
        data_.skins.push_back(std::move(skin));
    }

    void ReadAnimation(const TemplateLine& line) {
        FigureData::Animation animation;
        animation.name = line.name;
        EachValue(line, [&](const std::string& key, const std::string& value) {
            if (key == "length") {
                animation.length = Numbers(line, value, ",", 1)[0];
            } else if (key == "also") {
                animation.also = value;
            } else if (key == "events") {
                for (const std::string& word : Text::Split(value, " ")) {
                    // Splits at the first colon: "0.25:hit" becomes second 0.25 and name "hit",
                    // and further colons stay in the name.
                    size_t mark = word.find(':');
                    if (mark == std::string::npos) Fail(line, "\"" + word + "\" is no event");
                    animation.events.push_back({Numbers(line, word.substr(0, mark), ",", 1)[0], word.substr(mark + 1)});
                }
            } else Fail(line, "an animation has no " + key);
        });
        if (animation.length <= 0) Fail(line, "it has no length");
        for (const TemplateLine& bone : line.children) ReadMotions(bone, animation);
        data_.animations.push_back(std::move(animation));
    }

    void ReadMotions(const TemplateLine& line, FigureData::Animation& animation) {
        // In the order of `FigureData::Motion::Value`, as the position becomes the enum value:
        // "rotation" stands at 2, which is `Rotation`. A change to one needs the same change to
        // the other.
        static constexpr const char* names[] = {"x", "y", "rotation", "scaleX", "scaleY", "alpha"};
        int bone = KnownBone(line, line.name);
        EachValue(line, [&](const std::string& key, const std::string& value) {
            auto name = std::find(std::begin(names), std::end(names), key);
            if (name == std::end(names)) Fail(line, "a bone has no " + key);
            auto kind = static_cast<FigureData::Motion::Value>(name - std::begin(names));
            animation.motions.push_back({bone, kind, ReadCurve(line, value)});
        });
    }

    /// Straight from key to key, unless the figure is smooth.
    Curve ReadCurve(const TemplateLine& line, const std::string& text) const {
        Curve curve;
        const std::vector<std::string_view> words = Text::SplitViews(text, " ");
        curve.keys.reserve(words.size());
        for (std::string_view word : words) {
            std::vector<float> key = Numbers(line, word, ":", 2);
            curve.keys.push_back({key[0], key[1], 0, 0});
        }
        // Each stretch gives its slope to the keys at both ends: from 0:0 to 0.6:4 it is about
        // 6.7. Times must rise strictly, or the division would be by zero or run backwards.
        for (size_t i = 1; i < curve.keys.size(); ++i) {
            Curve::Key &a = curve.keys[i - 1], &b = curve.keys[i];
            if (b.time <= a.time) Fail(line, "the keys of \"" + text + "\" are not in order");
            a.out = b.in = (b.value - a.value) / (b.time - a.time);
        }
        if (smooth_)
            for (Curve::Key& key : curve.keys) {
                // The harmonic mean of both slopes never overshoots a key.
                float product = key.in * key.out;
                // Slopes of 2 and 6 give 3. Where they differ in sign, or one is 0, the curve lies
                // flat at the key. The outer keys have a 0 on their open side, so a smooth curve
                // starts and ends flat.
                key.in = key.out = product > 0 ? 2 * product / (key.in + key.out) : 0;
            }
        return curve;
    }

    static constexpr float ShelfWidth = 420, PieceGap = 2;
    static constexpr int MostCells = 64;

    FigureData& data_;
    const std::string& path_;
    // In the order of `data_.bones`, so that part and bone share an index. They point into the
    // tree given to `Read`, which has to outlive them.
    std::vector<const TemplateLine*> boneLines_;
    bool smooth_ = false;
};
}

int FigureData::FindBone(std::string_view bone) const {
    for (size_t i = 0; i < bones.size(); ++i)
        if (bones[i].name == bone) return static_cast<int>(i);
    return -1;
}

// The first match in the list wins, whether by name or by second name. The test for an empty name
// matters because `also` is empty where no second name was given, and "" would match all of those.
const FigureData::Animation* FigureData::Find(std::string_view animation) const {
    for (const Animation& known : animations)
        if (known.name == animation || (!animation.empty() && known.also == animation)) return &known;
    return nullptr;
}

const FigureData::Skin* FigureData::FindSkin(std::string_view skin) const {
    for (const Skin& known : skins)
        if (known.name == skin) return &known;
    return nullptr;
}

// Scales along the bone's own axes, then turns, then moves. With 90 degrees and no scale the first
// four numbers are about 0, 1, -1, 0.
Transform FigureData::Place(Vector2 at, float degrees, Vector2 scale) {
    float angle = degrees * std::numbers::pi_v<float> / 180, cosine = std::cos(angle), sine = std::sin(angle);
    return {cosine * scale.x, sine * scale.x, -sine * scale.y, cosine * scale.y, at.x, at.y};
}

Ref<FigureData> FigureData::Read(const std::string& text, const std::string& path) {
    Ref<FigureData> data = New<FigureData>();
    // The parsed tree is a temporary that lives to the end of this statement, just long enough for
    // the pointers that the reader keeps. The call must not be split so that the tree goes
    // earlier.
    Reader(*data, path).Read(TemplateText::Read(text, path).root);
    return data;
}

void FigureData::Start() {
    Resources::AddKind(".figure", [](const std::string& bytes, const std::string& path) -> Ref<Asset> {
        try {
            // Only a `TemplateError` is caught; other exceptions go on to whoever asked for the
            // file.
            return Read(bytes, path);
        } catch (const TemplateError& error) {
            Log::Error(error.what());
            return nullptr;
        }
    });
}
