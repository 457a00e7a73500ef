/*
 * Compares the names that templates and tables use with the files, the art list and the texts, and
 * complains about each one that is missing, with the place that names it. The constructor gathers
 * the known paths; both forms of Check then sort names by kind and hand them to CheckAsset,
 * CheckSprite or CheckText. The art list and the tables are kept by reference and must outlive the
 * check.
 */
#include "tools/pack/NameCheck.h"

#include "engine/base/Text.h"

#include <algorithm>

namespace {
std::string TopFolder(const std::string& path) { return Text::Lower(path.substr(0, path.find('/'))); }
}

NameCheck::NameCheck(const std::vector<std::string>& files, const ArtList& art, const TableSet& tables,
                     Complain complain)
    : art_(art), tables_(tables), complain_(std::move(complain)) {
    for (const std::string& file : files) {
        // "Images/Hero.png" is kept as "images/hero", with "images" as its top folder.
        assets_.insert(Text::Lower(file.substr(0, file.rfind('.'))));
        if (file.find('/') != std::string::npos) topFolders_.insert(TopFolder(file));
    }
}

void NameCheck::Check(const TemplateNames& templates) const {
    for (const auto& [path, place] : templates.assets) CheckAsset(path, place);
    // These strings count as assets only if they begin with a folder that the files have; others
    // are passed over without complaint.
    for (const auto& [path, place] : templates.paths)
        if (topFolders_.contains(TopFolder(path))) CheckAsset(path, place);
    for (const auto& [sprite, place] : templates.sprites) CheckSprite(sprite.first, sprite.second, place);
    for (const auto& [key, place] : templates.texts) CheckText(key, place);
}

void NameCheck::Check(const Table& table) const {
    for (size_t column = 0; column < table.Columns().size(); ++column) {
        const std::string& pattern = table.Columns()[column].names;
        if (pattern.empty()) continue;
        // Empty pieces and "0" name nothing. The set also keeps a name that many rows share from
        // being told more than once for a column.
        std::set<std::string> seen{"", "0"};
        for (const Table::Row& row : table.Rows())
            for (const std::string& piece : Text::Split(Text::Replace(row.cells[column], "|", "#"), "#")) {
                if (!seen.insert(piece).second) continue;
                std::string name = Text::Replace(pattern, "*", piece);
                // The pattern "icons:item_*" with the piece 7 asks for the sprite "item_7" in the
                // atlas "icons". The colon's place is taken from the pattern but used on the
                // finished name, so "*" has to stand behind it.
                size_t colon = pattern.find(':');
                if (pattern == "text") CheckText(piece, row.place);
                else if (colon == std::string::npos) CheckAsset(name, row.place);
                else CheckSprite(name.substr(0, colon), name.substr(colon + 1), row.place);
            }
    }
}

void NameCheck::CheckAsset(const std::string& path, const std::string& place) const {
    if (!assets_.contains(Text::Lower(path))) complain_(place + ": there is no \"" + path + "\"");
}

void NameCheck::CheckSprite(const std::string& atlas, const std::string& sprite, const std::string& place) const {
    // An atlas that no list describes is a real file, or is told as missing itself.
    if (!atlas.empty() && !art_.groups.contains(atlas)) return;
    // Without an atlas, as in ":item_*", the sprite may be in any group that is held as an atlas.
    bool found = std::ranges::any_of(art_.groups, [&](const auto& group) {
        return group.second.holder == ArtList::Holder::Atlas && (atlas.empty() || group.first == atlas) &&
               group.second.pictures.contains(sprite);
    });
    if (!found) complain_(place + ": there is no sprite \"" + sprite + "\"" + (atlas.empty() ? "" : " in " + atlas));
}

void NameCheck::CheckText(const std::string& key, const std::string& place) const {
    if (!tables_.HasText(key)) complain_(place + ": there is no text " + key);
}
