#pragma once

#include <cstdint>
#include <string>

/// Random numbers for cosmetics: talk, effects, choices. Tests seed it.
namespace Random {

void Seed(uint64_t seed);
/// Uniform in [low, high); `low` when the range is empty.
int Int(int low, int high);
/// Uniform in [low, high].
float Float(float low, float high);

/// Cryptographically secure bytes, for keys and names that must be unique.
std::string SecureBytes(int count);

}
