#pragma once

#include "engine/prelude.h"

/// A match of the blood war's knockout rounds: two sides, and what the player staked on them.
class XueZhanBiWuVo : public Object {
public:
    KEY("a") std::string roleId1;  // empty: the other side has a bye
    KEY("b") int total1 = 0;
    KEY("c") std::string roleName1;
    KEY("d") int templateId1 = 0;
    KEY("e") std::string roleId2;
    KEY("f") int total2 = 0;
    KEY("g") std::string roleName2;
    KEY("h") int templateId2 = 0;
    KEY("i") int index = 0;      // within its round
    KEY("j") std::string winId;  // empty until the match is decided
    KEY("ya1") int ya1 = 0;
    KEY("ya2") int ya2 = 0;
    // Templates of the main, front and rear line-up, their power, and how many players bet on the side.
    KEY("zr1") Ref<List<int>> zr1 = NewList();
    KEY("qp1") Ref<List<int>> qp1 = NewList();
    KEY("hp1") Ref<List<int>> hp1 = NewList();
    KEY("zl1") int zl1 = 0;
    KEY("zc1") int zc1 = 0;
    KEY("zr2") Ref<List<int>> zr2 = NewList();
    KEY("qp2") Ref<List<int>> qp2 = NewList();
    KEY("hp2") Ref<List<int>> hp2 = NewList();
    KEY("zl2") int zl2 = 0;
    KEY("zc2") int zc2 = 0;
    KEY("zhuanshen1") OPTIONAL int zhuanshen1 = 0;
    KEY("zhuanshen2") OPTIONAL int zhuanshen2 = 0;
    // Templates of the awakened heroes.
    KEY("jx1") OPTIONAL Ref<List<int>> jx1 = NewList();
    KEY("jx2") FOLLOWS("jx1") Ref<List<int>> jx2 = NewList();

    READS_KEYS void Update(Ref<Json> message);
};

/// The knockout rounds of a blood war.
class XueZhanBiWuModel : public Object {
public:
    // Matches in the order in which they first came.
    RefList<XueZhanBiWuVo> biwu32 = NewList();
    RefList<XueZhanBiWuVo> biwu16 = NewList();
    RefList<XueZhanBiWuVo> biwu8 = NewList();
    RefList<XueZhanBiWuVo> biwu4 = NewList();
    Ref<XueZhanBiWuVo> biwu2 = New<XueZhanBiWuVo>();  // the final
    Ref<List<std::string>> winIds = NewList();        // past champions, the last one at the end

    /// By the number of players in the round; the final, of 2, is one match.
    Ref<XueZhanBiWuVo> GetBiWuVo(int round, int index);
    /// How many titles in a row the player holds now.
    int GetLastWinNum(std::string roleId);

protected:
    void ClearBiWu();
    void MergeBiWu(Ref<Json> message);
};

/// The knockout rounds alone, always sent whole; for scripts.
class XueZhanQuanMingModel : public XueZhanBiWuModel {
public:
    void UpdateBiWu(Ref<Json> message);
};
