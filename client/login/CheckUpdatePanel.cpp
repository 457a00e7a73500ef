#include "client/login/CheckUpdatePanel.h"

#include "client/core/GameMain.h"
#include "client/net/MobileMessageTool.h"
#include "engine/storage/Settings.h"

void CheckUpdatePanel::OnStart() { Listener::Of(btnOK)->onClick = Bind(this, &CheckUpdatePanel::BtnClick); }

void CheckUpdatePanel::BtnClick(Ref<Node>) {
    if (GameMain::instance->platId == PlatDefine::Plat_OverSeaIOS)
        MobileMessageTool::SendMessage(MobileMessageTool::Request_JumpToStore, "");
    else MobileMessageTool::SendMessage(MobileMessageTool::Request_OpenUrl, Settings::Text("storePageUrl"));
}
