/*
 * Builds the menu of one team mate and carries out what is chosen in it. Create has to store the
 * member and the place before OnStart, which does nothing without a member. Offered picks the
 * buttons by the ranks of viewer and member; ShowView hides the others, stacks the picked ones and
 * has Place set the menu on the screen. Changes of rank and expulsion send from a callback after a
 * question, while befriending and blocking send at once.
 */
#include "client/team/members/ZuDuiSubListPanel.h"

#include "client/core/constants/ChatDefine.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/net/RolePackets.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/team/TeamRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/UITool.h"
#include "client/ui/WidgetTool.h"

namespace {
constexpr int BackgroundMargin = 20;
}

void ZuDuiSubListPanel::Create(Ref<ZuDuiRoleVo> member, float x, float y, float z) {
    roleVo = member;
    pos = {x, y, z};
}

void ZuDuiSubListPanel::OnStart() {
    if (!roleVo) return;
    OnClick(Bind(this, &ZuDuiSubListPanel::BtnClick), btnAdd, btnChat, btnBlock, btnRangWei, btnRenMing, btnCheXiao,
            btnKick);
    ShowView();
}

void ZuDuiSubListPanel::ShowView() {
    RefList<Widget> offered = Offered();
    // Just the buttons that depend on rank are switched; adding, chatting and blocking are in
    // every menu.
    for (const Ref<Widget>& button : {btnRangWei, btnRenMing, btnCheXiao, btnKick})
        button->GetNode()->Active(offered->Contains(button));
    WidgetTool::Light(btnKick, !TeamRules::MustWait(TeamRules::Team()->forceOutTime));
    int height = 0;
    // With six buttons of 50 units, the container gets 300 and the background 320.
    for (const Ref<Widget>& button : *offered) height += button->Height();
    btnContainer->Height(height);
    bg->Height(height + BackgroundMargin);
    UITool::SetWidgetTop(btnContainer, offered, 0);
    // Comes last, because the limits in Place depend on the background's new height.
    Place();
}

RefList<Widget> ZuDuiSubListPanel::Offered() {
    RefList<Widget> offered = New<List<Ref<Widget>>>(std::initializer_list<Ref<Widget>>{btnAdd, btnChat, btnBlock});
    const std::string& viewer = Data().roleVo->roleId;
    bool admin = TeamRules::IsAdmin(roleVo->roleId);
    // A leader gets all three extra entries, with either appointing or revoking, not both. An
    // admin may expel plain members, but neither the leader nor another admin.
    if (TeamRules::IsLeader(viewer)) {
        offered->Add(btnRangWei);
        offered->Add(admin ? btnCheXiao : btnRenMing);
        offered->Add(btnKick);
    } else if (TeamRules::IsAdmin(viewer) && !admin && !TeamRules::IsLeader(roleVo->roleId)) {
        offered->Add(btnKick);
    }
    return offered;
}

void ZuDuiSubListPanel::Place() {
    // Turns pixels into UI units: an active height of 720 on 1440 pixels gives 0.5, so a touch 800
    // pixels right of the middle becomes 400.
    float unitsPerPixel = Screen::ActiveHeight() / static_cast<float>(Screen::Height());
    // Keeps both side edges on the screen: for a width of 1280 and a menu of 200, x stays within
    // -540 and 540. The menu must not be wider than the screen, since std::clamp needs its lower
    // bound at or below the upper one.
    float farthest = (Screen::ActiveWidth() - static_cast<float>(bg->Width())) / 2;
    // Leaves room for the menu's full height above the anchor: with the anchor at -360 and a
    // height of 320, y goes no lower than -40.
    float lowest = anchorTs->Position().y + static_cast<float>(bg->Height());
    ts->Position(
        {std::clamp(pos.x * unitsPerPixel, -farthest, farthest), std::max(pos.y * unitsPerPixel, lowest), pos.z});
}

void ZuDuiSubListPanel::BtnClick(Ref<Node> clicked) {
    Ref<Widget> button = clicked->Get<Widget>();
    if (button == btnAdd) {
        Send<FriendPacket>(FriendPacket::ADD_FRIEND, roleVo->roleId);
        CloseWith(Tr("dishipi0402"));
    } else if (button == btnBlock) {
        Send<FriendPacket>(FriendPacket::ADD_BLACK, roleVo->roleId);
        CloseWith(Tr("dishiwupi0088") + Literal(roleVo->name));
    } else if (button == btnChat) {
        // Chatting closes the team panel along with this menu.
        ChatPanel::TurnAllTo(ChatDefine::PRIVATE, roleVo->name);
        Panels().Destroy(PANEL_ID::ZuDuiSubListPanel);
        Panels().Destroy(PANEL_ID::ZuDuiTeamPanel);
    } else if (button == btnCheXiao) TeamRules::AskToRevoke(roleVo, Bind(this, &ZuDuiSubListPanel::Revoke));
    else if (button == btnRenMing) TeamRules::AskToAppoint(roleVo, Bind(this, &ZuDuiSubListPanel::Appoint));
    else if (button == btnKick) AskToKick();
    else if (button == btnRangWei && !roleVo->leader)
        TeamRules::AskToTransfer(roleVo, Bind(this, &ZuDuiSubListPanel::Transfer));
}

void ZuDuiSubListPanel::AskToKick() {
    int64_t since = TeamRules::Team()->forceOutTime;
    // The wait is checked again at the tap; while it lasts, the player gets its text instead of
    // the question.
    if (TeamRules::MustWait(since)) return Tip(TeamRules::WaitText("dishipi0454", since));
    Confirm(Tr("dishipi0453", Literal(roleVo->name)), Bind(this, &ZuDuiSubListPanel::Kick));
}

void ZuDuiSubListPanel::Transfer(Value) {
    TeamRules::SendAbout(ZuDuiPacket::LEADER_CHANGE, roleVo);
    CloseWith(Tr("dishiwupi0091") + Literal(roleVo->name));
}

void ZuDuiSubListPanel::Appoint(Value) {
    TeamRules::SendAbout(ZuDuiPacket::RenMing, roleVo);
    CloseWith(Tr("dishiwupi0090", Literal(roleVo->name)));
}

void ZuDuiSubListPanel::Revoke(Value) {
    TeamRules::SendAbout(ZuDuiPacket::CheXiao, roleVo);
    CloseWith(Tr("dishiwupi0089", Literal(roleVo->name)));
}

void ZuDuiSubListPanel::Kick(Value) {
    TeamRules::SendAbout(ZuDuiPacket::FORCE_OUT, roleVo);
    CloseWith(Tr("dishiwupi0092", Literal(roleVo->name)));
}

// The tip comes by value, built from roleVo before the panel is destroyed, so nothing here reads
// the panel's fields afterwards.
void ZuDuiSubListPanel::CloseWith(std::string tip) {
    Panels().Destroy(PANEL_ID::ZuDuiSubListPanel);
    Tip(tip);
}
