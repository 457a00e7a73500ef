#include "client/bag/ZhuZhanPanel.h"

void ZhuZhanPanel::Create(Ref<StaticHeroVo>) {
    // TODO: show the assist slots.
}
