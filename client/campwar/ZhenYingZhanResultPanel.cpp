#include "client/campwar/ZhenYingZhanResultPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/BattleModel.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

void ZhenYingZhanResultPanel::SuperAwake() {
    BattleOutcomePanel::SuperAwake();
    OnClick(Bind(this, &ZhenYingZhanResultPanel::BtnClick), btnInfo);
}

void ZhenYingZhanResultPanel::Remove() {
    BattleOutcomePanel::Remove();
    if (UIManager::instance) Events().CallEvent(GameEventTypeDefine::XueZhanAutoBattle, this);
}

void ZhenYingZhanResultPanel::ShowInfo(RefList<BattleHero> role) {
    this->role = role;
    btnInfo->Active(!role->IsEmpty());
}

void ZhenYingZhanResultPanel::Create(Ref<BattleModel> battle, int round) {
    ShowOutcome(battle);
    this->round = round;
    txtRound->SetText(Tr("dishiwupi0134", round));
    bool attackerWon = battle->winCamp == BattleModel::CAMP_ATTACK_ROLE;
    if (attackerWon) AudioManager::instance->PlayYinXiao("33_VictoryAndSettlement");
    WarLook::ShowFighter(battle->attacker, attackerWon, icon1, txtName1, txtResult1);
    WarLook::ShowFighter(battle->defencer, !attackerWon, icon2, txtName2, txtResult2);
}

void ZhenYingZhanResultPanel::BtnClick(Ref<Node> obj) {
    if (obj == btnInfo) ShowStatistics(obj);
}
