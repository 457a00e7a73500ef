/*
 * Picks the painter for a recipe by the name of its kind and hands back what it draws; nothing is
 * kept between calls.
 */
#include "tools/pack/Artist.h"

#include "tools/pack/FrameArt.h"
#include "tools/pack/Puppet.h"
#include "tools/pack/ThingArt.h"

#include <stdexcept>

namespace {
// A new kind of picture needs its entry here. Names match exactly, capitals included, so "Button"
// is not found and Draw throws.
const std::map<std::string, Art (*)(const Recipe&)> kinds{
    {"panel", FrameArt::Panel},     {"button", FrameArt::Button}, {"knob", FrameArt::Knob},
    {"ribbon", FrameArt::Ribbon},   {"tab", FrameArt::Tab},       {"bar", FrameArt::Bar},
    {"cell", FrameArt::Cell},       {"shade", FrameArt::Shade},   {"plate", FrameArt::Plate},
    {"letters", FrameArt::Letters}, {"symbol", FrameArt::Symbol}, {"nothing", FrameArt::Nothing},
    {"ground", FrameArt::Ground},   {"dot", FrameArt::Dot},       {"portrait", ThingArt::Portrait},
    {"figure", ThingArt::Figure},   {"item", ThingArt::Item},     {"skill", ThingArt::Skill},
    {"scene", ThingArt::Scene},     {"strip", ThingArt::Strip},   {"flourish", FrameArt::Flourish},
    {"sheet", Puppet::Sheet},
};
}

Art Artist::Draw(const Recipe& recipe) {
    auto kind = kinds.find(recipe.kind);
    if (kind == kinds.end()) throw std::invalid_argument("there is no kind of picture \"" + recipe.kind + "\"");
    return kind->second(recipe);
}
