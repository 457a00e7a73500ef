/*
 * Places one drawable by queue: queue 3010 and a first depth of 2 give depth 12.
 */
#include "client/ui/ChangeMaterialRQ.h"

#include "client/ui/ChangeRenderQ.h"

void ChangeMaterialRQ::Create(Ref<Drawable> renderer) {
    mRenderer = renderer;
    MaxSortingOrders = renderer->Depth();
}

void ChangeMaterialRQ::RenderQueue(int queue) {
    renderQueue = queue;
    if (mRenderer) mRenderer->Depth(queue - ChangeRenderQ::Ground + MaxSortingOrders);
}
