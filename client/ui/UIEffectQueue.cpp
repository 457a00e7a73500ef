/*
 * Keeps the drawables beside a widget at its depth plus `rendererOffset`, every frame or, with
 * `runOnce`, for a single one.
 */
#include "client/ui/UIEffectQueue.h"

void UIEffectQueue::OnFrame() {
    if (!basewidget) basewidget = GetNode()->Get<Widget>();
    for (const Ref<Component>& component : GetNode()->Components()) {
        Ref<Drawable> effect = Cast<Drawable>(component);
        if (effect && basewidget && !Cast<Widget>(component)) effect->Depth(basewidget->Depth() + rendererOffset);
    }
    if (runOnce) Enabled(false);
}
