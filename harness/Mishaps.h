#pragma once

#include "harness/HeadlessGame.h"

#include <map>
#include <random>

/// What may befall a player with any panel open. Each throws when the game does not go on afterwards.
class Mishaps {
public:
    explicit Mishaps(HeadlessGame& game, uint32_t seed = 1) : game_(game), chance_(seed) {}

    /// The link drops and the player agrees to link again. What greets him then is closed. Logs a warning for each
    /// panel that no longer says and offers what it did. Gives whether the player can go on: a fight, a question and
    /// the tutorial do not wait for him.
    bool Relink();
    /// The player logs out and a new account plays. Nothing of the earlier one may be left on the screen.
    void ChangeAccount(const std::string& situation);
    /// The latest messages come again with missing, wrong and huge values, and a new link has to mend what that did.
    /// The log will complain.
    void DamageMessages();

private:
    enum class Damage { Missing, Wrong, Huge };

    void DropAndLink();
    /// A copy in which about one value in `rarity` is damaged.
    Value Damaged(const Value& value, Damage damage, int rarity);
    Value BadValue(const Value& good, Damage damage);
    bool OneIn(int count) { return chance_() % count == 0; }

    HeadlessGame& game_;
    std::mt19937 chance_;
};
