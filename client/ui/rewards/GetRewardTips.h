#pragma once

#include "engine/prelude.h"

/// Tells rewards in words. Equal rewards are summed first; what has no words, or no row in its table, is left out.
class GetRewardTips {
public:
    /// One toast for each reward of the last request's result.
    static void DropItem(bool ifShowIcon);
    /// One line for each reward, to stand in a sentence: "Gold x150".
    static Ref<List<std::string>> GetItemDesc(std::string reward);
};
