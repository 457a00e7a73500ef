/*
 * Shows whether one slot holds a piece and passes taps to its owner. It sends no request itself:
 * the owner's callback gets the slot number, and the cell reads the model again at the appraisal
 * response.
 */
#include "client/equip/forge/JianDingEquipCellNew.h"

#include "client/equip/forge/Appraisal.h"
#include "client/equip/forge/JianDingTaoZhuangListPanel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipJianDingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
/// Left of this the list would leave the screen, so it opens towards the other side.
constexpr float LeftmostList = -65;
}

void JianDingEquipCellNew::OnCreate() {
    OnClick(Bind(this, &JianDingEquipCellNew::ClickBtn), GetNode(), btnInfo);
    listening.Add(Opcodes::RESPONSE_EQUIP_JIANDING, Bind(this, &JianDingEquipCellNew::ShowView));
}

// Has to run before the first tap, since ClickBtn calls cb without checking it.
void JianDingEquipCellNew::Create(int wt, Callback<void(Value)> cb) {
    wareType = wt;
    this->cb = cb;
    ShowView({});
}

void JianDingEquipCellNew::ShowView(Value) {
    equipVo = Data().equipJianDingModel->GetEquip(wareType);
    groupActive->Active(static_cast<bool>(equipVo));
    groupStatic->Active(!equipVo);
    btnInfo->Active(!Appraisal::SuitOffer(wareType)->IsEmpty());
}

void JianDingEquipCellNew::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnInfo) OpenSuitOffer();
    else cb(wareType);
}

void JianDingEquipCellNew::OpenSuitOffer() {
    auto list = Panels().Open<JianDingTaoZhuangListPanel>();
    if (!list) return;
    list->Create(wareType);
    Vector3 button = btnInfo->WorldPosition();
    list->SetPosition(button.x, button.y, button.z);
    Vector3 place = list->setPosObj->Position();
    // At x = -80 the background is mirrored and the list moved to -65; at -65 or further right it
    // stays where the button put it.
    if (place.x >= LeftmostList) return;
    list->bg->GetNode()->Scale({-1, 1, 1});
    list->setPosObj->Position({LeftmostList, place.y, place.z});
}
