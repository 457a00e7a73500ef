#pragma once

#include "engine/prelude.h"

/// The movie before the game. There is none in this edition: the main scene follows at once.
class MoviePlay : public Component {
public:
    void OnStart() override;
};
