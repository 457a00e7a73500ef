#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Node.h"

#include <vector>

/// A keyframed animation curve, authored in a template. Clamped outside of its keys.
struct Curve {
    struct Key {
        float time, value, in, out;
        bool operator==(const Key&) const = default;
    };
    std::vector<Key> keys;

    bool operator==(const Curve&) const = default;
    float At(float time) const;
    bool Empty() const { return keys.empty(); }
};

/// Interpolates a property of its node over time. Belongs to the node and ends with
/// it. An enabled tween plays: one from a template does so as soon as its node is shown, and after its
/// end, or while it is switched off, it stands still. On a hidden node it waits and goes on later.
class Tween : public Component {
public:
    enum class Ease : uint8_t { Linear, In, Out, InOut, BounceIn, BounceOut };
    enum class Style : uint8_t { Once, Loop, PingPong };

    /// Timing, easing, `from` and `to` may be changed at any time, also while the tween plays.
    float duration = 1;
    /// Seconds for which the start state is held.
    float delay = 0;
    Ease ease = Ease::Linear;
    Style style = Style::Once;
    Curve curve;  // on top of the easing, when it has keys

    /// Each runs from where the tween is. Restarting it in its own finish callback is fine.
    void PlayForward() { Play(true); }
    void PlayReverse() { Play(false); }
    void Play(bool forward);
    /// Puts the start state back and stands still, whichever way it ran. Calls nobody.
    void ResetToBeginning();
    /// Jumps to the end of the current direction now; the callbacks run before this returns. Does nothing
    /// when it has come to that end before.
    void FinishNow();
    bool Forward() const { return forward_; }
    /// From 0 at the start to 1 at the end.
    float Factor() const { return factor_; }

    /// The one finish callback; setting it replaces all. They run at the end of a play in either direction
    /// and stay with the original when the node is copied.
    void SetOnFinished(Callback<void()> callback);
    void AddOnFinished(const Callback<void()>& callback);
    /// A method by name, called at the end as well: for templates. It belongs to a component of the
    /// receiver, or of this node when there is none.
    Ref<Node> eventReceiver;
    std::string callWhenFinished;

    virtual void SetStartToCurrentValue() {}
    virtual void SetEndToCurrentValue() {}

    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    /// Joins the frame loop; called once at the start of the program.
    static void Start();
    static void StepAll();

protected:
    /// `factor` is eased and may leave 0 to 1 for a moment with some curves.
    virtual void OnUpdate(float factor, bool finished) = 0;

    /// The node's own tween of that kind, running plainly from the current value to `to`, whatever it did
    /// before; earlier callbacks are dropped. With a duration of 0 the end is reached at once, and
    /// callbacks that are set now still hear of it in this frame.
    template <class T, class V>
    static Ref<T> Begin(const Ref<Node>& node, float duration, const V& to) {
        Ref<T> tween = node->GetOrAdd<T>();
        tween->Prepare(duration);
        tween->to = to;
        tween->Launch();
        return tween;
    }

private:
    struct FinishHandlers {
        FinishHandlers() = default;
        FinishHandlers(const FinishHandlers&) {}
        Callback<void()> one;
        std::vector<Callback<void()>> others;
    };

    void Prepare(float duration);
    void Launch();
    void Step(float seconds);
    void Sample(bool finished);
    void Finish();

    float factor_ = 0;
    float waited_ = 0;
    int since_ = 0;  // the frame in which it began to play
    bool forward_ = true;
    bool placed_ = false;  // it was sampled at least once since it began
    FinishHandlers finished_;
};

/// A tween of one value. Its kinds say where that is read and written.
template <class T>
class ValueTween : public Tween {
public:
    T from, to;
    void SetStartToCurrentValue() override { from = Current(); }
    void SetEndToCurrentValue() override { to = Current(); }

protected:
    ValueTween(const T& from, const T& to) : from(from), to(to) {}
    virtual T Current() = 0;
    virtual void Apply(const T& value) = 0;
    void OnUpdate(float factor, bool) override { Apply(Mix(from, to, factor)); }
};

/// Moves the node, in its parent's space or in the world.
class TweenPosition : public ValueTween<Vector3> {
public:
    bool worldSpace = false;
    TweenPosition() : ValueTween({}, {}) {}
    static Ref<TweenPosition> Begin(const Ref<Node>& node, float duration, const Vector3& to) {
        return Tween::Begin<TweenPosition>(node, duration, to);
    }

protected:
    Vector3 Current() override;
    void Apply(const Vector3& value) override;
};

class TweenScale : public ValueTween<Vector3> {
public:
    /// Another node than its own, when set.
    Ref<Node> target;
    TweenScale() : ValueTween({1, 1, 1}, {1, 1, 1}) {}
    static Ref<TweenScale> Begin(const Ref<Node>& node, float duration, const Vector3& to) {
        return Tween::Begin<TweenScale>(node, duration, to);
    }

protected:
    Vector3 Current() override;
    void Apply(const Vector3& value) override;
};

/// Rotates the node about the z axis, in degrees.
class TweenRotation : public ValueTween<float> {
public:
    TweenRotation() : ValueTween(0, 0) {}
    static Ref<TweenRotation> Begin(const Ref<Node>& node, float duration, float to) {
        return Tween::Begin<TweenRotation>(node, duration, to);
    }

protected:
    float Current() override;
    void Apply(const float& value) override;
};

/// Fades the panel or widget on the node, and with it everything below. A node with neither fades what
/// hangs below it.
class TweenAlpha : public ValueTween<float> {
public:
    TweenAlpha() : ValueTween(1, 1) {}
    static Ref<TweenAlpha> Begin(const Ref<Node>& node, float duration, float to) {
        return Tween::Begin<TweenAlpha>(node, duration, to);
    }

protected:
    float Current() override;
    void Apply(const float& value) override;
};

class TweenColor : public ValueTween<Color> {
public:
    TweenColor() : ValueTween({}, {}) {}
    static Ref<TweenColor> Begin(const Ref<Node>& node, float duration, const Color& to) {
        return Tween::Begin<TweenColor>(node, duration, to);
    }

protected:
    Color Current() override;
    void Apply(const Color& value) override;
};

class TweenWidth : public ValueTween<int> {
public:
    TweenWidth() : ValueTween(100, 100) {}
    static Ref<TweenWidth> Begin(const Ref<Node>& node, float duration, int to) {
        return Tween::Begin<TweenWidth>(node, duration, to);
    }

protected:
    int Current() override;
    void Apply(const int& value) override;
};

class TweenHeight : public ValueTween<int> {
public:
    TweenHeight() : ValueTween(100, 100) {}
    static Ref<TweenHeight> Begin(const Ref<Node>& node, float duration, int to) {
        return Tween::Begin<TweenHeight>(node, duration, to);
    }

protected:
    int Current() override;
    void Apply(const int& value) override;
};

/// Fills the sprite on the node.
class TweenFill : public ValueTween<float> {
public:
    TweenFill() : ValueTween(0, 1) {}
    static Ref<TweenFill> Begin(const Ref<Node>& node, float duration, float to) {
        return Tween::Begin<TweenFill>(node, duration, to);
    }

protected:
    float Current() override;
    void Apply(const float& value) override;
};
