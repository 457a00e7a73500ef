#include "client/battle/BattlePanel.h"

#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"

float BattlePanel::speed = 2;

float BattlePanel::timeScale() { return speed; }

void BattlePanel::timeScale(float level) {
    speed = level + 1;
    EventCenter::instance->CallEvent(GameEventTypeDefine::BattleSpeedChange, Value());
}
