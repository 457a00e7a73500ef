#pragma once

#include "client/battle/results/BattleOutcomePanel.h"

class BattleHero;
class BattleModel;

/// The result of one round of a camp-war fight. Closing it closes the battle screen, on which the next round starts.
class PANEL(ZhenYingZhanResultPanel, "UI/ZhenYingZhanPanel/ZhenYingZhanResultPanel") ZhenYingZhanResultPanel
    : public BattleOutcomePanel {
public:
    CHILD Ref<Label> txtRound;
    // The attacker and the defender.
    CHILD Ref<Image> icon1;
    CHILD Ref<Image> icon2;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtName2;
    CHILD Ref<Label> txtResult1;
    CHILD Ref<Label> txtResult2;
    RefList<BattleHero> role = NewList();  // the winner's heroes
    int round = 0;

    void ShowInfo(RefList<BattleHero> role);
    void Create(Ref<BattleModel> battle, int round);
    void BtnClick(Ref<Node> obj);

    void SuperAwake() override;
    void Remove() override;
};
