#include "client/model/ZuDuiInfoVo.h"

#include "engine/reflect/Records.h"

void OneDayEarlier(JsonReader& in, std::string_view key, int64_t& time) {
    in.Read(key, time);
    time -= 24 * 3600 * 1000;
}

void ZuDuiInfoVo::Update(Ref<Json> message) {
    ReadKeys(this, message);
    for (const Ref<ZuDuiRoleVo>& role : *roles) role->leader = role->roleId == leaderId;
    for (const Ref<ZuDuiRoleVo>& role : *requests) role->leader = role->roleId == leaderId;
}

Ref<ZuDuiRoleVo> ZuDuiInfoVo::GetLeader() {
    return roles->Find([](const Ref<ZuDuiRoleVo>& role) { return role->leader; });
}
