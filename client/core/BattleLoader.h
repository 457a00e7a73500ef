#pragma once

#include "engine/engine.h"

/// Leads from the loading scene of battles to the scene that was asked for.
class BattleLoader : public Component {
public:
    void OnStart() override;
};
