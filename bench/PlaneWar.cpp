/*
 * Times the plane war in one running game: first its challenge panel, opened, switched and left
 * idle, then the model taking in the logs of three battles. The logs come from the sandbox's own
 * battle code, so they have the form and size of real ones.
 */
#include "client/planewar/PlaneWar.h"

#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/planewar/challenge/WeiMianZhanTiaoZhanPanel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

namespace {
void BenchChallenge() {
    Ref<WeiMianZhanTiaoZhanPanel> panel;
    auto open = [&panel] {
        panel = Panels().Open<WeiMianZhanTiaoZhanPanel>();
        panel->Create(PlaneWar::Own()->roles->First());
    };
    auto close = [] {
        Panels().Destroy(PANEL_ID::WeiMianZhanTiaoZhanPanel);
        Engine::RunFrames(4);
    };
    Yardstick::TellFrame("the plane war's challenge opens", 16, open, close);
    // Goes on from pairing 1 and back from any other, so that repeated runs keep changing it
    // instead of stopping at one end.
    Yardstick::TellFrame("its pairing changes", 16,
                         [&] { panel->BtnClick(panel->zhenRongIndex == 1 ? panel->btnNext : panel->btnBefore); });
    Yardstick::TellFrame("a frame of its twelve figures", 2, [] {});
    close();
}

/// Equal teams fight longest.
void BenchLogs(HeadlessGame& game) {
    std::string text = game.RunInSandbox(R"(
        local function sides(rank) return filled(3, function(team) return cast.side(cast.all()[rank], team) end) end
        return set(battle.series(BATTLE.plane_war, sides(1), sides(2)), {pd = 1131, i = 0}))");
    // Parsing the text is part of the job, so each run hands the model a freshly read log.
    Yardstick::TellFrame("three battle logs are taken in, " + std::to_string(text.size() / 1024) + " KB", 16,
                         [&text] { PlaneWar::Model()->UpdateBattle(Json::Parse(text)); });
}
}

void BenchPlaneWar() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded+planewar-selection", {});
    game.Enter("crowded+planewar-selection");
    BenchChallenge();
    BenchLogs(game);
}
