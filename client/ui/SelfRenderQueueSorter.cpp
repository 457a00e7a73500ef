/*
 * Turns `depth` into a render queue counted from `ChangeRenderQ::Ground`, at the start and at
 * every later change.
 */
#include "client/ui/SelfRenderQueueSorter.h"

#include "client/ui/ChangeRenderQ.h"

void SelfRenderQueueSorter::OnStart() { Depth(depth); }

void SelfRenderQueueSorter::Depth(int depth) {
    this->depth = depth;
    if (!changeRenderQ) changeRenderQ = GetNode()->GetOrAdd<ChangeRenderQ>();
    changeRenderQ->RenderQueue(ChangeRenderQ::Ground + depth);
}
