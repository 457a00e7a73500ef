#include "client/battle/BattlePanel.h"

#include "client/prelude.h"

float BattlePanel::speed = 2;

float BattlePanel::timeScale() { return speed; }

void BattlePanel::timeScale(float level) {
    speed = level + 1;
    Events().CallEvent(GameEventTypeDefine::BattleSpeedChange, Value());
}

// TODO: take the depths from the parent, and replay the battle.
void BattlePanel::SetRanderQ(Ref<Node>) {}
void BattlePanel::SetBattleModel(Ref<BattleModel>) {}
