#pragma once

#include "client/core/EventCenter.h"

class ZuDuiInfoVo;
class ZuDuiRoleVo;

/// Who is what in the player's team, and the waits of a day that follow leaving, expelling and handing over.
class TeamRules {
public:
    static constexpr int MostMembers = 30;
    static constexpr int MostAdmins = 2;

    static Ref<ZuDuiInfoVo> Team();
    static bool InTeam();
    static bool IsLeader(std::string roleId);
    static bool IsAdmin(std::string roleId);
    /// "12/30".
    static std::string MemberCount(int members);
    /// The chat line that readers can tap to apply.
    static std::string Invitation();
    /// The device's key for the notice that the player read last.
    static std::string ReadNoticeKey();

    /// Whether the day since that server time is not over yet.
    static bool MustWait(int64_t since);
    /// The text of the key with the hours, minutes and seconds that are left of that day.
    static std::string WaitText(std::string key, int64_t since);

    /// False, with a tip, when the text holds a blocked word.
    static bool AcceptWords(std::string text);
    /// Asks before a member is made an admin; tells the player instead when there are enough of them.
    static void AskToAppoint(Ref<ZuDuiRoleVo> member, CallBackFunctionWithObject ok);
    static void AskToRevoke(Ref<ZuDuiRoleVo> admin, CallBackFunctionWithObject ok);
    static void AskToTransfer(Ref<ZuDuiRoleVo> member, CallBackFunctionWithObject ok);
    /// Asks before the player applies to a team; tells him instead when he has applied to as many as he may. The text
    /// of the key takes the number of his applications and what the team is called.
    static void AskToApply(std::string key, std::string team, CallBackFunctionWithObject ok, Value param);
    /// Sends an operation of `ZuDuiPacket` that is about one player.
    static void SendAbout(int operate, Ref<ZuDuiRoleVo> player);
};
