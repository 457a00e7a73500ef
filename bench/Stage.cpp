/*
 * Times the stage map while heroes walk and when a fight begins, then looks for growth over an
 * hour of idle play. For the growth it weighs live objects and heap twice, at the same point of
 * the walking cycle, since figures come and go with it. The hour is simulated by running frames,
 * not by waiting.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/stage/GameLevelPanel.h"
#include "client/stage/map/GameLevelMap.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

namespace {
constexpr int TownPage = 1, StagePage = 2;

// Counts sixty frames to the second: 5 minutes are 18,000 frames.
void Play(int minutes, int page) {
    Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, page);
    Engine::RunFrames(minutes * 60 * 60);
}

/// Objects and heap at the same moment of the cycle: the heroes have just set out.
std::pair<double, double> Weigh(HeadlessGame& game) {
    Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, StagePage);
    Ref<GameLevelMap> map = GameLevelPanel::instance->map;
    // Waits first for a halt and then for the next start, so a walk already under way doesn't
    // count. Each wait may take 36,000 frames, ten minutes of play, before it gives up.
    for (bool walking : {false, true})
        for (int frames = 0; map->mv != walking; ++frames) {
            if (frames > 36000) throw std::runtime_error("the stage map stands still");
            Engine::RunFrames(1);
        }
    // Takes out the requests gathered so far, which would otherwise weigh more the longer the game
    // ran.
    game.TakeRequests();
    Engine::RunFrames(120);
    return {static_cast<double>(Object::LiveCount()), Bench::HeapBytes()};
}
}

void BenchStage() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    Ref<GameLevelMap> map = GameLevelPanel::instance->map;

    constexpr int Frames = 100;
    map->speed = 200;
    // Draws enemies again until at least six stand there, and gives up after a hundred draws.
    for (int draws = 0; draws < 100 && map->pos2cells->Count() < 6; ++draws) map->UpdateEnemy();
    auto setOut = [&] { map->group2->Position({1000, 0, 0}); };
    auto walk = [] { Engine::RunFrames(Frames); };
    Yardstick::Tell("a walking frame", Yardstick::Best(5, walk, setOut) / Frames / 1000, "ms", 1.5);
    Yardstick::Tell("figures in it", map->pos1cells->Count() + map->pos2cells->Count(), "", 12);

    // From the log's text to the end of the frame that lays the fight out.
    std::string log = game.RunInSandbox(
        "return battle.message(BATTLE.stage, battle.fight(battle.player(), "
        "battle.enemies(row('GameLevel', 1650))), {param = 1650, operate = 1})");
    auto fight = [&] {
        Data().AddServerData(log);
        Engine::RunFrames(1);
        // Without this check, a log that starts no fight would pass as a very fast one.
        if (!GameLevelPanel::instance->battlePanel) throw std::runtime_error("the fight did not begin");
    };
    auto endFight = [] {
        Events().CallEvent(GameEventTypeDefine::ShowNextLevelTitle, Value());
        Events().CallEvent(GameEventTypeDefine::GameLevelMap_Start, 1);
        Engine::RunFrames(2);
    };
    Yardstick::TellTime("from walk to fight", 8, fight, endFight);

    Play(5, StagePage);
    auto [objects, bytes] = Weigh(game);
    // With the 5 minutes before the first weighing, 30 in the town and 25 on the stage make up the
    // hour.
    Play(30, TownPage);
    Play(25, StagePage);
    auto [objectsLater, bytesLater] = Weigh(game);
    Yardstick::Tell("objects after an idle hour, of those after five minutes", objectsLater / objects, "x", 1.02);
    Yardstick::Tell("memory, likewise", bytesLater / bytes, "x", 1.05);
}
