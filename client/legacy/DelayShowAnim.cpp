/*
 * Hides the node as soon as it is made and books a timer, which shows it again and rewinds the
 * animation before it plays.
 */
#include "client/legacy/DelayShowAnim.h"

void DelayShowAnim::OnCreate() {
    GetNode()->Active(false);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &DelayShowAnim::Show), delay, {}, GetNode());
}

// The timer is found again by an equal binding, so both must name the same method.
void DelayShowAnim::OnDestroy() { TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &DelayShowAnim::Show)); }

void DelayShowAnim::Show(Value) {
    GetNode()->Active(true);
    if (!anim) return;
    anim->ResetToBeginning();
    anim->Play();
}
