#pragma once

#include "engine/engine.h"

/// Lifts all that is drawn below its node to one place in the panel's order and keeps the order among them. The queue
/// 3000 is the panel's ground; from there on it counts like the depths of widgets.
class ChangeRenderQ : public Component {
public:
    static constexpr int Ground = 3000;

    int renderQueue = Ground;
    // Side by side: what was met so far, and its depth at that time.
    Ref<List<Ref<Drawable>>> drawables = New<List<Ref<Drawable>>>();
    Ref<List<int>> sortingOrders = New<List<int>>();

    int RenderQueue() const { return renderQueue; }
    void RenderQueue(int queue);
    /// Once more, when something was added below.
    void ChangeRenderQs(Ref<Node> root);

    void OnStart() override;
};
