#pragma once

#include "client/arena/wars/DuelResultPanel.h"

class BattleModel;

/// The result of one round of a camp-war fight. Closing it closes the battle screen, on which the next round starts.
class PANEL(ZhenYingZhanResultPanel, "UI/ZhenYingZhanPanel/ZhenYingZhanResultPanel") ZhenYingZhanResultPanel
    : public DuelResultPanel {
public:
    CHILD Ref<Label> txtRound;
    int round = 0;

    void Create(Ref<BattleModel> battle, int round);

    void Remove() override;
};
