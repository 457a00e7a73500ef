/*
 * Runs the hub of the war: a countdown to the end of the current phase, the buttons and red
 * points, and the way to the other panels. `UpdateTime` runs in each frame and looks up a phase
 * only when `targetTime` has passed; the lookup also switches the groups and texts. `OnStart`
 * draws from the model first and then asks for fresh data, whose answers come back through
 * `ShowView` and `UpdateRedPoint`. `BtnClick` leads on, in some cases through a method that may
 * refuse with a tip.
 */
#include "client/planewar/hub/WeiMianZhanBaoMingPanel.h"

#include "client/arena/wars/BetMails.h"
#include "client/arena/wars/WarLook.h"
#include "client/core/Any.h"
#include "client/core/PlayerKey.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/localStorage.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/WeiMianZhanBiWuVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/XueZhanEmailModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/finals/WeiMianZhanJueZhanPanel.h"
#include "client/planewar/finals/WeiMianZhanYaZhuInfoPanel.h"
#include "client/planewar/finals/WeiMianZhanYaZhuPanel.h"
#include "client/planewar/teams/WeiMianZhanBuZhenPanel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int SignUp = 1, Selection = 2, Finals = 3;

struct Phase {
    int64_t start, end;
    int group;
    const char* title;
    const char* description;
};

// Builds the calendar anew from the model on each call, so it uses the times held at that moment.
// It has the sign-up, the selection, three stretches for each evening and a closing one: three
// evenings would make twelve phases.
std::vector<Phase> PhasesOfWar() {
    WeiMianZhanModel& war = *PlaneWar::Model();
    std::vector<Phase> phases = {
        {war.baomingStartTime, PlaneWar::SelectionStart(), SignUp, "dishiwupi0158", "dishiwupi0159"},
        {PlaneWar::SelectionStart(), PlaneWar::SelectionEnd(), Selection, "dishiwupi0160", "dishiwupi0161"}};
    // Each stretch starts where the last one ended, which leaves no gap within the finals. The
    // calls must therefore go in order of time, and the list must already hold a phase.
    auto finalsUntil = [&phases](int64_t end, const char* description) {
        phases.push_back({phases.back().end, end, Finals, "dishiwupi0162", description});
    };
    for (int evening = 1; evening <= PlaneWar::Evenings; ++evening) {
        // The three calls cover the wait, the `yazhuDuration` before the start, and the evening
        // itself. If an evening starts at 20:00 and the duration is two hours, the text changes at
        // 18:00 and at 20:00.
        finalsUntil(PlaneWar::EveningStart(evening) - war.yazhuDuration, "dishiwupi0163");
        finalsUntil(PlaneWar::EveningStart(evening), "dishiwupi0164");
        finalsUntil(PlaneWar::EveningEnd(evening), "dishiwupi0165");
    }
    // `endTime` is counted from `day1Time`; it is not a point in time of its own.
    finalsUntil(war.day1Time + war.endTime, "dishiwupi0166");
    return phases;
}

/// A minute that has begun counts.
std::string DaysLeft(int64_t milliseconds) {
    constexpr int Hour = 60, Day = 24 * Hour;
    // A time that has passed counts as 0. 90,061 seconds round up to 1502 minutes, which is 1 day,
    // 01 hour and 02 minutes.
    int minutes = static_cast<int>((std::max<int64_t>(milliseconds, 0) / 1000 + 59) / 60);
    return Tr("dishiwupi0151", minutes / Day, AITool::SetNumTo2Lenth(minutes % Day / Hour),
              AITool::SetNumTo2Lenth(minutes % Hour));
}

// Looks for a claimable mail of one kind: ranking rewards with true, all others with false. The
// two kinds light different red points.
bool MailWaits(bool ofRanking) {
    return Any(PlaneWar::Model()->weiMianEmailData->cells, [ofRanking](const Ref<EmailVo>& mail) {
        return BetMails::Claimable(mail) && WeiMianZhanYaZhuInfoPanel::IsRankingReward(mail) == ofRanking;
    });
}
}

void WeiMianZhanBaoMingPanel::OnStart() {
    WeiMianZhanData& own = *PlaneWar::Own();
    // The comparison is offered only to a player who has signed up, from the first selection day
    // until the day before the finals begin.
    bool comparing = own.baoming && own.day >= PlaneWar::FirstSelectionDay && own.day < PlaneWar::FirstFinalsDay;
    btnVS->Active(comparing);
    if (comparing) CompareOncePerDay();
    OnClick(Bind(this, &WeiMianZhanBaoMingPanel::BtnClick), btnChengHao, btnMingRenTang, btnShangCiZhanKuang, btnInfo,
            btnVS, btnBaoMing, btnXiuGai, btnXuanBa, btnJueSai, btnXiuGai1, btnWeiMianJiangLi);
    ShowView({});
    Send<WeiMianZhanBiWuPacket>(WeiMianZhanBiWuPacket::GETALLDATA);
    Send<WeiMianZhanDataPacket>();
    Send<WeiMianZhanEmailPacket>(WeiMianZhanEmailPacket::GETALLDATA);
    listening.Add({Opcodes::RESPONSE_WEIMIANZHAN_DATA, Opcodes::RESPONSE_WEIMIANZHAN_BIWU},
                  Bind(this, &WeiMianZhanBaoMingPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_EMAIL, Bind(this, &WeiMianZhanBaoMingPanel::UpdateRedPoint));
    // `targetTime` is still 0 here, so this call finds the phase and no frame shows the template's
    // texts when one is running.
    UpdateTime();
}

void WeiMianZhanBaoMingPanel::OnFrame() { UpdateTime(); }

// ---- drawing

void WeiMianZhanBaoMingPanel::CompareOncePerDay() {
    // The key holds the war and the day, so the panel opens by itself again on the next day. War
    // 12 on day 3 gives "weimianzhanVS12index3".
    std::string seen = PlayerKey("weimianzhanVS" + std::to_string(PlaneWar::Own()->index) + "index" +
                                 std::to_string(PlaneWar::Own()->day));
    if (!localStorage::getItem(seen).empty()) return;
    Panels().Create(PANEL_ID::WeiMianZhanVSPanel);
    localStorage::setItem(seen, "true");
}

void WeiMianZhanBaoMingPanel::ShowView(Value) {
    btnBaoMing->Active(!PlaneWar::Own()->baoming);
    btnXiuGai->Active(PlaneWar::Own()->baoming);
    txtTarget->SetText(Tr(PlaneWar::IsTianQi() ? "dishiwupi0156" : "dishiwupi0157"));
    // `ShowView` runs again with every answer; without this check each one would add another
    // effect.
    if (transEft->ChildCount() == 0) ShowFaction();
    UpdateRedPoint({});
}

void WeiMianZhanBaoMingPanel::ShowFaction() {
    bool tianQi = PlaneWar::IsTianQi();
    Make(std::string("Effects/WeiMianZhan/B_BaoMianZhenYing/") + (tianQi ? "TianQi_ZhenYing" : "FeiLun_ZhenYing"),
         transEft);
    // The effect is placed where the parent of the faction's head stands, so it follows the layout
    // of the template.
    transEft->Position((tianQi ? imgHeadTianQi : imgHeadFeiLun)->GetNode()->Parent()->Position());
    imgHeadTianQi->GetNode()->Active(tianQi);
    imgHeadFeiLun->GetNode()->Active(!tianQi);
    WarLook::ShowHead(tianQi ? imgHeadTianQi : imgHeadFeiLun, Data().roleVo->templateId);
}

void WeiMianZhanBaoMingPanel::UpdateRedPoint(Value) {
    baomingPt->Active(RedPointTool::WeiMianZhanBaoMing());
    // A waiting bet mail lights the point of the finals, and `huiguPt` as well while the finals'
    // group is hidden. That group's state comes from `ChangeGroupState`.
    bool betPaid = MailWaits(false);
    weiMianJiangLiPt->Active(MailWaits(true));
    xuanbaPt->Active(RedPointTool::WeiMianZhanXuanBa());
    jueSaiPt->Active(betPaid || RedPointTool::WeiMianZhanJueZhan());
    huiguPt->Active(betPaid && !groupJueSai->Active());
}

// ---- the calendar

void WeiMianZhanBaoMingPanel::UpdateTime() {
    int64_t now = Data().GetServerTime();
    // When no phase is running the target becomes 0, so the search is repeated in each frame until
    // one starts, and the countdown stands at zero. Times that arrive while a target is still
    // ahead take effect once it has passed.
    if (targetTime < now) targetTime = GetTargetTime();
    txtTime->SetText(DaysLeft(targetTime - now));
}

int64_t WeiMianZhanBaoMingPanel::GetTargetTime() {
    // The first phase that matches wins, so the order of the list matters should two overlap.
    for (const Phase& phase : PhasesOfWar()) {
        if (!ServerTime::IsBetween(phase.start, phase.end)) continue;
        ChangeGroupState(phase.group);
        txtTitle->SetText(Tr(phase.title));
        txtDesc->SetText(Tr(phase.description));
        return phase.end;
    }
    return 0;
}

// Each phase has two groups that must switch together. A number other than 1 to 3 hides all six.
void WeiMianZhanBaoMingPanel::ChangeGroupState(int i) {
    for (const Ref<Node>& group : {groupBaoMing, groupBaoMing0}) group->Active(i == SignUp);
    for (const Ref<Node>& group : {groupXuanBa, groupXuanBa0}) group->Active(i == Selection);
    for (const Ref<Node>& group : {groupJueSai, groupJueSai0}) group->Active(i == Finals);
}

// ---- the ways on

void WeiMianZhanBaoMingPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnWeiMianJiangLi) Panels().Create(PANEL_ID::WeiMianZhanBenFuRewardPanel);
    else if (clicked == btnChengHao) Panels().Create(PANEL_ID::WeiMianZhanChengHaoPanel);
    else if (clicked == btnVS) Panels().Create(PANEL_ID::WeiMianZhanVSPanel);
    else if (clicked == btnMingRenTang) Panels().Create(PANEL_ID::WeiMianZhanMingRenTangPanel);
    else if (clicked == btnInfo) Panels().Create(PANEL_ID::WeiMianZhanInfoPanel);
    else if (clicked == btnShangCiZhanKuang) OpenLastFinals();
    else if (clicked == btnBaoMing || clicked == btnXiuGai) OpenSignUp();
    else if (clicked == btnXiuGai1) OpenFinalistTeams();
    else if (clicked == btnJueSai) OpenFinals();
    else if (clicked == btnXuanBa) OpenSelection();
}

void WeiMianZhanBaoMingPanel::OpenSignUp() {
    // Either the level or a rebirth is enough; only a player with neither is refused.
    if (Data().roleVo->level < PlaneWar::SignUpLevel && !StageRules::Reborn()) return Tip(Tr("dishiwupi0152"));
    Panels().Create(PANEL_ID::WeiMianZhanBuZhenPanel);
}

void WeiMianZhanBaoMingPanel::OpenSelection() {
    if (!PlaneWar::Own()->baoming) return Tip(Tr("dishiwupi0154"));
    if (!PlaneWar::InSelection()) return Tip(Tr("dishiwupi0155"));
    Panels().Create(PANEL_ID::WeiMianZhanXuanBaPanel);
}

void WeiMianZhanBaoMingPanel::OpenFinals() {
    if (auto finals = Panels().Open<WeiMianZhanJueZhanPanel>()) finals->Create(WeiMianZhanJueZhanPanel::ThisWar);
    // An empty key means that there is nothing to mark as seen.
    if (std::string seen = RedPointTool::FinalsSeenKey(); !seen.empty()) localStorage::setItem(seen, "true");
}

void WeiMianZhanBaoMingPanel::OpenLastFinals() {
    // The first war has no finals before it.
    if (PlaneWar::Own()->index < 2) return Tip(Tr("dishiwupi0152"));
    if (auto finals = Panels().Open<WeiMianZhanJueZhanPanel>()) finals->Create(WeiMianZhanJueZhanPanel::LastWar);
}

/// Nobody is to bet on teams that change afterwards.
void WeiMianZhanBaoMingPanel::OpenFinalistTeams() {
    if (!PlaneWar::Own()->baoming) return Tip(Tr("dishiwupi0154"));
    // The player may stand on either side of a match. The match must be found before the time
    // check, because the moment when bets open depends on its rank.
    Ref<WeiMianZhanBiWuVo> own = PlaneWar::Model()->biwuList->Find([](const Ref<WeiMianZhanBiWuVo>& match) {
        return match->roleId1 == Data().roleVo->roleId || match->roleId2 == Data().roleVo->roleId;
    });
    if (!own) return Tip(Tr("dishipi0241"));
    // The teams are closed from the very moment that bets open on this match, not only when it is
    // fought.
    if (Data().GetServerTime() >= WeiMianZhanYaZhuPanel::GetYaZhuTime(own->rank, WeiMianZhanYaZhuPanel::BetsOpen))
        return Tip(Tr("dishipi0240"));
    if (auto teams = Panels().Open<WeiMianZhanBuZhenPanel>()) teams->Create(1);
}
