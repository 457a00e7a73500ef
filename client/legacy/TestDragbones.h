#pragma once

#include "engine/prelude.h"

/// For the developers' test scenes: sets up resources and tables, so that figures load without the game's start.
class TestDragbones : public Component {
public:
    void OnStart() override;
};
