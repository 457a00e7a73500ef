#include "client/collection/HeroSkinPanel.h"

void HeroSkinPanel::Create(Ref<HeroVo>) {
    // TODO: list the skins.
}
