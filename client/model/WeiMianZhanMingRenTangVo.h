#pragma once

#include "client/model/KeyRules.h"

class WeiMianZhanBiWuVo;

/// A finalist of a past plane war.
class WeiMianZhanMingRenTangRoleVo : public Object {
public:
    KEY("a") std::string roleId;
    KEY("b") int templateId = 0;
    KEY("c") std::string roleName;
    KEY("d", Refill) Ref<List<int>> dw1 = New<List<int>>();
    KEY("e", Refill) Ref<List<int>> dw2 = New<List<int>>();
    KEY("f", Refill) Ref<List<int>> dw3 = New<List<int>>();
    KEY("g", Refill) Ref<List<int>> dwx1 = New<List<int>>();
    KEY("h", Refill) Ref<List<int>> dwx2 = New<List<int>>();
    KEY("i", Refill) Ref<List<int>> dwx3 = New<List<int>>();
    KEY("j", Refill) Ref<List<int>> dwj1 = New<List<int>>();
    KEY("k", Refill) Ref<List<int>> dwj2 = New<List<int>>();
    KEY("l", Refill) Ref<List<int>> dwj3 = New<List<int>>();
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
    Ref<List<Ref<WeiMianZhanMingRenTangListVo>>> list = New<List<Ref<WeiMianZhanMingRenTangListVo>>>();
    Ref<List<Ref<WeiMianZhanBiWuVo>>> biwuList = New<List<Ref<WeiMianZhanBiWuVo>>>();  // as last asked for

    READS_KEYS void Update(Ref<Json> message);
    /// The matches in the form of the running finals, built anew.
    Ref<List<Ref<WeiMianZhanBiWuVo>>> GetMingRenTangBiWuVo();
    Ref<WeiMianZhanBiWuVo> GetBiWuVo(int rank);
    /// Fills the hall with stand-ins; for scripts.
    void SetFakeIndex(int fakeIndex);
};
