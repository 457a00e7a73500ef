/*
 * Fills a window with one row of the enemy table and fits its height to the blocks in use. Create
 * looks up the matching hero row and calls Show, which draws the figure, the attributes and the
 * skills and then stacks the blocks. Stacking has to come last, because it skips the blocks that
 * the earlier steps have hidden. The figure, the artifact and the awakening are all found by the
 * enemy's heroId.
 */
#include "client/pve/moni/HeroDetailsPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEnemyPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/SkillDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/HeroShuXing.h"
#include "client/prelude.h"
#include "client/ui/Shortcuts.h"

namespace {
constexpr int FigureDepth = 30, ArtifactSkillLevel = 10;
constexpr float Margin = 24;

/// None unless the enemy is awakened and the table knows how.
Ref<StaticJueXingVo> AwakeningOf(const Ref<StaticEnemyVo>& enemy) {
    return enemy->ifJueXing == 1 ? Tables().staticJueXingPool->GetStaticDataVo(enemy->heroId) : nullptr;
}

void ShowSkill(int skillId, int level, const Ref<Image>& icon, const Ref<Label>& name, const Ref<Label>& description) {
    Ref<StaticSkillVo> skill = Tables().staticSkillPool->GetStaticDataVo(skillId);
    // An unknown skill leaves the icon and both texts as they were.
    if (!skill) return;
    icon->SetPicture(ResourceManager::instance->GetSkillIcon(skill->icon));
    name->SetText(skill->skillName);
    description->SetText(SkillDefine::GetSkillDesc(skill, level, 0));
}
}

int HeroDetailsPanel::SkinOf(Ref<StaticEnemyVo> enemy) {
    Ref<StaticJueXingVo> awakening = AwakeningOf(enemy);
    return awakening ? awakening->skinId : 0;
}

void HeroDetailsPanel::SuperAwake() { OnClick(Bind(this, &HeroDetailsPanel::BtnClick), btnZhuanJi); }

void HeroDetailsPanel::Create(Ref<StaticEnemyVo> hero, bool showShuXing) {
    staticEnemyVo = hero;
    this->showShuXing = showShuXing;
    staticHeroVo = hero ? Tables().staticHeroPool->GetStaticDataVo(hero->heroId) : nullptr;
    if (hero && !staticHeroVo) Log::Warning(FillMarks("there is no hero ^", {hero->heroId}));
    Show();
}

void HeroDetailsPanel::Show() {
    // Both rows are needed below, so an enemy without a hero row changes nothing in the window.
    if (!staticEnemyVo || !staticHeroVo) return;
    ShowHero();
    shuxingContainer->GetNode()->Active(showShuXing);
    if (showShuXing) heroShuXing->CreateMoNiStatic(staticEnemyVo);
    ShowSkills();
    StackBlocks();
}

void HeroDetailsPanel::ShowHero() {
    // Show may run again for another hero, so the former figure and its effects go first.
    Tools::ClearTransFormChild(heroViewParent);
    Tools::ClearTransFormChild(heroEftParent);
    heroView = HeroLook::MakeFigure(heroViewParent, staticEnemyVo->heroId, SkinOf(staticEnemyVo), FigureDepth);
    HeroLook::ShowStars(xx, staticEnemyVo->star);
    txtLevel->SetText(HeroLook::LevelText(staticEnemyVo->level));
    txtJie->SetText(HeroLook::GradeText(staticEnemyVo->jie));
    txtName->SetText(staticEnemyVo->heroName);
    HeroLook::ShowQuality(imgColor, staticHeroVo->color);
    // This sprite is optional in the layout, unlike the others here.
    if (imgType) HeroLook::ShowClass(imgType, staticHeroVo->type);
}

void HeroDetailsPanel::ShowSkills() {
    int level = staticEnemyVo->level;
    if (!staticHeroVo->skills->IsEmpty())
        ShowSkill(staticHeroVo->skills->First(), level, skillIcon, txtSkillName, txtDesc);

    Ref<StaticShenQiVo> artifact = Tables().staticShenQiPool->GetStaticDataVo(staticEnemyVo->heroId);
    skillShenQiContainer->GetNode()->Active(artifact != nullptr);
    // The artifact's skill is described at a fixed level 10, the other two at the enemy's own
    // level.
    if (artifact) ShowSkill(artifact->skillId, ArtifactSkillLevel, skillShenQiIcon, txtSkillShenQiName, txtDescShenQi);

    Ref<StaticJueXingVo> awakening = AwakeningOf(staticEnemyVo);
    skillJueXingContainer->GetNode()->Active(awakening != nullptr);
    if (awakening) ShowSkill(awakening->skillId, level, skillJueXingIcon, txtSkillJueXingName, txtDescJueXing);
}

void HeroDetailsPanel::StackBlocks() {
    // The first block's place is the anchor even when that block is hidden. It is never moved away
    // from there, so stacking again gives the same result.
    float y = shuxingContainer->GetNode()->Position().y;
    for (const Ref<Widget>& block : {shuxingContainer, skillContainer, skillShenQiContainer, skillJueXingContainer}) {
        Ref<Node> node = block->GetNode();
        if (!node->Active()) continue;
        node->Position({node->Position().x, y, 0});
        // Heights are taken downwards. From -100, with the attributes hidden and a skill block 200
        // high, the skill block lands at -100 and the next one at -300.
        y -= static_cast<float>(block->Height());
    }
    FitWindow(y);
}

void HeroDetailsPanel::FitWindow(float bottom) {
    // A bottom of -300 gives a height of 324, and the sheet is raised by half of it, 162, to
    // centre the window.
    const float height = Margin - bottom;
    ground->Height(Number::ToInt(height));
    sheet->Position({0, height / 2, 0});
}

void HeroDetailsPanel::BtnClick(Ref<Node>) {
    if (staticEnemyVo) Shortcuts::OpenStory(staticEnemyVo->heroId);
}
