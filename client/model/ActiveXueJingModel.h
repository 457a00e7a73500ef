#pragma once

#include "engine/prelude.h"

/// When which of the timed events is on.
class ActiveXueJingModel : public Object {
public:
    // The blood-crystal event.
    KEY("startTime") int64_t startTime = 0;
    KEY("endTime") int64_t endTime = 0;
    // Double rewards.
    KEY("a") int64_t meirifubenStartTime = 0;  // daily dungeons
    KEY("b") int64_t meirifubenEndTime = 0;
    KEY("c") int64_t teshufubenStartTime = 0;  // special dungeons
    KEY("d") int64_t teshufubenEndTime = 0;
    KEY("e") int64_t wujingfubenStartTime = 0;  // the endless tower
    KEY("f") int64_t wujingfubenEndTime = 0;
    KEY("g") int64_t laxiangfubenStartTime = 0;  // the figure hall's dungeon
    KEY("h") int64_t laxiangfubenEndTime = 0;
    KEY("i") int64_t jjcStartTime = 0;  // the arena
    KEY("j") int64_t jjcEndTime = 0;
    KEY("k") int64_t xuezhanjjcStartTime = 0;  // the blood war
    KEY("l") int64_t xuezhanjjcEndTime = 0;
    KEY("m") int64_t zhuxianfubenStartTime = 0;  // the stage map
    KEY("n") int64_t zhuxianfubenEndTime = 0;
    KEY("o") int64_t tansuoStartTime = 0;  // exploration
    KEY("p") int64_t tansuoEndTime = 0;
    KEY("q") int64_t bosszhanStartTime = 0;  // bosses
    KEY("r") int64_t bosszhanEndTime = 0;
    KEY("s") int64_t xiaoyouxiStartTime = 0;  // mini games
    KEY("t") int64_t xiaoyouxiEndTime = 0;
    // All daily dungeons are open.
    KEY("u") int64_t fubenOpenStartTime = 0;
    KEY("v") int64_t fubenOpenEndTime = 0;
    // Collecting words.
    KEY("w") OPTIONAL int64_t jiziStartTime = 0;
    KEY("x") FOLLOWS("w") int64_t jiziEndTime = 0;
    // The boss with two faces.
    KEY("y") OPTIONAL int64_t shuangmianBossStartTime = 0;
    KEY("z") FOLLOWS("y") int64_t shuangmianBossEndTime = 0;
    bool firstInit = true;

    void Update(Ref<Json> message);
    /// Whether rewards are doubled now: of 0 the daily dungeons ... 8 the bosses, in the order above; -1 of any.
    bool DoubleSystem(int type);
    /// Asks for the data of the events that are on.
    void SendStartPkt();
    /// Gives back what is left of the words when their event is over.
    void SendJiZiGuiQiPacket();
};
