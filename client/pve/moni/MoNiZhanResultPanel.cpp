/*
 * Shows the outcome of one simulated battle and sounds a victory when the backed camp won.
 * SuperAwake hides all four groups, Create stores the battle and then calls Show, and Show leaves
 * early while no battle is set. Removal raises PnClose with this panel as its argument.
 */
#include "client/pve/moni/MoNiZhanResultPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/BattleModel.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/ui/audio/AudioManager.h"

void MoNiZhanResultPanel::SuperAwake() {
    OnClick(Bind(this, &MoNiZhanResultPanel::BtnClick), btnOk);
    for (const Ref<Node>& group : {groupSuccess, groupFail, groupWinLeft, groupWinRight}) group->Active(false);
}

void MoNiZhanResultPanel::Create(Ref<BattleModel> battle) {
    battleModel = battle;
    Show();
}

void MoNiZhanResultPanel::Show() {
    if (!battleModel) return;
    groupWinLeft->Active(battleModel->winCamp == 1);
    groupWinRight->Active(battleModel->winCamp != 1);
    // param holds the backed camp: with param 2 and winCamp 2, groupWinRight and groupSuccess are
    // shown.
    bool won = battleModel->param == battleModel->winCamp;
    groupSuccess->Active(won);
    groupFail->Active(!won);
    if (won) AudioManager::instance->PlayYinXiao("33_VictoryAndSettlement");
}

void MoNiZhanResultPanel::BtnClick(Ref<Node> clicked) { ClickCloseBg(clicked); }

/// The battle may have been replayed on the battle screen, which has no way out of its own.
void MoNiZhanResultPanel::ClosePanel() { Challenge::CloseBattleScreen(); }

void MoNiZhanResultPanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, this); }
