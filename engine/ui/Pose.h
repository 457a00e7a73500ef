#pragma once

#include "engine/scene/Node.h"

/// How a node looks apart from how it stands: a pressed button is a little smaller and darker, a window that opens
/// grows and fades in. Only drawing knows of it: to places, sizes, touches, tweens and scripts nothing has changed.
struct Pose {
    /// About the middle of the node's touch area, else of its widget.
    float scale = 1;
    float light = 1;
    float alpha = 1;
    bool operator==(const Pose&) const = default;

    /// Holds for the node and all below it until another is given; the plain one ends it. The backdrop, a node below,
    /// keeps its size.
    static void Give(const Ref<Node>& node, const Pose& pose, const Ref<Node>& backdrop = nullptr);
    /// What all poses together make of something drawn on `node`; `inner` is to be applied in that node's space.
    static Pose Of(const Node& node, Transform& inner);
};

/// Lets its node appear when it is first shown: for an eighth of a second it grows and fades in.
class Arrival : public Component {
public:
    /// Only fades in.
    Ref<Node> backdrop;

    void OnEnable() override;
    void OnFrame() override;
    void OnDisable() override;

private:
    float passed_ = 0;
};
