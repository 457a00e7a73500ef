#pragma once

#include "engine/prelude.h"

class DropItem;

/// Reward texts of several entries, "type|id|count#type|id|count", as screens use them.
class RewardText {
public:
    static std::string First(std::string rewards);
    /// One entry an icon. Spare icons are hidden, spare entries left out.
    static void Show(RefList<DropItem> icons, std::string rewards);
};
