#pragma once

#include "client/ui/BasePanel.h"

class BattleHero;
class BattleModel;

/// The result of one battle of a series in the camp war.
// TODO: show the winner, and close the battle screen.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanResultPanel") ZhenYingZhanResultPanel : public BasePanel {
public:
    void ShowInfo(RefList<BattleHero> heros);
    void Create(Ref<BattleModel> battle, int round);
};
