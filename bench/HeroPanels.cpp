/*
 * Times the hero panel and the growth panel above it: opening, paging, redrawing on a message and
 * the one-key fill. The same hero serves throughout, and the sandbox prepares him before a panel
 * opens. The growth panel is left open after its timing, because the paging, the message and the
 * fill all work on it.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/hero/HeroPaging.h"
#include "client/hero/HeroPanel.h"
#include "client/hero/growth/HeroJinJiePanel.h"
#include "client/hero/growth/HeroShengJiPanel.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

/// With 500 heroes. Opening and paging count to the end of the frame that shows them.
void BenchHeroPanels() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    // The main role is passed over, and the first other hero of the formation is taken.
    Ref<HeroVo> hero = HeroPaging::Formation(0)->Find([](const Ref<HeroVo>& each) { return !each->isMainRole; });
    game.RunInSandbox("heroes.get(" + std::to_string(hero->index) + ").level = 1 give('5|4000010|10000')");
    Engine::RunFrames(300);

    Ref<HeroPanel> heroPanel = Panels().Open<HeroPanel>();
    heroPanel->Create(hero, 1, false, 0);
    Engine::RunFrames(2);
    // Nothing turns the panel back between samples, so each one pages on from where the last
    // stopped.
    Yardstick::TellTime("hero panel pages to the next hero", 8, [&] {
        heroPanel->BtnClick(heroPanel->btnRight);
        Engine::RunFrames(1);
    });
    // Paging has moved the panel on, so it is put back on the prepared hero.
    heroPanel->Create(hero, 1, false, 0);
    heroPanel->OnSelect(HeroPanel::ImprovementTab);

    Ref<HeroJinJiePanel> growth;
    auto open = [&] {
        // Fetched anew in each sample, because the preparation destroys the panel.
        growth = Panels().Open<HeroJinJiePanel>();
        growth->Create(hero, 0);
        Engine::RunFrames(1);
    };
    Yardstick::TellTime("growth panel opens", 16, open, [] {
        Panels().Destroy(PANEL_ID::HeroJinJiePanel);
        Engine::RunFrames(2);
    });
    Yardstick::TellTime("growth panel pages to the next hero", 8, [&] {
        growth->BtnClick(growth->btnRight);
        Engine::RunFrames(1);
    });
    // Back to the prepared hero, whom the fill below needs.
    growth->Create(hero, 0);
    Engine::RunFrames(2);

    Yardstick::TellTime("a hero message reaches both panels", 2,
                        [] { Events().CallEvent(Opcodes::RESPONSE_ROLE_HERO_INFO, {}); });
    Yardstick::TellTime("one-key fill of 10,000 EXP items", 2,
                        [&] { growth->shengJiPanel->OnClick(growth->shengJiPanel->btnFangRu); });
}
