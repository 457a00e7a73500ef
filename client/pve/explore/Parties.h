#pragma once

#include "engine/prelude.h"

class HeroVo;

/// The rules of exploration, and the parties that the player puts together for its three slots. Such a party outlives
/// the panel and stays while it is away, so that it is offered again.
class Parties {
public:
    static constexpr int Hours = 12;
    static constexpr int64_t Seconds = Hours * 3600;
    static constexpr int MostHeroes = 6;

    /// A list that nobody keeps for a slot that does not exist.
    static RefList<HeroVo> Of(int slot);
    /// Takes over the parties that are away, once, and drops the heroes who cannot go any more.
    static void Refresh();
    /// Of those who would go.
    static Ref<List<int>> IndexesOf(int slot);
    static int64_t PowerOf(int slot);
    /// Neither away nor chosen for any slot.
    static bool CanJoin(Ref<HeroVo> hero);
    /// Whether somebody could still join a party.
    static bool HasFreeHero();

    static bool IsUnlocked(int slot);
    static std::string LockedText(int slot);
};
