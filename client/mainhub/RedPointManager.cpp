#include "client/mainhub/RedPointManager.h"

Ref<RedPointManager> RedPointManager::_instance;

Ref<RedPointManager> RedPointManager::Instance() {
    if (!_instance) _instance = New<RedPointManager>();
    return _instance;
}

void RedPointManager::Init() {}
void RedPointManager::Destroy() {}
