/*
 * Builds a replay for each pair of teams from its own log and winner keys.
 */
#include "client/model/TeamBattles.h"

#include "client/model/BattleModel.h"
#include "engine/reflect/Records.h"

void TeamBattles::ReadBattles(Ref<Json> message) {
    struct Keys {
        Ref<BattleModel> TeamBattles::*battle;
        const char* log;
        const char* winCamp;
    };
    constexpr Keys battles[] = {
        {&TeamBattles::battle1, "c", "d"}, {&TeamBattles::battle2, "e", "f"}, {&TeamBattles::battle3, "g", "h"}};
    // Has to come first: each battle below is given `battleType`.
    ReadKeys(this, message);
    for (const Keys& keys : battles) {
        // Without a log the member keeps what it held.
        if (!message->Has(keys.log)) continue;
        Ref<BattleModel> battle = New<BattleModel>();
        battle->UpdateZhenYing(battleType, message->Int(keys.winCamp), message->At(keys.log));
        this->*keys.battle = battle;
    }
}
