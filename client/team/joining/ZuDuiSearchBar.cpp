/*
 * Fills one row of the team list and handles applying to that team or withdrawing the application.
 * Create gives the row its team, and ShowView draws it, taking the applied state from the ids in
 * the model. Both actions go through a question first, and the packet is sent from the confirm
 * callback. Since Create can give the row another team while a question is open, the callbacks
 * work with the team passed along and touch the buttons only if the row still shows it.
 */
#include "client/team/joining/ZuDuiSearchBar.h"

#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/social/PlayerLook.h"
#include "client/team/TeamRules.h"

namespace {
constexpr int LeaderNameWidth = 4;
}

void ZuDuiSearchBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &ZuDuiSearchBar::BtnClick), btnJoin, btnShenQingZhong);
}

void ZuDuiSearchBar::Create(Value team) {
    zuDuiListVo = team.As<ZuDuiListVo>();
    ShowView();
}

void ZuDuiSearchBar::ShowView() {
    ShowApplied(Data().zuDuiModel->requestGroupIds->Contains(zuDuiListVo->id));
    txtTeamName->SetText(Literal(zuDuiListVo->name));
    txtMemberNum->SetText(TeamRules::MemberCount(zuDuiListVo->rolenum));
    txtLeader->SetText(Literal(AITool::SetSelfLengthString(zuDuiListVo->leadName, LeaderNameWidth)));
    txtRank->SetText(Number::ToText(zuDuiListVo->totalDamage));
    txtYesterdayDamage->SetText(Number::ToText(zuDuiListVo->lastDayDamage));
    // Removes the picture of the team that the row showed before, so it can't linger beside the
    // new name.
    texHead->SetPicture(nullptr);
    PlayerLook::ShowHead(texHead, zuDuiListVo->templateId);
    AITool::SetImgGrey(btnJoin, zuDuiListVo->rolenum >= TeamRules::MostMembers);
}

void ZuDuiSearchBar::ShowApplied(bool applied) {
    // Exactly one of the two buttons is visible at a time.
    btnJoin->Active(!applied);
    btnShenQingZhong->Active(applied);
}

void ZuDuiSearchBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnJoin) AskToJoin();
    else if (clicked == btnShenQingZhong)
        Confirm(Tr("dishipi0401"), Bind(this, &ZuDuiSearchBar::OnWithdrawConfirm), zuDuiListVo);
}

void ZuDuiSearchBar::AskToJoin() {
    // The grey look alone gives no reason, so a click on a full team is answered with a tip here.
    if (zuDuiListVo->rolenum >= TeamRules::MostMembers) return Tip(Tr("dishipi0400"));
    TeamRules::AskToApply("dishipi0398", Literal(zuDuiListVo->name), Bind(this, &ZuDuiSearchBar::OnJoinConfirm),
                          zuDuiListVo);
}

void ZuDuiSearchBar::OnJoinConfirm(Value team) {
    int id = (team.IsNone() ? zuDuiListVo : team.As<ZuDuiListVo>())->id;
    Send<ZuDuiPacket>(ZuDuiPacket::REQUEST_IN, id);
    Tip(Tr("dishipi0402"));
    // Switches the button at once, ahead of the server's answer. The model is not changed here, so
    // the next ShowView goes by requestGroupIds again.
    if (id == zuDuiListVo->id) ShowApplied(true);
}

void ZuDuiSearchBar::OnWithdrawConfirm(Value team) {
    // Unlike OnJoinConfirm, this has no fallback to the row's team and needs one passed in.
    int id = team.As<ZuDuiListVo>()->id;
    Send<ZuDuiPacket>(ZuDuiPacket::CANCEL_REQUEST_IN, id);
    if (id == zuDuiListVo->id) ShowApplied(false);
}
