#pragma once

#include "client/model/KeyRules.h"

/// Locks of teams are kept one day early; the panels add the day again.
void OneDayEarlier(JsonReader& in, std::string_view key, int64_t& time);

/// A member of a team, or somebody who wants to be one.
class ZuDuiRoleVo : public Object {
public:
    KEY("a") std::string roleId;
    KEY("b") std::string name;
    KEY("c") int level = 0;
    KEY("d") int zhanli = 0;
    KEY("e") int templateId = 0;
    KEY("f") int totalDamage = 0;
    KEY("g") int todayDamage = 0;
    KEY("h") int mapId = 1;
    KEY("i") bool online = false;
    KEY("j") int zhuansheng = 0;
    KEY("k") int64_t lastLoginTm = 0;
    KEY("l") int lastDayTaskNum = 0;
    KEY("m") int roleDamage = 0;
    bool leader = false;

    READS_KEYS void Update(Ref<Json> message);
};

/// A new list, in which the team's leader is marked.
void ReadMembers(JsonReader& in, std::string_view key, RefList<ZuDuiRoleVo>& members);

/// The player's team.
class ZuDuiInfoVo : public Object {
public:
    KEY("a") int id = -1;  // -1 without a team
    KEY("b") std::string name;
    KEY("c") std::string desc;
    KEY("d") int totalDamage = 0;
    KEY("e") std::string leaderId;
    KEY("f", ReadMembers) RefList<ZuDuiRoleVo> roles = NewList();
    KEY("g", ReadMembers) RefList<ZuDuiRoleVo> requests = NewList();  // applicants
    KEY("h", NullIsEmpty) Ref<List<std::string>> inoutLog = NewList();
    KEY("i", NullIsEmpty) Ref<List<std::string>> damageLog = NewList();
    KEY("j", OneDayEarlier) int64_t changeLeadTime = 0;
    KEY("k", OneDayEarlier) int64_t forceOutTime = 0;
    KEY("l") OPTIONAL Ref<List<std::string>> guanli = NewList();  // role ids of the managers
    KEY("m") OPTIONAL int shenHeType = 0;                         // how applicants are let in

    READS_KEYS void Update(Ref<Json> message);
    Ref<ZuDuiRoleVo> GetLeader();
};
