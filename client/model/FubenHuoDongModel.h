#pragma once

#include "engine/prelude.h"

/// The six daily dungeons: the highest level cleared, the attempts left and those bought today. Types count from
/// 1: gold, experience, bond, diamonds, herbs, blood crystals.
class FubenHuoDongModel : public Object {
public:
    KEY("week") int week = 0;  // on 1 all are open, on 2 to 7 only the type before it
    KEY("xuejingshiLevel") int xuejingshiLevel = 0;
    KEY("xuejingshiTimes") int xuejingshiTimes = 0;
    KEY("buyxuejingshiTimes") int buyxuejingshiTimes = 0;
    KEY("yaocaiLevel") int yaocaiLevel = 0;
    KEY("yaocaiTimes") int yaocaiTimes = 0;
    KEY("buyyaocaiTimes") int buyyaocaiTimes = 0;
    KEY("zuanshiLevel") int zuanshiLevel = 0;
    KEY("zuanshiTimes") int zuanshiTimes = 0;
    KEY("buyzuanshiTimes") int buyzuanshiTimes = 0;
    KEY("jibanLevel") int jibanLevel = 0;
    KEY("jibanTimes") int jibanTimes = 0;
    KEY("buyjibanTimes") int buyjibanTimes = 0;
    KEY("expLevel") int expLevel = 0;
    KEY("expTimes") int expTimes = 0;
    KEY("buyexpTimes") int buyexpTimes = 0;
    KEY("jinbiLevel") int jinbiLevel = 0;
    KEY("jinbiTimes") int jinbiTimes = 0;
    KEY("buyjinbiTimes") int buyjinbiTimes = 0;

    /// Message 1079.
    READS_KEYS void Update(Ref<Json> message);
    int GetTimeByType(int type);
    int GetLevelByType(int type);
    int GetBuyTimeByType(int type);
    /// Attempts left in the dungeons that are open today.
    int GetTodayTime();
    int GetTodayLevel();
    /// On its day of the week, or while an event opens all.
    bool IsOpenToday(int type);
};
