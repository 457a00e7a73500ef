/*
 * Shares out instances through one pool for each url, made when the url is first used. The object
 * constructed last is the one that the static instance refers to.
 */
#include "client/core/resources/ActivePool.h"

Ref<ActivePool> ActivePool::instance;

ActivePool::ActivePool() { instance = this; }

Ref<BasePool> ActivePool::PoolOf(const std::string& url) {
    Ref<BasePool> pool = dicArray->Get(url);
    if (!pool) dicArray->Set(url, pool = New<BasePool>(url));
    return pool;
}

Ref<Node> ActivePool::GetRes(std::string url, Ref<Node> parent, Vector3 position, Vector3 scale, Value param,
                             PoolCallBack callback) {
    return PoolOf(url)->GetRes(parent, position, scale, param, callback);
}

// The parameter hides the static member of the same name.
void ActivePool::PutRes(std::string url, Ref<Node> instance) {
    if (url.empty()) instance->Destroy();
    else PoolOf(url)->PutRes(instance);
}

void ActivePool::ClearRes() {
    for (Ref<BasePool>& pool : *dicArray->value) pool->Clear();
    // The pools go too, and with them their hold on the templates. Instances still in use are not
    // touched.
    dicArray = New<MyDictionary<std::string, Ref<BasePool>>>();
}
