#pragma once

#include "engine/prelude.h"

/// Leads from the loading scene of battles to the scene that was asked for.
class BattleLoader : public Component {
public:
    void OnStart() override;
};
