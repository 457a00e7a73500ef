#pragma once

#include "engine/base/List.h"
#include "engine/draw/Picture.h"

#include <unordered_map>

/// One picture inside an atlas. The border is what a sliced sprite does not stretch.
struct AtlasSprite {
    std::string name;
    PictureArea area;
    int left = 0;
    int top = 0;
    int right = 0;
    int bottom = 0;
};

/// A texture atlas: sprites in one picture, looked up by name. Names may hold blanks, brackets and Chinese.
class Atlas : public Asset {
public:
    /// The index lists one sprite a line: name TAB x y width height [left top right bottom].
    static Ref<Atlas> Make(Ref<Picture> picture, std::string_view index, const std::string& name);

    const Ref<Picture>& GetPicture() const { return picture_; }
    /// None when the atlas lacks the name.
    const AtlasSprite* Find(std::string_view name) const;
    /// All names with that prefix, in natural order ("walk2" before "walk10"), for animations.
    Ref<List<std::string>> NamesWith(std::string_view prefix) const;

private:
    Ref<Picture> picture_;
    struct Hash : std::hash<std::string_view> {
        using is_transparent = void;
    };
    std::unordered_map<std::string, AtlasSprite, Hash, std::equal_to<>> sprites_;
};
