/*
 * Shows a waiting sign that is active at once, starts its animation after half a second and hides
 * itself after five.
 */
#include "client/ui/popups/WaitingPanel.h"

#include "client/core/TimeLine.h"

void WaitingPanel::OnStart() {
    tw->ResetToBeginning();
    GetNode()->Active(false);
}

void WaitingPanel::Show() {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &WaitingPanel::ShowAnim), 0.5f, {}, GetNode());
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &WaitingPanel::Hide), 5, {}, GetNode());
    GetNode()->Active(true);
}

void WaitingPanel::ShowAnim(Value) { tw->PlayForward(); }

void WaitingPanel::Hide(Value) {
    // Hide can also come early, so both events are removed; otherwise a late one would act on the
    // next showing.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &WaitingPanel::Hide));
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &WaitingPanel::ShowAnim));
    tw->ResetToBeginning();
    GetNode()->Active(false);
}
