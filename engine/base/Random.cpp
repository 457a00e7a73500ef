#include "engine/base/Random.h"

#include <random>

namespace {
std::mt19937_64& Source() {
    static std::mt19937_64 source(std::random_device{}());
    return source;
}
}

void Random::Seed(uint64_t seed) { Source().seed(seed); }

int Random::Int(int low, int high) {
    if (high <= low) return low;
    uint64_t range = static_cast<uint64_t>(static_cast<int64_t>(high) - low);
    return static_cast<int>(low + static_cast<int64_t>(Source()() % range));
}

float Random::Float(float low, float high) {
    // 24 bits, both ends included: the same sequence with every standard library.
    return low + (high - low) * (static_cast<float>(Source()() >> 40) / 16777215.0f);
}

std::string Random::SecureBytes(int count) {
    std::random_device device;
    std::string bytes;
    while (static_cast<int>(bytes.size()) < count) bytes += static_cast<char>(device() & 0xFF);
    return bytes;
}
