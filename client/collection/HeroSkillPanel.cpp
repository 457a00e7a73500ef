#include "client/collection/HeroSkillPanel.h"

void HeroSkillPanel::Create(Ref<HeroVo>) {
    // TODO: list the skills.
}
