/*
 * Shows the current round of a knockout bracket with its paging, betting countdown and reward
 * mark. UpdateData picks a bracket, requests it and blanks the view; the reply runs ShowView,
 * which draws the round, sets the times of the countdown and lets OnFrame run. OnFrame asks for
 * the bracket again when the knockout begins and when the matches start, so the cycle repeats
 * through the same reply. nowType and nowXueZhanModel name the bracket throughout, and nowSelect
 * holds the page.
 */
#include "client/arena/knockout/XueZhanYaZhuCell.h"

#include "client/arena/knockout/BracketLayouts.h"
#include "client/arena/knockout/Knockout.h"
#include "client/arena/knockout/XueZhanYaZhuPanel.h"
#include "client/arena/knockout/XueZhanZongLanPanel.h"
#include "client/arena/wars/BetMails.h"
#include "client/arena/wars/WarLook.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/ChatDefine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"

namespace {
constexpr int LowestBandLevel = 40, BandWidth = 20;
constexpr float SecondRequestDelay = 1, ThirdRequestDelay = 182;

/// The all-server knockout is fought among players of about one level.
std::string LevelBand(int level) {
    if (level < LowestBandLevel) return Tr("diwupi0032", LowestBandLevel);
    // Rounds down to the first level of a band of 20 counted from 40: level 57 gives 57 - 17 = 40
    // and the text 40-59, level 60 gives 60-79.
    int first = level - (level - LowestBandLevel) % BandWidth;
    return FillMarks("^1-^2", {first, first + BandWidth - 1});
}
}

void XueZhanYaZhuCell::OnCreate() {
    ChatPanel::lastReadPrivateMsg = Data().chatModel->GetChannel(ChatDefine::PRIVATE)->chatSum;
    radioGroup->callBack = radioGroup2->callBack = Bind(this, &XueZhanYaZhuCell::radioChangeHandler);
    radioGroup->SetIndex(0);
    radioGroup2->SetIndex(FirstHalf);
    OnClick(Bind(this, &XueZhanYaZhuCell::BtnClick), btnZhongLan, btnReward, btnQuanMingRule);
    listening.Add({Opcodes::RESPONSE_XUEZHAN_BIWU, Opcodes::RESPONSE_XUEZHAN_QUANMING},
                  Bind(this, &XueZhanYaZhuCell::ShowView));
    listening.Add(Opcodes::RESPONSE_XUEZHAN_EMAIL, Bind(this, &XueZhanYaZhuCell::UpdateRedPoint));
    UpdateRedPoint({});
}

void XueZhanYaZhuCell::UpdateRedPoint(Value) { pt->Active(BetMails::AnyClaimable(Data().xueZhanEmail)); }

void XueZhanYaZhuCell::UpdateData(int type) {
    nowType = type;
    nowXueZhanModel = Knockout::Bracket(type);
    Knockout::Request(nowXueZhanModel, XueZhanBiWuPacket::GETALLDATA);
    txtLevel->GetNode()->Active(type != Knockout::OwnServer);
    txtLevel->SetText(LevelBand(Data().roleVo->level));
    // OnFrame stays idle until the reply sets new times; otherwise a passed match start would send
    // this request again in each frame.
    ifUpdate = false;
    HideCountdown();
    Clear();
}

void XueZhanYaZhuCell::Clear() {
    for (const Ref<Node>& part :
         {groupView, group32, group16, group8, group4, group2, cell32->GetNode(), cell4->GetNode(), cell2->GetNode()})
        part->Active(false);
}

// ---- the bracket

void XueZhanYaZhuCell::ShowView(Value) {
    nowXueZhanModel = Knockout::Bracket(nowType);
    Clear();
    int stage = Knockout::Stage(nowXueZhanModel);
    if (stage != 0) ShowStage(stage);
    // With no round drawn the countdown runs on the first round's times, as getTargetTime answers
    // 0 for stage 0.
    StartCountdown(stage != 0 ? stage : Knockout::FirstRound);
    ChangeSelect();
}

void XueZhanYaZhuCell::ShowStage(int stage) {
    struct Header {
        int stage;
        Ref<Node> group;
        const char* title;
    };
    for (const Header& header :
         {Header{32, group32, "diwupi0127"}, Header{16, group16, "diwupi0128"}, Header{8, group8, "diwupi0129"},
          Header{4, group4, "diwupi0130"}, Header{2, group2, "diwupi0132"}}) {
        if (header.stage != stage) continue;
        header.group->Active(true);
        txtTitle->SetText(Tr(header.title));
    }
    groupView->Active(true);
    cell2->GetNode()->Active(stage == 2);
    cell4->GetNode()->Active(stage == 4);
    cell32->GetNode()->Active(stage >= 8);
    if (stage == 2) cell2->ShowView(nowXueZhanModel);
    else if (stage == 4) cell4->ShowView(nowXueZhanModel);
    else cell32->Create(0, stage, nowXueZhanModel);

    // From 8 players on there are no pages, and NoPaging makes the ChangeSelect that follows
    // return early and leave the cells as set above. The round of 16 is put on its first half only
    // once, so later replies keep the half the player chose.
    if (stage <= 8) nowSelect = NoPaging;
    else if (stage == 16 && std::exchange(firstInit, false)) nowSelect = FirstHalf;
}

void XueZhanYaZhuCell::radioChangeHandler(int part) {
    nowSelect = part;
    ChangeSelect();
}

void XueZhanYaZhuCell::ChangeSelect() {
    if (nowSelect < 0 || nowSelect >= NoPaging) return;
    cell32->GetNode()->Active(true);
    cell4->GetNode()->Active(false);
    cell2->GetNode()->Active(false);
    // Page 3 is part 3 of the round of 32; page 5 is 5 - 4 = part 1 of the round of 16.
    if (nowSelect < FirstHalf) cell32->Create(nowSelect, 32, nowXueZhanModel);
    else cell32->Create(nowSelect - FirstHalf, 16, nowXueZhanModel);
}

void XueZhanYaZhuCell::BtnClick(Ref<Node> clicked) {
    if (clicked == btnReward) {
        Panels().Create(PANEL_ID::XueZhanRewardPanel);
    } else if (clicked == btnQuanMingRule) {
        Panels().Create(PANEL_ID::XueZhanQuanMinRulePanel);
    } else if (clicked == btnZhongLan) {
        if (auto overview = Panels().Open<XueZhanZongLanPanel>()) overview->Create(nowXueZhanModel);
    }
}

// ---- the countdown

void XueZhanYaZhuCell::StartCountdown(int stage) {
    tempTime = New<MyDateTime>();
    startTime = Knockout::Start();
    yazhuStartTime = XueZhanYaZhuPanel::getTargetTime(stage, Knockout::BetsOpen);
    yazhuEndTime = XueZhanYaZhuPanel::getTargetTime(stage, Knockout::BetsClose);
    matchStartTime = XueZhanYaZhuPanel::getTargetTime(stage, Knockout::Fought);
    // Only a match still to come starts the frame updates; a past one would make OnFrame request
    // the bracket, get the same times and request again without end.
    if (Data().GetServerTime() < matchStartTime) ifUpdate = true;
    else HideCountdown();
}

void XueZhanYaZhuCell::OnFrame() {
    if (!ifUpdate) return;
    int64_t now = Data().GetServerTime();
    if (now >= matchStartTime) return OnMatchStart();
    // Until then the bracket is last week's.
    if (std::exchange(beforeStart, now < startTime) && !beforeStart) return UpdateData(nowType);
    // From the close of bets until the match, ifUpdate stays set though nothing is shown, as the
    // match start has yet to be noticed.
    if (now < startTime || now >= yazhuEndTime) return HideCountdown();
    groupCountDown->Active(nowType == Knockout::OwnServer);  // the other takes no bets
    WarLook::ShowBettingTime(imgTimeBg, txtCountDown, tempTime, yazhuStartTime, yazhuEndTime);
}

void XueZhanYaZhuCell::HideCountdown() {
    groupCountDown->Active(false);
    txtCountDown->SetText("");
}

void XueZhanYaZhuCell::OnMatchStart() {
    UpdateData(nowType);
    if (std::exchange(ifFlesh, true)) return;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &XueZhanYaZhuCell::UpdateSecond), SecondRequestDelay, {},
                                          GetNode());
}

void XueZhanYaZhuCell::UpdateSecond(Value) {
    // Counted from the second request, so the third comes 1 + 182 = 183 after the match start was
    // noticed.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &XueZhanYaZhuCell::UpdateThird), ThirdRequestDelay, {}, GetNode());
    UpdateData(nowType);
}

void XueZhanYaZhuCell::UpdateThird(Value) { UpdateData(nowType); }
