/*
 * Passes one queue to a ChangeMaterialRQ on each drawable below the node. They are gathered at the
 * first setting, and OnFrame repeats the setting while ifUpdate is on.
 */
#include "client/legacy/ChangeMaterialRQForChildren.h"

void ChangeMaterialRQForChildren::OnFrame() {
    if (ifUpdate) RenderQueue(renderQueue);
}

int ChangeMaterialRQForChildren::RenderQueue() const { return renderQueue; }

void ChangeMaterialRQForChildren::RenderQueue(int queue) {
    renderQueue = queue;
    if (!ifCreate) Gather();
    for (const Ref<ChangeMaterialRQ>& change : *changeRQs) change->RenderQueue(queue);
}

void ChangeMaterialRQForChildren::Gather() {
    ifCreate = true;
    for (const Ref<Drawable>& drawable : *GetNode()->GetBelow<Drawable>()) {
        MaxRenderQueue = std::max(MaxRenderQueue, drawable->Depth());
        // The node's own drawable counts toward the maximum but gets no ChangeMaterialRQ.
        if (drawable->GetNode() == GetNode()) continue;
        Ref<ChangeMaterialRQ> change = drawable->GetNode()->Add<ChangeMaterialRQ>();
        change->Create(drawable);
        changeRQs->Add(change);
    }
}
