#include "client/login/settings/TapTapPanel.h"

#include "client/core/GameMain.h"
#include "client/net/MobileMessageTool.h"
#include "client/ui/UIManager.h"
#include "engine/storage/Settings.h"

void TapTapPanel::OnStart() { Listener::Of(btnGo)->onClick = Bind(this, &TapTapPanel::BtnClick); }

void TapTapPanel::BtnClick(Ref<Node>) {
    UIManager::instance->Destroy(PANEL_ID::TapTapPanel);
    UIManager::instance->Destroy(PANEL_ID::JuQingDialogPanel);
    if (GameMain::instance->platId == PlatDefine::Plat_NONE)
        MobileMessageTool::SendMessage(MobileMessageTool::Request_OpenUrl, Settings::Text("communityPageUrl"));
}

void TapTapPanel::Remove() { UIManager::instance->Destroy(PANEL_ID::JuQingDialogPanel); }
