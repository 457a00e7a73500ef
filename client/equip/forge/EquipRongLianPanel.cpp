/*
 * Shows the forge page's hint while at least one slot holds an appraised piece, and checks again
 * at each of three server responses.
 */
#include "client/equip/forge/EquipRongLianPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/equip/EquipRules.h"
#include "client/model/DataPool.h"
#include "client/model/EquipJianDingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

void EquipRongLianPanel::SuperAwake() {
    listening.Add({Opcodes::RESPONSE_EQUIP_JIANDING, Opcodes::RESPONSE_EQUIP, Opcodes::RESPONSE_ROLE_INFO},
                  Bind(this, &EquipRongLianPanel::UpdateTip));
    listening.Add(GameEventTypeDefine::ShowRongLianEft, Bind(this, &EquipRongLianPanel::ShowEft));
    AddRoleResPanel(1);
    // The responses only bring later changes, so the state at opening is read here.
    UpdateTip({});
}

void EquipRongLianPanel::UpdateTip(Value) {
    bool waits = false;
    // Slots count from 1, and the loop ends at the first slot with a piece.
    for (int slot = 1; slot <= EquipRules::Slots && !waits; ++slot)
        waits = static_cast<bool>(Data().equipJianDingModel->GetEquip(slot));
    imgTip->Active(waits);
}

void EquipRongLianPanel::ShowEft(Value) {}
