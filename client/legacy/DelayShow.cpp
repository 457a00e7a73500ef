/*
 * Each enabling books a timer for the node, and the component is switched on when it fires.
 */
#include "client/legacy/DelayShow.h"

void DelayShow::OnEnable() {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &DelayShow::Show), delay, {}, GetNode());
}

void DelayShow::Show(Value) {
    if (component) component->Enabled(true);
}
