/*
 * Turns changes in a component's enabled, created and active state into hook calls and places in
 * the frame's lists. `Enabled` and `End` both go through `Switch`, which acts only when `live_`
 * really changes. `Destroy` merely queues the component; `End` runs later, in the frame's
 * destruction rounds.
 */
#include "engine/base/Guard.h"
#include "engine/scene/Frame.h"

// The node and the lifecycle flags are left at their defaults, so a copy goes through creation and
// start on its own.
Component::Component(const Component& original)
    : Object(original), kind_(original.kind_), enabled_(original.enabled_) {}

Ref<Node> Component::GetNode() const { return node_; }

void Component::Enabled(bool enabled) {
    if (enabled == enabled_) return;
    enabled_ = enabled;
    if (!node_) return;
    Switch(enabled && created_ && node_->ActiveInTree());
    node_->NoteChange();
}

void Component::Switch(bool live) {
    // After `ended_` only switching off still passes, which `End` relies on to run `OnDisable`.
    if (live == live_ || Gone() || (live && ended_)) return;
    live_ = live;
    using Step = detail::ComponentKind::Step;
    constexpr uint8_t waits = Step::Start | Step::Frame | Step::Fixed | Step::Late;
    auto describe = [this] { return std::string(GetType().Name()) + " on \"" + node_->Name() + "\", switched"; };
    if (live) {
        if (started_ && kind_->steps & (Step::Frame | Step::Fixed | Step::Late)) Frame::List(*this);
        if (kind_->steps & Step::Enable) Guarded([this] { OnEnable(); }, describe);
        if (!started_ && kind_->steps & waits) Frame::AwaitStart(*this);
    } else {
        if (listed_) Frame::Unlist(*this);
        if (kind_->steps & Step::Disable) Guarded([this] { OnDisable(); }, describe);
    }
}

bool Component::End() {
    if (std::exchange(ended_, true)) return false;
    Switch(false);
    if (created_ && kind_->steps & detail::ComponentKind::Destroy)
        Guarded([this] { OnDestroy(); },
                [this] { return std::string(GetType().Name()) + " on \"" + node_->Name() + "\", end"; });
    return true;
}

void Component::Destroy() {
    if (dying_ || Gone()) return;
    dying_ = true;
    Frame::AwaitDestruction(Ref<Component>(this));
}
