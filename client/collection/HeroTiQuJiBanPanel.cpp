#include "client/collection/HeroTiQuJiBanPanel.h"

#include "client/model/HeroVo.h"

void HeroTiQuJiBanPanel::Create(Ref<HeroVo>) {
    // TODO: show the hero and what extracting costs and gives.
}
