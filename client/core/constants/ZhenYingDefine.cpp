/*
 * Looks up the name and the backdrop of a race, with a fallback for numbers out of range.
 */
#include "client/core/constants/ZhenYingDefine.h"

#include "client/prelude.h"

std::string ZhenYingDefine::GetZhongZuName(int race) {
    if (race < RenZu || race > XiYiZu) return "未知";
    // The race is the key's last digit: 3 gives "dishisanpi0023".
    return Tr("dishisanpi002" + Number::ToText(race));
}

std::string ZhenYingDefine::GetZhongZuBg(int race) {
    // Indexed by race, so order and length must follow the constants.
    constexpr const char* pictures[] = {"img_cj02", "img_cj01", "img_cj03", "img_cj05",
                                        "img_cj04", "img_cj06", "img_cj04", "img_cj01"};
    return race < RenZu || race > XiYiZu ? "img_cj02" : pictures[race];
}
