/*
 * Runs a swarm of coins from pooled nodes. Create starts each coin with a short burst; when that
 * tween ends, Fly sends the coin along a bent path, and Land puts it back into the pool. OnFrame
 * waits for the slowest coin and then destroys the node, which brings the caller's callback
 * through OnDestroy.
 */
#include "client/ui/rewards/ZuanShiEffect.h"

#include "client/core/resources/ActivePool.h"
#include "client/prelude.h"
#include "client/ui/tweens/TweenPositionBezier.h"
#include "engine/base/Directions.h"

#include <algorithm>

namespace {
const Vector3 whole{1, 1, 1};

Curve OneOf(List<Curve>& curves) { return curves.Count() ? curves.At(Random::Int(0, curves.Count())) : Curve(); }
float Around(float middle, float range) { return middle + Random::Float(-range, range); }
}

void ZuanShiEffect::Create(Vector3 from, Vector3 to, CallFunction onFinish) {
    this->from = from + Vector3{40, -40, 0};
    this->to = to;
    this->onFinish = onFinish;
    startTime = Clock::Time();
    if (!path1.empty()) obj1 = ActivePool::instance->GetRes(path1, GetNode(), this->from, whole);
    for (int i = 0; i < num; ++i) Burst();
}

void ZuanShiEffect::Burst() {
    if (path2.empty()) return;
    Ref<Node> coin = ActivePool::instance->GetRes(path2, GetNode(), from, whole);
    if (!coin) return;
    Vector3 way{Around(0, lineRandomRange), Around(0, lineRandomRange), 0};
    Ref<TweenPositionBezier> flight = coin->GetOrAdd<TweenPositionBezier>();
    // A pooled coin may bring its tweens along, and this one plays when it is switched on, so it
    // must rest until the burst is over.
    flight->Enabled(false);
    // Drawn now and not in Fly, because the total time below needs it.
    flight->duration = Around(duration, durationRange);
    Ref<TweenPosition> burst = coin->GetOrAdd<TweenPosition>();
    burst->from = from;
    // The base distance is added to the random one: a way of (30, 40) is 50 long, and with a base
    // of 100 the coin ends 150 away, at (90, 120).
    burst->to = from + way + Unit(way) * linebaseDis;
    burst->duration = Around(lineDuration, lineDurationRange);
    burst->curve = OneOf(*lineCurves);
    // The weak reference lets the effect go while a coin is still under way; the callback then
    // does nothing.
    burst->SetOnFinished([self = Weak<ZuanShiEffect>(this), coin] {
        if (Ref<ZuanShiEffect> effect = self.Lock()) effect->Fly(coin);
    });
    burst->ResetToBeginning();
    burst->PlayForward();
    totalTime = std::max(totalTime, burst->duration + flight->duration);
}

// Takes from (1, 1, 1) its part along the way and keeps the rest. For a way along x that leaves
// (0, 1, 1), shortened to length 1.
Vector3 ZuanShiEffect::GetOffsetVector(Vector3 way) {
    Vector3 along = Unit(way);
    return Unit(whole - along * Dot(whole, along));
}

/// The flight bends away from the side on which the swarm began.
void ZuanShiEffect::Fly(Ref<Node> coin) {
    Vector3 start = coin->Position(), way = to - start, side = GetOffsetVector(way);
    float where = Dot(from - start, side);
    Vector3 bend = side * (where > 0 ? -1.0f : where < 0 ? 1.0f : 0.0f) * Random::Float(0, randonRange);

    Ref<TweenPositionBezier> flight = coin->Get<TweenPositionBezier>();
    flight->from = start;
    flight->to = to;
    flight->controlTrans = New<List<Ref<Node>>>();
    for (int i : {1, 2}) {
        Ref<Node> control = Node::Make("trans" + std::to_string(i), coin->Parent());
        // The control points stand at one and two fifths of the way, so the bend comes early. They
        // hang beside the coin, not below it, and do not move with it.
        control->Position(start + way * (i / 5.0f) + bend);
        flight->controlTrans->Add(control);
    }
    if (bezireCurves->Count()) flight->curve = OneOf(*bezireCurves);
    flight->SetOnFinish([self = Weak<ZuanShiEffect>(this), coin] {
        if (Ref<ZuanShiEffect> effect = self.Lock()) effect->Land(coin);
    });
    // Comes last, since playing copies the places of the control nodes.
    flight->PlayForward();
}

void ZuanShiEffect::Land(Ref<Node> coin) {
    if (!path3.empty()) obj3 = ActivePool::instance->GetRes(path3, GetNode(), coin->Position(), whole);
    ActivePool::instance->PutRes(path2, coin);
}

void ZuanShiEffect::OnFrame() {
    if (Clock::Time() - startTime <= totalTime + destroyDelay) return;
    if (obj1) ActivePool::instance->PutRes(path1, std::exchange(obj1, nullptr));
    if (obj3) ActivePool::instance->PutRes(path3, std::exchange(obj3, nullptr));
    GetNode()->Destroy();
}

void ZuanShiEffect::OnDestroy() {
    // Emptied before the call, so it is made once, also when the node is destroyed early.
    if (CallFunction finished = std::exchange(onFinish, nullptr)) finished();
}
