/*
 * Links a `ChangeRenderQ` on its node with the nearest panel above. It registers there, and
 * `TakeQueues` then passes the first queue on to the parts below.
 */
#include "client/ui/effects/SelfRenderQueueSorter.h"

#include "client/ui/effects/ChangeRenderQ.h"

void SelfRenderQueueSorter::OnStart() { Register(); }
void SelfRenderQueueSorter::OnDestroy() { Unregister(); }

void SelfRenderQueueSorter::Register() {
    Unregister();
    // Must exist before the panel knows this sorter, since `TakeQueues` uses it without a check.
    Changer();
    pn = GetNode()->GetAbove<ClipPanel>();
    if (pn) pn->AddRenderQueue(this);
}

void SelfRenderQueueSorter::Unregister() {
    if (pn) pn->RemoveRenderQueue(this);
}

Ref<ChangeRenderQ> SelfRenderQueueSorter::Changer() {
    if (!changeRenderQ) changeRenderQ = GetNode()->GetOrAdd<ChangeRenderQ>();
    return changeRenderQ;
}

int SelfRenderQueueSorter::Depth() const { return depth; }

void SelfRenderQueueSorter::Depth(int depth) {
    this->depth = depth;
    if (changeRenderQ && pn) pn->SortRenderQueue();
}

int SelfRenderQueueSorter::TakeQueues(int first) {
    changeRenderQ->RenderQueue(first);
    // A count, not a queue: parts with the depths 0 and 2 take three, the unused one between them
    // included.
    return changeRenderQ->MaxRenderQueue + 1;
}

void SelfRenderQueueSorter::CreateSkeletonDepth(Ref<Figure> figure) { Changer()->CreateSkeleton(figure); }

// For scripts.
void SelfRenderQueueSorter::ChangeRenderAllLayer(int) {}
