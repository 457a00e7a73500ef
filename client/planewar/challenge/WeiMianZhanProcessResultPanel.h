#pragma once

#include "client/battle/results/BattleOutcomePanel.h"

class BattleHero;
class BattleModel;

/// The result of one of the three battles of a fight in the plane war.
class PANEL(WeiMianZhanProcessResultPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanTiaoZhanPanel/WeiMianZhanProcessResultPanel") WeiMianZhanProcessResultPanel
    : public BattleOutcomePanel {
public:
    CHILD Ref<Label> txtRound;
    CHILD Ref<Sprite> iconBg1;  // the attacker
    CHILD Ref<Sprite> iconBg2;
    CHILD Ref<Image> icon1;
    CHILD Ref<Image> icon2;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtName2;
    CHILD Ref<Label> txtResult1;
    CHILD Ref<Label> txtResult2;
    RefList<BattleHero> role = NewList();  // the winner's heroes
    int round = 0;

    /// Without heroes there are no statistics.
    void ShowInfo(RefList<BattleHero> heros);
    void Create(Ref<BattleModel> battle, int round);
    void ShowView();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
