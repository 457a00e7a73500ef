/*
 * Shows the button only where the device system is `Other`, and turns a click on it into a
 * `SaveChatLog` event without data.
 */
#include "client/ui/controls/BtnSaveChatLog.h"

#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "engine/native/Device.h"

void BtnSaveChatLog::OnStart() {
    GetNode()->Active(Device::GetSystem() == Device::System::Other);
    Listener::Of(GetNode())->onClick = Bind(this, &BtnSaveChatLog::BtnClick);
}

void BtnSaveChatLog::BtnClick(Ref<Node>) { EventCenter::instance->CallEvent(GameEventTypeDefine::SaveChatLog, {}); }
