/*
 * Keeps the choice between the appraisal modes and locks or unlocks the bag's suit pieces in one
 * go. Mode and run are static and outlast a view, so each new view resets them as it is created.
 * Select serves the three boxes, while the hundredfold mode is entered by another way: a tap on
 * the mask, the settings panel, then its callback.
 */
#include "client/equip/forge/AppraisalView.h"

#include "client/core/Any.h"
#include "client/equip/EquipLocks.h"
#include "client/equip/EquipRules.h"
#include "client/equip/forge/RongLianSetPanel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/net/EquipPackets.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/controls/SelfCheckBox.h"

namespace {
constexpr int HundredfoldStage = 1600, SuitLockStage = 3000;
// The comparison is strict: id 11700099 is still left out, 11700100 is the first to count as a
// suit piece.
constexpr int LastIdWithoutSuit = 11700099;
constexpr int LocksInRequest = 100;

RefList<EquipVo> SuitPieces() {
    RefList<EquipVo> pieces = NewList();
    for (const Ref<EquipVo>& piece : *Data().equipModel->items)
        if (piece->equipTemlateId > LastIdWithoutSuit) pieces->Add(piece);
    return pieces;
}
}

void AppraisalView::OnCreate() {
    // EndRun is virtual, so an override runs here before the rest of its view's OnCreate and must
    // cope with a view that shows nothing yet.
    EndRun();
    SwitchTo(Mode::Single);
    checkbox->callback = checkbox100->callback = Bind(this, &AppraisalView::Select);
    OnClick(Bind(this, &AppraisalView::BtnClick), btnStop, jianDing100Mask);
    AddCheckBox();
}

/// A run that outlived its mode would pay for a hundred at each step.
void AppraisalView::SwitchTo(Mode chosen) {
    LianXuJianDing = chosen == Mode::Continuous;
    JianDing100 = chosen == Mode::Hundredfold;
    checkbox->Selected(LianXuJianDing);
    checkbox100->Selected(JianDing100);
    jianDing100Mask->Active(!JianDing100);
    if (nowLianXu != NoSlot) EndRun();
}

void AppraisalView::LianXuJianDingStop(Value) {
    Tip(Tr("diqipi0097"));
    EndRun();
}

void AppraisalView::EndRun() {
    nowLianXu = NoSlot;
    btnStop->Active(false);
}

void AppraisalView::AddCheckBox() {
    checkboxSuoDing->GetNode()->Active(StageRules::Passed(SuitLockStage));
    checkboxSuoDing->callback = Bind(this, &AppraisalView::Select);
}

void AppraisalView::BtnClick(Ref<Node> clicked) {
    // A tap on btnStop arrives here too and is dropped; the derived views handle that button
    // before they pass a tap on.
    if (clicked != jianDing100Mask) return;
    if (!StageRules::Passed(HundredfoldStage)) return Tip(Tr("dishierpi0045"));
    if (auto settings = Panels().Open<RongLianSetPanel>())
        settings->Create(Bind(this, &AppraisalView::RongLianSetCallBack));
}

void AppraisalView::RongLianSetCallBack() {
    SwitchTo(Mode::Hundredfold);
    Tip(Tr("dishierpi0046"));
}

void AppraisalView::Select(int id) {
    if (id == ContinuousBox) {
        SwitchTo(checkbox->Selected() ? Mode::Continuous : Mode::Single);
        Tip(Tr(LianXuJianDing ? "diqipi0096" : "diqipi0097"));
    } else if (id == HundredfoldBox && !checkbox100->Selected()) {
        SwitchTo(Mode::Single);
        Tip(Tr("dishierpi0047"));
    } else if (id == SuitLockBox) {
        ToggleSuitLock();
    }
}

void AppraisalView::ToggleSuitLock() {
    bool unlock = checkboxSuoDing->Selected();
    // While any suit piece still waits in EquipLocks, the tap is undone: the box goes back to its
    // former state and nothing is sent.
    if (Any(SuitPieces(), EquipLocks::IsWaiting)) return checkboxSuoDing->Selected(!unlock);
    Tip(Tr(unlock ? "diqipi0106" : "diqipi0108"));
    TaozhuangRongLianSuo(!unlock);
}

void AppraisalView::TaozhuangRongLianSuo(bool ifSuo) {
    RefList<EquipVo> flipped = NewList();
    // Only pieces in the other state are asked for. Of three suit pieces with one locked already,
    // locking sends two.
    for (const Ref<EquipVo>& piece : *SuitPieces())
        if (piece->suo != ifSuo && !EquipLocks::IsWaiting(piece)) flipped->Add(piece);
    if (flipped->IsEmpty()) return;
    EquipLocks::Ask(flipped);
    for (const Ref<List<int>>& batch : *EquipRules::Batches(flipped, LocksInRequest)) Send<EquipYiJianSuoPacket>(batch);
}
