/*
 * Plays a tween forward to show a hint and backward to hide it; a new text removes the pending
 * hide first, so the former hint's timer cannot cut it short.
 */
#include "client/equip/loadouts/EquipConfigTip.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"

namespace {
constexpr float StaySeconds = 1;
}

void EquipConfigTip::OnCreate() { tw->ResetToBeginning(); }

void EquipConfigTip::Create(std::string text) {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &EquipConfigTip::Hide));
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &EquipConfigTip::Hide), StaySeconds, {}, GetNode());
    tw->ResetToBeginning();
    tw->PlayForward();
    txtDesc->SetText(text);
}

void EquipConfigTip::Hide(Value) { tw->PlayReverse(); }
