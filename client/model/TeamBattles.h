#pragma once

#include "engine/prelude.h"

class BattleModel;

/// A fight of two players with three teams each, to be replayed.
class TeamBattles : public Object {
public:
    KEY("a") int battleType = 0;
    KEY("b") int winCamp = 0;  // of the whole fight
    // One for each pair of teams; none when the message lacks it.
    Ref<BattleModel> battle1;
    Ref<BattleModel> battle2;
    Ref<BattleModel> battle3;

protected:
    void ReadBattles(Ref<Json> message);
};
