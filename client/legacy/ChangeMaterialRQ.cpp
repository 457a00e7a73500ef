/*
 * Create remembers the drawable, its depth and its original material; setting the queue then
 * copies that original afresh, so changes never pile up on a copy.
 */
#include "client/legacy/ChangeMaterialRQ.h"

void ChangeMaterialRQ::Create(Ref<Drawable> renderer) {
    mRenderer = renderer;
    MaxSortingOrders = renderer->Depth();
    mMaterials->Clear();
    mMaterials->Add(renderer->SharedMaterial());
    MakeCopies();
}

void ChangeMaterialRQ::MakeCopies() {
    mDynamicMats->Clear();
    for (const Ref<Material>& material : *mMaterials) mDynamicMats->Add(material->Copy());
    mRenderer->SharedMaterial(mDynamicMats->First());
}

int ChangeMaterialRQ::RenderQueue() const { return renderQueue; }

void ChangeMaterialRQ::RenderQueue(int queue) {
    renderQueue = queue;
    if (!mRenderer || mMaterials->IsEmpty()) return;
    MakeCopies();
    // A depth of 3 and a queue of 100 give 103; the depth itself is then cleared.
    for (const Ref<Material>& copy : *mDynamicMats) copy->renderQueue = queue + MaxSortingOrders;
    mRenderer->Depth(0);
}
