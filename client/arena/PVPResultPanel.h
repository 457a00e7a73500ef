#pragma once

#include "client/ui/BasePanel.h"

class BattleHero;

/// The result of an arena battle.
// TODO: show outcome and points, and close the battle screen.
class TEMPLATE("UI/PVPPanel/PVPResultPanel") PVPResultPanel : public BasePanel {
public:
    void ShowInfo(RefList<BattleHero> heros);
};
