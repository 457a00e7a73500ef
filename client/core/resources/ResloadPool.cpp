/*
 * Keeps assets loaded from inside the app in one dictionary, so that a path is looked up once
 * until ClearRes starts over.
 */
#include "client/core/resources/ResloadPool.h"

#include "engine/assets/Resources.h"

Ref<ResloadPool> ResloadPool::instance;

ResloadPool::ResloadPool() { instance = this; }

Ref<Asset> ResloadPool::Load(std::string path) {
    if (!dicArray->Has(path)) dicArray->Set(path, Resources::Load(path));
    return dicArray->Get(path);
}

void ResloadPool::ClearRes() {
    // The dictionary goes first, as its references would keep the assets in use.
    dicArray = New<MyDictionary<std::string, Ref<Asset>>>();
    Resources::ReleaseUnused();
}
