#pragma once

#include "engine/prelude.h"

/// A curve from `p0` to `p2`, drawn towards `p1`.
class Bezier : public Object {
public:
    Bezier(Vector3 p0, Vector3 p1, Vector3 p2) : p0(p0), p1(p1), p2(p2) {}

    Vector3 p0, p1, p2;

    void UpdateTargetPos(Vector3 point);
    Vector3 GetPointAtTime(float t);
};

/// The same with two points between the ends.
class Bezier3 : public Object {
public:
    Bezier3(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) : p0(p0), p1(p1), p2(p2), p3(p3) {}

    Vector3 p0, p1, p2, p3;

    Vector3 GetPointAtTime(float t);
};
