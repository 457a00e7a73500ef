#pragma once

#include "client/model/KeyRules.h"

class WeiMianZhanBiWuVo;

/// A finalist of a past plane war.
class WeiMianZhanMingRenTangRoleVo : public Object {
public:
    KEY("a") std::string roleId;
    KEY("b") int templateId = 0;
    KEY("c") std::string roleName;
    KEY("d", Refill) Ref<List<int>> dw1 = NewList();
    KEY("e", Refill) Ref<List<int>> dw2 = NewList();
    KEY("f", Refill) Ref<List<int>> dw3 = NewList();
    KEY("g", Refill) Ref<List<int>> dwx1 = NewList();
    KEY("h", Refill) Ref<List<int>> dwx2 = NewList();
    KEY("i", Refill) Ref<List<int>> dwx3 = NewList();
    KEY("j", Refill) Ref<List<int>> dwj1 = NewList();
    KEY("k", Refill) Ref<List<int>> dwj2 = NewList();
    KEY("l", Refill) Ref<List<int>> dwj3 = NewList();
    KEY("m") int zl1 = 0;
    KEY("n") int zl2 = 0;
    KEY("o") int zl3 = 0;
    KEY("p") int serverId = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// A final match of a past plane war.
class WeiMianZhanMingRenTangListVo : public Object {
public:
    KEY("a") int rank = 0;
    KEY("b") std::string winnerRoleId;
    KEY("c", Renewed) Ref<WeiMianZhanMingRenTangRoleVo> tianQiRoleVo;
    KEY("d", Renewed) Ref<WeiMianZhanMingRenTangRoleVo> feiLunRoleVo;

    READS_KEYS void Update(Ref<Json> message);
};

/// The hall of fame: one past plane war.
class WeiMianZhanMingRenTangVo : public Object {
public:
    KEY("index") int index = 0;
    KEY("time") int64_t time = 0;
    KEY("a") int jifen1 = 0;
    KEY("b") int jifen2 = 0;
    KEY("logs", Refill)
    RefList<WeiMianZhanMingRenTangListVo> list = NewList();
    RefList<WeiMianZhanBiWuVo> biwuList = NewList();  // as last asked for

    READS_KEYS void Update(Ref<Json> message);
    /// The matches in the form of the running finals, built anew.
    RefList<WeiMianZhanBiWuVo> GetMingRenTangBiWuVo();
    Ref<WeiMianZhanBiWuVo> GetBiWuVo(int rank);
    /// Fills the hall with stand-ins; for scripts.
    void SetFakeIndex(int fakeIndex);
};
