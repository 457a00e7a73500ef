/*
 * Shows the matches of one past war as a list in which a match can be unfolded, with a drop-down
 * list to pick another war. Every request for a war goes through `AskFor`, which notes its number
 * in `nowMingRenTangJie`, sends the packet and opens `asking`. The answer redraws the list, then
 * `StopWaiting` closes `asking`. Drawing reads `mingRenTang` in the shared model and not the
 * message, so the war asked for and the war shown can differ until the answer is there.
 */
#include "client/planewar/honours/WeiMianZhanMingRenTangPanel.h"

#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanMingRenTangVo.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/honours/WeiMianZhanMingRenTangBar.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int ListWars = 3;  // an operation of `WeiMianZhanMingRenTangPacket`
constexpr int TianQiTab = 0, FeiLunTab = 1;
const std::string Folder = "UI/WeiMianZhanPanel/WeiMianZhanMingRenTangPanel/";
}

bool WeiMianZhanMingRenTangPanel::nowSelTianQi = true;

// The static `nowSelTianQi` may still hold the tab of an earlier opening, so it is set again here.
// `ChangePage` draws what the model holds before anything is asked.
void WeiMianZhanMingRenTangPanel::OnStart() {
    selectGroup->callBack = Bind(this, &WeiMianZhanMingRenTangPanel::ChangePage);
    selectGroup->SetIndex(TianQiTab);
    ChangePage(TianQiTab);
    OnClick(Bind(this, &WeiMianZhanMingRenTangPanel::BtnClick), btnNext, btnBefore, btnOpenSel);
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_LOG, Bind(this, &WeiMianZhanMingRenTangPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_LOG, Bind(this, &WeiMianZhanMingRenTangPanel::StopWaiting));
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_LOGTIME, Bind(this, &WeiMianZhanMingRenTangPanel::ShowHistoryListView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &WeiMianZhanMingRenTangPanel::AskForAll));
    AskForAll({});
}

void WeiMianZhanMingRenTangPanel::ChangePage(int index) {
    // Another index keeps the faction but still folds the list, because `ChangeSelect` runs in
    // either case.
    if (index == TianQiTab || index == FeiLunTab) nowSelTianQi = index == TianQiTab;
    ChangeSelect({});
}

void WeiMianZhanMingRenTangPanel::ChangeSelect(Value match) {
    nowSelect = match.As<WeiMianZhanMingRenTangListVo>();
    // Ranks repeat from war to war, so the war's number is kept with the match. If rank 3 is
    // unfolded in war 5, rank 3 of war 4 stays folded, as 4 is not 5.
    unfoldedIn = PlaneWar::Model()->mingRenTang->index;
    ShowView({});
}

void WeiMianZhanMingRenTangPanel::ShowView(Value) {
    // Each redraw closes the drop-down list, also one that an answer causes.
    ShowWarList(false);
    Ref<WeiMianZhanMingRenTangVo> war = PlaneWar::Model()->mingRenTang;
    if (!war) return;

    CallBackFunctionWithObject unfold = Bind(this, &WeiMianZhanMingRenTangPanel::ChangeSelect);
    ListTool::Refill(scrollView, [&] {
        for (const Ref<WeiMianZhanMingRenTangListVo>& match : *war->list) {
            // After a relink the same match has another record.
            const bool unfolded = nowSelect && match->rank == nowSelect->rank && war->index == unfoldedIn;
            scrollView->AddChild(Folder + "WeiMianZhanMingRenTangBar", Pack(unfold, match, unfolded));
            // The teams are a row of their own and must be added straight after their match to
            // stand below it.
            if (unfolded) scrollView->AddChild(Folder + "WeiMianZhanMingRenTangHeroBar", match);
        }
    });

    // An index of 0 means that no past war is held yet; then the title is a fixed text and the
    // time is blank.
    if (war->index != 0) return WeiMianZhanMingRenTangHistoryBar::ShowWar(war->index, txtTitle, txtTime);
    txtTitle->SetText(Tr("dishiwupi0132"));
    txtTime->SetText("");
}

void WeiMianZhanMingRenTangPanel::ShowWarList(bool open) {
    // The group must be active before the list is filled, since `ShowHistoryListView` returns at
    // once while it is not.
    groupList->Active(open);
    btnOpenSel->Scale({1, open ? -1.0f : 1.0f, 1});
    if (open) ShowHistoryListView({});
}

/// A closed list is filled when it opens.
void WeiMianZhanMingRenTangPanel::ShowHistoryListView(Value) {
    if (!groupList->Active()) return;
    CallBackFunctionWithObject choose = Bind(this, &WeiMianZhanMingRenTangPanel::ChangeJieSelect);
    scrollViewHistory->Remove();
    // The running war is left out: with index 5 the list offers wars 1 to 4, and with index 1 it
    // is empty.
    for (int war = 1; war < PlaneWar::Own()->index; ++war)
        scrollViewHistory->AddChild(Folder + "WeiMianZhanMingRenTangHistoryBar", Pack(war, int64_t{0}, choose));
    scrollViewHistory->Init();
}

void WeiMianZhanMingRenTangPanel::BtnClick(Ref<Node> clicked) {
    // The step buttons close the drop-down list too; only `btnOpenSel` opens it, and only when it
    // is closed.
    ShowWarList(clicked == btnOpenSel && !groupList->Active());
    // Steps are ignored while an answer is awaited, so quick taps do not run ahead of what is
    // shown.
    if (asking.IsOpen()) return;
    if (clicked == btnNext && nowMingRenTangJie < PlaneWar::Own()->index) AskFor(nowMingRenTangJie + 1);
    else if (clicked == btnBefore && nowMingRenTangJie > 1) AskFor(nowMingRenTangJie - 1);
}

void WeiMianZhanMingRenTangPanel::ChangeJieSelect(Value war) {
    if (!war.Is<int>()) return;
    ShowWarList(false);
    // Choosing the war that was asked for last only closes the list.
    if (war.Get<int>() != nowMingRenTangJie) AskFor(war.Get<int>());
}

void WeiMianZhanMingRenTangPanel::AskFor(int war) {
    nowMingRenTangJie = war;
    Send<WeiMianZhanMingRenTangPacket>(WeiMianZhanMingRenTangPacket::GET_DATA, war);
    asking.Open(Bind(this, &WeiMianZhanMingRenTangPanel::StopWaiting));
}

void WeiMianZhanMingRenTangPanel::AskForAll(Value) {
    int wars = PlaneWar::Own()->index;
    if (wars < 2) return;
    Send<WeiMianZhanMingRenTangPacket>(ListWars);
    // The first time this is the latest past war, 4 when the index is 5; after a new link it is
    // the war the player was looking at.
    AskFor(nowMingRenTangJie != 0 ? nowMingRenTangJie : wars - 1);
}

/// The next step starts from the war that is shown, also when the answer came late or not at all.
void WeiMianZhanMingRenTangPanel::StopWaiting(Value) {
    asking.Close();
    // If war 4 was asked for while 5 is shown and no answer came, the number returns to 5 and the
    // next step back asks for 4 again. With 0 in the model the number stays.
    if (int shown = PlaneWar::Model()->mingRenTang->index) nowMingRenTangJie = shown;
}
