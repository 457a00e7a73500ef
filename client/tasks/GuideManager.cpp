#include "client/tasks/GuideManager.h"

Ref<GuideManager> GuideManager::_instance;

Ref<GuideManager> GuideManager::Instance() {
    if (!_instance) _instance = New<GuideManager>();
    return _instance;
}

void GuideManager::Init() {}
void GuideManager::Destroy() {}
