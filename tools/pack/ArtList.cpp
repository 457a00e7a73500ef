/*
 * Gathers art lists into groups of recipes by path and tells which texts decide the look of a
 * recipe. Read sorts a file by the kind of its root: symbols and faces go to their own readers and
 * are also noted here, while any other root goes to Add, which walks the tree and fills the
 * groups. Sources joins a recipe with those notes and the skeleton digests, so it must be asked
 * after symbols, faces and skeletons were read, or its answer lacks them.
 */
#include "tools/pack/ArtList.h"

#include "engine/assets/TemplateText.h"
#include "engine/base/Digest.h"
#include "engine/base/Number.h"
#include "engine/base/Text.h"
#include "tools/pack/Faces.h"
#include "tools/pack/Puppet.h"
#include "tools/pack/Symbols.h"

#include <algorithm>

namespace {
[[noreturn]] void Fail(const std::string& file, int line, const std::string& what) {
    throw TemplateError(file + ", line " + std::to_string(line) + ": " + what);
}

// Joins all parts of a line into one recipe. Where two parts give the same key the first value
// stays, as insert does not overwrite.
Recipe RecipeOf(const TemplateLine& line) {
    Recipe recipe;
    for (const TemplateLine::Part& part : line.parts) {
        recipe.kind += part.kind;
        recipe.values.insert(part.values.begin(), part.values.end());
    }
    return recipe;
}

/// A name, and the word that stood in its first braces, for "$".
using Named = std::pair<std::string, std::string>;

// "btn_{a,b}_{1..2}" gives btn_a_1, btn_a_2, btn_b_1 and btn_b_2: the first braces are unfolded
// here, the rest of the name by the recursion. Each name is paired with the word of its first
// braces only, here a or b. Without braces the name is its own word.
std::vector<Named> Unfold(const std::string& name) {
    size_t open = name.find('{'), close = name.find('}', open);
    if (open == std::string::npos || close == std::string::npos) return {{name, name}};
    std::string inside = name.substr(open + 1, close - open - 1);
    std::vector<std::string> words;
    size_t dots = inside.find("..");
    int from = 0, to = 0;
    if (dots != std::string::npos && Number::TryInt(inside.substr(0, dots), from) &&
        Number::TryInt(inside.substr(dots + 2), to)) {
        // A range that runs backwards, like "{5..3}", gives no words and so no names at all.
        for (int number = from; number <= to; ++number) {
            // "{08..10}" has its dots at 2, so 8 is filled up to "08" while 10 is wide enough
            // already.
            std::string digits = std::to_string(number);
            // "{01..12}" keeps its zeros.
            if (inside[0] == '0' && dots > digits.size()) digits.insert(0, dots - digits.size(), '0');
            words.push_back(digits);
        }
    } else {
        words = Text::Split(inside, ",");
    }
    std::vector<Named> all;
    for (const std::string& word : words)
        for (const auto& [rest, inner] : Unfold(name.substr(close + 1)))
            all.push_back({name.substr(0, open) + word + rest, word});
    return all;
}

/// "$9" becomes the cell of column 9, also as "$(9)" before more digits; "$" alone becomes the word.
std::string Fill(const std::string& text, const std::vector<std::string>& cells, const std::string& word) {
    std::string filled;
    for (size_t i = 0; i < text.size(); ++i) {
        if (text[i] != '$') {
            filled += text[i];
            continue;
        }
        bool closed = text.compare(i + 1, 1, "(") == 0;
        size_t from = i + (closed ? 2 : 1), end = std::min(text.find_first_not_of("0123456789", from), text.size());
        int column = 0;
        if (cells.empty() || !Number::TryInt(text.substr(from, end - from), column)) {
            filled += word;
            continue;
        }
        // Columns count from 0, and one beyond the end of the row gives nothing.
        if (column < static_cast<int>(cells.size())) filled += cells[column];
        // Behind "$(9)" the loop goes on after the bracket, behind "$9" with the first character
        // that is no digit.
        i = closed ? end : end - 1;
    }
    return filled;
}
}

void ArtList::Read(std::string_view text, const std::string& file, const Rows& rows) {
    TemplateLine root = TemplateText::Read(text, file).root;
    std::string kind = root.parts.empty() ? "" : root.parts[0].kind;
    if (kind == "symbols") {
        Symbols::Read(root, file);
        for (const TemplateLine& symbol : root.children)
            for (const TemplateLine& shape : symbol.children)
                symbols_[symbol.name] += RecipeOf(shape).Written() + "\n\n";
        if (file == "art/symbols.art") standardSymbols_ = Digest::Md5Hex(text);
    } else if (kind == "faces") {
        Faces::Read(root);
        for (const TemplateLine& face : root.children) faces_[face.name] = RecipeOf(face);
    } else {
        Add(root, "", Holder::Folder, file, rows);
    }
}

// The digests are strung together in the order of reading, so the same files in another order give
// other Sources.
void ArtList::ReadSkeleton(const std::string& text, const std::string& file) {
    skeletons_ += Digest::Md5Hex(Puppet::ReadSkeleton(text, file));
}

std::string ArtList::Sources(const Recipe& recipe) const {
    std::string sources = standardSymbols_;
    auto add = [&](const Recipe& part) {
        sources += "\n\n" + part.Written();
        for (const auto& [key, value] : part.values)
            for (const std::string& word : Text::Split(value, ","))
                if (auto symbol = symbols_.find(word); symbol != symbols_.end()) sources += "\n" + symbol->second;
    };
    add(recipe);
    if (recipe.kind == "sheet" || recipe.values.contains("who")) sources += skeletons_;
    // For who=hero00601s1 this looks up hero00601, whose face the skin borrows.
    if (auto base = faces_.find(Faces::BaseOf(recipe.Text("who"))); base != faces_.end()) add(base->second);
    // Other keys than who may name a face as well, so every value is looked up whole.
    for (const auto& [key, value] : recipe.values)
        if (auto face = faces_.find(value); face != faces_.end()) add(face->second);
    return sources;
}

// Walks the tree by calling itself, with path as the place of the parent. Atlases and fonts get
// their group even when empty, folders only once they hold a picture.
void ArtList::Add(const TemplateLine& line, const std::string& path, Holder holder, const std::string& file,
                  const Rows& rows) {
    if (line.parts.size() != 1 || line.parts[0].kind.empty()) Fail(file, line.number, "one kind of picture is wanted");
    const TemplateLine::Part& part = line.parts[0];
    static const std::map<std::string, Holder> holders{
        {"folder", Holder::Folder}, {"atlas", Holder::Atlas}, {"font", Holder::Font}};
    if (auto group = holders.find(part.kind); group != holders.end()) {
        if (holder != Holder::Folder) Fail(file, line.number, "only a folder holds a " + part.kind);
        std::string inner = path.empty() ? line.name : path + "/" + line.name;
        if (group->second != Holder::Folder) groups[inner].holder = group->second;
        for (const TemplateLine& child : line.children) Add(child, inner, group->second, file, rows);
        return;
    }
    if (path.empty()) Fail(file, line.number, "the root is a folder, an atlas or a font");

    // A copy, so that table can be taken out: it chooses the rows and is no part of the look.
    std::map<std::string, std::string> values(part.values.begin(), part.values.end());
    // One row without cells, so that a line without a table runs through the loop below once.
    const Cells noTable{{}};
    const Cells* cells = &noTable;
    if (auto table = values.find("table"); table != values.end()) {
        cells = &rows(table->second);
        values.erase(table);
    }
    for (const std::vector<std::string>& row : *cells) {
        for (const auto& [name, word] : Unfold(line.name)) {
            std::string filled = Fill(name, row, word);
            // Rows of a table may share a picture: the first one says how it looks.
            if (filled.empty() || (!row.empty() && groups[path].pictures.contains(filled))) continue;
            Recipe recipe(part.kind, {});
            // A value that is empty after filling is left out, so that the recipe lacks the key
            // instead of holding an empty one.
            for (const auto& [key, value] : values)
                if (std::string given = Fill(value, row, word); !given.empty()) recipe.values[key] = given;
            // try_emplace leaves a known picture alone. The same name may come again with the same
            // recipe; only another look is refused.
            auto [known, isNew] = groups[path].pictures.try_emplace(filled, recipe);
            if (!isNew && known->second.Written() != recipe.Written())
                Fail(file, line.number, path + "/" + filled + " has another look already");
        }
    }
}
