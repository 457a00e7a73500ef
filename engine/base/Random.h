#pragma once

#include <cstdint>
#include <string>

/// Chance for the game's looks: talk, effects, choices. Tests seed it.
namespace Random {

void Seed(uint64_t seed);
/// From `low` up to but without `high`; `low` when the range is empty.
int Int(int low, int high);
/// From `low` to `high`, both included.
float Float(float low, float high);

/// Bytes that nobody can guess, for keys and names that must be unique.
std::string SecureBytes(int count);

}
