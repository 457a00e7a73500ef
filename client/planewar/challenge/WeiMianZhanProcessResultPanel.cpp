/*
 * Stores the round, shows the outcome, then fills in title and players; ShowView reads the stored
 * round.
 */
#include "client/planewar/challenge/WeiMianZhanProcessResultPanel.h"

#include "client/prelude.h"

void WeiMianZhanProcessResultPanel::Create(Ref<BattleModel> battle, int round) {
    this->round = round;
    ShowOutcome(battle);
    ShowView();
}

void WeiMianZhanProcessResultPanel::ShowView() {
    txtRound->SetText(Tr("dishiwupi0133", round));
    ShowPlayers();
}
