#pragma once

#include "engine/prelude.h"

/// A match of the plane war's finals. The second digit of a team's fields is its number, the first its side.
class WeiMianZhanBiWuVo : public Object {
public:
    KEY("a") std::string roleId1;
    KEY("b") int total1 = 0;
    KEY("c") std::string roleName1;
    KEY("d") int templateId1 = 0;
    KEY("e") std::string roleId2;
    KEY("f") int total2 = 0;
    KEY("g") std::string roleName2;
    KEY("h") int templateId2 = 0;
    // Templates, stars and grades of the teams' heroes, the teams' power, and how many players bet on the side.
    KEY("dw11", Refill) Ref<List<int>> dw11 = NewList();
    KEY("dw12", Refill) Ref<List<int>> dw12 = NewList();
    KEY("dw13", Refill) Ref<List<int>> dw13 = NewList();
    KEY("dws11", Refill) Ref<List<int>> dwx11 = NewList();
    KEY("dws12", Refill) Ref<List<int>> dwx12 = NewList();
    KEY("dws13", Refill) Ref<List<int>> dwx13 = NewList();
    KEY("dwj11", Refill) Ref<List<int>> dwj11 = NewList();
    KEY("dwj12", Refill) Ref<List<int>> dwj12 = NewList();
    KEY("dwj13", Refill) Ref<List<int>> dwj13 = NewList();
    KEY("zl11") int zl11 = 0;
    KEY("zl12") int zl12 = 0;
    KEY("zl13") int zl13 = 0;
    KEY("zc1") int yazhuRenShu1 = 0;
    KEY("dw21", Refill) Ref<List<int>> dw21 = NewList();
    KEY("dw22", Refill) Ref<List<int>> dw22 = NewList();
    KEY("dw23", Refill) Ref<List<int>> dw23 = NewList();
    KEY("dws21", Refill) Ref<List<int>> dwx21 = NewList();
    KEY("dws22", Refill) Ref<List<int>> dwx22 = NewList();
    KEY("dws23", Refill) Ref<List<int>> dwx23 = NewList();
    KEY("dwj21", Refill) Ref<List<int>> dwj21 = NewList();
    KEY("dwj22", Refill) Ref<List<int>> dwj22 = NewList();
    KEY("dwj23", Refill) Ref<List<int>> dwj23 = NewList();
    KEY("zl21") int zl21 = 0;
    KEY("zl22") int zl22 = 0;
    KEY("zl23") int zl23 = 0;
    KEY("zc2") int yazhuRenShu2 = 0;
    KEY("i") int rank = 0;       // the number of the match, 1 to 32
    KEY("j") std::string winId;  // empty until the match is decided
    // What the player staked.
    KEY("ya1") int ya1 = 0;
    KEY("ya2") int ya2 = 0;

    READS_KEYS void Update(Ref<Json> message);
};
