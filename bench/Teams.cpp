/*
 * Times three jobs for a team member: the team map's opening and closing, its redraw together with
 * the task panel, and the planning of team tasks. The first job destroys what it creates, so it
 * needs no prepare step. The panels for the redraw are then opened once and stay open.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/team/dispatch/ZuDuiTaskTaskTempData.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

void BenchTeams() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded+team-member", {});
    game.Enter("crowded+team-member");

    // The figure covers both halves, each with a frame of its own.
    auto openAndClose = [] {
        Panels().Create(PANEL_ID::ZuDuiZhanPanel);
        Engine::RunFrames(1);
        Panels().Destroy(PANEL_ID::ZuDuiZhanPanel);
        Engine::RunFrames(1);
    };
    auto redraw = [] {
        Events().CallEvent(Opcodes::RESPONSE_GROUP_EVERYDAYTASK, {});
        Engine::RunFrames(1);
    };
    auto plan = [] { ZuDuiTaskTaskTempData::instance->ToolCreateAllWaitHero(); };
    Yardstick::TellTime("the team map opens, and closes", 16, openAndClose);
    Panels().Create(PANEL_ID::ZuDuiZhanPanel);
    Panels().Create(PANEL_ID::ZuDuiTaskPanel);
    Engine::RunFrames(2);
    Yardstick::TellTime("the team map and its tasks redraw", 4, redraw);
    Yardstick::TellTime("ten team tasks are planned", 2, plan);
}
