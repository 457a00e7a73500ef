/*
 * Holds the reading rules for teams and finds the leader by the mark that ReadMembers sets.
 */
#include "client/model/ZuDuiInfoVo.h"

#include "client/core/forms/ServerTime.h"

void OneDayEarlier(JsonReader& in, std::string_view key, int64_t& time) {
    in.Read(key, time);
    time -= ServerTime::Day;
}

void ReadMembers(JsonReader& in, std::string_view key, RefList<ZuDuiRoleVo>& members) {
    std::string leaderId;
    // Taken from the same message, so the marks do not depend on leaderId being read first.
    in.Read("e", leaderId);
    in.Read(key, members);
    for (const Ref<ZuDuiRoleVo>& member : *members) member->leader = member->roleId == leaderId;
}

Ref<ZuDuiRoleVo> ZuDuiInfoVo::GetLeader() {
    return roles->Find([](const Ref<ZuDuiRoleVo>& role) { return role->leader; });
}
