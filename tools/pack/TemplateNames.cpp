/*
 * Gathers the assets, paths, texts and sprites that screen templates name. Read parses a text,
 * Expand puts the content of blocks where they are used, and Collect walks the finished tree and
 * sorts its values into the public maps, which grow with each Read. Block parses a block's file on
 * first use and keeps it in known_ for later templates.
 */
#include "tools/pack/TemplateNames.h"

#include "engine/base/Text.h"
#include "engine/storage/Files.h"

namespace {
/// The first line of that name below, its own children first, as the engine looks for it.
TemplateLine* FindBelow(TemplateLine& line, const std::string& name) {
    for (TemplateLine& child : line.children) {
        if (child.name == name) return &child;
        if (TemplateLine* found = FindBelow(child, name)) return found;
    }
    return nullptr;
}

const std::set<std::string> assetFields{"picture", "atlas", "font", "figure", "clip"};
}

void TemplateNames::Read(std::string_view text, const std::string& file) {
    std::vector<std::pair<std::string, std::string>> none;
    TemplateLine root = Expand(TemplateText::Read(text, file).Fill(none), "", file, 0);
    Collect(root, file);
}

const TemplateText* TemplateNames::Block(const std::string& kind) {
    auto file = blocks_.find(kind);
    if (file == blocks_.end()) return nullptr;
    auto [block, isNew] = known_.try_emplace(kind);
    // An unreadable file is parsed as empty text. A block whose root has no name is answered with
    // null, just like a kind that has no block.
    if (isNew)
        block->second = TemplateText::Read(Files::Read(content_ + "/" + file->second).value_or(""), file->second);
    return block->second.root.name.empty() ? nullptr : &block->second;
}

TemplateLine TemplateNames::Expand(TemplateLine line, const std::string& insideBlock, const std::string& file,
                                   int depth) {
    // insideBlock remembers only the latest block, so A in B in A would go on for ever without
    // this limit. Each level of children counts as a step too.
    if (depth > 100)
        throw TemplateError(file + ", line " + std::to_string(line.number) + ": blocks contain each other");
    for (size_t i = 0; i < line.parts.size(); ++i) {
        std::string kind = line.parts[i].kind;
        if (kind.empty()) continue;
        const TemplateText* block = kind == insideBlock ? nullptr : Block(kind);
        // A kind that is no block, or is the block just written out, ends the search: later parts
        // are not tried.
        if (!block) break;
        auto rest = line.parts[i].values;
        TemplateLine root = block->Fill(rest);
        return Expand(line.WithBlock(i, std::move(root), rest), kind, file, depth + 1);
    }
    for (TemplateLine& child : line.children) child = Expand(std::move(child), "", file, depth + 1);
    return line;
}

void TemplateNames::Collect(TemplateLine& line, const std::string& file) {
    std::string place = file + ", line " + std::to_string(line.number), atlas;
    std::vector<std::string> ownSprites;
    for (const TemplateLine::Part& part : line.parts)
        for (const auto& [path, value] : part.values) {
            size_t slash = path.rfind('/');
            bool own = slash == std::string::npos;
            std::string key = own ? path : path.substr(slash + 1);
            // A value for a node further down is judged there, unless that node stands in another class's template.
            TemplateLine* target = own ? nullptr : &line;
            // For "row/icon/picture", "row" is sought below this line and "icon" below that;
            // "picture" then joins the parts of "icon", which Collect visits later. The target is
            // never this line itself, so the parts being looped over do not change.
            for (const std::string& name : Text::Split(path.substr(0, slash), "/"))
                if (target) target = FindBelow(*target, name);
            if (target) target->parts.push_back({"", {{key, value}}});
            if (target || value.empty()) continue;

            if (own && key == "atlas") atlas = value;
            if (value.size() > 1 && value[0] == '@') texts.emplace(value.substr(1), place);
            else if (key == "spriteName" && own) ownSprites.push_back(value);
            else if (key == "spriteName") sprites.insert({{"", value}, place});
            else if (assetFields.contains(key) && !std::isdigit(static_cast<unsigned char>(value[0])))
                assets.emplace(value, place);
            else if (key != "text" && value.find('/') != std::string::npos && !value.ends_with('/'))
                for (const std::string& one : Text::Split(value, ",")) paths.emplace(one, place);
        }
    // The sprites of this line wait until here because its atlas may be named after them.
    for (const std::string& sprite : ownSprites) sprites.insert({{atlas, sprite}, place});
    for (TemplateLine& child : line.children) Collect(child, file);
}
