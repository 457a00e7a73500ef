#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/collection/codex/HeroTuJianPanel.h"
#include "client/collection/talents/TianFuPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "engine/draw/Snapshot.h"
#include "harness/HeadlessGame.h"

namespace {
constexpr int CodexHeroes = 200;

/// Copies of the sample heroes under ids that nobody owns, which is the longest search for each icon.
void FillCodex() {
    RefList<StaticHeroVo> table = Tables().staticHeroPool->GetAllHero(), listed = NewList();
    for (const Ref<StaticHeroVo>& hero : *table)
        if (hero->tjg > 0) listed->Add(hero);
    for (int i = listed->Count(); i < CodexHeroes; ++i) {
        Ref<StaticHeroVo> copy = New<StaticHeroVo>(*listed->At(i % listed->Count()));
        copy->templeteId = 89000000 + i;
        table->Add(copy);
    }
}
}

/// With 500 heroes, each to the end of the frame that shows it.
void BenchCollection() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    FillCodex();
    Engine::RunFrames(300);

    Ref<HeroTuJianPanel> codex;
    auto close = [] {
        Panels().Destroy(PANEL_ID::HERO_TUJIAN_Panel);
        Engine::RunFrames(2);
    };
    auto open = [&] {
        codex = Panels().Open<HeroTuJianPanel>();
        Engine::RunFrames(1);
    };
    Yardstick::TellTime("codex opens with 200 heroes", 16, open, close);

    codex->radioChangeHandler(HeroTuJianPanel::HallTab);
    Engine::RunFrames(2);
    Yardstick::TellTime("halls redraw on a hall message", 2, [] {
        Events().CallEvent(Opcodes::RESPONSE_HERO_TUJIAN, Value());
        Engine::RunFrames(1);
    });
    close();

    Panels().Create(PANEL_ID::TianFuPanel);
    Engine::RunFrames(2);
    Yardstick::TellTime("talents redraw on fifty messages", 16, [] {
        for (int i = 0; i < 50; ++i) Events().CallEvent(Opcodes::RESPONSE_TIANFU, Value());
        Engine::RunFrames(1);
    });

    // A page that curls away is a picture of the last frame, which only a window has.
    setenv("SDL_VIDEODRIVER", "dummy", 1);  // one that nobody sees
    Screen::OpenWindow(Screen::DesignWidth, Screen::DesignHeight, "bench");
    unsetenv("SDL_VIDEODRIVER");
    Engine::RunFrames(2);
    Yardstick::TellTime("picture of a page that curls away", 16, [] {
        TakeSnapshot({0, 0, Screen::DesignWidth, Screen::DesignHeight});
    });
}
