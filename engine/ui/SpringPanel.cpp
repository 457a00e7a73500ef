/*
 * Closes the gap between a node and its target a share at a time in each late frame, moving the
 * panel's clip offset the opposite way. A node's one spring is reused, so starting again
 * overwrites the motion, and `moving_` tells a running motion from an idle component.
 */
#include "engine/ui/SpringPanel.h"

#include "engine/base/Guard.h"
#include "engine/scene/Clock.h"

Ref<SpringPanel> SpringPanel::Begin(const Ref<Node>& node, const Vector3& target, float strength) {
    Ref<SpringPanel> spring = node->GetOrAdd<SpringPanel>();
    spring->target = target;
    spring->strength = strength;
    spring->moving_ = true;
    spring->Enabled(true);
    return spring;
}

bool SpringPanel::Stop(const Ref<Node>& node) {
    Ref<SpringPanel> spring = node->Get<SpringPanel>();
    if (!spring) return false;
    spring->Enabled(false);
    return std::exchange(spring->moving_, false);
}

bool SpringPanel::Moves(const Ref<Node>& node) {
    Ref<SpringPanel> spring = node->Get<SpringPanel>();
    return spring && spring->moving_;
}

void SpringPanel::Shift(const Ref<Node>& node, const Vector3& distance) {
    node->Position(node->Position() + distance);
    if (Ref<ClipPanel> panel = node->Get<ClipPanel>()) panel->ClipOffset(panel->ClipOffset() - distance.Flat());
}

void SpringPanel::OnLateFrame() {
    if (!moving_) return;
    constexpr float near = 0.3f;
    Vector3 left = target - OwnNode()->Position();
    // The share depends on elapsed time, not on frame count: at strength 10, one 0.1 s frame
    // leaves 37 of 100 units, as do two of 0.05 s.
    float stays = std::exp(-strength * Clock::Delta());
    // Tests what this step would leave, so the last step covers the whole rest and lands on the
    // target.
    if (left.Length() * stays > near) return Shift(GetNode(), left * (1 - stays));

    // Settled before anybody hears of it: handlers may begin the next motion.
    moving_ = false;
    Enabled(false);
    Shift(GetNode(), left);
    // A handler that ran during the shift may have begun a new motion, whose own end then makes
    // the call.
    if (!moving_) Guarded([this] { onFinished(); }, [this] { return "spring of \"" + GetNode()->Name() + "\""; });
}
