/*
 * Tweens that play sit in one shared list, which is walked once a frame; enabling a tween adds it
 * and disabling it blanks its entry. A step turns the elapsed seconds into a factor from 0 to 1,
 * eases it, sends it through the curve if that has keys and hands the result to `OnUpdate`, which
 * sets the property. At its end a tween switches itself off, places the end state and then calls
 * the callbacks, in that order. The kinds at the bottom add only where their value is read and
 * written.
 */
#include "engine/ui/Tween.h"

#include "engine/scene/Clock.h"
#include "engine/scene/Frame.h"
#include "engine/ui/ClipPanel.h"
#include "engine/ui/Handlers.h"
#include "engine/ui/Sprite.h"

#include <numbers>

namespace {
/// Only those that play. One that stops leaves a hole, so that a pass under way skips nobody.
std::vector<Ref<Tween>> playing;
bool holes = false;

float Bounce(float x) {
    constexpr float steep = 7.5625f, part = 2.75f;
    if (x < 1 / part) return steep * x * x;
    if (x < 2 / part) return x -= 1.5f / part, steep * x * x + 0.75f;
    if (x < 2.5f / part) return x -= 2.25f / part, steep * x * x + 0.9375f;
    return x -= 2.625f / part, steep * x * x + 0.984375f;
}

float Eased(Tween::Ease ease, float x) {
    constexpr float pi = std::numbers::pi_v<float>;
    switch (ease) {
        case Tween::Ease::Linear: return x;
        case Tween::Ease::In: return 1 - std::cos(x * pi / 2);
        case Tween::Ease::Out: return std::sin(x * pi / 2);
        case Tween::Ease::InOut: return (1 - std::cos(x * pi)) / 2;
        // Mirrored in time and in value, so it still runs from 0 to 1 but bounces at the start.
        case Tween::Ease::BounceIn: return 1 - Bounce(1 - x);
        case Tween::Ease::BounceOut: return Bounce(x);
    }
    return x;
}
}

float Curve::At(float time) const {
    if (keys.empty()) return time;
    if (time <= keys.front().time) return keys.front().value;
    if (time >= keys.back().time) return keys.back().value;
    // The keys must be sorted by time. The search ends because `time` lies before the last key,
    // and it passes keys that share a time, so `length` below is never 0.
    size_t next = 1;
    while (keys[next].time <= time) ++next;
    const Key &a = keys[next - 1], &b = keys[next];
    // An infinite slope marks a step.
    if (std::isinf(a.out) || std::isinf(b.in)) return a.value;
    float length = b.time - a.time, x = (time - a.time) / length;
    float rest = 1 - x;
    // A cubic Hermite piece; slopes are per unit of time, hence the factor `length`. Between keys
    // (0, 0) and (2, 1) with flat slopes, time 0.5 gives x = 0.25 and 0.0625 * 2.5 = 0.156.
    return rest * rest * ((1 + 2 * x) * a.value + x * length * a.out) +
           x * x * ((1 + 2 * rest) * b.value - rest * length * b.in);
}

// ---- playing

void Tween::Start() { Frame::Join(Frame::Stage::Motion, StepAll); }

// `factor_` is left alone, so a tween that was switched off goes on from where it stood.
void Tween::OnEnable() {
    since_ = Clock::Frames();
    placed_ = false;
    playing.push_back(this);
}

void Tween::OnDisable() {
    auto own =
        std::find_if(playing.rbegin(), playing.rend(), [this](const Ref<Tween>& tween) { return tween.Raw() == this; });
    if (own == playing.rend()) return;
    *own = nullptr;
    holes = true;
}

// Drops the added callbacks too, with whatever they hold.
void Tween::OnDestroy() { SetOnFinished(nullptr); }

void Tween::StepAll() {
    // The count is fixed beforehand: tweens that start during the pass are appended and wait for
    // the next one. As that may move the list's memory, entries are reached by index and copied.
    for (size_t i = 0, count = playing.size(); i < count; ++i) {
        Ref<Tween> tween = playing[i];
        if (!tween) continue;
        // What began earlier in this frame has not played for any time yet.
        float seconds = tween->since_ == Clock::Frames() ? 0 : Clock::Delta();
        bool fine =
            Guarded([&] { tween->Step(seconds); },
                    [&] { return std::string(tween->GetType().Name()) + " on \"" + tween->GetNode()->Name() + "\""; });
        // Otherwise a tween that failed would fail again in the next frame.
        if (!fine && tween) tween->Enabled(false);
    }
    if (holes) std::erase_if(playing, [](const Ref<Tween>& tween) { return !tween.Raw(); });
    holes = false;
}

void Tween::Play(bool forward) {
    forward_ = forward;
    if (!Enabled()) {
        // Only a fresh start serves the delay again; turning round during a play does not.
        waited_ = 0;
        Enabled(true);
    }
    if (Live()) Sample(false);
}

void Tween::ResetToBeginning() {
    Enabled(false);
    forward_ = true;
    factor_ = waited_ = 0;
    Sample(false);
}

void Tween::FinishNow() {
    // A stopped tween is finished only if it is not yet at the end of its direction.
    if (Enabled() || factor_ != (forward_ ? 1 : 0)) Finish();
}

void Tween::Step(float seconds) {
    if (waited_ < delay) {
        waited_ += seconds;
        if (waited_ < delay) {
            if (!placed_) Sample(false);
            return;
        }
        // Time beyond the delay counts for the motion: with a delay of 0.5, 0.49 waited and a
        // frame of 0.03, the tween moves on by 0.02 seconds.
        seconds = waited_ - delay;
    }
    float way = duration > 0 ? seconds / duration : 1;
    factor_ += forward_ ? way : -way;
    // Without a duration the whole way is done in one step, so such a tween ends whatever its
    // style.
    if (style == Style::Once || duration <= 0) {
        // Sums of frame times fall a little short of the duration.
        constexpr float nothing = 0.0005f;
        float left = forward_ ? 1 - factor_ : factor_;
        if (left * duration <= nothing) {
            // Who destroyed the node in this frame does not expect to hear from it.
            if (Handlers::InPlay(GetNode())) Finish();
            return;
        }
    } else if (style == Style::Loop) {
        // Works in both directions: 1.25 becomes 0.25 and, in reverse, -0.1 becomes 0.9.
        factor_ -= std::floor(factor_);
    } else if (factor_ > 1 || factor_ < 0) {
        // Reflects at the ends: 1.2 becomes 0.8 and -0.2 becomes 0.2. The clamp catches a frame
        // longer than a whole way.
        factor_ = std::clamp(factor_ > 1 ? 2 - factor_ : -factor_, 0.0f, 1.0f);
        forward_ = !forward_;
    }
    Sample(false);
}

void Tween::Sample(bool finished) {
    placed_ = true;
    float eased = Eased(ease, factor_);
    OnUpdate(curve.Empty() ? eased : curve.At(eased), finished);
}

void Tween::Finish() {
    Ref<Tween> self(this);
    // Set exactly, since a play may end slightly short of it.
    factor_ = forward_ ? 1 : 0;
    // All is settled before the callbacks run: they may start it anew.
    Enabled(false);
    Sample(true);
    Handlers::Call(finished_.one, finished_.others, [&] {
        return std::string(GetType().Name()) + (self && GetNode() ? " on \"" + GetNode()->Name() + "\"" : "") +
               ", finished";
    });
    Handlers::CallNamed(eventReceiver ? eventReceiver : GetNode(), callWhenFinished);
}

void Tween::SetOnFinished(Callback<void()> callback) {
    finished_.one = std::move(callback);
    finished_.others.clear();
}
void Tween::AddOnFinished(const Callback<void()>& callback) { finished_.others.push_back(callback); }

// `Begin` reuses a tween that the node already has, so leftovers of its last use are cleared here.
// `worldSpace` and `target` of the kinds are kept, and the start value is read by them.
void Tween::Prepare(float seconds) {
    SetOnFinished(nullptr);
    eventReceiver = nullptr;
    callWhenFinished.clear();
    duration = seconds;
    delay = waited_ = factor_ = 0;
    ease = Ease::Linear;
    style = Style::Once;
    curve = {};
    forward_ = true;
    since_ = Clock::Frames();
    SetStartToCurrentValue();
}

void Tween::Launch() {
    Enabled(true);
    // The end state is placed now, but the tween stays enabled: its next step finishes it and so
    // reaches callbacks that were set after `Begin`.
    if (duration <= 0) factor_ = 1;
    Sample(duration <= 0);
}

// ---- the kinds

Vector3 TweenPosition::Current() { return worldSpace ? OwnNode()->WorldPosition() : OwnNode()->Position(); }
void TweenPosition::Apply(const Vector3& value) {
    worldSpace ? OwnNode()->WorldPosition(value) : OwnNode()->Position(value);
}

Vector3 TweenScale::Current() { return (target ? target : GetNode())->Scale(); }
void TweenScale::Apply(const Vector3& value) { (target ? target : GetNode())->Scale(value); }

float TweenRotation::Current() { return OwnNode()->Rotation(); }
void TweenRotation::Apply(const float& value) { OwnNode()->Rotation(value); }

namespace {
/// Calls `use` with what can fade: the node's panel or widget, else those nearest below it.
template <class F>
void EachFading(const Ref<Node>& node, F&& use) {
    // Stops at the first panel or widget on each branch: what lies below inherits its alpha and
    // would otherwise fade twice.
    if (Ref<ClipPanel> panel = node->Get<ClipPanel>()) return use(*panel);
    if (Ref<Widget> widget = node->Get<Widget>()) return use(*widget);
    for (int i = 0; i < node->ChildCount(); ++i) EachFading(node->Child(i), use);
}
}

float TweenAlpha::Current() {
    // -1 stands for nothing found yet. The first one found gives the value, though `Apply` writes
    // to them all.
    float alpha = -1;
    EachFading(GetNode(), [&](auto& fading) { alpha = alpha < 0 ? fading.Alpha() : alpha; });
    return alpha < 0 ? 1 : alpha;
}
void TweenAlpha::Apply(const float& value) {
    EachFading(GetNode(), [&](auto& fading) { fading.Alpha(value); });
}

// Unlike `TweenAlpha`, this and the kinds below look for the component on the node alone. The tint
// includes the alpha, so both are set together.
Color TweenColor::Current() { return OwnNode()->Get<Widget>()->Tint(); }
void TweenColor::Apply(const Color& value) { OwnNode()->Get<Widget>()->Tint(value); }

int TweenWidth::Current() { return OwnNode()->Get<Widget>()->Width(); }
void TweenWidth::Apply(const int& value) { OwnNode()->Get<Widget>()->Width(value); }

int TweenHeight::Current() { return OwnNode()->Get<Widget>()->Height(); }
void TweenHeight::Apply(const int& value) { OwnNode()->Get<Widget>()->Height(value); }

float TweenFill::Current() { return OwnNode()->Get<Sprite>()->FillAmount(); }
void TweenFill::Apply(const float& value) { OwnNode()->Get<Sprite>()->FillAmount(value); }
