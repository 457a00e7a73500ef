/*
 * Builds the samples of a note by adding up sine partials, a short burst of noise and a linear
 * rise and fall. Find picks an instrument from a fixed table, Length decides how many seconds the
 * note takes, and Play sizes its buffer by that and adds each part into it. The sum is not
 * clipped: the levels of "bell" add up to 1.87, so peaks can pass 1.
 */
#include "tools/pack/Instrument.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <map>
#include <numbers>
#include <stdexcept>

const Instrument& Instrument::Find(const std::string& name) {
    // Partials that lie close together beat slowly, which makes held notes live.
    static const std::map<std::string, Instrument> all{
        {"bell", {{{1, 1, 1.8f}, {2.01f, 0.5f, 1.2f}, {3.02f, 0.25f, 0.7f}, {5.4f, 0.12f, 0.3f}}, 0.002f, 0.05f}},
        {"pluck",
         {{{1, 1, 1.4f}, {2, 0.5f, 0.9f}, {3, 0.3f, 0.6f}, {4, 0.15f, 0.4f}, {5, 0.1f, 0.25f}}, 0.003f, 0.05f}},
        {"wood", {{{1, 1, 0.16f}, {3.9f, 0.35f, 0.06f}}, 0.001f, 0.02f, 0.05f}},
        {"drum", {{{1, 1, 0.45f}, {1.59f, 0.5f, 0.25f}, {2.14f, 0.25f, 0.15f}}, 0.002f, 0.05f, 0.15f}},
        {"brush", {{}, 0.02f, 0.05f, 0.6f}},
        {"flute", {{{1, 1}, {1.003f, 0.3f}, {2, 0.22f}, {3, 0.07f}}, 0.06f, 0.14f, 0.015f}},
        {"horn", {{{1, 0.8f}, {2, 0.7f}, {2.004f, 0.2f}, {3, 0.45f}, {4, 0.25f}, {5, 0.12f}}, 0.05f, 0.18f}},
        {"pad", {{{1, 1}, {1.004f, 0.8f}, {2, 0.3f}, {2.994f, 0.12f}}, 0.5f, 0.9f}},
    };
    auto found = all.find(name);
    if (found == all.end()) throw std::invalid_argument("there is no instrument \"" + name + "\"");
    return found->second;
}

float Instrument::Length(float held) const {
    float longest = noise_ > 0 ? 0.25f : 0;
    for (const Partial& partial : partials_) {
        // One partial that holds on makes the whole note last as long as it is held, plus the
        // release. Otherwise `held` changes nothing: "wood" fades within 0.16 s, but its noise
        // stretches it to 0.25 s.
        if (partial.fade == 0) return held + release_;
        longest = std::max(longest, partial.fade);
    }
    return longest;
}

std::vector<float> Instrument::Play(float pitch, float held) const {
    constexpr double Gone = 0.001;
    std::vector<float> samples(static_cast<size_t>(Length(held) * Rate));
    for (const Partial& partial : partials_) {
        double step = 2 * std::numbers::pi * pitch * partial.ratio / Rate;
        // Above half the rate a tone would fold back as a wrong one, so partials over 0.45 of it,
        // about 9922 Hz, are left out. A "bell" at 2000 Hz loses its partial at 5.4, which is
        // 10800 Hz.
        if (step > 0.9 * std::numbers::pi) continue;
        // A swinging spring: each sample follows from the two before.
        double keep = partial.fade > 0 ? std::pow(Gone, 1 / (partial.fade * Rate)) : 1;
        double turn = 2 * keep * std::cos(step), loss = keep * keep;
        double before = 0, now = partial.level * std::sin(step);
        for (float& sample : samples) {
            sample += static_cast<float>(now);
            double next = turn * now - loss * before;
            before = now;
            now = next;
        }
    }
    if (noise_ > 0) {
        // The fixed start gives equal notes equal noise.
        uint32_t chance = 1;
        double keep = std::pow(Gone, 1 / (0.25 * Rate)), level = noise_ * 3, soft = 0;
        for (size_t i = 0; i < samples.size() && level > noise_ * Gone; ++i, level *= keep) {
            chance = chance * 1664525u + 1013904223u;
            soft += (static_cast<int32_t>(chance) / 2147483648.0 - soft) * 0.3;
            samples[i] += static_cast<float>(soft * level);
        }
    }
    auto rise = static_cast<size_t>(attack_ * Rate), fall = static_cast<size_t>(release_ * Rate);
    // A note can be shorter than a ramp, hence the limit; where both ramps overlap, they multiply.
    for (size_t i = 0; i < std::min(rise, samples.size()); ++i) samples[i] *= static_cast<float>(i) / rise;
    for (size_t i = 0; i < std::min(fall, samples.size()); ++i)
        samples[samples.size() - 1 - i] *= static_cast<float>(i) / fall;
    return samples;
}
