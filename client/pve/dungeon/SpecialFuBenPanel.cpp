/*
 * Lists the special dungeons and sweeps them all at once. OnBarClick draws the list the first
 * time, with NoKind, and is also the callback given to ListKinds, so a touch on a row passes
 * through Toggle and lists the kinds again. Answers of the server refresh the sweep mark alone and
 * leave the list as it stands.
 */
#include "client/pve/dungeon/SpecialFuBenPanel.h"

#include "client/model/DataPool.h"
#include "client/model/FubenTeShuModel.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
// Sent in place of a kind when the sweep covers all of them.
constexpr int AllKinds = 0;
}

void SpecialFuBenPanel::SuperAwake() {
    OnClick(Bind(this, &SpecialFuBenPanel::ClickBtn), btnSaoDang);
    ShowView({});
    listening.Add(Opcodes::RESPONSE_FUBEN_TESHU, Bind(this, &SpecialFuBenPanel::UpdatePt));
}

void SpecialFuBenPanel::ShowView(Value) {
    UpdatePt({});
    OnBarClick(NoKind);
}

void SpecialFuBenPanel::UpdatePt(Value) { imgTip->Active(Data().fubenTeShuModel->CanSaoDang()); }

void SpecialFuBenPanel::OnBarClick(Value kind) {
    Toggle(kind.Convert<int>());
    ListKinds(New<List<int>>(List<int>{1, 3, 2}), "UI/FuBenPanel/SpecialFuBenPanel/SpecialFuBenBar",
              "UI/FuBenPanel/SpecialFuBenPanel/SpecialFubenDifficultBar", Bind(this, &SpecialFuBenPanel::OnBarClick));
    // The list returns to its start just when no kind is unfolded, so unfolding one does not throw
    // the player back to the top.
    if (nowType == NoKind) myscroller->MoveToIndex(0);
}

void SpecialFuBenPanel::ClickBtn(Ref<Node>) {
    FubenTeShuModel& dungeons = *Data().fubenTeShuModel;
    if (!dungeons.CanSaoDang()) Tip(Tr("diqipi0055"));
    else if (dungeons.getLevel() > 0) Confirm(Tr("diwupi0124"), Bind(this, &SpecialFuBenPanel::OnSaoDangConfirm));
    else if (dungeons.getTodayTime() <= 0) Tip(Tr("diwupi0052"));
}

void SpecialFuBenPanel::OnSaoDangConfirm(Value) {
    AudioManager::instance->PlayYinXiao("25_ContinuousChallenge");
    Send<FuBenTeShuPacket>(AllKinds, FuBenTeShuPacket::Operate_SaoDang_All);
}
