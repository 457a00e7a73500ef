#pragma once

#include "engine/engine.h"

/// Lifts one widget, effect or figure to a place in the panel's order. Queues count as for `ChangeRenderQ`.
class ChangeMaterialRQ : public Component {
public:
    int renderQueue = 3000;
    int MaxSortingOrders = 0;  // its own depth at first, kept on top of the queue
    Ref<Drawable> mRenderer;

    void Create(Ref<Drawable> renderer);
    int RenderQueue() const { return renderQueue; }
    void RenderQueue(int queue);
};
