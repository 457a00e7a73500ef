/*
 * Maps plane-war titles to a crystal image and a number font through a fixed array indexed by
 * title id, and finds title rows by id. Both getters go through one lookup, so a title's crystal
 * and font always come from the same look.
 */
#include "client/config/StaticTitlePool.h"

namespace {
struct Look {
    const char* crystal;
    const char* font;
};
// The look `none` holds empty strings rather than null pointers, because the getters build a
// std::string from whatever they get.
constexpr Look purple{"img_chenghaoshuijing_zi", "num_Purple_asset"},
    green{"img_chenghaoshuijing_lv", "num_Green_asset"}, orange{"img_chenghaoshuijing_cheng", "num_Orange_asset"},
    red{"img_chenghaoshuijing_hong", "num_Red_asset"}, blue{"img_chenghaoshuijing_lan", "num_Blue_asset"}, none{"", ""};

/// The looks of the plane-war titles, from 200001 on.
constexpr Look looks[] = {purple, blue, green, blue, purple, orange, red, blue, green, blue, purple, orange, red};

// The bounds must match the 13 entries of `looks`: 200001 reads index 0, purple, and 200013 reads
// index 12, red.
const Look& LookOf(int title) { return title > 200000 && title <= 200013 ? looks[title - 200001] : none; }
}

std::string StaticTitleVo::GetWeiMianBG() { return LookOf(id).crystal; }

std::string StaticTitleVo::GetWeiMianFont() { return LookOf(id).font; }

Ref<StaticTitleVo> StaticTitlePool::GetStaticDataVo(int id) { return First(&StaticTitleVo::id, id); }
