/*
 * Gathers the heads that can be offered, heroes first and skins after them, and lays them out in
 * rows of HeadIconBar. Owned or not makes no difference here, since each cell decides that for
 * itself.
 */
#include "client/login/settings/HeadSelectPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/hero/HeroDefine.h"
#include "client/login/settings/HeadIconBar.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

void HeadSelectPanel::OnStart() {
    constexpr int OtherMainHero = 80000002;
    Ref<StaticHeroPool> heroes = Tables().staticHeroPool;
    RefList<StaticHeroVo> heads = NewList();
    // MainRole is taken whatever its tjg is, OtherMainHero never, and other heroes only if tjg is
    // not 0.
    for (const Ref<StaticHeroVo>& hero : *heroes->GetAllHero())
        if (hero->templeteId == HeroDefine::MainRole || (hero->templeteId != OtherMainHero && hero->tjg != 0))
            heads->Add(hero);
    // A skin is shown through the hero row with its template id; a skin without such a row is left
    // out.
    for (const Ref<StaticPiFuVo>& skin : *Tables().staticPiFuPool->datapool)
        if (Ref<StaticHeroVo> hero = heroes->GetStaticDataVo(skin->templateId)) heads->Add(hero);
    myscroller->Remove();
    GridRows::Add(myscroller, "UI/SetPanel/HeadIconBar", heads, HeadIconBar::InRow, 0);
    myscroller->Init();
}
