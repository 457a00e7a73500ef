/*
 * Keeps one figure and its shadow in step with a hero or an enemy id. Both ways of creating go
 * through Become, which looks up the hero's row, lets Show build or keep the figure, and then
 * notes what is shown. A cell can be created again at any time; ChangePos has to follow, as a new
 * figure has not been placed yet.
 */
#include "client/stage/map/MapHeroCell.h"

#include "client/battle/BattlePanel.h"
#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

void MapHeroCell::Create(Ref<HeroVo> hero, int camp, Ref<Node> parent, int renderQ) {
    this->hero = hero;
    // Without a hero, -1 is looked up; when no row comes back, Show removes figure and shadow.
    Become(hero ? hero->templateId : -1, camp, parent, renderQ);
}

void MapHeroCell::CreateEnemy(int heroId, int camp, Ref<Node> parent, int renderQ) {
    hero = nullptr;
    Become(heroId, camp, parent, renderQ);
}

void MapHeroCell::Become(int heroId, int camp, Ref<Node> parent, int renderQ) {
    this->camp = camp;
    this->parent = parent;
    this->renderQ = renderQ;
    staticHero = Tables().staticHeroPool->GetStaticDataVo(heroId);
    Show();
    // Noted only after Show, which compares the new hero and skin with the previous ones.
    lastHeroId = heroId;
    lastPiFuId = hero ? hero->pifuId : -1;
}

void MapHeroCell::Show() {
    if (!staticHero) return Destroy();
    if (!heroView || lastHeroId != staticHero->templeteId || (hero && hero->pifuId != lastPiFuId)) {
        DestroyFigure();
        heroView = Make<SpineHeroView>(parent);
        heroView->GetNode()->Scale({0.8f, 0.8f, 1});
        heroView->Create(staticHero->templeteId, -1, hero ? hero->pifuId : 0);
        heroView->ChangeRanderQ(renderQ);
    }
    if (camp == Enemies) heroView->ChangeScale();
    else Run();
    heroView->ChangeTimeScale(BattlePanel::timeScale());
    // The shadow does not depend on the hero, so it outlives a change of figure.
    if (!heidi) heidi = Make("UI/BattlePanel/HeiDi", parent);
}

void MapHeroCell::Run() {
    if (heroView) heroView->ChangeAnimate("Run");
}

void MapHeroCell::ChangePos(float x, float y, float z) {
    startPoint = {x, y, z};
    if (heroView) heroView->ChangePos(startPoint);
    if (heidi) heidi->Position(startPoint);
}

void MapHeroCell::Destroy() {
    DestroyFigure();
    if (heidi) heidi->Destroy();
    heidi = nullptr;
}

void MapHeroCell::DestroyFigure() {
    if (heroView) heroView->Destroy();
    heroView = nullptr;
}
