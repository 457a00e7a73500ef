/*
 * Fills a plate from nowHero and staticHeroVo, which must both be set first, as neither is
 * checked. The main hero has a name and a level label of his own; ShowWho switches between the two
 * sets, and ShowGrowth writes texts without touching what is visible, so the two can be called in
 * either order.
 */
#include "client/battle/formation/FormationPlate.h"

#include "client/battle/formation/FormationLook.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

void FormationPlate::ShowWho() {
    bool main = nowHero->isMainRole;
    for (const Ref<Label>& label : {txtName, txtLevel, txtStarNum, txtJie}) label->GetNode()->Active(!main);
    for (const Ref<Sprite>& sprite : {imgColor, imgColorBg}) sprite->GetNode()->Active(!main);
    for (const Ref<Label>& label : {txtNameMain, txtLevelMain}) label->GetNode()->Active(main);
    if (main) {
        // The main hero goes by the role's name, not by the one in the hero table.
        txtNameMain->SetText(Literal(Data().roleVo->roleName));
        imgColorBgBuZhen->SpriteName("buzhen_zhujue");
    } else {
        txtName->SetText(staticHeroVo->heroName);
        txtName->GradientTop(AITool::GetHeroNameColor(staticHeroVo->color));
        HeroLook::ShowNamePlate(imgColorBg, staticHeroVo->color);
        HeroLook::ShowQuality(imgColor, staticHeroVo->color);
        FormationLook::ShowGround(imgColorBgBuZhen, "buzhen_", staticHeroVo->color);
    }
    FormationLook::ShowClass(imgType, staticHeroVo->type);
    txtType->GradientTop(AITool::GetTypeColorUp(staticHeroVo->type));
    txtType->GradientBottom(AITool::GetTypeColorDown(staticHeroVo->type));
    txtType->SetText(AITool::GetTypeDesc(staticHeroVo->type));
}

void FormationPlate::ShowGrowth() {
    txtJie->SetText(HeroLook::GradeText(nowHero->pinjie));
    // Both labels get the level, since only ShowWho knows which one is active.
    for (const Ref<Label>& label : {txtLevel, txtLevelMain}) label->SetText("Lv" + std::to_string(nowHero->level));
    txtStarNum->SetText("x" + std::to_string(nowHero->star));
}
