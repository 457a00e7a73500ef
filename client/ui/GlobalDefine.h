#pragma once

#include "engine/prelude.h"

/// How panel ids map to layers and depths.
class GlobalDefine {
public:
    /// The lowest depth of each band of ids.
    static constexpr int Layer[] = {1, 1000, 2000, 3000, 4000, 5000};
    /// Object layers of what may and may not be touched.
    static constexpr int CanEventLayer = 20;
    static constexpr int CanNotEventLayer = 21;

    /// The layer, 0 to 6, that a panel opens in.
    static int GetLayerIndex(int panelId);
    /// The floor of the id's band.
    static int GetLayer(int panelId);
    /// Something that goes by itself or with the panel that opened it: to the player it is no panel.
    static bool IsPassingEffect(int panelId);
};
