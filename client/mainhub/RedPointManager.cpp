#include "client/mainhub/RedPointManager.h"

Ref<RedPointManager> RedPointManager::_instance;

Ref<RedPointManager> RedPointManager::Instance() {
    if (!_instance) _instance = New<RedPointManager>();
    return _instance;
}

/// Starts over with nothing to do.
void RedPointManager::Init() { _instance = New<RedPointManager>(); }
void RedPointManager::Start() {}
void RedPointManager::Destroy() {}
