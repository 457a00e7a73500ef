/*
 * Sorts panel ids into layers and depth floors by their thousands, and singles out the panels that
 * count as passing effects.
 */
#include "client/ui/GlobalDefine.h"

#include "client/ui/PanelId.h"

#include <algorithm>

int GlobalDefine::GetLayerIndex(int panelId) {
    if (panelId < -1) return 0;
    // Id 2500 opens in layer 3 with floor 2000; from 5000 on, all ids share layer 6.
    return panelId < 1000 ? 1 : std::min(panelId / 1000 + 1, 6);
}

int GlobalDefine::GetLayer(int panelId) { return panelId < 1000 ? Layer[0] : Layer[std::min(panelId / 1000, 5)]; }

bool GlobalDefine::IsPassingEffect(int panelId) {
    switch (static_cast<PANEL_ID>(panelId)) {
        case PANEL_ID::LevelUpAnimPanel:
        case PANEL_ID::HeroShuXingDescPanel:
        case PANEL_ID::BattleRewardUpPanel:
        case PANEL_ID::BattleSimpleResultPanel:
        case PANEL_ID::GetRewardLightPanel:
        case PANEL_ID::DropItemPanel:
        case PANEL_ID::GuideIconFlyPanel:
        case PANEL_ID::DropItemFlyPanel: return true;
        default: return false;
    }
}
