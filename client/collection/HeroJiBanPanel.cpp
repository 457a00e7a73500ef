#include "client/collection/HeroJiBanPanel.h"

void HeroJiBanPanel::Create(Ref<HeroVo>) {
    // TODO: list the bonds.
}
