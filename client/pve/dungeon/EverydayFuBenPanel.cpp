/*
 * Lists the daily dungeons, unfolds the touched one and offers to sweep today's. Each dungeon
 * message refreshes the hint on the sweep button, but the list is rebuilt only when the day has
 * changed; otherwise the rows redraw themselves. OnBarClick does every rebuild and notes the day
 * it was made for.
 */
#include "client/pve/dungeon/EverydayFuBenPanel.h"

#include "client/model/DataPool.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

namespace {
FubenHuoDongModel& Dungeons() { return *Data().fubenHuoDongModel; }

/// 0 on the day on which all are open.
int TodaysKind() { return Dungeons().week - 1; }
}

void EverydayFuBenPanel::SuperAwake() {
    OnClick(Bind(this, &EverydayFuBenPanel::ClickBtn), btnSaoDang);
    ShowView({});
    listening.Add(Opcodes::RESPONSE_FUBEN_HUODONG, Bind(this, &EverydayFuBenPanel::UpdatePt));
    listening.Add(Opcodes::RESPONSE_FUBEN_HUODONG, Bind(this, &EverydayFuBenPanel::OnNewDay));
}

void EverydayFuBenPanel::ShowView(Value) {
    UpdatePt({});
    // NoKind folds whatever was open, so this draws the plain list.
    OnBarClick(NoKind);
}

void EverydayFuBenPanel::UpdatePt(Value) {
    imgTip->Active(Dungeons().GetTodayTime() >= 1 && Dungeons().GetTodayLevel() >= 1);
}

/// The dungeon that was open has closed, and another one leads the list.
void EverydayFuBenPanel::OnNewDay(Value) {
    // Most messages arrive on the same day, and a rebuild then would fold the row the player is
    // using.
    if (listedDay == Dungeons().week) return;
    nowType = NoKind;
    OnBarClick(NoKind);
}

void EverydayFuBenPanel::OnBarClick(Value kind) {
    Toggle(kind.Convert<int>());
    listedDay = Dungeons().week;
    Ref<List<int>> kinds = NewList();
    // Today's kind goes to the front and the others keep their order: kind 3 gives 3, 1, 2, 4, 5,
    // 6. When TodaysKind is 0 nothing matches and the order stays 1 to 6.
    for (int each = 1; each <= KindCount; ++each) kinds->Insert(each == TodaysKind() ? 0 : kinds->Count(), each);
    ListKinds(kinds, "UI/FuBenPanel/EverydayFuBenPanel/EveryDayFuBenBar",
              "UI/FuBenPanel/EverydayFuBenPanel/EveryDayFuBenDifficultBar",
              Bind(this, &EverydayFuBenPanel::OnBarClick));
}

void EverydayFuBenPanel::ClickBtn(Ref<Node>) {
    // A level must have been cleared before it can be swept, so that is reported ahead of missing
    // attempts.
    if (Dungeons().GetTodayLevel() < 1) Tip(Tr("diqipi0055"));
    else if (Dungeons().GetTodayTime() < 1) Tip(Tr("diwupi0052"));
    else Confirm(Tr("fuben0010"), Bind(this, &EverydayFuBenPanel::OnSaoDangConfirm));
}

void EverydayFuBenPanel::OnSaoDangConfirm(Value) {
    AudioManager::instance->PlayYinXiao("25_ContinuousChallenge");
    Send<FuBenHuoDongPacket>(FuBenHuoDongPacket::Operate_SaoDang_All, TodaysKind());
}
