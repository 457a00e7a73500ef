/*
 * Starts the lights paired by index with an animation's name and destroys them with the component.
 */
#include "client/legacy/AttackLightConfig.h"

#include "client/legacy/LightBase.h"

#include <algorithm>

void AttackLightConfig::PlayLight(std::string name) {
    // The shorter list sets the end. A repeated name starts each of its lights.
    for (int i = 0; i < std::min(animationNames->Count(), lights->Count()); ++i)
        if (animationNames->At(i) == name && lights->At(i)) lights->At(i)->StartPlay();
}

void AttackLightConfig::OnDestroy() {
    for (const Ref<LightBase>& light : *lights)
        if (light) light->Destroy();
}
