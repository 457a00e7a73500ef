/*
 * Answers questions about the player's team from the team model and guards the actions that change
 * it. The Ask functions check a limit where there is one, then hand the caller's callback to a
 * confirmation; they send nothing themselves. Team must return a record even for a player without
 * a team, because the other functions dereference it unchecked.
 */
#include "client/team/TeamRules.h"

#include "client/core/forms/OutOf.h"
#include "client/login/NameRules.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"

namespace {
constexpr int64_t DaySeconds = 24 * 3600;
constexpr int MostApplications = 3;
}

Ref<ZuDuiInfoVo> TeamRules::Team() { return Data().zuDuiModel->junTuanInfoVo; }

// A record with id -1 stands for no team.
bool TeamRules::InTeam() { return Team()->id != -1; }

bool TeamRules::IsLeader(std::string roleId) { return Team()->leaderId == roleId; }

bool TeamRules::IsAdmin(std::string roleId) { return Team()->guanli->Contains(roleId); }

std::string TeamRules::MemberCount(int members) { return OutOf(members, MostMembers); }

std::string TeamRules::Invitation() { return "groupyaoqing#" + Team()->name + "#" + Number::ToText(Team()->id); }

// The role's name in the key keeps apart what several roles on one device have read.
std::string TeamRules::ReadNoticeKey() { return Data().roleVo->roleName + "lastzuduigonggao"; }

// Server times are in milliseconds, hence the factor 1000. The wait still holds at exactly 24
// hours and ends a millisecond later.
bool TeamRules::MustWait(int64_t since) { return Data().GetServerTime() <= since + DaySeconds * 1000; }

std::string TeamRules::WaitText(std::string key, int64_t since) {
    // Both times are cut to whole seconds first. With since at 10000 and the server at 3610000,
    // this is 10 - 3610 + 86400 = 82800, shown as 23 hours, 0 minutes and 0 seconds.
    int64_t left = since / 1000 - Data().GetServerTime() / 1000 + DaySeconds;
    return Tr(key, left / 3600 % 24, left / 60 % 60, left % 60);
}

bool TeamRules::AcceptWords(std::string text) {
    std::string word = NameRules::BlockedWord(text);
    if (!word.empty()) Tip(Tr("diqipi0080") + Literal(word));
    return word.empty();
}

void TeamRules::AskToAppoint(Ref<ZuDuiRoleVo> member, CallBackFunctionWithObject ok) {
    // At two admins the tip replaces the question, so the callback is not handed on.
    if (Team()->guanli->Count() >= MostAdmins) return Tip(Tr("dishipi0451"));
    Confirm(Tr("dishipi0450", Literal(member->name)), ok, member);
}

void TeamRules::AskToRevoke(Ref<ZuDuiRoleVo> admin, CallBackFunctionWithObject ok) {
    Confirm(Tr("dishipi0449", Literal(admin->name)), ok, admin);
}

void TeamRules::AskToTransfer(Ref<ZuDuiRoleVo> member, CallBackFunctionWithObject ok) {
    Confirm(Tr("dishipi0452") + Literal(member->name), ok, member);
}

void TeamRules::AskToApply(std::string key, std::string team, CallBackFunctionWithObject ok, Value param) {
    const int applications = Data().zuDuiModel->requestGroupIds->Count();
    // Confirm is reached with 0, 1 or 2 applications at the most, and that number goes into the
    // question.
    if (applications >= MostApplications) return Tip(Tr("dishipi0399"));
    Confirm(Tr(key, applications, team), ok, param);
}

void TeamRules::SendAbout(int operate, Ref<ZuDuiRoleVo> player) { Send<ZuDuiPacket>(operate, 0, player->roleId); }
