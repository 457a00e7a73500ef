#pragma once

#include "engine/prelude.h"

/// One step of the battle pass.
class ZhanLingVo : public Object {
public:
    KEY("id") int id = 0;
    KEY("num") int num = 0;
    KEY("param") int param = 0;
    KEY("lqNum") int lingqu = 0;  // 1: the free reward is claimed, the paid one is not

    READS_KEYS void Update(Ref<Json> message);
};

/// The battle pass, which starts over every 30 days.
class ZhanLingModel : public Object {
public:
    KEY("startTime") int64_t startTime = 0;  // of the first round
    KEY("nowTime") int64_t nowTime = 0;
    KEY("nowDay") int nowDay = 1;
    KEY("pay") bool pay = false;
    KEY("als") RefList<ZhanLingVo> cells = NewList();

    // Of this round.
    int64_t nowStartTime = 0;
    int64_t nowEndTime = 0;
    int64_t nowDisapearTime = 0;
    bool huodongBool = false;  // the panel's note that the round still runs

    /// Message 3006.
    void Update(Ref<Json> message);
    Ref<ZhanLingVo> GetActive(int id);
    void GetTime();
};
