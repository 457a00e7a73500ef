#pragma once

#include "client/model/KeyRules.h"

// A team is three lists side by side: templates (dw), stars (dwx) and grades (dwj) of its heroes.

/// Another player of the plane war's selection, with the best fight that is on record for him.
class WeiMianZhanRoleVo : public Object {
public:
    KEY("roleId") std::string roleId;
    KEY("a", Refill) Ref<List<int>> dw1 = NewList();
    KEY("b", Refill) Ref<List<int>> dw2 = NewList();
    KEY("c", Refill) Ref<List<int>> dw3 = NewList();
    KEY("g", Refill) Ref<List<int>> dwx1 = NewList();
    KEY("h", Refill) Ref<List<int>> dwx2 = NewList();
    KEY("i", Refill) Ref<List<int>> dwx3 = NewList();
    KEY("d", Refill) Ref<List<int>> dwj1 = NewList();
    KEY("e", Refill) Ref<List<int>> dwj2 = NewList();
    KEY("f", Refill) Ref<List<int>> dwj3 = NewList();
    KEY("j") int zl1 = 0;
    KEY("k") int zl2 = 0;
    KEY("l") int zl3 = 0;
    KEY("m") int tempelateId = 0;
    KEY("n") std::string roleName;
    // The best fight: its score and the other player. He has no name when there is none.
    KEY("o") int jifenZuiJia = 0;
    KEY("p") int tempelateIdZuiJia = 0;
    KEY("q") std::string roleNameZuiJia;
    KEY("r", Refill) Ref<List<int>> dw1ZuiJia = NewList();
    KEY("s", Refill) Ref<List<int>> dw2ZuiJia = NewList();
    KEY("t", Refill) Ref<List<int>> dw3ZuiJia = NewList();
    KEY("x", Refill) Ref<List<int>> dwx1ZuiJia = NewList();
    KEY("y", Refill) Ref<List<int>> dwx2ZuiJia = NewList();
    KEY("z", Refill) Ref<List<int>> dwx3ZuiJia = NewList();
    KEY("u", Refill) Ref<List<int>> dwj1ZuiJia = NewList();
    KEY("v", Refill) Ref<List<int>> dwj2ZuiJia = NewList();
    KEY("w", Refill) Ref<List<int>> dwj3ZuiJia = NewList();
    KEY("a1") OPTIONAL int serverId = 0;
    KEY("b1") OPTIONAL int serverIdZuiJia = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// The player's own part in the plane war.
class WeiMianZhanData : public Object {
public:
    KEY("a", Refill) Ref<List<int>> dw1 = NewList();
    KEY("b", Refill) Ref<List<int>> dw2 = NewList();
    KEY("c", Refill) Ref<List<int>> dw3 = NewList();
    KEY("g", Refill) Ref<List<int>> dwx1 = NewList();
    KEY("h", Refill) Ref<List<int>> dwx2 = NewList();
    KEY("i", Refill) Ref<List<int>> dwx3 = NewList();
    KEY("d", Refill) Ref<List<int>> dwj1 = NewList();
    KEY("e", Refill) Ref<List<int>> dwj2 = NewList();
    KEY("f", Refill) Ref<List<int>> dwj3 = NewList();
    KEY("j") bool baoming = false;                         // signed up
    KEY("k") int zhenying = 0;                             // 1 is TianQi, all else FeiLun
    KEY("l") int jifen = 0;                                // the score without that of today's fights
    KEY("m") int battleTime = 0;                           // fights left
    KEY("n", Reversed) Ref<List<int>> jifens = NewList();  // today's best against each of `roles`
    KEY("o", Refill) Ref<List<int>> rewards = NewList();   // boxes claimed
    KEY("p") int jifen1 = 0;
    KEY("q") int jifen2 = 0;
    KEY("r") int day = 0;  // of the month
    KEY("s") bool open = false;
    KEY("t") int zl1 = 0;
    KEY("u") int zl2 = 0;
    KEY("v") int zl3 = 0;
    KEY("w", Reversed) RefList<WeiMianZhanRoleVo> roles = NewList();  // opponents
    KEY("index") int index = 1;                                       // which plane war it is
    KEY("x", Reversed) RefList<WeiMianZhanRoleVo> rolesSelf = NewList();

    READS_KEYS void Update(Ref<Json> message);
};
