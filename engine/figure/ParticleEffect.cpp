#include "engine/figure/ParticleEffect.h"

#include "engine/base/Random.h"
#include "engine/scene/Clock.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>

namespace {
constexpr float Radians = std::numbers::pi_v<float> / 180;

const Ref<Picture>& SoftDot() {
    static const Ref<Picture> dot = [] {
        constexpr int side = 32;
        constexpr float radius = side / 2.0f;
        std::string pixels;
        for (float y = 0.5f; y < side; ++y) {
            for (float x = 0.5f; x < side; ++x) {
                float alpha = std::clamp(2 * (1 - std::hypot(x - radius, y - radius) / radius), 0.0f, 1.0f);
                pixels.append(3, '\xff').push_back(static_cast<char>(std::lround(alpha * 255)));
            }
        }
        return Picture::FromPixels(side, side, pixels, "dot");
    }();
    return dot;
}
constexpr size_t Most = 2000;
constexpr float StepLength = 1 / 30.0f;
}

void ParticleEffect::OnEnable() { Play(false); }

std::vector<Ref<ParticleEffect>> ParticleEffect::Group(bool withChildren) {
    std::vector<Ref<ParticleEffect>> group{Ref<ParticleEffect>(this)};
    if (withChildren)
        for (const Ref<ParticleEffect>& below : *GetNode()->GetBelow<ParticleEffect>())
            if (below != group[0]) group.push_back(below);
    return group;
}

void ParticleEffect::Restart() {
    time_ = owed_ = 0;
    particles_.clear();
    seed_ = randomSeed ? static_cast<uint32_t>(Random::Int(1, std::numeric_limits<int>::max())) : 1;
}

void ParticleEffect::Play(bool withChildren) {
    for (const Ref<ParticleEffect>& effect : Group(withChildren)) {
        effect->Restart();
        effect->playing_ = true;
        effect->Changed();
    }
}

void ParticleEffect::Stop(bool withChildren) {
    for (const Ref<ParticleEffect>& effect : Group(withChildren)) effect->playing_ = false;
}

void ParticleEffect::Clear(bool withChildren) {
    for (const Ref<ParticleEffect>& effect : Group(withChildren)) {
        effect->particles_.clear();
        effect->Changed();
    }
}

void ParticleEffect::Simulate(float seconds, bool withChildren) {
    for (const Ref<ParticleEffect>& effect : Group(withChildren)) {
        effect->Restart();
        effect->playing_ = true;
        for (float left = seconds; left > 0; left -= StepLength) effect->Step(std::min(left, StepLength));
        effect->Changed();
    }
}

void ParticleEffect::OnFrame() {
    if (!Playing()) return;
    Step(Clock::Delta() * simulationSpeed);
    if (!Playing()) Changed();
}

/// A small generator of its own, so that an effect can be played again exactly.
float ParticleEffect::Chance() {
    seed_ ^= seed_ << 13;
    seed_ ^= seed_ >> 17;
    seed_ ^= seed_ << 5;
    return static_cast<float>(seed_ >> 8) / static_cast<float>(1 << 24);
}

void ParticleEffect::Emit() {
    if (particles_.size() >= Most) return;
    float angle = (direction + (Chance() - 0.5f) * spread) * Radians;
    Vector2 way{std::cos(angle), std::sin(angle)};
    particles_.push_back({way * (radius * Chance()), way * startSpeed, 0, startLifetime, startSize, startRotation});
}

void ParticleEffect::Step(float seconds) {
    for (Particle& particle : particles_) {
        particle.age += seconds;
        particle.speed.y -= gravity * seconds;
        particle.at = particle.at + particle.speed * seconds;
    }
    std::erase_if(particles_, [](const Particle& particle) { return particle.age >= particle.lifetime; });
    if (!playing_) return;
    float before = time_ - startDelay;
    time_ += seconds;
    float now = time_ - startDelay;
    if (now <= 0) return;
    if (before <= 0)
        for (int i = 0; i < burst; ++i) Emit();
    owed_ += std::min(seconds, now) * rate;
    for (; owed_ >= 1; --owed_) Emit();
    if (now < duration) return;
    if (loop) time_ = startDelay;
    else playing_ = false;
}

void ParticleEffect::Draw(Brush& brush) {
    if (particles_.empty()) return;
    brush.mesh.Use(picture ? picture : SoftDot());
    for (const Particle& particle : particles_) {
        float part = particle.age / particle.lifetime;
        float half = particle.size * (1 + (endSize - 1) * part) / 2, angle = particle.rotation * Radians;
        Color color = Mix(startColor, endColor, part);
        Vector2 right{std::cos(angle) * half, std::sin(angle) * half}, up{-right.y, right.x};
        auto corner = [&](float x, float y) {
            return brush.Corner(particle.at.x + right.x * x + up.x * y, particle.at.y + right.y * x + up.y * y,
                                (x + 1) / 2, (1 - y) / 2, color);
        };
        brush.mesh.Quad(corner(-1, 1), corner(1, 1), corner(1, -1), corner(-1, -1));
    }
}
