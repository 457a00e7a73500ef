/*
 * Derives the depths of drawables below a node from one queue number.
 */
#include "client/ui/ChangeRenderQ.h"

void ChangeRenderQ::OnStart() { ChangeRenderQs(GetNode()); }

void ChangeRenderQ::RenderQueue(int queue) {
    renderQueue = queue;
    ChangeRenderQs(GetNode());
}

void ChangeRenderQ::ChangeRenderQs(Ref<Node> root) {
    for (const Ref<Drawable>& drawable : *root->GetBelow<Drawable>()) {
        if (drawable->GetNode() == root) continue;
        int known = drawables->IndexOf(drawable);
        // The first depth is recorded once; reading it again later would add the offset a second
        // time.
        if (known < 0) {
            known = drawables->Count();
            drawables->Add(drawable);
            sortingOrders->Add(drawable->Depth());
        }
        drawable->Depth(renderQueue - Ground + sortingOrders->At(known));
    }
}
