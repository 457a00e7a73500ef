/*
 * Shows its button only where the device's system is Other, and a click on it raises the
 * SaveChatLog event without arguments.
 */
#include "client/legacy/BtnSaveChatLog.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"
#include "engine/native/Device.h"

void BtnSaveChatLog::OnStart() {
    GetNode()->Active(Device::GetSystem() == Device::System::Other);
    OnClick(Bind(this, &BtnSaveChatLog::BtnClick), GetNode());
}

void BtnSaveChatLog::BtnClick(Ref<Node>) { Events().CallEvent(GameEventTypeDefine::SaveChatLog, {}); }
