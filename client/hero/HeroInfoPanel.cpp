/*
 * Fills a panel from a row of the hero table, so it needs no record of the player's own.
 */
#include "client/hero/HeroInfoPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"

void HeroInfoPanel::OnStart() { OnClick(Bind(this, &HeroInfoPanel::Share), btnShare); }

// Reads the row unchecked, so callers must pass a hero. A second call simply overwrites name, text
// and picture.
void HeroInfoPanel::Create(Ref<StaticHeroVo> hero) {
    txtName->SetText(hero->heroName);
    txtName->TextColor(AITool::GetHeroNameColor(hero->color));
    txtDesc->SetText(hero->desc);
    headIcon->SetPicture(ResourceManager::instance->GetHeroIcon(hero->icon));
}

void HeroInfoPanel::Share(Ref<Node>) { Panels().Create(PANEL_ID::SharePanel); }
