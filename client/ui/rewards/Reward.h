#pragma once

#include "client/core/constants/ResourceType.h"

#include <optional>
#include <span>

class Picture;

/// One entry "type|id|count" of a reward or a price. The server and the tables join entries by "#".
struct Reward {
    int type = 0;  // one of `ResourceType`
    int id = 0;
    int64_t count = 0;

    /// Of two fields the second is the count too. None for an entry that cannot be read.
    NOT_FOR_SCRIPTS static std::optional<Reward> Parse(std::string_view entry);
    /// Passes over empty and unreadable entries.
    NOT_FOR_SCRIPTS static std::vector<Reward> ParseAll(std::string_view text);
    /// Passes over entries of two fields too.
    NOT_FOR_SCRIPTS static std::vector<Reward> ParseWhole(std::string_view text);
    /// Sums equal rewards, in the order of their first entries: coins by their type, all else by type and id. A coin's
    /// id becomes minus its type. `apart` are types of coins whose ids count all the same.
    NOT_FOR_SCRIPTS static std::vector<Reward> Merge(const std::vector<Reward>& rewards,
                                                     std::span<const int> apart = {});
    NOT_FOR_SCRIPTS static std::string Join(const std::vector<Reward>& rewards);

    std::string ToText() const;
    /// A currency: its id says nothing.
    bool IsCoin() const;
    /// An item, a piece of equipment or a hero.
    bool IsThing() const;

    /// Empty, and no picture, for what no table knows.
    std::string Name() const;
    Ref<Picture> Icon() const;
    /// 1 to 7: it picks the frame and the colour of the name.
    int Rarity() const;
    Color NameColor() const;

    bool operator==(const Reward&) const = default;
};
