/*
 * Does all its work in the constructor: it loads the template by name, places a node made from it
 * and then applies the queue and the depth. The object keeps no reference to that node.
 */
#include "client/ui/effects/NormalEffect.h"

#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "client/ui/effects/ChangeRenderQ.h"
#include "engine/assets/Template.h"

NormalEffect::NormalEffect(std::string name, Ref<Node> parent, float x, float y, float scale, int renderQueue,
                           int depth) {
    std::string path = "Effects/heroEffects/" + name;
    Ref<Template> original = Cast<Template>(ResourceManager::instance->StartLoadResource(path));
    if (!original) {
        Log::Error("no res :" + path);
        return;
    }
    Ref<Node> effect = Tools::CreateGameObjectByObject(original, parent, {x, y, 0}, {scale, scale, scale});
    if (renderQueue > 0) {
        Ref<ChangeRenderQ> queues = effect->GetOrAdd<ChangeRenderQ>();
        // It stops after the pass of its first frame, so parts added later keep their own queues.
        queues->runOnlyOnce = true;
        queues->RenderQueue(renderQueue);
    }
    if (depth > 0)
        if (Ref<Widget> widget = effect->Get<Widget>()) widget->Depth(depth);
}
