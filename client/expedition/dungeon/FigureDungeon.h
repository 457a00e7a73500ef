#pragma once

#include "engine/prelude.h"

/// The rules and requests that the screens of the figure dungeon share. Kinds and levels count from 1.
class FigureDungeon {
public:
    static bool IsOpen(int kind, int level);
    /// These two tell the player why not.
    static bool MayChallenge(int kind, int level);
    static bool HasAttempt();
    static void Challenge(int kind, int level);

    /// Asks how many attempts to buy; `buy` gets the number. When all are bought, the text of `soldOutKey` shows.
    static void OfferAttempts(std::string soldOutKey, Callback<void(Value)> buy);
    static void BuyAttempts(int count);
    static void ShowAttempts(Ref<Label> label);
};
