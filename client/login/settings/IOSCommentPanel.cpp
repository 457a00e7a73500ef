#include "client/login/settings/IOSCommentPanel.h"

#include "client/net/MobileMessageTool.h"
#include "client/ui/UIManager.h"

void IOSCommentPanel::OnStart() { Listener::Of(btnGo)->onClick = Bind(this, &IOSCommentPanel::BtnClick); }

void IOSCommentPanel::BtnClick(Ref<Node>) {
    UIManager::instance->Destroy(PANEL_ID::IOSCommentPanel);
    MobileMessageTool::SendMessage(MobileMessageTool::Request_Comment, "");
}

void IOSCommentPanel::Remove() { UIManager::instance->Destroy(PANEL_ID::JuQingDialogPanel); }
