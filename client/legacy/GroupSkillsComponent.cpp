/*
 * Looks up three skills of a hero in the static tables and shows the one whose tab is selected.
 * Create fills the skills and picks the first tab; after that the tab group calls OnSelect, which
 * keeps the index and draws the view again.
 */
#include "client/legacy/GroupSkillsComponent.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/SkillDefine.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"

void GroupSkillsComponent::OnStart() { selectGroup->callBack = Bind(this, &GroupSkillsComponent::OnSelect); }

void GroupSkillsComponent::Create(Ref<StaticHeroVo> hero) {
    StaticDataPool& tables = *StaticDataPool::instance;
    staticHeroVo = hero;
    // The hero's own skill is the first of his list.
    mainSkill = tables.staticSkillPool->GetStaticDataVo(hero->skills->First());
    // The artifact and awakening tables are both asked by the hero's templeteId. Their rows hold
    // just a skill id, which needs a second look into the skill table.
    Ref<StaticShenQiVo> artifact = tables.staticShenQiPool->GetStaticDataVo(hero->templeteId);
    shenQiSkill = artifact ? tables.staticSkillPool->GetStaticDataVo(artifact->skillId) : nullptr;
    Ref<StaticJueXingVo> awakening = tables.staticJueXingPool->GetStaticDataVo(hero->templeteId);
    if (awakening) jueXingSkill = tables.staticSkillPool->GetStaticDataVo(awakening->skillId);
    selectGroup->SetIndex(0);
    // The third tab can be used only by a hero who has an awakening.
    selectGroup->selects->At(2)->Enable(awakening != nullptr);
    // Draws the view directly, because this component gives the group its callback in OnStart,
    // which may come after Create.
    OnSelect(0);
}

void GroupSkillsComponent::OnSelect(int index) {
    nowIndex = index;
    ShowView();
}

void GroupSkillsComponent::ShowView() {
    Ref<StaticSkillVo> skill = nowIndex == 0 ? mainSkill : nowIndex == 1 ? shenQiSkill : jueXingSkill;
    if (!skill) return;
    imgSkillIcon->SetPicture(ResourceManager::instance->GetSkillIcon(skill->icon));
    txtSkillName->SetText(skill->skillName);
    txtSkillDesc->SetText(SkillDefine::GetSkillDesc(skill, 0, 0));
}
