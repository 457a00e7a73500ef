#pragma once

#include "client/battle/results/BattleOutcomePanel.h"

class BattleHero;
class BattleModel;

/// The result of one battle of a series in the plane war.
// TODO: show the winner's heroes and the battle's number.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanTiaoZhanPanel/WeiMianZhanProcessResultPanel")
    WeiMianZhanProcessResultPanel : public BattleOutcomePanel {
public:
    void ShowInfo(RefList<BattleHero> heros);
    void Create(Ref<BattleModel> battle, int round);
};
