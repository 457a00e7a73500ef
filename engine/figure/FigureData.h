#pragma once

#include "engine/assets/Asset.h"
#include "engine/base/Geometry.h"
#include "engine/scene/Node.h"
#include "engine/ui/Tween.h"

#include <vector>

/// The bones of a figure, the parts of its picture that hang on them, and how they move. A ".figure" file:
///
///     person:
///         bones:
///             body: at=0,60 part=0.2,0.4,0.6,0.3 size=90x80
///                 Head: at=0,40 part=0,0,1,0.4 size=120x110 offset=0,40 grid=2x4 with=body weights=0,0,0.1,0.5,1
///         skins:
///             Gold:
///                 body: part=0.2,0.7,0.6,0.3 size=90x80
///         Idle: length=1.2
///             body: y="0:0 0.6:4 1.2:0" rotation="0:-1 0.6:1 1.2:-1"
///         Attack01: length=0.5 events="0.25:hit"
///             body: x="0:0 0.25:30 0.5:0"
///
/// `part` is left, top, width and height in parts of the picture. Keys are "second:value"; they add to the bone's
/// place and turn, and multiply its scale.
///
/// A part that crosses a joint is a mesh: `grid` cuts it into columns and rows, and its points follow the bone `with`
/// as far as `weights` say, from 0 to 1. There is one weight for each row of points from the top, or one for each
/// point. Where two meshes meet, their points stay together when both follow the same bone with 1 there.
///
/// A skin names the bones that carry something else in it. A part without a size hides what was there.
///
/// A bone may say `shows=arm` instead of `part`. Such pieces get their places on the picture by themselves, and whoever
/// paints it asks for them (`pieces`); bones that show the same piece share it. Parts are drawn in the order of their
/// bones' `layer`, then as they are written. `alpha=0` hides a bone until an animation sets its alpha, and `tinted=no`
/// keeps the figure's tint and fill off a part.
///
/// On the first line, `smooth=yes` eases through all keys, and `blend=0.1` fades from one animation into the next over
/// so many seconds. A file of the one line "archer: like=figures/hero manner=bow" is that other figure, with its
/// animation "Attack01/bow" in the place of "Attack01".
class FigureData : public Asset {
public:
    /// Where a moment of an animation is told as a frame's number.
    static constexpr float FramesPerSecond = 30;

    struct Bone {
        std::string name;
        int parent = -1;  // stands before it in the list
        Vector2 at;
        float rotation = 0;
        Vector2 scale{1, 1};
        float alpha = 1;
        int layer = 0;
        Transform rest;  // where it is while nothing moves
    };
    /// What hangs on a bone; a size of 0 is nothing.
    struct Part {
        Region area;
        Vector2 size, offset;
        std::string shows;
        bool tinted = true;
        int columns = 1, rows = 1;
        int with = -1;
        std::vector<float> weights;  // of each point, row by row; empty without another bone
    };
    /// A place on the picture, in the figure's units from the upper left corner.
    struct Piece {
        std::string name;
        Vector2 corner, size;
        Vector2 offset;  // of its middle from the bone
    };
    struct Skin {
        std::string name;
        std::vector<Part> parts;  // one for each bone
    };
    struct Motion {
        enum Value { X, Y, Rotation, ScaleX, ScaleY, Alpha };
        int bone;
        Value value;
        Curve curve;
    };
    struct Animation {
        std::string name;
        std::string also;  // a second name
        float length = 0;
        std::vector<Motion> motions;
        std::vector<std::pair<float, std::string>> events;  // by their seconds
    };

    std::vector<Bone> bones;
    std::vector<Skin> skins{Skin()};  // the usual one first, without a name
    std::vector<Animation> animations;
    std::vector<size_t> drawOrder;  // of the bones
    std::vector<Piece> pieces;
    Vector2 sheetSize;  // of the picture that holds the pieces, in the figure's units
    float blend = 0;

    /// -1 when there is none of that name.
    int FindBone(std::string_view bone) const;
    const Animation* Find(std::string_view animation) const;
    const Skin* FindSkin(std::string_view skin) const;
    /// How a bone's space lies in its parent's.
    static Transform Place(Vector2 at, float degrees, Vector2 scale = {1, 1});

    /// Throws `TemplateError` for a broken file.
    static Ref<FigureData> Read(const std::string& text, const std::string& path);
    /// Makes ".figure" files known; called once at the start of the program.
    static void Start();
};
