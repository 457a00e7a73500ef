#pragma once

#include "engine/assets/Asset.h"
#include "engine/prelude.h"

/// Keeps assets loaded as long as its node lives.
class Preload : public Component {
public:
    RefList<Asset> objs = NewList();
};

/// One entry of a `ParticleStartTimeChange`.
class DelayParam : public Object {
public:
    Ref<Node> parObj;
    float delay = 0;
};

/// Tells when the parts of an effect begin.
class ParticleStartTimeChange : public Component {
public:
    RefList<DelayParam> delayParam = NewList();
};
