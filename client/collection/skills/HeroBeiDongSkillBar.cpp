/*
 * Gives each half its skill from the pair; a half without one hides itself.
 */
#include "client/collection/skills/HeroBeiDongSkillBar.h"

#include "client/collection/skills/HeroSkillBar.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void HeroBeiDongSkillBar::Create(Value data) {
    skill0->Create(GridRows::At(data, 0));
    skill1->Create(GridRows::At(data, 1));
}
