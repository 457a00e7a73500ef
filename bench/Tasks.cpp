/*
 * Times how long the achievement and daily task panels take to open and to redraw, each with the
 * frame that finishes the job. The order of the figures matters: CloseAll runs before each opening
 * but not after it, so the last opening leaves its panel on screen, and the redraw figure that
 * follows measures that panel.
 */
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
// Given to TellFrame as the prepare step, so these 60 frames stay out of the figure.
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
    Yardstick::TellFrame("achievements open and unfold", 16, unfold, CloseAll);
    Yardstick::TellFrame("achievements redraw on their message", 1,
                         [] { Events().CallEvent(Opcodes::RESPONSE_CHENGJIU, Value()); });

    Yardstick::TellFrame(
        "daily tasks open", 16, [] { Panels().Create(PANEL_ID::EveryDayTaskPanel); }, CloseAll);
    Yardstick::TellFrame("daily tasks redraw on their message", 1,
                         [] { Events().CallEvent(Opcodes::RESPONSE_EVERYDAYTASK, Value()); });
}
