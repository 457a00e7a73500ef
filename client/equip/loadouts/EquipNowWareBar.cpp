/*
 * Shows a hero's name on a bar and hands his index to the callback from Create when it is touched.
 * A hero without a record or template leaves the name blank, but a touch still reports the index.
 */
#include "client/equip/loadouts/EquipNowWareBar.h"

#include "client/config/StaticHeroPool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

void EquipNowWareBar::OnCreate() { OnClick(Bind(this, &EquipNowWareBar::ClickBtn), GetNode()); }

void EquipNowWareBar::Create(int heroIndex, int saveIndex, std::string configName, Callback<void(int)> cb) {
    this->heroIndex = heroIndex;
    this->saveIndex = saveIndex;
    this->configName = configName;
    this->cb = cb;
    Ref<HeroVo> hero = Data().heroModel->GetHero(heroIndex);
    Ref<StaticHeroVo> row = hero ? hero->GetTemplate() : nullptr;
    txtName->SetText(row ? row->heroName : "");
}

void EquipNowWareBar::ClickBtn(Ref<Node>) { cb(heroIndex); }
