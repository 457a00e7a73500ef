/*
 * Closes its panel three seconds after the start; RemovePanel withdraws the timer so that it does
 * not fire after an earlier close.
 */
#include "client/stage/buttons/BriefNotice.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"

void BriefNotice::OnStart() {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &BriefNotice::DestroyPanel), 3, {}, GetNode());
}

void BriefNotice::RemovePanel() { TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &BriefNotice::DestroyPanel)); }

void BriefNotice::DestroyPanel(Value) { Panels().Destroy(intPanelId); }
