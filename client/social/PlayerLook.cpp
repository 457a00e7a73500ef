/*
 * Holds stateless helpers that draw another player's head and heroes and look up a name in the
 * player's team.
 */
#include "client/social/PlayerLook.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/DataPool.h"
#include "client/model/SimpleHeroVo.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/prelude.h"

void PlayerLook::ShowHead(Ref<Image> head, int templateId) {
    if (Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(templateId))
        head->SetPicture(ResourceManager::instance->GetHeroIcon(hero->icon));
}

void PlayerLook::ShowHeroes(RefList<HeroIcon> icons, RefList<SimpleHeroVo> heroes) {
    int filled = 0;
    for (const Ref<SimpleHeroVo>& hero : *heroes) {
        if (hero->templateId == HeroDefine::MainRole || filled == icons->Count()) continue;
        // This clears the star in the caller's own hero object, not in a copy, so it is gone there
        // after the call.
        hero->star = 0;
        icons->At(filled++)->CreateRankIcon(hero);
    }
    // Five icons and three heroes leave icons 3 and 4 to be given none, which removes what an
    // earlier player left there.
    for (; filled < icons->Count(); ++filled) icons->At(filled)->CreateRankIcon(nullptr);
}

bool PlayerLook::IsTeamMate(std::string name) {
    RefList<ZuDuiRoleVo> members = Data().zuDuiModel->junTuanInfoVo->roles;
    // For an empty list the bound is -1 and the loop does not run.
    for (int i = 0; i < members->Count() - 1; ++i)
        if (members->At(i)->name == name) return true;
    return false;
}
