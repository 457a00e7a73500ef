/*
 * Derives a crop's state and picture from its reward type and end time, reads weighted odds from a
 * table cell, and shows the plants of a bed. `ShowGroup` must run before `ShowPlants`, which fills
 * the group chosen there.
 */
#include "client/home/farm/Crop.h"

#include "client/core/constants/ResourceType.h"
#include "client/home/Home.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/rewards/Reward.h"

namespace {
struct Kind {
    int type;
    const char* picture;
};
// The position in this table is the slot that `SlotOf` returns, so moving a line renumbers slots.
constexpr Kind kinds[] = {
    {ResourceType::DROP_YINGBI, "jinbishu"},
    {ResourceType::DROP_HUNLI, "ronglianshu"},
    {ResourceType::DROP_JIBANZHI, "jibanshu"},
    {ResourceType::DROP_WUJINGBI, "wujinshu"},
    {ResourceType::DROP_LAXIANGBI, "laxiangshu"},
    {ResourceType::DROP_RMB, "zuanshishu"},
    {ResourceType::DROP_TAOZHUANGSUIPIAN, "taozhuangshu"},
    {ResourceType::DROP_YUANZHENGBI, "migongshu"},
    {ResourceType::DROP_ShenQiSuiPian, "shenqishu"},
    {ResourceType::DROP_XUEJING, "xuejingshu"},
};
/// With more milliseconds to go a crop is a seedling.
constexpr int64_t growingTime = 21'600'000;

const Kind* FindKind(int type) {
    const Kind* found = std::ranges::find(kinds, type, &Kind::type);
    return found == std::end(kinds) ? nullptr : found;
}
}

// Two values of the end time are markers and not times, so they are ruled out before a comparison
// with the clock.
bool Crop::IsPlanted(int64_t endTime) { return endTime != EMPTY && endTime != DRAWN; }

bool Crop::IsRipe(int64_t endTime) { return IsPlanted(endTime) && endTime <= Data().GetServerTime(); }

Ref<List<int>> Crop::Types() {
    Ref<List<int>> types = NewList();
    for (const Kind& kind : kinds) types->Add(kind.type);
    return types;
}

int Crop::SlotOf(int type) {
    const Kind* kind = FindKind(type);
    // An unknown type shares slot 0 with the first kind.
    return kind ? static_cast<int>(kind - kinds) : 0;
}

std::string Crop::PictureName(int type) {
    const Kind* kind = FindKind(type);
    return kind ? kind->picture : "";
}

// A reward that cannot be parsed gives the type of a default `Reward`.
int Crop::TypeOf(std::string reward) { return Reward::Parse(reward).value_or(Reward()).type; }

std::string Crop::RipePicture(int type) { return "zuowu/" + PictureName(type) + "3"; }

std::string Crop::PictureAt(int type, int64_t endTime) {
    int64_t left = endTime - Data().GetServerTime();
    // The limit is six hours: with seven to go it is a seedling, with exactly six the picture
    // ending in 2, and from zero on the ripe one.
    if (left > growingTime) return "zuowu/zuowu01";
    return left > 0 ? "zuowu/" + PictureName(type) + "2" : RipePicture(type);
}

std::vector<Odds> Odds::ParseAll(std::string_view cell) {
    std::vector<Odds> all;
    for (std::string_view entry : Text::SplitViews(cell, "#")) {
        if (entry.empty()) continue;
        std::vector<std::string_view> fields = Text::SplitViews(entry, "|");
        Odds& odds = all.emplace_back();
        // "5|a|b|20" gives type 5 and weight 20. An entry that is too short or has no readable
        // type still adds an element, with its defaults.
        if (fields.size() >= 4 && Number::TryInt(fields[0], odds.type)) Number::TryInt(fields[3], odds.weight);
    }
    return all;
}

void CropBed::ShowGroup(bool planted, int level) {
    // Each limit belongs to the larger group: level 9 gives `group2`, 10 gives `group4` and 50
    // gives `group9`.
    nowGroup = level < 10 ? group2 : level < 20 ? group4 : level < 35 ? group6 : level < 50 ? group8 : group9;
    // With no group chosen, the loop hides all five and `ShowPlants` does nothing.
    if (!planted) nowGroup = nullptr;
    for (const Ref<Node>& group : {group2, group4, group6, group8, group9}) group->Active(group == nowGroup);
}

void CropBed::ShowPlants(std::string picture) {
    if (!nowGroup) return;
    for (const Ref<Image>& plant : *nowGroup->GetBelow<Image>()) Home::ShowPicture(plant, picture);
}
