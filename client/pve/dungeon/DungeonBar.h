#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

/// A row of the dungeon lists. On any of them the player may buy attempts.
class DungeonBar : public EndlessScrollerBar {
public:
    int buyTime = 0;  // attempts bought today

protected:
    /// `onBuy` gets the number that the player agreed to.
    void OfferAttempts(Callback<void(Value)> onBuy);
    void BuyDaily(int kind, int count);
    void BuySpecial(int kind, int count);
};
