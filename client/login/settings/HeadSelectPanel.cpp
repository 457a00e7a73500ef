#include "client/login/settings/HeadSelectPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/login/settings/HeadIconBar.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

void HeadSelectPanel::OnStart() {
    constexpr int MainHero = 80000001, OtherMainHero = 80000002;
    Ref<StaticHeroPool> heroes = Tables().staticHeroPool;
    std::vector<Ref<StaticHeroVo>> heads;
    for (const Ref<StaticHeroVo>& hero : *heroes->GetAllHero())
        if (hero->templeteId == MainHero || (hero->templeteId != OtherMainHero && hero->tjg != 0))
            heads.push_back(hero);
    for (const Ref<StaticPiFuVo>& skin : *Tables().staticPiFuPool->datapool)
        if (Ref<StaticHeroVo> hero = heroes->GetStaticDataVo(skin->templateId)) heads.push_back(hero);
    myscroller->Remove();
    RefList<StaticHeroVo> row;
    for (size_t i = 0; i < heads.size(); ++i) {
        if (i % HeadIconBar::InRow == 0) {
            row = New<List<Ref<StaticHeroVo>>>();
            myscroller->AddChild("UI/SetPanel/HeadIconBar", row);
        }
        row->Add(heads[i]);
    }
    myscroller->Init();
}
