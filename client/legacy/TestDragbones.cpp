#include "client/legacy/TestDragbones.h"

#include "client/config/StaticDataPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"

void TestDragbones::OnStart() {
    ResourceManager::instance = nullptr;  // a manager takes the place only when it is free
    GetNode()->Add<ResourceManager>();
    StaticDataPool::instance = New<StaticDataPool>();
}
