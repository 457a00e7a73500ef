/*
 * Builds a figure below the node and plays the animation that has the same name as the figure. If
 * a time is given, a timer destroys the node after it.
 */
#include "client/legacy/DragonEffect.h"

#include "client/ui/effects/ChangeRenderQ.h"
#include "client/ui/figures/Armature.h"

void DragonEffect::Create(std::string name, float seconds) {
    resName = name;
    playTimes = seconds;
    armatureComponent = Armature::Build("DragonEffects", name, GetNode());
    // Keeps the number of times set before, which is -1 unless ChangeAnimate gave another.
    ChangeAnimate(name, nowPlayTimes);
    if (playTimes > 0) TimeLine::GetInstance()->AddTimeEvent(Bind(this, &DragonEffect::Go), playTimes, {}, GetNode());
}

void DragonEffect::ChangeAnimate(std::string animation, int times) {
    nowState = animation;
    nowPlayTimes = times;
    if (armatureComponent) armatureComponent->PlayTimes(animation, times);
}

void DragonEffect::ChangeRanderQ(int q) { GetNode()->GetOrAdd<ChangeRenderQ>()->RenderQueue(q); }
void DragonEffect::Stop() {
    // Freezes the figure by its speed alone; the end that Create booked is not moved.
    if (armatureComponent) armatureComponent->speed = 0;
}
void DragonEffect::Resume() {
    if (armatureComponent) armatureComponent->speed = 1;
}
void DragonEffect::Destroy() { GetNode()->Destroy(); }
void DragonEffect::Go(Value) { Destroy(); }
