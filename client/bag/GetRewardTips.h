#pragma once

#include "engine/prelude.h"

/// Tells rewards in words. Equal rewards are summed first.
class GetRewardTips {
public:
    /// One toast for each reward of the last request's result.
    static void DropItem(bool ifShowIcon);
    /// One line for each.
    static Ref<List<std::string>> GetItemDesc(std::string reward);
};
