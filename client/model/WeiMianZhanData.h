#pragma once

#include "client/model/KeyRules.h"

// A team is three lists side by side: templates (dw), stars (dwx) and grades (dwj) of its heroes.

/// Another player of the plane war's selection, with the best fight that is on record for him.
class WeiMianZhanRoleVo : public Object {
public:
    KEY("roleId") std::string roleId;
    KEY("a", Refill) Ref<List<int>> dw1 = New<List<int>>();
    KEY("b", Refill) Ref<List<int>> dw2 = New<List<int>>();
    KEY("c", Refill) Ref<List<int>> dw3 = New<List<int>>();
    KEY("g", Refill) Ref<List<int>> dwx1 = New<List<int>>();
    KEY("h", Refill) Ref<List<int>> dwx2 = New<List<int>>();
    KEY("i", Refill) Ref<List<int>> dwx3 = New<List<int>>();
    KEY("d", Refill) Ref<List<int>> dwj1 = New<List<int>>();
    KEY("e", Refill) Ref<List<int>> dwj2 = New<List<int>>();
    KEY("f", Refill) Ref<List<int>> dwj3 = New<List<int>>();
    KEY("j") int zl1 = 0;
    KEY("k") int zl2 = 0;
    KEY("l") int zl3 = 0;
    KEY("m") int tempelateId = 0;
    KEY("n") std::string roleName;
    // The best fight: its score and the other player. He has no name when there is none.
    KEY("o") int jifenZuiJia = 0;
    KEY("p") int tempelateIdZuiJia = 0;
    KEY("q") std::string roleNameZuiJia;
    KEY("r", Refill) Ref<List<int>> dw1ZuiJia = New<List<int>>();
    KEY("s", Refill) Ref<List<int>> dw2ZuiJia = New<List<int>>();
    KEY("t", Refill) Ref<List<int>> dw3ZuiJia = New<List<int>>();
    KEY("x", Refill) Ref<List<int>> dwx1ZuiJia = New<List<int>>();
    KEY("y", Refill) Ref<List<int>> dwx2ZuiJia = New<List<int>>();
    KEY("z", Refill) Ref<List<int>> dwx3ZuiJia = New<List<int>>();
    KEY("u", Refill) Ref<List<int>> dwj1ZuiJia = New<List<int>>();
    KEY("v", Refill) Ref<List<int>> dwj2ZuiJia = New<List<int>>();
    KEY("w", Refill) Ref<List<int>> dwj3ZuiJia = New<List<int>>();
    KEY("a1") OPTIONAL int serverId = 0;
    KEY("b1") OPTIONAL int serverIdZuiJia = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// The player's own part in the plane war.
class WeiMianZhanData : public Object {
public:
    KEY("a", Refill) Ref<List<int>> dw1 = New<List<int>>();
    KEY("b", Refill) Ref<List<int>> dw2 = New<List<int>>();
    KEY("c", Refill) Ref<List<int>> dw3 = New<List<int>>();
    KEY("g", Refill) Ref<List<int>> dwx1 = New<List<int>>();
    KEY("h", Refill) Ref<List<int>> dwx2 = New<List<int>>();
    KEY("i", Refill) Ref<List<int>> dwx3 = New<List<int>>();
    KEY("d", Refill) Ref<List<int>> dwj1 = New<List<int>>();
    KEY("e", Refill) Ref<List<int>> dwj2 = New<List<int>>();
    KEY("f", Refill) Ref<List<int>> dwj3 = New<List<int>>();
    KEY("j") bool baoming = false;                                // signed up
    KEY("k") int zhenying = 0;                                    // 1 is TianQi, all else FeiLun
    KEY("l") int jifen = 0;                                       // the score without that of today's fights
    KEY("m") int battleTime = 0;                                  // fights left
    KEY("n", Reversed) Ref<List<int>> jifens = New<List<int>>();  // today's best against each of `roles`
    KEY("o", Refill) Ref<List<int>> rewards = New<List<int>>();   // boxes claimed
    KEY("p") int jifen1 = 0;
    KEY("q") int jifen2 = 0;
    KEY("r") int day = 0;  // of the month
    KEY("s") bool open = false;
    KEY("t") int zl1 = 0;
    KEY("u") int zl2 = 0;
    KEY("v") int zl3 = 0;
    KEY("w", Reversed) Ref<List<Ref<WeiMianZhanRoleVo>>> roles = New<List<Ref<WeiMianZhanRoleVo>>>();  // opponents
    KEY("index") int index = 1;  // which plane war it is
    KEY("x", Reversed) Ref<List<Ref<WeiMianZhanRoleVo>>> rolesSelf = New<List<Ref<WeiMianZhanRoleVo>>>();

    READS_KEYS void Update(Ref<Json> message);
};
