#include "client/collection/HeroJuQingPanel.h"

void HeroJuQingPanel::Create(Ref<StaticHeroVo>) {
    // TODO: show the pages.
}
