#pragma once

#include "engine/prelude.h"

/// Videos that the player watches for rewards.
class GuangGaoModel : public Object {
public:
    KEY("a") int seeTimes = 0;  // today
    KEY("b") int totalSeeTimes = 0;
    KEY("c", Refill) Ref<List<int>> freeIds = NewList();    // free boxes claimed: 1 daily, 2 weekly, 3 monthly
    KEY("d", Refill) Ref<List<int>> lingQuIds = NewList();  // rewards claimed in this round
    KEY("e") int numCircle = 0;                             // rounds of 150 videos that are done
    int showNumLQ = 0;                                      // videos in this round

    /// Message 1141.
    void Update(Ref<Json> message);
    bool GetFiHadLingQu(int boxId);
    /// Whether there is another video today.
    bool CouldGuanYing();
};
