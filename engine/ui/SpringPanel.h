#pragma once

#include "engine/ui/ClipPanel.h"

/// Moves a panel's node to a target with exponential ease-out, and the clip offset against it, so that the content
/// slides behind its window. Only `Begin` starts a motion.
class SpringPanel : public Component {
public:
    Vector3 target;
    /// The remaining distance shrinks by a factor of e in 1 / `strength` seconds.
    float strength = 10;
    /// Called once at the end of each motion. Stays for later ones.
    Callback<void()> onFinished;

    /// Starts on the node's own spring, made on first use. Replaces a motion in progress.
    static Ref<SpringPanel> Begin(const Ref<Node>& node, const Vector3& target, float strength);
    /// Ends the motion where it is, without the callback. True when there was one.
    static bool Stop(const Ref<Node>& node);
    static bool Moves(const Ref<Node>& node);

    /// Moves the node by a distance and the clip offset of its panel by minus it.
    static void Shift(const Ref<Node>& node, const Vector3& distance);

    void OnLateFrame() override;

private:
    bool moving_ = false;
};
