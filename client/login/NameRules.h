#pragma once

#include <string>

/// What a player may be called.
namespace NameRules {

/// A Chinese character weighs 1, any other 0.4. No name is heavier than `Heaviest`.
float Weight(const std::string& name);
constexpr float Heaviest = 6;
/// Only Chinese characters, letters, digits and "_".
bool HasOnlyAllowed(const std::string& name);
/// The first word in it that nobody may use; "" when there is none. Of several that begin at one place the longest, or
/// the shortest.
std::string BlockedWord(const std::string& name, bool longest = true);
/// Accounts that the game made up for somebody who only wanted to play: "qal", seven characters, "zu".
bool IsGuest(const std::string& account);

/// Tells the player that the name is empty, too long or holds a blocked word; false then.
bool Accept(const std::string& name);

}
