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
}

void TemplateNames::Read(std::string_view text, const std::string& file) {
    std::vector<std::pair<std::string, std::string>> none;
    TemplateLine root = Expand(TemplateText::Read(text, file).Fill(none), "", file, 0);
    Collect(root);
}

const TemplateText* TemplateNames::Block(const std::string& kind) {
    auto [block, isNew] = known_.try_emplace(kind);
    if (isNew)
        if (auto text = Files::Read(blocks_ + "/" + kind + ".ui"))
            block->second = TemplateText::Read(*text, "blocks/" + kind + ".ui");
    return block->second.root.name.empty() ? nullptr : &block->second;
}

TemplateLine TemplateNames::Expand(TemplateLine line, const std::string& insideBlock, const std::string& file,
                                   int depth) {
    if (depth > 100)
        throw TemplateError(file + ", line " + std::to_string(line.number) + ": blocks contain each other");
    for (size_t i = 0; i < line.parts.size(); ++i) {
        std::string kind = line.parts[i].kind;
        if (kind.empty()) continue;
        const TemplateText* block = kind == insideBlock ? nullptr : Block(kind);
        if (!block) break;
        TemplateLine::Part own = line.parts[i];
        TemplateLine merged = block->Fill(own.values);
        merged.name = line.name;
        merged.number = line.number;
        merged.parts.push_back({"", own.values});
        merged.parts.insert(merged.parts.end(), line.parts.begin(), line.parts.begin() + static_cast<long>(i));
        merged.parts.insert(merged.parts.end(), line.parts.begin() + static_cast<long>(i) + 1, line.parts.end());
        merged.children.insert(merged.children.end(), line.children.begin(), line.children.end());
        return Expand(std::move(merged), kind, file, depth + 1);
    }
    for (TemplateLine& child : line.children) child = Expand(std::move(child), "", file, depth + 1);
    return line;
}

void TemplateNames::Collect(TemplateLine& line) {
    // Values for nodes further down first find their way there.
    for (TemplateLine::Part& part : line.parts)
        for (const auto& [key, value] : part.values) {
            size_t slash = key.rfind('/');
            if (slash == std::string::npos) continue;
            TemplateLine* target = &line;
            for (const std::string& name : Text::Split(key.substr(0, slash), "/"))
                if (target) target = FindBelow(*target, name);
            if (target) target->parts.push_back({"", {{key.substr(slash + 1), value}}});
        }

    std::string atlas;
    std::set<std::string> names;
    for (const TemplateLine::Part& part : line.parts)
        for (const auto& [key, value] : part.values) {
            if (key == "atlas") atlas = value;
            else if (key == "spriteName" && !value.empty()) names.insert(value);
            else if (key == "picture" && !value.empty()) pictures.insert(value);
            else if (key == "font" && !value.empty()) fonts.insert(value);
        }
    if (!atlas.empty()) sprites[atlas].insert(names.begin(), names.end());
    for (TemplateLine& child : line.children) Collect(child);
}
