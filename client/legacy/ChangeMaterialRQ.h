#pragma once

#include "engine/prelude.h"

/// Gives one widget, effect or figure a render queue, through a copy of its material that is made anew at each change.
class ChangeMaterialRQ : public Component {
public:
    int renderQueue = ClipPanel::FirstQueue;
    int MaxSortingOrders = 0;  // its own depth at first, kept on top of the queue
    Ref<Drawable> mRenderer;
    RefList<Material> mMaterials = NewList();  // what it had at first
    RefList<Material> mDynamicMats = NewList();

    void Create(Ref<Drawable> renderer);
    int RenderQueue() const;
    void RenderQueue(int queue);

private:
    void MakeCopies();
};
