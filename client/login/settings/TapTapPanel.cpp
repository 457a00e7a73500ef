/*
 * Closes itself and the JuQingDialogPanel when btnGo is touched, then requests the community page,
 * but only on Plat_NONE.
 */
#include "client/login/settings/TapTapPanel.h"

#include "client/net/MobileMessageTool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/storage/Settings.h"

void TapTapPanel::OnStart() { OnClick(Bind(this, &TapTapPanel::BtnClick), btnGo); }

void TapTapPanel::BtnClick(Ref<Node>) {
    Panels().Destroy(PANEL_ID::TapTapPanel);
    Panels().Destroy(PANEL_ID::JuQingDialogPanel);
    if (GameMain::instance->platId == PlatDefine::Plat_NONE)
        MobileMessageTool::SendMessage(MobileMessageTool::Request_OpenUrl, Settings::Text("communityPageUrl"));
}

// Takes the dialog along too when the panel is removed without a touch on btnGo.
void TapTapPanel::Remove() { Panels().Destroy(PANEL_ID::JuQingDialogPanel); }
