/*
 * Shows or hides the parts of a finals row by server time. `OnStart` must come before
 * `ShowCountDown`, which needs the clock made there.
 */
#include "client/arena/wars/FinalsRow.h"

#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/forms/TimeText.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

void FinalsRow::OnStart() {
    SelfScrollBar::OnStart();
    txtCountDown->GetNode()->Active(false);
    nowDt = New<MyDateTime>();
}

bool FinalsRow::IsAhead() { return ServerTime::IsBetween(startTime, battleStartTime); }

void FinalsRow::ShowSupport(bool offered, bool backed) {
    btnZhiChi->GetNode()->Active(offered && IsAhead());
    // The point goes when betting ends, while the button above stays until the fight begins.
    dianzanPoint->Active(!backed && ServerTime::IsBetween(startTime, endTime));
}

void FinalsRow::ShowCountDown() {
    bool waits = ServerTime::IsBetween(gameStartTime, battleStartTime);
    txtCountDown->GetNode()->Active(waits);
    if (!waits) return;
    // Milliseconds become whole seconds: 90,500 left counts as 90.
    nowDt->UpdateTime((battleStartTime - Data().GetServerTime()) / ServerTime::Second);
    txtCountDown->SetText(TimeText::Minutes(nowDt->SecondOfDay()));
}
