/*
 * Runs a figure through its states: ChangeState starts one and notes its time and length, and
 * OnFrame ends those that do not last. A death ends by hiding the node.
 */
#include "client/ui/AnimationCode.h"

void AnimationCode::OnEnable() { Create(); }
void AnimationCode::Create() { ChangeState(walk); }

/// Those that end by themselves.
bool AnimationCode::Lasts() { return nowState != attack && nowState != effect && nowState != damage && nowState != dead; }

void AnimationCode::ChangeState(std::string state) {
    Ref<Figure> figure = GetNode()->Get<Figure>();
    if (!figure) return;
    lastState = std::exchange(nowState, state);
    if (figure->LengthOf(state) == 0) std::swap(nowState, lastState); // it stays as it was
    lastTime = Clock::Time();
    figure->speed = static_cast<float>(speed);
    figure->Play(nowState, true);
    if (!Lasts()) waitTime = figure->LengthOf(nowState);
}

void AnimationCode::ChangeSpeed(int speed) {
    this->speed = speed;
    if (Ref<Figure> figure = GetNode()->Get<Figure>()) figure->speed = static_cast<float>(speed);
}

void AnimationCode::OnFrame() {
    // A higher speed shortens the wait: length 2 at speed 2 ends after 1. Speed 0 holds the state
    // and must be caught before the division.
    if (Lasts() || speed <= 0 || Clock::Time() - lastTime <= waitTime / speed) return;
    if (nowState == dead) GetNode()->Active(false);
    else ChangeState(nowState == damage ? lastState : idle);
}
