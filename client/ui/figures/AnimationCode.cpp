/*
 * Plays one state at a time on the figure below and times those that end by themselves, with the
 * lengths read at creation. `ChangeState` notes when a state began, and `OnFrame` picks the next
 * one when its time is over. The end of `dead` hides the node, and enabling it again starts
 * `walk`.
 */
#include "client/ui/figures/AnimationCode.h"

Ref<Figure> AnimationCode::GetFigure() { return GetNode()->GetFirstBelow<Figure>(); }

void AnimationCode::OnCreate() {
    Ref<Figure> figure = GetFigure();
    if (!figure) return;
    attackTime = figure->LengthOf(attack);
    effectTime = figure->LengthOf(effect);
    beAttackTime = figure->LengthOf(damage);
    deadTime = figure->LengthOf(dead);
}

void AnimationCode::OnEnable() { Create(); }
void AnimationCode::OnStart() { Create(); }
void AnimationCode::Create() { ChangeState(walk); }

float AnimationCode::LengthOf(std::string state) {
    if (state == attack) return attackTime;
    if (state == effect) return effectTime;
    if (state == damage) return beAttackTime;
    return state == dead ? deadTime : 0;
}

void AnimationCode::ChangeState(std::string state) {
    Ref<Figure> figure = GetFigure();
    if (!figure) return;
    bool hitAgain = state == damage && nowState == damage;  // goes back to what was before the first hit
    if (figure->LengthOf(state) == 0) lastState = state;    // it stays as it was
    else if (!hitAgain) lastState = std::exchange(nowState, state);
    lastTime = Clock::Time();
    figure->speed = static_cast<float>(speed);
    figure->Play(nowState, LengthOf(nowState) > 0 || nowState == idle || nowState == walk);
    // Other states leave the old value, which is not used, since `OnFrame` returns early for them.
    if (LengthOf(nowState) > 0) waitTime = LengthOf(nowState);
}

void AnimationCode::ChangeSpeed(int speed) {
    this->speed = speed;
    if (Ref<Figure> figure = GetFigure()) figure->speed = static_cast<float>(speed);
}

void AnimationCode::OnFrame() {
    // A `waitTime` of 1.2 at speed 2 ends after 0.6 seconds. At speed 0 no state ends, and nothing
    // is divided by 0.
    if (LengthOf(nowState) == 0 || speed <= 0 || Clock::Time() - lastTime <= waitTime / speed) return;
    if (nowState == dead) GetNode()->Active(false);
    else ChangeState(nowState == damage ? lastState : idle);
}
