#pragma once

#include "tools/pack/Recipe.h"

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

struct TemplateLine;

/// The looks of the game's pictures, gathered from the art lists in "content/art/" (*.art).
///
/// A list is written like a template: one root, children indented below it. `folder` and `atlas` and `font`
/// hold others; every other line is a picture, its kind first and then what that kind wants to know:
///
///     PicRes: folder
///         heroIcon: folder
///             kong: nothing
///             $9: portrait table=Hero who=$9         # one for each row, named by its column 9; "$(9)" before digits
///     public: atlas
///         btn_{green,red}: button color=$            # "$" is what stood in the braces
///         num{0..9}: letters text=$
///
/// In a folder, a kind with a capital is a block and the line becomes a template of it; `puppet` is told in `Puppet`.
class ArtList {
public:
    enum class Holder { Folder, Atlas, Font };
    using Cells = std::vector<std::vector<std::string>>;

    /// Adds a file's pictures. `rows` gives the cells of a table. Throws `TemplateError` for a broken file or a
    /// picture that another line describes differently.
    using Rows = std::function<const Cells&(const std::string& table)>;
    void Read(std::string_view text, const std::string& file, const Rows& rows);
    /// Tells `Puppet` of a figure's file.
    void ReadSkeleton(const std::string& text, const std::string& file);

    /// By name; atlases and fonts hold sprites, folders pictures.
    struct Group {
        Holder holder = Holder::Folder;
        std::map<std::string, Recipe> pictures;
    };
    /// By path, as "PicRes/heroIcon" or "public".
    std::map<std::string, Group> groups;

    /// All in the lists that decides how a picture looks: its recipe, and the symbols and faces that it may show.
    std::string Sources(const Recipe& recipe) const;

private:
    void Add(const TemplateLine& line, const std::string& path, Holder holder, const std::string& file,
             const Rows& rows);

    std::map<std::string, Recipe> faces_;
    std::map<std::string, std::string> symbols_;  // their shapes, written out
    std::string skeletons_;                       // digests of their pieces
    std::string standardSymbols_;                 // a digest of the list from which painters choose by themselves
};
