/*
 * Fills eight cards with the state of their slots, again at each appraisal response. The cards
 * send the requests and report a run's start and end as events; the handlers here turn these into
 * the shared slot of the run and the stop button.
 */
#include "client/equip/forge/JianDingEquip.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/equip/forge/Appraisal.h"
#include "client/equip/forge/JianDingEquipCell.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideTipPanel.h"

void JianDingEquip::OnCreate() {
    AppraisalView::OnCreate();
    // Static, so without this a new view would still see the slot of the view before it.
    lastEftPos = NoSlot;
    listening.Add(GameEventTypeDefine::LianXuJianDingStart, Bind(this, &JianDingEquip::LianXuJianDingStart));
    listening.Add(GameEventTypeDefine::LianXuJianDingStop, Bind(this, &JianDingEquip::LianXuJianDingStop));
    listening.Add(Opcodes::RESPONSE_EQUIP_JIANDING, Bind(this, &JianDingEquip::ShowView));
    listening.Add(GameEventTypeDefine::ClickEquipItem, Bind(this, &JianDingEquip::GuideClick));
}

void JianDingEquip::OnStart() {
    ShowView({});
    guideTip14->CheckActive();
}

void JianDingEquip::ShowView(Value) {
    txtPrice->SetText(Number::ToText(Appraisal::Price()));
    Ref<JianDingEquipCell> firstWaiting;
    int slot = 0;
    for (const auto& card : {cell1, cell2, cell3, cell4, cell5, cell6, cell7, cell8}) {
        // The cards get slots 1 to 8 in order. On the first pass anim is still false; it is set
        // after the loop, so a card can turn from the second pass on.
        card->Create(++slot, anim);
        if (!firstWaiting && card->equipVo) firstWaiting = card;
    }
    anim = true;
    if (!firstWaiting) return;
    guideTip69->CheckActive();
    // The claim bubble goes to the card of the lowest slot with a piece, wherever it hung before.
    guideTip69->GetNode()->Parent(firstWaiting->GetNode());
    guideTip69->GetNode()->Position({9, 156});
}

void JianDingEquip::GuideClick(Value tip) {
    int id = tip.Convert<int>();
    if (id == Appraisal::AppraiseTip) guideTip14->ClickTip();
    else if (id == Appraisal::ClaimTip) guideTip69->ClickTip();
}

void JianDingEquip::BtnClick(Ref<Node> clicked) {
    if (clicked == btnStop) LianXuJianDingStop({});
    else AppraisalView::BtnClick(clicked);
}

void JianDingEquip::RongLianSetCallBack() {
    Log::Info("cb");
    AppraisalView::RongLianSetCallBack();
}

void JianDingEquip::LianXuJianDingStart(Value card) {
    // The card sends itself as the message, and its slot becomes that of the run.
    nowLianXu = card.As<JianDingEquipCell>()->wareType;
    btnStop->Active(true);
}
