#pragma once

#include "client/battle/results/BattleOutcomePanel.h"

class BattleHero;

/// What the results of the three wars' battles share: both players, and the way to the statistics. Its widgets are the
/// block `Duel`.
class DuelResultPanel : public BattleOutcomePanel {
public:
    // The attacker and the defender.
    CHILD Ref<Sprite> iconBg1;
    CHILD Ref<Sprite> iconBg2;
    CHILD Ref<Image> icon1;
    CHILD Ref<Image> icon2;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtName2;
    CHILD Ref<Label> txtResult1;
    CHILD Ref<Label> txtResult2;
    RefList<BattleHero> role = NewList();  // the winner's heroes

    /// Without heroes there are no statistics.
    void ShowInfo(RefList<BattleHero> heros);
    void BtnClick(Ref<Node> clicked);

    void SuperAwake() override;

protected:
    /// Of the battle that `ShowOutcome` was given; the attacker's victory is heard.
    void ShowPlayers();
    bool AttackerWon();
};
