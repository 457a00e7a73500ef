#include "tools/pack/Artist.h"

#include "engine/base/Text.h"
#include "tools/pack/FrameArt.h"
#include "tools/pack/ThingArt.h"

#include <stdexcept>
#include <vector>

namespace {
const std::map<std::string, Art (*)(const Recipe&)> kinds{
    {"panel", FrameArt::Panel},     {"button", FrameArt::Button}, {"knob", FrameArt::Knob},
    {"ribbon", FrameArt::Ribbon},   {"tab", FrameArt::Tab},       {"bar", FrameArt::Bar},
    {"cell", FrameArt::Cell},       {"shade", FrameArt::Shade},   {"plate", FrameArt::Plate},
    {"letters", FrameArt::Letters}, {"symbol", FrameArt::Symbol}, {"nothing", FrameArt::Nothing},
    {"ground", FrameArt::Ground},   {"dot", FrameArt::Dot},       {"portrait", ThingArt::Portrait},
    {"figure", ThingArt::Figure},   {"item", ThingArt::Item},     {"skill", ThingArt::Skill},
    {"scene", ThingArt::Scene},     {"strip", ThingArt::Strip},
};
}

Art Artist::Draw(const Recipe& recipe) {
    auto kind = kinds.find(recipe.kind);
    if (kind == kinds.end()) throw std::invalid_argument("there is no kind of picture \"" + recipe.kind + "\"");
    return kind->second(recipe);
}

Recipe Artist::Guess(const std::string& path) {
    struct Rule {
        const char* part;  // of the path, in lower case
        Recipe recipe;     // "$" is the picture's own name
    };
    static const std::vector<Rule> rules{
        {"heroicon/", {"portrait", {{"who", "$"}}}},
        {"herofull/", {"figure", {{"who", "$"}}}},
        {"equipicon/", {"item", {{"among", "sword,shield,ring,helmet"}, {"name", "$"}}}},
        {"skillicon/", {"skill", {{"name", "$"}}}},
        {"publicicon/", {"item", {{"name", "$"}}}},
        {"jiayuan/", {"item", {{"among", "tree,lamp,table,flower"}, {"name", "$"}, {"size", "120x120"}}}},
        {"bigpic/", {"scene", {{"name", "$"}}}},
        {"btn", {"button", {{"color", "gold"}}}},
        {"button", {"button", {{"color", "gold"}}}},
        {"barfill", {"bar", {{"color", "amber"}}}},
        {"bar", {"bar", {}}},
        {"kuang", {"panel", {}}},
        {"frame", {"panel", {}}},
        {"bg", {"panel", {}}},
        {"icon", {"item", {{"name", "$"}, {"size", "64x64"}}}},
        {"", {"plate", {{"text", "$"}}}},
    };
    std::string name = path.substr(path.rfind('/') + 1), lower = Text::Lower(path);
    for (const Rule& rule : rules) {
        if (lower.find(rule.part) == std::string::npos) continue;
        Recipe recipe = rule.recipe;
        for (auto& [key, value] : recipe.values) value = Text::Replace(value, "$", name);
        return recipe;
    }
    return {};
}
