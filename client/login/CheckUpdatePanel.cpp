/*
 * Sends the player to the store through a message to the platform: overseas iOS has its own
 * request, the others open the address in the settings.
 */
#include "client/login/CheckUpdatePanel.h"

#include "client/net/MobileMessageTool.h"
#include "client/prelude.h"
#include "engine/storage/Settings.h"

void CheckUpdatePanel::OnStart() { OnClick(Bind(this, &CheckUpdatePanel::BtnClick), btnOK); }

void CheckUpdatePanel::BtnClick(Ref<Node>) {
    if (GameMain::instance->platId == PlatDefine::Plat_OverSeaIOS)
        MobileMessageTool::SendMessage(MobileMessageTool::Request_JumpToStore, "");
    else MobileMessageTool::SendMessage(MobileMessageTool::Request_OpenUrl, Settings::Text("storePageUrl"));
}
