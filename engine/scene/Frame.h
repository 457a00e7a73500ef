#pragma once

#include "engine/scene/Node.h"

#include <functional>

/// The frame loop: one `Run` is one frame, in an order that the game's rules rely on.
class Frame {
public:
    /// The steps of a frame. Other parts of the engine join in at theirs.
    enum class Stage {
        Input,
        Replies,  // network, web requests, the phone's native side
        Starts,
        FixedSteps,
        Frames,
        Tasks,
        Motion,  // tweens, figures, effects
        LateFrames,
        Layout,
        Draw,
        EndOfFrame,  // tasks that wait for it
        Destruction,
        Count
    };

    /// Runs `work` in every frame at the end of that stage.
    static void Join(Stage stage, std::function<void()> work);

    /// This component's frame step comes before all others: the application root.
    static void GoesFirst(const Ref<Component>& component);

    /// One frame; the caller has advanced the clock. Never throws.
    static void Run();

    /// Nodes made without a parent live here until the scene changes.
    static Ref<Node> SceneRoot();
    /// Nodes that outlive every scene.
    static Ref<Node> LastingRoot();
    /// Destroys the scene at the end of this frame and calls `fill` for the new one.
    static void ChangeScene(std::function<void()> fill);

    /// Ends everything, destruction hooks included; a test may start anew afterwards.
    static void EndAll();

private:
    friend class Node;
    friend class Component;

    static void List(Component& component);
    static void Unlist(Component& component);
    static void AwaitStart(Component& component);
    static void AwaitDestruction(const Ref<Node>& node);
    static void AwaitDestruction(const Ref<Component>& component);

    static void RunStarts();
    static void RunFixedSteps();
    static void RunSteps();
    static void RunDestruction();
    static void DestroyPending();
    static void ReleaseNodes(const std::vector<Ref<Node>>& nodes);
};
