/*
 * Sends the request for a rating to the phone's side after closing itself, and takes
 * JuQingDialogPanel away when it is removed.
 */
#include "client/login/settings/IOSCommentPanel.h"

#include "client/net/MobileMessageTool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void IOSCommentPanel::OnStart() { OnClick(Bind(this, &IOSCommentPanel::BtnClick), btnGo); }

void IOSCommentPanel::BtnClick(Ref<Node>) {
    Panels().Destroy(PANEL_ID::IOSCommentPanel);
    MobileMessageTool::SendMessage(MobileMessageTool::Request_Comment, "");
}

void IOSCommentPanel::Remove() { Panels().Destroy(PANEL_ID::JuQingDialogPanel); }
