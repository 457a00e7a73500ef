#pragma once

#include "engine/prelude.h"

/// The three special dungeons, types 1 to 3: the highest level cleared, the attempts left and those bought today.
class FubenTeShuModel : public Object {
public:
    KEY("jgLevel") int jgLevel = 0;
    KEY("jgTimes") int jgTimes = 0;
    KEY("buyjgTimes") int buyjgTimes = 0;
    KEY("wlLevel") int wlLevel = 0;
    KEY("wlTimes") int wlTimes = 0;
    KEY("buywlTimes") int buywlTimes = 0;
    KEY("sqLevel") int sqLevel = 0;
    KEY("sqTimes") int sqTimes = 3;
    KEY("buysqTimes") int buysqTimes = 0;

    /// Message 1088.
    READS_KEYS void Update(Ref<Json> message);
    int getLevelByType(int type);
    int getTimesByType(int type);
    int getBuyTimesByType(int type);
    /// Attempts left in those that are unlocked.
    int getTodayTime();
    int getLevel();
    bool CanSaoDang();

    /// Passing this stage unlocks the type.
    static int Gate(int type);
};
