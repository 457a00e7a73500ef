#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

/// With the mode that offers nearly all heroes; from the opening call to the end of the frame that fills the grid.
void BenchHeroPicker() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    Data().uiData->nowSelectNormalHeroPanel = PANEL_ID::TanSuoPanel;
    auto open = [] {
        Panels().Create(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
        Engine::RunFrames(1);
    };
    auto close = [] {
        Panels().Destroy(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
        Engine::RunFrames(2);
    };
    std::string name = "hero picker opens with " + std::to_string(Data().heroModel->cells->Count()) + " heroes";
    Yardstick::Tell(name + ", the first time", Yardstick::Best(1, open, close) / 1000, "ms", 16);
    Yardstick::TellTime(name + ", again", 16, open, close);
}
