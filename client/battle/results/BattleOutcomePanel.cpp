/*
 * Names the winner and keeps the battle, so that the info button can open the statistics of both
 * sides. Removing the panel also destroys the battle screen and announces the closing.
 */
#include "client/battle/results/BattleOutcomePanel.h"

#include "client/battle/results/BossBattleDamagePanel.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/BattleModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void BattleOutcomePanel::SuperAwake() {
    OnClick(Bind(this, &BattleOutcomePanel::ShowStatistics), btnInfo);
    OnClick(Bind(this, &BasePanel::ClickCloseBg), btnOK);
}

void BattleOutcomePanel::ShowOutcome(Ref<BattleModel> battle) {
    battleModel = battle;
    Ref<BattleRole> winner = battle->winCamp == BattleModel::CAMP_ATTACK_ROLE ? battle->attacker : battle->defencer;
    message->SetText(Tr("zhandou0041", Literal(winner->roleName)));
}

void BattleOutcomePanel::ShowStatistics(Ref<Node>) {
    // The button does nothing until ShowOutcome has set a battle.
    if (!battleModel) return;
    if (auto damage = Panels().Open<BossBattleDamagePanel>()) damage->CreateXueZhanInfo(battleModel);
}

void BattleOutcomePanel::Remove() {
    // Skipped when the UI manager no longer exists.
    if (UIManager::instance) Panels().Destroy(PANEL_ID::BattlePanel2);
    Events().CallEvent(GameEventTypeDefine::PnClose, this);
}
