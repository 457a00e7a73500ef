#pragma once

#include "engine/scene/Component.h"

/// An effect of many small pictures. These values count for each of them when it appears.
class ParticleEffect : public Component {
public:
    float startSize = 1;     // units
    float startSpeed = 0;    // units a second
    float startRotation = 0; // degrees
};
