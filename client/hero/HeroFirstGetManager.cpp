#include "client/hero/HeroFirstGetManager.h"

Ref<HeroFirstGetManager> HeroFirstGetManager::_instance;

Ref<HeroFirstGetManager> HeroFirstGetManager::Instance() {
    if (!_instance) _instance = New<HeroFirstGetManager>();
    return _instance;
}

void HeroFirstGetManager::Start() {}
void HeroFirstGetManager::Destroy() {}
