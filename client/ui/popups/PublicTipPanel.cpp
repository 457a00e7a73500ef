/*
 * Shows a text and closes its panel after destroyTime seconds through a timer event.
 */
#include "client/ui/popups/PublicTipPanel.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
// Builds the same call for adding and removing, so that the two match. The cast picks the overload
// that takes a Value.
TimeLineCall Closing(PublicTipPanel* panel) {
    return {panel, static_cast<void (PublicTipPanel::*)(Value)>(&PublicTipPanel::RemovePanel)};
}
}

void PublicTipPanel::Create(std::string desc) { txtDesc->SetText(desc); }

void PublicTipPanel::OnStart() {
    // Drops an event still pending, so that a new start counts the full time.
    TimeLine::GetInstance()->RemoveTimeEvent(Closing(this));
    TimeLine::GetInstance()->AddTimeEvent(Closing(this), destroyTime, {}, GetNode());
    if (intPanelId == static_cast<int>(PANEL_ID::ShiFalv100TipPanel))
        txtDesc->Width(GameMain::instance->nowLanguage == LanguageDefine::English ? 280 : 190);
}

void PublicTipPanel::RemovePanel(Value) { Panels().Destroy(intPanelId); }

void PublicTipPanel::Remove() { TimeLine::GetInstance()->RemoveTimeEvent(Closing(this)); }
