/*
 * Lists the finals matches of one evening and keeps their results up to date. Server answers reach
 * ShowNow or ShowLog, which choose the records of this war or the last one, and both end in
 * ShowBiWu, which rebuilds the rows and plans when to ask for each awaited result. For this war,
 * OnFrame sends the requests that have fallen due, and their answers lead back to ShowNow. Create
 * has to run before OnStart, because ifNow decides there which requests are sent and which
 * messages are heard.
 */
#include "client/planewar/finals/WeiMianZhanJueZhanPanel.h"

#include "client/arena/wars/BetMails.h"
#include "client/arena/wars/ResultPolls.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/WeiMianZhanBiWuVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanMingRenTangVo.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/finals/WeiMianZhanYaZhuInfoPanel.h"
#include "client/planewar/finals/WeiMianZhanYaZhuPanel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/SelfScrollView.h"

namespace {
using Panel = WeiMianZhanJueZhanPanel;

constexpr const char* RowTemplate = "UI/WeiMianZhanPanel/WeiMianZhanJueZhanPanel/WeiMianZhanJueZhanBar";
constexpr int Matches = 32;

// Evenings count from 1: FirstFinalsDay itself gives 1 and the day after it 2. Days before the
// finals or after the last evening fall back to 1, so the result is always an evening that can be
// selected.
int EveningOfToday() {
    int evening = PlaneWar::Own()->day - PlaneWar::FirstFinalsDay + 1;
    return evening >= 1 && evening <= PlaneWar::Evenings ? evening : 1;
}
}

// Any value other than ThisWar counts as the last war.
void WeiMianZhanJueZhanPanel::Create(int ifNow) { this->ifNow = ifNow == ThisWar; }

void WeiMianZhanJueZhanPanel::OnStart() {
    OnClick(Bind(this, &Panel::BtnClick), btnLog, btnInfo);
    selectGroup->callBack = Bind(this, &Panel::OnChangeDay);
    selectGroup->SetIndex(nowIndex);
    // The evenings stay hidden until ShowBiWu next runs. For this war that happens within OnStart,
    // for the last war once its records arrive.
    selectGroup->GetNode()->Active(false);
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_BATTLE, Bind(this, &Panel::ShowBattle));
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &Panel::AddBattlePlayIndex));
    if (ifNow) {
        StartThisWar();
    } else {
        AskForLastWar({});
        listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &Panel::AskForLastWar));
        listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_LOG, Bind(this, &Panel::ShowLog));
    }
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_EMAIL, Bind(this, &Panel::ShowEmail));
    ShowEmail({});
}

void WeiMianZhanJueZhanPanel::StartThisWar() {
    Send<WeiMianZhanBiWuPacket>(WeiMianZhanBiWuPacket::GETALLDATA);
    Send<WeiMianZhanDataPacket>();
    Send<WeiMianZhanEmailPacket>(WeiMianZhanEmailPacket::GETALLDATA);
    listening.Add({Opcodes::RESPONSE_WEIMIANZHAN_BIWU, Opcodes::RESPONSE_WEIMIANZHAN_DATA},
                  Bind(this, &Panel::ShowNow));
    nowIndex = EveningOfToday();
    selectGroup->SetIndex(nowIndex);
    // Draws what the model already holds, without waiting for the answers to the requests above.
    ShowNow({});
}

void WeiMianZhanJueZhanPanel::AskForLastWar(Value) {
    // Wars are numbered in sequence, so with an own index of 8 this asks for war 7.
    Send<WeiMianZhanMingRenTangPacket>(WeiMianZhanMingRenTangPacket::GET_DATA, PlaneWar::Own()->index - 1);
}

// ---- drawing

void WeiMianZhanJueZhanPanel::ShowNow(Value) {
    modelVos = PlaneWar::Model()->biwuList;
    ShowBiWu();
}

void WeiMianZhanJueZhanPanel::ShowLog(Value) {
    modelVos = PlaneWar::Model()->mingRenTang->GetMingRenTangBiWuVo();
    ShowBiWu();
}

void WeiMianZhanJueZhanPanel::OnChangeDay(int index) {
    nowIndex = index;
    // Set only for this one redraw: a newly chosen evening starts at the top of the list, while
    // redraws caused by server messages take the other branch in ShowBiWu.
    ifScroll = true;
    ShowBiWu();
    ifScroll = false;
}

void WeiMianZhanJueZhanPanel::ShowScores() {
    WeiMianZhanModel& war = *PlaneWar::Model();
    txtJiFen1->SetText(std::to_string(ifNow ? war.data->jifen1 : war.mingRenTang->jifen1));
    txtJiFen2->SetText(std::to_string(ifNow ? war.data->jifen2 : war.mingRenTang->jifen2));
}

void WeiMianZhanJueZhanPanel::ShowBiWu() {
    selectGroup->GetNode()->Active(true);
    ShowScores();
    Ref<List<Value>> rows = NewList();
    // Counted before the loop, because Plan works on this dictionary. If 5 matches were awaited
    // before and 4 are after, a result has come in and the scores are asked for again.
    int awaited = biwuVos->Count();
    // Higher match numbers come first: for 3 and 7 the comparison gives 4, which puts 7 ahead.
    modelVos->Sort([](const Ref<WeiMianZhanBiWuVo>& a, const Ref<WeiMianZhanBiWuVo>& b) { return b->rank - a->rank; });
    for (const Ref<WeiMianZhanBiWuVo>& match : *modelVos) {
        // Planning covers the matches of all evenings, not just the one on show, so results keep
        // coming in whichever evening is selected.
        ResultPolls::Plan(biwuVos, *match,
                          WeiMianZhanYaZhuPanel::GetYaZhuTime(match->rank, WeiMianZhanYaZhuPanel::MatchStarts));
        // The range is checked first, so EveningOf is asked only about numbers from 1 to 32.
        if (match->rank >= 1 && match->rank <= Matches && PlaneWar::EveningOf(match->rank) == nowIndex)
            rows->Add(Pack(match->rank, ifNow));
    }
    if (ifScroll) ListTool::FillRows(scrollView, RowTemplate, rows);
    else ListTool::RefillRows(scrollView, RowTemplate, rows);
    // A result changes the factions' scores, which come only with the war's state.
    if (ifNow && biwuVos->Count() < awaited) Send<WeiMianZhanDataPacket>();
}

void WeiMianZhanJueZhanPanel::ShowEmail(Value) {
    yazhuPoint->Active(BetMails::AnyClaimable(PlaneWar::Model()->weiMianEmailData));
}

void WeiMianZhanJueZhanPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) {
        Panels().Create(PANEL_ID::WeiMianZhanInfoPanel);
    } else if (auto mails = Panels().Open<WeiMianZhanYaZhuInfoPanel>()) {
        // Opened from the last war's list, the mails appear without the summary of winnings.
        if (!ifNow) mails->groupTongJi->Active(false);
    }
}

void WeiMianZhanJueZhanPanel::OnFrame() {
    if (!ifNow) return;
    for (int rank : *ResultPolls::TakeDue(biwuVos, nowBiWuVos))
        Send<WeiMianZhanBiWuPacket>(WeiMianZhanBiWuPacket::GETONEDATA, rank);
}

// ---- replays

void WeiMianZhanJueZhanPanel::ShowBattle(Value) {
    if (series.Begin(PlaneWar::Model()->weiMianBattle)) Send<WeiMianZhanDataPacket>();
}

// Close events arrive here unfiltered, and it is left to series to tell whether one concerns the
// replay.
void WeiMianZhanJueZhanPanel::AddBattlePlayIndex(Value closed) { series.Continue(closed); }
