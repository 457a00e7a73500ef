/*
 * Copies a widget's render queue, shifted by rendererOffset, onto the materials of the node's
 * other drawables.
 */
#include "client/legacy/UIEffectQueue.h"

void UIEffectQueue::OnFrame() {
    if (runOnce) Enabled(false);
    if (!basewidget) basewidget = GetNode()->Get<Widget>();
    Ref<ClipPanel> panel = basewidget ? basewidget->Panel() : nullptr;
    int queue = panel ? panel->QueueOf(basewidget) : Material::NoQueue;
    // Without a known queue, or with a sum of zero or less, the materials keep theirs.
    if (queue == Material::NoQueue || queue + rendererOffset <= 0) return;
    for (const Ref<Component>& component : GetNode()->Components())
        if (Ref<Drawable> effect = Cast<Drawable>(component); effect && effect != basewidget)
            effect->SharedMaterial()->renderQueue = queue + rendererOffset;
}
