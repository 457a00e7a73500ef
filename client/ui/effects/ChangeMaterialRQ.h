#pragma once

#include "engine/prelude.h"

/// Gives one widget, effect or figure a render queue, through a copy of its material that is made anew at each change.
class ChangeMaterialRQ : public Component {
public:
    int renderQueue = ClipPanel::FirstQueue;
    int MaxSortingOrders = 0;  // its own depth at first, kept on top of the queue
    Ref<Drawable> mRenderer;
    Ref<List<Ref<Material>>> mMaterials = New<List<Ref<Material>>>();  // what it had at first
    Ref<List<Ref<Material>>> mDynamicMats = New<List<Ref<Material>>>();

    void Create(Ref<Drawable> renderer);
    int RenderQueue() const { return renderQueue; }
    void RenderQueue(int queue);

private:
    void MakeCopies();
};
