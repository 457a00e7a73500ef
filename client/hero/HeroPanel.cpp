#include "client/hero/HeroPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"

void HeroPanel::Create(Ref<HeroVo> hero, int buzhenPos, bool ifBuzhen, int sysId) {
    nowHero = hero;
    this->buzhenPos = buzhenPos;
    this->ifBuzhen = ifBuzhen;
    this->sysId = sysId;
    if (!hero) return;
    txtLevel->SetText("Lv." + std::to_string(hero->level));
    Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(hero->templateId);
    if (!row) return;
    txtName->SetText(row->heroName);
    txtName->TextColor(AITool::GetHeroNameColor(row->color));
    headIcon->SetPicture(ResourceManager::instance->GetHeroIcon(row->icon));
}

void HeroPanel::OnSelect(int) {
    // TODO: show the tab.
}

void HeroPanel::BtnClick(Ref<Node>) {
    // TODO: page through the formation's heroes.
}
