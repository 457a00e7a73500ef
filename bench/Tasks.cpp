#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/config/StaticAchievementPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

namespace {
/// To the end of the frame that shows it.
void Tell(const std::string& name, double reach, const std::function<void()>& job,
          const std::function<void()>& prepare = {}) {
    auto shown = [&] {
        job();
        Engine::RunFrames(1);
    };
    Yardstick::Tell(name, Yardstick::Best(10, shown, prepare) / 1000, "ms", reach);
}

void CloseAll() {
    Panels().ClearMainUpPanel(0);
    Engine::RunFrames(60);
}
}

void BenchTasks() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    Engine::RunFrames(300);

    auto unfold = [] {
        Panels().Create(PANEL_ID::AchievementPanel);
        Engine::RunFrames(1);
        Events().CallEvent(GameEventTypeDefine::UpdateAchievement, Tables().staticAchievementPool->datapool->First());
    };
    Tell("achievements open and unfold", 16, unfold, CloseAll);
    Tell("achievements redraw on their message", 1, [] { Events().CallEvent(Opcodes::RESPONSE_CHENGJIU, Value()); });

    Tell(
        "daily tasks open", 16, [] { Panels().Create(PANEL_ID::EveryDayTaskPanel); }, CloseAll);
    Tell("daily tasks redraw on their message", 1, [] { Events().CallEvent(Opcodes::RESPONSE_EVERYDAYTASK, Value()); });
}
