/*
 * Waits for delayTime, plays one clip picked from the list and destroys the node at once.
 */
#include "client/legacy/EffectRandomSound.h"

#include "client/core/TimeLine.h"

void EffectRandomSound::OnStart() {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &EffectRandomSound::PlaySound), static_cast<float>(delayTime), {},
                                          GetNode());
}

void EffectRandomSound::PlaySound(Value) {
    Play(OneOf(audioClip), 50, 150);
    GetNode()->Destroy();
}

void EffectRandomSound::OnDestroy() {
    // Takes back a timer that has not fired when the node goes early.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &EffectRandomSound::PlaySound));
}
