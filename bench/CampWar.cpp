/*
 * Times the camp war's battlefield with comments on it, the opening of a long fight log, and what
 * an hour of comments leaves in memory. BenchCampWar opens the battlefield once and keeps it open
 * for all three parts. The parts share the client's models: the log and the comments are added
 * straight to their lists, and events make the client act on them.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/campwar/comments/ZhenYingZhanDanMuView.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

namespace {
// Counted at 60 frames a second: an hour is 216,000 frames and a wave of five minutes 18,000, so
// the hour holds 12 waves.
constexpr int FramesPerHour = 60 * 60 * 60, FramesPerWave = 5 * 60 * 60;
constexpr int FramesToLeave = 1200;  // the longest comment has crossed the screen by then

void BenchFrames() {
    for (int i = 0; i < 30; ++i) Events().CallEvent(GameEventTypeDefine::ShowDanMu, Tr("dishipi0481", "Juniper", 5));
    Engine::RunFrames(2);
    // The action is empty because the frame itself is what is measured.
    Yardstick::TellFrame("a frame of the battlefield with 30 comments", 1, [] {});
    // The comments must be gone before the redraw is timed, or their movement would be counted
    // with it.
    Engine::RunFrames(FramesToLeave);
    Yardstick::TellFrame("the battlefield redraws", 2, [] { Events().CallEvent(Opcodes::RESPONSE_ZHENYINGZHAN, {}); });
}

void BenchLog() {
    for (int i = 0; i < 1000; ++i) {
        Ref<ZhenYingLogVo> fight = New<ZhenYingLogVo>();
        fight->attackRoleName = "Attacker " + std::to_string(i);
        fight->defenceRoleName = "Defender " + std::to_string(i);
        Data().zhenYingModel->logList->Add(fight);
    }
    auto close = [] {
        Panels().Destroy(PANEL_ID::ZhenYingZhanHuiZhanLogPanel);
        Engine::RunFrames(2);
    };
    Yardstick::TellFrame(
        "a log of 1,000 fights opens", 8, [] { Panels().Create(PANEL_ID::ZhenYingZhanHuiZhanLogPanel); }, close);
    // The last timed opening leaves the log on the screen, where it would take part in the hour
    // that follows.
    close();
}

/// Every wave of fights brings comments for nearly all of its five minutes.
void BenchHour(HeadlessGame& game) {
    for (int i = 0; i < 270; ++i) {
        Ref<ZhenYingDanMuVo> comment = New<ZhenYingDanMuVo>();
        comment->defenceRoleName = "Juniper";
        comment->liansheng = 3;
        Data().zhenYingModel->danmuList->Add(comment);
    }
    // Counts only after the comments have left and the recorded requests are dropped, so that
    // neither passes for a leak. Both counts go through here and are therefore comparable.
    auto liveObjects = [&game] {
        Engine::RunFrames(FramesToLeave);
        game.ForgetRequests();
        return Object::LiveCount();
    };
    auto wave = [] {
        Events().CallEvent(Opcodes::RESPONSE_ZHENYINGZHEN_DANMU, {});
        Engine::RunFrames(FramesPerWave);
    };
    wave();  // the first five minutes make a few objects that are made only once
    int64_t before = liveObjects();
    for (int frame = 0; frame < FramesPerHour; frame += FramesPerWave) wave();
    Yardstick::Tell("left behind by an hour of comments", static_cast<double>(liveObjects() - before), "objects", 0);
}
}

void BenchCampWar() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded+campwar-roads", {});
    game.Enter("crowded+campwar-roads");
    Panels().Create(PANEL_ID::ZhenYingZhanHuiZhanPanel);
    Engine::RunFrames(10);
    BenchFrames();
    BenchLog();
    BenchHour(game);
}
