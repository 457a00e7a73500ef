/*
 * Shows one team member and treats a tap on the row by two static flags that all rows share. With
 * ifGuanLi the tap chooses an admin, with ifZhuanRang a new leader, and with neither it opens the
 * member's menu. A mode ends when its flag is cleared and ZuDuiZhuanRang is fired, on which the
 * listening rows redraw without their marker.
 */
#include "client/team/members/ZuDuiTeamBar.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/OutOf.h"
#include "client/core/forms/TimeText.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/social/PlayerLook.h"
#include "client/team/BossMaps.h"
#include "client/team/TeamRules.h"
#include "client/team/members/ZuDuiSubListPanel.h"
#include "engine/ui/Touches.h"

namespace {
constexpr int TasksPerDay = 10;

// Takes the flag by reference to serve both modes. It must be cleared before the event, since
// ShowView reads the flags to decide on the marker.
void EndSelection(bool& mode) {
    mode = false;
    Events().CallEvent(GameEventTypeDefine::ZuDuiZhuanRang, false);
}

std::string LoginText(int64_t millis) { return TimeText::Date(millis, "M/D/YYYY hh:mm"); }
}

bool ZuDuiTeamBar::ifZhuanRang = false;
bool ZuDuiTeamBar::ifGuanLi = false;

void ZuDuiTeamBar::OnStart() {
    EndlessScrollerBar::OnStart();
    listening.Add(GameEventTypeDefine::ZuDuiZhuanRang, Bind(this, &ZuDuiTeamBar::ShowView));
}

void ZuDuiTeamBar::Create(Value member) {
    roleVo = member.As<ZuDuiRoleVo>();
    ShowView({});
}

void ZuDuiTeamBar::ShowView(Value) {
    texHead->SetPicture(nullptr);
    PlayerLook::ShowHead(texHead, roleVo->templateId);
    texHead->MakePixelPerfect();
    txtName->SetText(Literal(roleVo->name));
    objOline->Active(roleVo->online);
    objOffline->Active(!roleVo->online);
    txtMap->SetText(BossMaps::MapName(roleVo->mapId));
    objLeader->Active(roleVo->leader);
    objMember->GetNode()->Active(!roleVo->leader);
    objMember->SetText(Tr(TeamRules::IsAdmin(roleVo->roleId) ? "dishipi0426" : "dishipi0427"));
    // In spite of the label's name this is lastDayTaskNum out of 10, not damage.
    txtDamage->SetText(OutOf(roleVo->lastDayTaskNum, TasksPerDay));
    txtLastLoginTime->SetText(LoginText(roleVo->lastLoginTm));
    objZhuanRang->Active(ifZhuanRang || ifGuanLi);
}

void ZuDuiTeamBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    // Choosing an admin goes first if both flags are set. In the transfer mode, a tap on the
    // present leader calls the transfer off and sends nothing.
    if (ifGuanLi) ChooseAdmin();
    else if (!ifZhuanRang) OpenMenu();
    else if (roleVo->leader) EndSelection(ifZhuanRang);
    else TeamRules::AskToTransfer(roleVo, Bind(this, &ZuDuiTeamBar::OnConfirm));
}

void ZuDuiTeamBar::OpenMenu() {
    // The player's own row, told by name and not by id, opens no menu.
    if (roleVo->name == Data().roleVo->roleName) return;
    // The touch counts from the screen's corner, but the menu wants its distance from the middle:
    // on 1000 pixels of width, x = 900 becomes 400.
    Vector2 touch = Touches::LastPixel();
    if (Ref<ZuDuiSubListPanel> menu = Panels().Open<ZuDuiSubListPanel>())
        menu->Create(roleVo, touch.x - static_cast<float>(Screen::Width()) / 2,
                     touch.y - static_cast<float>(Screen::Height()) / 2, 0);
}

void ZuDuiTeamBar::ChooseAdmin() {
    // A tap on the leader leaves the mode without a change; for others it depends on whether they
    // are admins already.
    if (TeamRules::IsLeader(roleVo->roleId)) EndSelection(ifGuanLi);
    else if (TeamRules::IsAdmin(roleVo->roleId)) TeamRules::AskToRevoke(roleVo, Bind(this, &ZuDuiTeamBar::Revoke));
    else TeamRules::AskToAppoint(roleVo, Bind(this, &ZuDuiTeamBar::Appoint));
}

void ZuDuiTeamBar::Appoint(Value member) { ToggleAdmin(ZuDuiPacket::RenMing, member); }

void ZuDuiTeamBar::Revoke(Value member) { ToggleAdmin(ZuDuiPacket::CheXiao, member); }

void ZuDuiTeamBar::ToggleAdmin(int operate, Value member) {
    // Uses the member handed back by the question, not roleVo, because the row may have been
    // refilled while the question was open.
    TeamRules::SendAbout(operate, member.As<ZuDuiRoleVo>());
    EndSelection(ifGuanLi);
}

void ZuDuiTeamBar::OnConfirm(Value member) {
    Ref<ZuDuiRoleVo> asked = member.As<ZuDuiRoleVo>();
    // Falls back to the row's own member when the answer carries none.
    TeamRules::SendAbout(ZuDuiPacket::LEADER_CHANGE, asked ? asked : roleVo);
    EndSelection(ifZhuanRang);
}

void ZuDuiTeamBar::OnConfirmQuit(Value) { TeamRules::SendAbout(ZuDuiPacket::FORCE_OUT, roleVo); }
