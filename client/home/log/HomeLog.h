#pragma once

#include "engine/prelude.h"

class JiaYuanModel;
class LogVo;

/// The words for what happened in the player's home.
class HomeLog {
public:
    // The kinds of entry.
    static constexpr int LIKED = 1;
    static constexpr int PET_FOUND = 2;
    static constexpr int PET_RETURNED = 3;
    static constexpr int ITEM_LEFT = 4;

    /// Empty for an entry that cannot be told.
    static std::string Sentence(Ref<LogVo> entry);
    /// Runs a marquee for each item of a visitor that is new and still stands, and marks it read on this device.
    static void AnnounceVisitors(Ref<JiaYuanModel> home);
};
