#include "engine/ui/Pose.h"

#include "engine/scene/Clock.h"
#include "engine/ui/ClipPanel.h"
#include "engine/ui/TouchArea.h"
#include "engine/ui/Widget.h"

#include <algorithm>

namespace {
struct Posed {
    Weak<Node> node;
    Vector3 middle;
    Pose pose;
    Weak<Node> backdrop;
};
/// Hardly ever more than a window's two parts or one button.
std::vector<Posed> posed;

Vector3 MiddleOf(const Ref<Node>& node) {
    if (Ref<TouchArea> area = node->Get<TouchArea>()) return {area->GetArea().x, area->GetArea().y};
    if (Ref<Widget> widget = node->Get<Widget>()) return widget->Middle();
    return {};
}

bool IsIn(const Node& node, const Ref<Node>& tree) { return tree && (tree.Raw() == &node || node.IsBelow(tree)); }
}

void Pose::Give(const Ref<Node>& node, const Pose& pose, const Ref<Node>& backdrop) {
    std::erase_if(posed, [&](const Posed& each) { return !each.node || each.node == node; });
    if (!node) return;
    if (pose != Pose{}) posed.push_back({node, MiddleOf(node), pose, backdrop});
    node->NoteChange();
    for (const Ref<ClipPanel>& panel : *node->GetBelow<ClipPanel>(Node::Include::Active)) panel->ContentMoved();
}

Pose Pose::Of(const Node& node, Transform& inner) {
    Pose sum;
    for (const Posed& each : posed) {
        Ref<Node> above = each.node.Lock();
        if (!IsIn(node, above)) continue;
        sum.light *= each.pose.light;
        sum.alpha *= each.pose.alpha;
        if (each.pose.scale == 1 || IsIn(node, each.backdrop.Lock())) continue;
        // Scaling about a point of the node above is the same as scaling about that point seen from here.
        Vector3 middle = node.To(above.Get()).Undo(each.middle);
        float scale = each.pose.scale, rest = 1 - scale;
        inner = inner * Transform{scale, 0, 0, scale, middle.x * rest, middle.y * rest};
    }
    return sum;
}

// ---- arriving

void Arrival::OnEnable() {
    passed_ = 0;
    Pose::Give(GetNode(), {1, 1, 0});
}

void Arrival::OnFrame() {
    constexpr float duration = 0.125f;
    // The frame that made a window may have been long. Its motion is to be seen all the same.
    passed_ += std::min(Clock::Delta(), duration / 4);
    float rest = std::max(0.0f, 1 - passed_ / duration);
    if (rest == 0) return Enabled(false);
    constexpr float growth = 0.08f;
    Pose::Give(GetNode(), {1 - growth * rest * rest, 1, 1 - rest * rest}, backdrop);
}

void Arrival::OnDisable() { Pose::Give(GetNode(), {}); }
