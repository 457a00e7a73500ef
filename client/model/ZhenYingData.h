#pragma once

#include "engine/prelude.h"

/// How the camp war stands, and the player in it.
class ZhenYingData : public Object {
public:
    KEY("a1") bool baoming = false;  // signed up
    KEY("b1") int camp = -1;         // the player's, as `ZhenYingDefine` counts; -1 without one
    KEY("c1") int road = 0;          // 0 until chosen
    KEY("d1") int zhenyingJiFen = 0;
    KEY("e1") int yazhuWinNum = 0;
    KEY("f1") int yazhuGetZuanShi = 0;
    KEY("g1") int liansheng = 0;  // wins in a row
    KEY("h1") int winTimes = 0;
    KEY("i1") int loseTimes = 0;
    KEY("a") int64_t juesaiCamp1Jifen = 0;
    KEY("b") int64_t juesaiCamp2Jifen = 0;
    KEY("c") int baomingTotalNum = 0;
    KEY("d") int camp1Num = 0;
    KEY("e") int camp2Num = 0;
    KEY("f") int camp1Road1Num = 0;
    KEY("g") int camp1Road2Num = 0;
    KEY("h") int camp2Road1Num = 0;
    KEY("i") int camp2Road2Num = 0;
    KEY("j") int64_t road1Camp1JiFen = 0;
    KEY("k") int64_t road1Camp2JiFen = 0;
    KEY("l") int64_t road2Camp1JiFen = 0;
    KEY("m") int64_t road2Camp2JiFen = 0;
    KEY("n") int64_t startTime = 0;
    KEY("o") int64_t endTime = 0;
    KEY("p") int camp1 = 0;
    KEY("q") int camp2 = 0;
    KEY("r") int day = 0;  // 1 to 9
    // The camps that won the group fights so far.
    KEY("s") Ref<List<int>> road1WinCamp = NewList();
    KEY("t") Ref<List<int>> road2WinCamp = NewList();
    // Points of the camps beside those of the roads.
    int64_t zhenying1jifen = 0;
    int64_t zhenying2jifen = 0;

    /// While the war runs, the chat of the player's camp is open.
    void Update(Ref<Json> message);

private:
    void OpenCampChat();
};
