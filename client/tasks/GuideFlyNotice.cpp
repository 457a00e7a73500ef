/*
 * Shows an icon with a text, sends the icon flying to a target and closes the panel after
 * destroyDelay. Subclasses start it through ShowView with the fields of their own rows.
 */
#include "client/tasks/GuideFlyNotice.h"

#include "client/core/TimeLine.h"
#include "client/mainhub/MainDownAnimController.h"
#include "client/mainhub/MainDownPanel.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

void GuideFlyNotice::OnStart() {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &GuideFlyNotice::Close), destroyDelay, {}, GetNode());
}

// The timers are tied to this node and are dropped here, so none calls into a notice that has
// gone.
void GuideFlyNotice::Remove() { TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode()); }

void GuideFlyNotice::ShowView(int flyId, std::string icon, std::string desc) {
    constexpr int FixedPlace = 6;
    AudioManager::instance->PlayYinXiao("50_SystemRoot");
    imgIcon->SpriteName(icon);
    imgIcon->MakePixelPerfect();
    txtDesc->SetText(desc);
    Ref<MainDownPanel> bar = MainDownPanel::instance;
    // Page buttons count from 1 and the list from 0, so flyId 3 takes entry 2. Without the bar
    // there is no target, and the notice closes.
    if (flyId == FixedPlace)
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &GuideFlyNotice::FlyToFixedPlace), 0.1f, {}, GetNode());
    else if (bar && flyId >= 1 && flyId <= bar->anims->Count())
        FlyTo(bar->anims->At(flyId - 1)->GetIconLocalPos(GetNode()));
    else Close({});
}

void GuideFlyNotice::FlyToFixedPlace(Value) { FlyTo(twp->GetNode()->Parent()->ToLocal(tsPos6->WorldPosition())); }

void GuideFlyNotice::FlyTo(Vector3 target) {
    twp->from = twp->GetNode()->Position();
    twp->to = target;
    twp->ResetToBeginning();
    twp->PlayForward();
}

void GuideFlyNotice::Close(Value) { Panels().Destroy(intPanelId); }
