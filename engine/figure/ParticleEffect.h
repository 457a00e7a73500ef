#pragma once

#include "engine/draw/Picture.h"
#include "engine/ui/Drawable.h"

#include <vector>

/// An effect of many small pictures, such as sparks. It plays as soon as it is shown.
/// The start values count for each picture when it appears.
class ParticleEffect : public Drawable {
public:
    Ref<Picture> picture;  // none: soft dots
    float duration = 1;    // so long new ones appear
    bool loop = false;
    float rate = 20;  // new ones a second
    int burst = 0;    // so many at the start
    float startDelay = 0;
    float startLifetime = 1;
    float startSize = 16;     // units
    float startSpeed = 100;   // units a second
    float startRotation = 0;  // degrees
    float spread = 360;       // they fly off within this angle around `direction`
    float direction = 90;
    float radius = 0;  // they appear that far from the middle at most
    float gravity = 0;
    float endSize = 0;  // as a part of the start size
    Color startColor;
    Color endColor{1, 1, 1, 0};
    float simulationSpeed = 1;
    /// Off: every play looks the same.
    bool randomSeed = true;

    /// With what lies below it, or alone.
    void Play(bool withChildren = true);
    /// No new ones appear; those that fly go on.
    void Stop(bool withChildren = true);
    void Clear(bool withChildren = true);
    /// How it looks so long after its start.
    void Simulate(float seconds, bool withChildren = true);
    bool Playing() const { return playing_ || !particles_.empty(); }

    void Draw(Brush& brush) override;
    bool Moving() const override { return Playing(); }
    void OnEnable() override;
    void OnFrame() override;

private:
    struct Particle {
        Vector2 at, speed;
        float age, lifetime, size, rotation;
    };
    /// The nodes' own effects, this one first.
    std::vector<Ref<ParticleEffect>> Group(bool withChildren);
    void Restart();
    void Step(float seconds);
    void Emit();
    /// From 0 to 1, by the effect's own seed.
    float Chance();

    std::vector<Particle> particles_;
    bool playing_ = false;
    float time_ = 0;
    float owed_ = 0;
    uint32_t seed_ = 1;
};
