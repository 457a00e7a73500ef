#pragma once

#include "engine/prelude.h"

/// The packs that a deed of the player puts on offer for a time.
class GiftPacks {
public:
    /// Asks the server to start a pack; its panel shows with the answer. False when the pack runs already.
    static bool Start(int id);
};
