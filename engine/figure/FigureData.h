#pragma once

#include "engine/assets/Asset.h"
#include "engine/base/Geometry.h"
#include "engine/ui/Tween.h"

#include <vector>

/// The bones of a figure, the parts of its picture that hang on them, and how they move. A ".figure" file:
///
///     person:
///         bones:
///             body: at=0,60 part=0.2,0.4,0.6,0.3 size=90x80
///                 Head: at=0,40 part=0,0,1,0.4 size=120x110 offset=0,40
///         Idle: length=1.2
///             body: y="0:0 0.6:4 1.2:0" rotation="0:-1 0.6:1 1.2:-1"
///         Attack01: length=0.5 events="0.25:hit"
///             body: x="0:0 0.25:30 0.5:0"
///
/// `part` is left, top, width and height in parts of the picture. Keys are "second:value"; they add to the bone's
/// place and turn, and multiply its scale.
class FigureData : public Asset {
public:
    struct Bone {
        std::string name;
        int parent = -1; // stands before it in the list
        Vector2 at;
        float rotation = 0;
        // What hangs on it; a size of 0 is nothing.
        Region part;
        Vector2 size, offset;
    };
    struct Motion {
        enum Value { X, Y, Rotation, ScaleX, ScaleY, Alpha };
        int bone;
        Value value;
        Curve curve;
    };
    struct Animation {
        std::string name;
        float length = 0;
        std::vector<Motion> motions;
        std::vector<std::pair<float, std::string>> events; // by their seconds
    };

    std::vector<Bone> bones;
    std::vector<Animation> animations;

    /// -1 when there is none of that name.
    int FindBone(std::string_view bone) const;
    const Animation* Find(std::string_view animation) const;

    /// Throws `TemplateError` for a broken file.
    static Ref<FigureData> Read(const std::string& text, const std::string& path);
    /// Makes ".figure" files known; called once at the start of the program.
    static void Start();
};
