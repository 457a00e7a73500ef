#pragma once

#include "tools/pack/Recipe.h"

#include <functional>
#include <string>
#include <vector>

/// Makes figures out of the skeletons in "content/figures", the lines of the faces and `Pieces`. An art list asks so:
///
///     $9: puppet table=Hero who=$9          # all files of that hero's figure, see `Files`
///     sheet: sheet of=effect scale=2        # the pieces of a skeleton on one picture
class Puppet {
public:
    /// Learns a skeleton's pieces. The answer changes whenever they would be painted differently.
    /// Throws `TemplateError` for a broken file.
    static std::string ReadSkeleton(const std::string& text, const std::string& file);

    struct File {
        std::string path;
        std::function<std::string()> make;
    };
    /// Somebody's skeleton, and the templates and sheets of the small and the large figure.
    static std::vector<File> Files(const std::string& who);
    /// How somebody moves: "cast", "bow", "bash", "fly", or "" for the skeleton's usual way.
    static std::string Manner(const Recipe& look);

    /// `of` the skeleton, `who` wears it, `scale` in pixels for a unit.
    static Art Sheet(const Recipe& recipe);
    /// The figure at rest, with its feet at that pixel, in a room that is so wide and a fifth higher.
    static void Standing(Drawing& drawing, const std::string& who, float x, float y, float width);
    /// A monster's likeness, in a square of that size.
    static void Portrait(Drawing& drawing, const std::string& who, float x, float y, float size);
};
