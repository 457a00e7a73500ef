/*
 * Carries what event boss panels have in common: asking for the player's rank, showing the boss's
 * life, refusing hopeless attacks and closing when the event ends. A subclass feeds it values from
 * its own model and supplies the attempts through Attacks.
 */
#include "client/pve/boss/EventBossPanel.h"

#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/BattleModel.h"
#include "client/model/BossMeData.h"
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"

void EventBossPanel::Remove() { Events().CallEvent(GameEventTypeDefine::CloseMainBtns, this); }

void EventBossPanel::AskForRank(int asked) {
    ranking = asked;
    Send<RankPacket>(ranking, RankPacket::RANKTYPE_ALL);
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &EventBossPanel::OnRelink));
}

void EventBossPanel::OnRelink(Value) {
    // An empty label means that no rank was ever shown, since ShowRank writes some text even for
    // rank 0.
    if (txtRank->GetText().empty()) AskForRank(ranking);
}

void EventBossPanel::ShowRank(Value) {
    int rank = Data().rankModel->meRank->rank;
    txtRank->SetText(rank == 0 ? Tr("paihang0011") : std::to_string(rank));
}

void EventBossPanel::OnBattle(Value message) {
    for (int kind : {BattleTypeDefine::BOSSHUODONG, BattleTypeDefine::SHUANGMIANBOSS})
        if (BattleModel::IsOf(message, kind)) attacking.Close();
}

void EventBossPanel::ShowLife(int64_t nowHp, int64_t initHp) {
    // The cast below cuts off the fraction, so a share of 0.999 reads 99%.
    float share = HeroLook::Share(nowHp, initHp);
    bossHpBar->FillAmount(share);
    txtPercent->SetText(std::to_string(static_cast<int>(share * 100)) + "%");
}

void EventBossPanel::CloseAt(int64_t endTime) {
    // An end of 0 leaves the last known one in force, so missing data does not close the panel.
    if (endTime != 0) knownEnd = endTime;  // a relink empties the model for a while
    if (Data().GetServerTime() < knownEnd) return;
    ifUpdateTime = false;
    Panels().Destroy(intPanelId);
}

bool EventBossPanel::CanAttack(int64_t nowHp) {
    // A dead boss is reported before missing attempts; a null refusal means that the attack may go
    // ahead.
    const char* refusal = nowHp < 1 ? "dishiwupi0009" : Attacks()->canAttackTime <= 0 ? "diwupi0052" : nullptr;
    if (refusal) Tip(Tr(refusal));
    return !refusal;
}
