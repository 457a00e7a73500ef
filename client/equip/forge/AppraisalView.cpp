#include "client/equip/forge/AppraisalView.h"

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
constexpr int LastIdWithoutSuit = 11700099;
constexpr int LocksInRequest = 100;
}

void AppraisalView::OnCreate() {
    btnStop->Active(false);
    SetContinuous(false);
    SetHundredfold(false);
    checkbox->callback = checkbox100->callback = Bind(this, &AppraisalView::Select);
    OnClick(Bind(this, &AppraisalView::BtnClick), btnStop, jianDing100Mask);
    AddCheckBox();
}

void AppraisalView::SetContinuous(bool) {}

void AppraisalView::SetHundredfold(bool) {}

void AppraisalView::AddCheckBox() {
    checkboxSuoDing->GetNode()->Active(StageRules::Passed(SuitLockStage));
    checkboxSuoDing->callback = Bind(this, &AppraisalView::Select);
}

void AppraisalView::BtnClick(Ref<Node> clicked) {
    if (clicked != jianDing100Mask) return;
    if (!StageRules::Passed(HundredfoldStage)) return Tip(Tr("dishierpi0045"));
    if (auto settings = Panels().Open<RongLianSetPanel>())
        settings->Create(Bind(this, &AppraisalView::RongLianSetCallBack));
}

void AppraisalView::RongLianSetCallBack() {
    SwitchHundredfold(true);
    Tip(Tr("dishierpi0046"));
    checkbox->Selected(false);
    SetContinuous(false);
}

void AppraisalView::SwitchHundredfold(bool on) {
    checkbox100->Selected(on);
    jianDing100Mask->Active(!on);
    SetHundredfold(on);
}

void AppraisalView::Select(int id) {
    if (id == ContinuousBox) {
        Tip(Tr(checkbox->Selected() ? "diqipi0096" : "diqipi0097"));
        SetContinuous(checkbox->Selected());
        if (checkbox->Selected()) SwitchHundredfold(false);
    } else if (id == HundredfoldBox && !checkbox100->Selected()) {
        SwitchHundredfold(false);
        Tip(Tr("dishierpi0047"));
    } else if (id == SuitLockBox) {
        ToggleSuitLock();
    }
}

void AppraisalView::ToggleSuitLock() {
    bool unlock = checkboxSuoDing->Selected();
    if (EquipLocks::IsWaiting()) return checkboxSuoDing->Selected(!unlock);
    Tip(Tr(unlock ? "diqipi0106" : "diqipi0108"));
    TaozhuangRongLianSuo(!unlock);
}

void AppraisalView::TaozhuangRongLianSuo(bool ifSuo) {
    RefList<EquipVo> flipped = NewList();
    for (const Ref<EquipVo>& piece : *Data().equipModel->items)
        if (piece->equipTemlateId > LastIdWithoutSuit && piece->suo != ifSuo) flipped->Add(piece);
    if (flipped->IsEmpty() || !EquipLocks::TryAsk(flipped->Last())) return;
    for (const Ref<List<int>>& batch : *EquipRules::Batches(flipped, LocksInRequest)) Send<EquipYiJianSuoPacket>(batch);
}
