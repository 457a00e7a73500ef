/*
 * Times the town and the daily hub as they open, and the town while it scrolls, all in one running
 * game. Opening is measured once for the first time and then repeatedly, since the first may have
 * to load what later ones find ready. The town opens by switching the main menu between two pages,
 * the hub by creating and destroying its panel.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/mainhub/MainPanel.h"
#include "client/mainhub/daily/RiChangPanel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "engine/ui/ScrollView.h"
#include "harness/HeadlessGame.h"

/// Each from the call to the end of the frame that lays the screen out.
void BenchMainScreen() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded+all-packs", {});
    game.Enter("crowded+all-packs");
    auto tell = [](const std::string& name, const std::function<void()>& job, const std::function<void()>& undo) {
        Yardstick::Tell(name + ", the first time", Yardstick::Best(1, job, undo) / 1000, "ms", 16);
        Yardstick::TellTime(name + ", again", 16, job, undo);
    };
    auto showPage = [](int page) {
        return [page] {
            Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, page);
            Engine::RunFrames(1);
        };
    };
    tell("the town opens", showPage(1), showPage(2));

    constexpr int Frames = 100;
    Ref<ScrollView> town = Panels().GetPanelById(PANEL_ID::MainPanel)->Get<MainPanel>()->drags->First();
    Engine::RunFrames(60);
    // Fifty frames move by -25 and fifty by 25, so a run goes 1250 out and the same way back, and
    // the next one starts from the same place.
    auto scroll = [&] {
        for (int frame = 0; frame < Frames; ++frame) {
            town->MoveBy({frame < Frames / 2 ? -25.0f : 25.0f, 0});
            Engine::RunFrames(1);
        }
    };
    Yardstick::Tell("a frame of scrolling the town", Yardstick::Best(3, scroll) / Frames / 1000, "ms", 1);

    auto open = [] {
        Panels().Open<RiChangPanel>();
        Engine::RunFrames(1);
    };
    auto close = [] {
        Panels().Destroy(PANEL_ID::RiChangPanel);
        Engine::RunFrames(2);
    };
    tell("the daily hub opens", open, close);
}
