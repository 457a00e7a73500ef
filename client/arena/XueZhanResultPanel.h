#pragma once

#include "client/battle/results/BattleOutcomePanel.h"

class BattleModel;

/// The result of a battle of the blood war.
// TODO: show the heroes of both sides.
class TEMPLATE("UI/XueZhanPanel/XueZhanResultPanel") XueZhanResultPanel : public BattleOutcomePanel {
public:
    void Create(Ref<BattleModel> battle);
};
