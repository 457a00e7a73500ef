/*
 * Times the opening and the redraw of four event panels, and then 88 lucky box rewards, each with
 * the frame that finishes it. It keeps its own minimums over ten rounds instead of calling
 * Yardstick::Best, because one round yields several figures.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/events/bonus/LuckyBoxGetRewardPanel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

#include <chrono>

namespace {
constexpr int Rounds = 10;

/// The job with the frame that finishes it, in milliseconds.
double Millis(const std::function<void()>& job) {
    const auto start = std::chrono::steady_clock::now();
    job();
    Engine::RunFrames(1);
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

void CloseAll() {
    Panels().ClearMainUpPanel(0);
    Engine::RunFrames(5);
}

void TellPanel(const std::string& name, PANEL_ID panel, int message) {
    // Larger than a real time, so the first round replaces both.
    double opening = 1e9, redraw = 1e9;
    for (int round = 0; round < Rounds; ++round) {
        CloseAll();
        opening = std::min(opening, Millis([&] { Panels().Create(panel); }));
        // Unmeasured, so that work left over from the opening does not count as redraw.
        Engine::RunFrames(5);
        redraw = std::min(redraw, Millis([&] { Events().CallEvent(message, {}); }));
    }
    Yardstick::Tell(name + " opens", opening, "ms", 8);
    Yardstick::Tell(name + " redraws", redraw, "ms", 2);
}

void TellBoxes() {
    constexpr int Boxes = 88;
    // One minimum for each place in the row, not for each round: best[0] is the fastest first box
    // of ten rounds and best[87] the fastest 88th. The slowest box is the largest of these
    // minimums, so one stray round cannot raise it.
    std::vector<double> best(Boxes, 1e9);
    for (int round = 0; round < Rounds; ++round) {
        CloseAll();
        auto results = Panels().Open<LuckyBoxGetRewardPanel>();
        results->Init(Boxes);
        for (double& time : best) {
            // These frames pass between two boxes and are not timed.
            Engine::RunFrames(18);
            time = std::min(time, Millis([&] { results->AddReward("3|0|50"); }));
        }
    }
    Yardstick::Tell("the first lucky box", best.front(), "ms", 2);
    Yardstick::Tell("the 88th lucky box", best.back(), "ms", 2);
    Yardstick::Tell("the slowest lucky box", std::ranges::max(best), "ms", 2);
}
}

void BenchTimedEvents() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");

    TellPanel("the 15-day event", PANEL_ID::Active15Panel, Opcodes::RESPONSE_ACTIVE15);
    TellPanel("the 30-day event", PANEL_ID::Active30Panel, Opcodes::RESPONSE_ACTIVE30);
    TellPanel("the word event's task page", PANEL_ID::JiZiTaskPanel, Opcodes::RESPONSE_JIZI);
    TellPanel("the quiz", PANEL_ID::DaTiPanel, Opcodes::RESPONSE_DATI);
    TellBoxes();
}
