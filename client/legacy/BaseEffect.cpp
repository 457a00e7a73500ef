/*
 * Has the timeline destroy the node after eftTime.
 */
#include "client/legacy/BaseEffect.h"

#include "client/core/TimeLine.h"

void BaseEffect::OnStart() {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &BaseEffect::Destroy), eftTime, {}, GetNode());
}
void BaseEffect::Destroy(Value) { GetNode()->Destroy(); }
// Names the same object and method as OnStart, to match that event.
void BaseEffect::OnDestroy() { TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &BaseEffect::Destroy)); }
