#include "client/ui/GlobalDefine.h"

#include <algorithm>

int GlobalDefine::GetLayerIndex(int panelId) {
    if (panelId < -1) return 0;
    return panelId < 1000 ? 1 : std::min(panelId / 1000 + 1, 6);
}

int GlobalDefine::GetLayer(int panelId) { return panelId < 1000 ? Layer[0] : Layer[std::min(panelId / 1000, 5)]; }
