/*
 * Shows the player's team as one of two lists, members or applicants, and turns touches into
 * packets, other panels or selection modes. ShowView is the common redraw: it reads the team
 * afresh from TeamRules, so the first opening, a tab change and a server answer share one path.
 * The selection modes are static flags of ZuDuiTeamBar; BtnClick and BeginTransfer set them and
 * then call SelectionChanged, which sends the event and updates the cancel button.
 */
#include "client/team/members/ZuDuiTeamPanel.h"

#include "client/core/constants/ChatDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/login/NameRules.h"
#include "client/login/accounts/VisitorLoginPanel.h"
#include "client/model/ChatDaTiModel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/stage/StageRules.h"
#include "client/team/TeamRules.h"
#include "client/team/members/ZuDuiTeamBar.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int MembersTab = 0;
// MayInvite refuses with a tip until this stage is passed.
constexpr int LastSilentStage = 100;
constexpr int InviteSeconds = 60;
constexpr const char* LastInviteKey = "lastInviteTm";

// All three must hold: an openId, or a single name that is not a guest name, is enough to stop
// counting as a visitor.
bool IsVisitor() {
    Ref<GameMain> game = GameMain::instance;
    return game->openId.empty() && NameRules::IsGuest(game->userName) && NameRules::IsGuest(game->loginName);
}
}

void ZuDuiTeamPanel::SuperAwake() { ShowView({}); }

// The header that SuperAwake has drawn is hidden again until the next ShowView. The listener is
// added before GET_GROUP_INFO is sent, so the answer finds it and brings the header back.
void ZuDuiTeamPanel::OnStart() {
    ZuDuiTeamBar::ifZhuanRang = false;
    OnClick(Bind(this, &ZuDuiTeamPanel::BtnClick), btnGongGao, btnRename, btnInvite, btnInfo, btnWhy, btnQuit,
            btnYiJianJuJue, btnShenHeSheZhi, btnZhuanRang, btnGuanLiYuan, btnZhuanRangOff, btnCloseBtn, btnInviteFriend,
            btnInviteChannel);
    selectGroup->callBack = Bind(this, &ZuDuiTeamPanel::OnSelectChange);
    selectGroup->SetIndex(MembersTab);
    listening.Add(Opcodes::RESPONSE_GROUP_INFO, Bind(this, &ZuDuiTeamPanel::ShowView));
    listening.Add(GameEventTypeDefine::ZuDuiZhuanRang, Bind(this, &ZuDuiTeamPanel::Hide));
    ShowHeader(false);
    btnCloseBtn->Active(false);
    btnZhuanRangOff->Active(false);
    ifScroll = true;
    ShowList();
    Send<ZuDuiPacket>(ZuDuiPacket::GET_GROUP_INFO);
}

void ZuDuiTeamPanel::Remove() { ZuDuiTeamBar::ifZhuanRang = false; }

void ZuDuiTeamPanel::ShowView(Value) {
    Ref<ZuDuiInfoVo> team = TeamRules::Team();
    Ref<ZuDuiRoleVo> leader = team->GetLeader();
    // The stored value is compared with the text of the notice itself, so an edited notice lights
    // the mark again.
    gonggaoPt->Active(team->desc != localStorage::getItem(TeamRules::ReadNoticeKey()));
    ShowHeader(true);
    txtTeamName->SetText(Literal(team->name));
    txtLeaderName->SetText(leader ? Literal(leader->name) : "");
    txtmumberNum->SetText(TeamRules::MemberCount(team->roles->Count()));
    txtDamage->SetText(Number::ToText(team->totalDamage));
    ShowRights();
    ShowList();
    txtRequestNum->SetText(Number::ToText(team->requests->Count()));
    pt->Active(!team->requests->IsEmpty());
}

void ZuDuiTeamPanel::ShowHeader(bool shown) {
    for (const Ref<Label>& label : {txtTeamName, txtLeaderName, txtmumberNum, txtDamage})
        label->GetNode()->Active(shown);
}

// A team without a leader gives nobody the leader's rights, though admins keep theirs. The leader
// is recognised by name, admins by role id.
void ZuDuiTeamPanel::ShowRights() {
    Ref<ZuDuiRoleVo> leader = TeamRules::Team()->GetLeader();
    bool leads = leader && leader->name == Data().roleVo->roleName;
    bool manages = leads || TeamRules::IsAdmin(Data().roleVo->roleId);
    for (const Ref<Node>& control : {tabRequests, btnInvite, btnShenHeSheZhi}) control->Active(manages);
    btnRename->Active(leads);
    btnZhuanRang->Active(false);
    btnGuanLiYuan->Active(false);
}

void ZuDuiTeamPanel::ShowList() {
    bool members = nowType == MembersTab;
    RefList<ZuDuiRoleVo> players = members ? TeamRules::Team()->roles : TeamRules::Team()->requests;
    ListTool::Refill(scroller, members ? "UI/ZuDuiZhanPanel/ZuDuiTeamBar" : "UI/ZuDuiZhanPanel/ZuDuiTeamApplyBar",
                     players);
    // Reads and clears the flag in one step: Init runs for the first redraw after the opening or a
    // tab change, while later redraws of the same tab leave it out.
    if (std::exchange(ifScroll, false)) scroller->Init();
    objEmpty->Active(!members && players->IsEmpty());
    btnYiJianJuJue->Active(!members);
}

void ZuDuiTeamPanel::Hide(Value) { btnZhuanRangOff->Active(false); }

// Both fields must be set before ShowView, because ShowList picks the list by nowType and uses up
// ifScroll.
void ZuDuiTeamPanel::OnSelectChange(int index) {
    ifScroll = true;
    nowType = index;
    ShowView({});
}

void ZuDuiTeamPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) Panels().Create(PANEL_ID::ZuDuiInfoPanel);
    else if (clicked == btnWhy) Panels().Create(PANEL_ID::ZuDuiRulePanel);
    else if (clicked == btnRename) Panels().Create(PANEL_ID::ZuDuiRenamePanel);
    else if (clicked == btnShenHeSheZhi) Panels().Create(PANEL_ID::ZuDuiShenHePanel);
    else if (clicked == btnYiJianJuJue) Confirm(Tr("dishipi0443") + " ", Bind(this, &ZuDuiTeamPanel::RefuseAll));
    else if (clicked == btnQuit) Confirm(Tr("dishipi0446"), Bind(this, &ZuDuiTeamPanel::OnConfirmBtnQuit));
    else if (clicked == btnInvite) btnCloseBtn->Active(true);
    else if (clicked == btnCloseBtn) btnCloseBtn->Active(false);
    else if (clicked == btnInviteChannel) InviteInChannel();
    else if (clicked == btnZhuanRang) BeginTransfer();
    else if (clicked == btnInviteFriend) {
        Panels().Create(PANEL_ID::ZuDuiFriendPanel);
        btnCloseBtn->Active(false);
    } else if (clicked == btnGongGao) {
        Panels().Create(PANEL_ID::ZuDuiGongGaoPanel);
        // The mark goes out at once, without waiting for a redraw.
        gonggaoPt->Active(false);
    } else if (clicked == btnGuanLiYuan) {
        ZuDuiTeamBar::ifGuanLi = true;
        SelectionChanged();
    } else if (clicked == btnZhuanRangOff) {
        // One cancel button serves both modes, so both flags are cleared whichever was on.
        ZuDuiTeamBar::ifGuanLi = ZuDuiTeamBar::ifZhuanRang = false;
        SelectionChanged();
    }
}

void ZuDuiTeamPanel::RefuseAll(Value) { Send<ZuDuiPacket>(ZuDuiPacket::CLEAR_REQUEST_LIST); }

void ZuDuiTeamPanel::BeginTransfer() {
    int64_t since = TeamRules::Team()->changeLeadTime;
    // While the wait since the last change of leader lasts, the mode is not entered and no event
    // is sent.
    if (TeamRules::MustWait(since)) return Tip(TeamRules::WaitText("dishipi0447", since));
    ZuDuiTeamBar::ifZhuanRang = true;
    SelectionChanged();
}

/// The event hides the cancel button, so it is shown afterwards.
void ZuDuiTeamPanel::SelectionChanged() {
    Events().CallEvent(GameEventTypeDefine::ZuDuiZhuanRang, false);
    btnZhuanRangOff->Active(ZuDuiTeamBar::ifZhuanRang || ZuDuiTeamBar::ifGuanLi);
}

/// Leads the player to what he has to do first.
bool ZuDuiTeamPanel::MayInvite() {
    // The checks run in this order and the first that fails decides what the player sees. Even
    // when a panel is opened for him the answer is false, so he has to touch the invite button
    // again afterwards.
    if (IsVisitor()) {
        Tip(Tr("diwupi0100"));
        if (Ref<VisitorLoginPanel> binding = Panels().Open<VisitorLoginPanel>())
            binding->CreateNickName(Data().roleVo->platUserId);
    } else if (!StageRules::Passed(LastSilentStage)) {
        Tip(Tr("diwupi0101"));
    } else if (!Data().chatDaTiModel->ok && Data().chatDaTiModel->jihui > 0) {
        Panels().Create(PANEL_ID::ChatTestPanel);
    } else {
        return true;
    }
    return false;
}

void ZuDuiTeamPanel::InviteInChannel() {
    if (!MayInvite()) return;
    int64_t now = Data().GetServerTime() / 1000, last = 0;
    // A missing or unreadable time counts as 0, which lies so far back that the invitation goes
    // through.
    if (!Number::TryLong(localStorage::getItem(LastInviteKey), last)) last = 0;
    // Both times are in seconds. With last 1000 and now 1045 the difference of 45 is refused and
    // the tip shows 1000 - 1045 + 60 = 15; the first difference let through is 61.
    if (now - last <= InviteSeconds) return Tip(Tr("dishipi0445", last - now + InviteSeconds));
    float coolDown = ChatPanel::CoolDownLeft();
    // Rounded up, so that 0.2 seconds left are shown as 1 and not as 0.
    if (coolDown > 0) return Tip(Tr("dishiwupi0098", Number::ToInt(std::ceil(coolDown))));

    ChatPanel::TurnAllTo(ChatDefine::GROUPYQ_CHANEL, "");
    Send<ChatPacket>(ChatDefine::GROUPYQ_CHANEL, TeamRules::Invitation());
    btnCloseBtn->Active(false);
    Tip(Tr("dishipi0444"));
    // Written only after sending, so a refused attempt does not start the wait anew.
    localStorage::setItem(LastInviteKey, Number::ToText(now));
}

/// The map shows the player without a team at once, before the server answers.
void ZuDuiTeamPanel::OnConfirmBtnQuit(Value) {
    Send<ZuDuiPacket>(ZuDuiPacket::REQUEST_OUT);
    Panels().Destroy(PANEL_ID::ZuDuiTeamPanel);
    Tip(Tr("dishipi0448"));
    Data().zuDuiModel->NoneJunTuan();
    // This must come before the event below, which would otherwise run ShowView on a panel that is
    // being closed; ShowView uses the team without a null check.
    listening.Remove(Opcodes::RESPONSE_GROUP_INFO, Bind(this, &ZuDuiTeamPanel::ShowView));
    Events().CallEvent(Opcodes::RESPONSE_GROUP_INFO, {});
}
