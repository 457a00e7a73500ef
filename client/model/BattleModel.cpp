/*
 * Turns a battle message into two roles with their heroes, and answers questions about the battle
 * from them. UpdateResult reads a full result, UpdateZhenYing takes type and winner from its
 * caller, and both hand the log to UpdateBattleLog. That replaces both roles, so a role fetched
 * earlier still describes the former battle.
 */
#include "client/model/BattleModel.h"

#include "client/core/constants/BattleTypeDefine.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "engine/reflect/Records.h"

void BattleRole::UpdateHero(Ref<Json> message, int ps) {
    RefList<BattleHero> list = ps == HEROS ? heros : ps == QIANPAIS ? qianpais : ps == HOUPAIS ? houpais : nullptr;
    // An unknown ps is ignored.
    if (!list) return;
    for (int i = 0; i < message->Count(); ++i) {
        Ref<BattleHero> hero = New<BattleHero>();
        hero->Update(message->At(i));
        // The camp is copied as it stands now, so the role has to have it before its heroes are
        // read.
        hero->camp = camp;
        list->Add(hero);
    }
}

Ref<BattleHero> BattleRole::GetHero(int pos) {
    return heros->Find([&](const Ref<BattleHero>& hero) { return hero->pos == pos; });
}

// The two lists run in parallel. With numIndexs 4 and 9 but a single entry in hps, asking for 9
// finds index 1 and gives -1, just as an unknown number does.
int64_t BattleLogCell::GetHp(int numIndex) {
    int index = numIndexs->IndexOf(numIndex);
    return index >= 0 && index < hps->Count() ? hps->At(index) : -1;
}

bool BattleModel::IsOf(Value message, int battleType) {
    Ref<Json> battle = message.As<Json>();
    // A payload that is not Json gives false, so listeners can pass on whatever they receive.
    return battle && battle->Int("a") == battleType;
}

void BattleModel::UpdateResult(Ref<Json> message) {
    // Read first, since the check at the end needs battleType and operate of this very message.
    ReadKeys(this, message);
    UpdateBattleLog(message->At("battleLog"));
    // New heroes waited for the result of this challenge.
    if (battleType == BattleTypeDefine::FUBEN && operate == 2) HeroFirstGetManager::Instance()->delayStart = false;
}

void BattleModel::UpdateZhenYing(int btType, int win, Ref<Json> battleLog) {
    battleType = btType;
    winCamp = win;
    UpdateBattleLog(battleLog);
}

void BattleModel::UpdateBattleLog(Ref<Json> battleLog) {
    // UpdateHero appends, so fresh roles are needed to keep the heroes of the last battle out.
    attacker = New<BattleRole>();
    defencer = New<BattleRole>();
    JsonReader in(battleLog);
    attacker->UpdateRole(battleLog->At("attacker"));
    defencer->UpdateRole(battleLog->At("defencer"));
    attacker->UpdateHero(in.Items("attackers"), BattleRole::HEROS);
    attacker->UpdateHero(in.Items("attackerQqs"), BattleRole::QIANPAIS);
    attacker->UpdateHero(in.Items("attackerHqs"), BattleRole::HOUPAIS);
    defencer->UpdateHero(in.Items("defencers"), BattleRole::HEROS);
    defencer->UpdateHero(in.Items("defencerQqs"), BattleRole::QIANPAIS);
    defencer->UpdateHero(in.Items("defencerHqs"), BattleRole::HOUPAIS);
    JsonReader(battleLog).Read("roundMps", rounds);
}

bool BattleModel::IsAgainstBoss() const {
    return battleType == BattleTypeDefine::BOSS || battleType == BattleTypeDefine::BOSSHUODONG ||
           battleType == BattleTypeDefine::ZHUANSHENG || battleType == BattleTypeDefine::SHUANGMIANBOSS;
}

bool BattleModel::ShowTiBu() {
    return battleType == BattleTypeDefine::XUEZHAN || battleType == BattleTypeDefine::XUEZHAN_BIWU ||
           battleType == BattleTypeDefine::ZHENYINGZHAN;
}

Ref<BattleHero> BattleModel::GetTiBuHero(Ref<ChangeHeroLog> change) {
    // A camp that is neither side's gives null rather than falling to the defender.
    if (change->camp != CAMP_ATTACK_ROLE && change->camp != CAMP_DEFENCE_ROLE) return nullptr;
    Ref<BattleRole> side = change->camp == CAMP_ATTACK_ROLE ? attacker : defencer;
    auto named = [&](const Ref<BattleHero>& hero) { return hero->templeteId == change->templeteId; };
    Ref<BattleHero> hero = side->qianpais->Find(named);
    // When both lists hold the same templeteId, the one in qianpais wins; null means that neither
    // has it.
    return hero ? hero : side->houpais->Find(named);
}
