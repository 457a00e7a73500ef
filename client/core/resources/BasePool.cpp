/*
 * Reuses the instances of one template. A request takes the longest parked one or builds another,
 * and both ways end in the same hook and callback. Returned instances are switched off and wait
 * under the game's main node.
 */
#include "client/core/resources/BasePool.h"

#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "engine/assets/Template.h"

BasePool::BasePool(std::string url) : url(std::move(url)) {}

Ref<Node> BasePool::GetRes(Ref<Node> parent, Vector3 position, Vector3 scale, Value param, PoolCallBack callback) {
    Ref<Node> instance;
    while (!instance && !goList->IsEmpty()) {  // some may have been destroyed meanwhile
        instance = goList->First();
        goList->RemoveAt(0);
    }
    if (instance) {
        instance->Active(true);
        instance->Parent(parent);
        instance->Position(position);
        instance->Scale(scale);
        // Clears the turn that the last user may have left; position and scale come from the
        // caller.
        instance->Angles({});
    } else {
        // Loaded at the first need. A missing template is asked for again at each later one.
        if (!bundle) bundle = Cast<Template>(ResourceManager::instance->StartLoadResource(url));
        if (!bundle) Log::Error(url + " no url res");
        instance = Tools::CreateGameObjectByObject(bundle, parent, position, scale);
    }
    ReplaceUnSupportShader(instance);
    callback(instance, param);
    return instance;
}

void BasePool::ReplaceUnSupportShader(Ref<Node>) {}

void BasePool::PutRes(Ref<Node> instance) {
    instance->Parent(GameMain::instance->GetNode());
    goList->Add(instance);
    instance->Active(false);
}

void BasePool::Clear() {
    for (int i = goList->Count() - 1; i >= 0; --i)
        if (goList->At(i)) goList->At(i)->Destroy();
    // The template stays, so the next request need not load it again.
    goList->Clear();
}
