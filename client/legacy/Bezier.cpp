/*
 * Computes points on quadratic and cubic curves, from t = 0 at the start to t = 1 at the end.
 */
#include "client/legacy/Bezier.h"

void Bezier::UpdateTargetPos(Vector3 point) { p2 = point; }

Vector3 Bezier::GetPointAtTime(float t) {
    float rest = 1 - t;
    // At t = 0.5 the weights are 0.25, 0.5 and 0.25.
    return p0 * (rest * rest) + p1 * (2 * t * rest) + p2 * (t * t);
}

Vector3 Bezier3::GetPointAtTime(float t) {
    float rest = 1 - t;
    return p0 * (rest * rest * rest) + p1 * (3 * t * rest * rest) + p2 * (3 * t * t * rest) + p3 * (t * t * t);
}
