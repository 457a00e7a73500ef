#include "client/pve/moni/HeroDetailsPanel.h"

#include "client/config/StaticEnemyPool.h"
#include "client/prelude.h"

// TODO: show the hero, his skills and his attributes.
void HeroDetailsPanel::Create(Ref<StaticEnemyVo>, bool) {}
