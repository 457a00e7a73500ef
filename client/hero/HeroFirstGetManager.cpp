/*
 * Opens the info panel for a hero just received and records him in a list shared through one
 * instance, made on the first call of Instance. ShowGetHero empties the list before adding, so the
 * new hero is its first entry. Start and Destroy both clear it, so nothing is carried from one
 * login to the next.
 */
#include "client/hero/HeroFirstGetManager.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/HeroInfoPanel.h"
#include "client/prelude.h"

Ref<HeroFirstGetManager> HeroFirstGetManager::_instance;

Ref<HeroFirstGetManager> HeroFirstGetManager::Instance() {
    if (!_instance) _instance = New<HeroFirstGetManager>();
    return _instance;
}

void HeroFirstGetManager::Start() { showList->Clear(); }
void HeroFirstGetManager::Destroy() { showList->Clear(); }

void HeroFirstGetManager::ShowGetHero(Ref<StaticHeroVo> hero) {
    showList->Clear();
    showList->Add(hero);
    if (Ref<HeroInfoPanel> panel = Panels().Open<HeroInfoPanel>(PANEL_ID::HeroInfoPanel)) panel->Create(hero);
}
