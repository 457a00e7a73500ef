#pragma once

#include "client/core/TimeLine.h"

/// Moves its node along a curve from `from` to `to`, drawn towards the control points on the way. It plays as soon as
/// it is switched on.
class TweenPositionBezier : public Component {
public:
    Vector3 from, to;
    RefList<Node> controlTrans = NewList();
    float duration = 1;
    Curve curve{{{0, 0, 1, 1}, {1, 1, 1, 1}}};  // from the time's part to the way's
    bool useFixedStep = false;                  // in fixed steps and real time
    CallFunction cb;                            // once a play
    Ref<List<Vector3>> control = NewList();
    double startTime = 0;
    bool ifReverse = false;
    bool ifCb = false;

    void PlayForward();
    void PlayReverse();
    void ResetToBeginning();
    void Finish();
    void SetOnFinish(CallFunction callback);
    /// Spreads the control nodes along the way, each turned by a random angle in degrees about the axis.
    void InitRandomControlPoint(Vector3 axis, float minimum, float maximum);
    /// The place at a part of the way.
    Vector3 Calculate(float t);
    // For scripts: the ways to pick, and to line up, m of n things, and x! times the accumulator.
    static int Combinations(int m, int n);
    static int Arrangement(int m, int n);
    static int Factorial(int x, int accumulator);

    void OnEnable() override;
    void OnFrame() override;
    void OnFixedStep() override;

private:
    void Play(bool reverse);
    void Step();
    void End(Vector3 place);
    double Now();
};
