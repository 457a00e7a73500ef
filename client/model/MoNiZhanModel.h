#pragma once

#include "engine/prelude.h"

/// A past simulated battle.
class MoNiZhanLogVo : public Object {
public:
    KEY("a") int64_t battleTime = 0;
    KEY("b") bool baoxian = false;  // the bet was insured
    KEY("c") int winCamp = 0;
    KEY("d") int yazhuCamp = 0;
    KEY("e") int yazhuNum = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// The simulated battle: two camps fight, the player bets on one.
class MoNiZhanModel : public Object {
public:
    KEY("logs", Refill) RefList<MoNiZhanLogVo> logs = NewList();
    KEY("a") int baoXianNum = 0;  // insurances left
    KEY("b") int yazhuCamp = 0;   // 1 or 2; 0 without a bet
    KEY("c") int yazhuNum = 0;
    KEY("d") Ref<List<int>> camp1s = NewList();  // rows of the enemy table
    KEY("e") Ref<List<int>> camp2s = NewList();
    KEY("f") int yazhuWinNum = 0;
    KEY("g") Ref<List<int>> rewardIds = NewList();  // claimed
    KEY("h") int week = 0;
    KEY("i") int yazhuTime = 0;  // as the server counts: with the battle that the bet waits for
    int battleTime = 0;          // used today, without it

    void Update(Ref<Json> message);
};
