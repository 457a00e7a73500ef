#pragma once

#include "engine/prelude.h"

/// An effect that removes its node after a time.
class BaseEffect : public Component {
public:
    float eftTime = 1;

    void Destroy(Value);

    void OnStart() override;
    void OnDestroy() override;
};
