/*
 * Shows a round's outcome through the base panel and raises an event when it is removed.
 */
#include "client/campwar/ZhenYingZhanResultPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"

void ZhenYingZhanResultPanel::Remove() {
    DuelResultPanel::Remove();
    // Skipped once the UI manager is gone.
    if (UIManager::instance) Events().CallEvent(GameEventTypeDefine::XueZhanAutoBattle, this);
}

void ZhenYingZhanResultPanel::Create(Ref<BattleModel> battle, int round) {
    this->round = round;
    ShowOutcome(battle);
    txtRound->SetText(Tr("dishiwupi0134", round));
    ShowPlayers();
}
