/*
 * Moves a node on the straight line between two places, in world or local space; reads and writes
 * both go through value, so they agree on the space.
 */
#include "client/legacy/MeTweenPostion.h"

Vector3 MeTweenPostion::value() { return worldSpace ? GetNode()->WorldPosition() : GetNode()->Position(); }
void MeTweenPostion::value(Vector3 place) {
    if (worldSpace) GetNode()->WorldPosition(place);
    else GetNode()->Position(place);
}

Vector3 MeTweenPostion::position() { return value(); }
void MeTweenPostion::position(Vector3 place) { value(place); }

// With from.x 10 and to.x 30, a factor of 0.25 gives 7.5 + 7.5 = 15.
void MeTweenPostion::OnUpdate(float factor, bool) { value(from * (1 - factor) + to * factor); }
void MeTweenPostion::SetStartToCurrentValue() { from = value(); }
void MeTweenPostion::SetEndToCurrentValue() { to = value(); }
void MeTweenPostion::SetCurrentValueToStart() { value(from); }
void MeTweenPostion::SetCurrentValueToEnd() { value(to); }

Ref<TweenPosition> MeTweenPostion::Begin(Ref<Node> node, float duration, Vector3 place) {
    return TweenPosition::Begin(node, duration, place);
}
