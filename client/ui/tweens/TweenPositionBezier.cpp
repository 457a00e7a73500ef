/*
 * Moves a node along a Bezier curve. Play fixes direction, start time and control places, and
 * switches the component on; Step then sets the position from the time left, driven by either
 * frames or fixed steps. Time running out, Finish and ResetToBeginning all go through End, which
 * switches it off and calls back.
 */
#include "client/ui/tweens/TweenPositionBezier.h"

#include "engine/base/Directions.h"

#include <cmath>
#include <numbers>

void TweenPositionBezier::OnEnable() { PlayForward(); }
void TweenPositionBezier::PlayForward() { Play(false); }
void TweenPositionBezier::PlayReverse() { Play(true); }
double TweenPositionBezier::Now() { return useFixedStep ? Clock::RealTime() : Clock::Time(); }
void TweenPositionBezier::SetOnFinish(CallFunction callback) { cb = callback; }

void TweenPositionBezier::Play(bool reverse) {
    ifReverse = reverse;
    startTime = Now();
    GetNode()->Position(reverse ? to : from);
    control->Clear();
    // Places are copied once, so control nodes that move during the play do not change the path.
    for (const Ref<Node>& node : *controlTrans)
        if (node && !node->Dying()) control->Add(node->Position());
    ifCb = false;
    if (!Enabled()) Enabled(true);  // which plays forward
    // Switching on went through a forward play, so the direction and the starting place are set
    // again; without this a reverse play would run forward.
    ifReverse = reverse;
    GetNode()->Position(reverse ? to : from);
}

void TweenPositionBezier::OnFrame() {
    if (!useFixedStep) Step();
}

void TweenPositionBezier::OnFixedStep() {
    if (useFixedStep) Step();
}

void TweenPositionBezier::Step() {
    float left = static_cast<float>(startTime + duration - Now());
    // More time left than the duration means that the clock went back. A duration of 0 ends here
    // too, before the division.
    if (left <= 0 || left > duration) return End(ifReverse ? from : to);
    float part = left / duration;
    // The curve gives the place counted from the start of the way. With a quarter of the time
    // left, forward asks it at 0.75 and reverse at 0.25.
    GetNode()->Position(Calculate(curve.At(ifReverse ? part : 1 - part)));
}

void TweenPositionBezier::ResetToBeginning() { End(from); }
void TweenPositionBezier::Finish() { End(to); }

void TweenPositionBezier::End(Vector3 place) {
    GetNode()->Position(place);
    Enabled(false);
    // Marked before the call, so the callback may start a new play, which is owed its own call.
    if (!std::exchange(ifCb, true) && cb) cb();
}

/// Halfway points of halfway points: any number of control points, without large numbers.
Vector3 TweenPositionBezier::Calculate(float t) {
    std::vector<Vector3> points{from};
    for (const Vector3& point : *control) points.push_back(point);
    points.push_back(to);
    // Each round leaves one point less. For 0, 10, 10 at t = 0.5 the first round gives 5 and 10,
    // the second 7.5.
    for (size_t count = points.size() - 1; count > 0; --count)
        for (size_t i = 0; i < count; ++i) points[i] = points[i] * (1 - t) + points[i + 1] * t;
    return points[0];
}

// For m = 2 and n = 5 this is 20 / 2 = 10. The factorials are ints, which hold no more than 12!.
int TweenPositionBezier::Combinations(int m, int n) {
    return n < m ? 0 : m == 0 || n == 0 ? 1 : Div(Arrangement(m, n), Factorial(m, 1));
}

int TweenPositionBezier::Arrangement(int m, int n) {
    return n < m ? 0 : m == 0 || n == 0 ? 1 : Div(Factorial(n, 1), Factorial(n - m, 1));
}

int TweenPositionBezier::Factorial(int x, int accumulator) {
    if (x == 0) return 1;
    for (; x > 1; --x) accumulator *= x;
    return accumulator;
}

void TweenPositionBezier::InitRandomControlPoint(Vector3 axis, float minimum, float maximum) {
    int count = controlTrans->Count();
    if (count == 0) return;
    Vector3 step = (to - from) * (1.0f / count);
    Vector3 unit = Unit(axis);
    for (int i = 0; i < count; ++i) {
        float angle = Random::Float(minimum, maximum) * std::numbers::pi_v<float> / 180;
        float cosine = std::cos(angle), sine = std::sin(angle);
        // Rotation of a vector about a unit axis; it keeps the length. With two nodes and a way of
        // 100 they end 50 and 100 from the start.
        Vector3 turned = step * cosine + Cross(unit, step) * sine + unit * (Dot(unit, step) * (1 - cosine));
        controlTrans->At(i)->Position(from + turned * static_cast<float>(i + 1));
    }
}
