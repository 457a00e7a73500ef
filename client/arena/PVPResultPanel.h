#pragma once

#include "client/battle/results/BattleOutcomePanel.h"

class BattleHero;

/// The result of an arena battle.
// TODO: show the points and the rewards.
class TEMPLATE("UI/PVPPanel/PVPResultPanel") PVPResultPanel : public BattleOutcomePanel {
public:
    void ShowInfo(RefList<BattleHero> heros);
};
