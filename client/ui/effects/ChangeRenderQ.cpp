/*
 * Walks all nodes below, remembers the depth of each drawable when it first meets it and writes
 * `renderQueue` plus that depth into the material. With a figure set, a new queue goes to the
 * figure instead.
 */
#include "client/ui/effects/ChangeRenderQ.h"

#include "engine/figure/Figure.h"

void ChangeRenderQ::OnStart() { OnFrame(); }

void ChangeRenderQ::OnFrame() {
    ChangeRenderQs(GetNode());
    // This ends the passes of the frames; `RenderQueue(int)` still makes one when called.
    if (runOnlyOnce) Enabled(false);
}

void ChangeRenderQ::OnDestroy() {
    if (destroyMat) cloneMats->Clear();
}

int ChangeRenderQ::RenderQueue() const { return renderQueue; }

void ChangeRenderQ::RenderQueue(int queue) {
    renderQueue = queue;
    if (anim) ChangeSkeletonRender();
    else ChangeRenderQs(GetNode());
}

void ChangeRenderQ::CreateSkeleton(Ref<Figure> figure) { anim = figure; }

void ChangeRenderQ::ChangeSkeletonRender() {
    if (!anim) return;
    // The figure takes a single queue, so nothing lies above the first.
    MaxRenderQueue = 0;
    anim->OverrideQueue(renderQueue);
}

void ChangeRenderQ::ChangeRenderQs(Ref<Node> root) {
    MaxRenderQueue = 0;
    ChangeChildren(root);
}

void ChangeRenderQ::ChangeChildren(const Ref<Node>& parent) {
    for (int i = 0; i < parent->ChildCount(); ++i) {
        Ref<Node> child = parent->Child(i);
        for (const Ref<Component>& component : child->Components())
            if (Ref<Drawable> drawable = Cast<Drawable>(component)) Change(drawable);
        ChangeChildren(child);
    }
}

void ChangeRenderQ::Change(const Ref<Drawable>& drawable) {
    // The depth must be stored before it is set to 0 below, or the next pass would lose the order.
    // The copy is also made only this once.
    if (!sortingOrders->Has(drawable->Id())) {
        sortingOrders->Set(drawable->Id(), drawable->Depth());
        if (destroyMat) {
            Ref<Material> copy = drawable->OwnMaterial();
            copy->name += "(Clone)";
            cloneMats->Add(copy);
        }
    }
    int order = sortingOrders->Get(drawable->Id());
    // An offset from `renderQueue`, not a queue itself, and never below 0.
    MaxRenderQueue = std::max(MaxRenderQueue, order);
    drawable->SharedMaterial()->renderQueue = renderQueue + order;
    drawable->Depth(0);
}
