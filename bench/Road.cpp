#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/config/StaticDataPool.h"
#include "client/core/GameMain.h"
#include "client/core/constants/SceneName.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "engine/assets/Scenes.h"
#include "engine/draw/SoftwareCanvas.h"
#include "engine/storage/Settings.h"
#include "harness/ScriptDriver.h"
#include "sandbox/Sandbox.h"

#include <thread>

namespace {
constexpr double FrameSeconds = 1.0 / 60;

/// Sixty frames a second, as a player has them, until the condition holds. Answers the seconds that it took.
double Until(const std::function<bool()>& condition) {
    using Steady = std::chrono::steady_clock;
    Steady::time_point start = Steady::now(), next = start;
    while (!condition()) {
        if (next - start > std::chrono::seconds(60)) throw std::runtime_error("the game is stuck");
        Engine::RunFrames(1);
        next = std::max(next + std::chrono::microseconds(16667), Steady::now());
        std::this_thread::sleep_until(next);
    }
    return std::chrono::duration<double>(Steady::now() - start).count();
}

/// Answers the seconds until the start screen knows its server.
double StartGame(const Sandbox& servers) {
    Settings::Set("cdnUrl", servers.Address() + "/update/");
    Settings::Set("testLoginServer", servers.Address() + "/login");
    Scenes::Load(SceneName::StartScene);
    return Until([] { return GameMain::instance && GameMain::instance->serverVo; });
}

void Waits(Bench& bench, const Sandbox& servers) {
    constexpr double SplashSeconds = 3;
    StartGame(servers);  // fetches what there is to update
    bench.Restart();
    Yardstick::Tell("from the splash to a usable start screen", StartGame(servers) - SplashSeconds, "s", 1);

    GameMain::instance->loginName = "ann";
    Data().staticServerListVo = GameMain::instance->serverVo;
    GameMain::instance->LinkServer();
    double login = Until([] { return ScriptDriver::Find("MainDownPanel") != nullptr; });
    // The loading screen takes a frame for each table, and one for each of the 60 points of its bar that are no tables.
    Ref<StaticDataPool> tables = StaticDataPool::instance;
    Ref<List<std::string>> files = NewList();
    New<StaticDataPool>()->CreateData(files, New<List<Ref<Object>>>());
    StaticDataPool::instance = tables;
    Yardstick::Tell("into the main scene, beyond the loading screen's frames",
                    login - (files->Count() + 60) * FrameSeconds, "s", 0.5);
}

/// The microseconds of a frame that the processor draws too.
double DrawnFrame() {
    SoftwareCanvas canvas(Screen::Width(), Screen::Height());
    return Yardstick::Best(60, [&] {
        Engine::RunFrames(1);
        canvas.Begin(Color::Black());
        ClipPanel::PaintAll(canvas);
    });
}

void MeasurePanels() {
    Ref<UIManager> ui = UIManager::instance;
    auto closeAll = [&] {
        ui->ClearMainUpPanel(0);
        Engine::RunFrames(1);
    };
    auto open = [&](PANEL_ID id) {
        ui->Create(id);
        Engine::RunFrames(1);
    };
    closeAll();
    Yardstick::Tell("the settings open for the first time",
                    Yardstick::Best(1, [&] { open(PANEL_ID::SetPanel); }) / 1000, "ms", 16);
    Yardstick::Tell("the settings open again",
                    Yardstick::Best(
                        20, [&] { open(PANEL_ID::SetPanel); }, closeAll) /
                        1000,
                    "ms", 2);
    Yardstick::Tell("an idle frame with them open", Yardstick::Best(200, [] { Engine::RunFrames(1); }) / 1000, "ms", 1);
    Yardstick::Tell("the same, drawn without a graphics card", DrawnFrame() / 1000, "ms", 16);
    closeAll();
    Yardstick::Tell("a frame of the road, drawn without a graphics card", DrawnFrame() / 1000, "ms", 16);
}

/// Both ends of the link are in this process, so the client's share is less.
void IdleLink() {
    auto frame = [] { Engine::RunFrames(1); };
    double linked = Yardstick::Best(500, frame);
    GameMain::instance->DestroyNet();
    Engine::RunFrames(10);
    Yardstick::Tell("what an idle link adds to a frame", linked - Yardstick::Best(500, frame), "us", 5);
}
}

/// A player who was here before comes back, with the servers on this machine.
void BenchRoad() {
    Bench bench(Bench::With::Engine);
    localStorage::setItem("LanguageList", "[0,1,2]");
    localStorage::setItem("nowLanguage", "1");
    Ref<Sandbox> servers =
        New<Sandbox>(Sandbox::Options{CONTENT_FOLDER, bench.storage + "/servers", Settings::Text("keySalt")});
    Waits(bench, *servers);
    MeasurePanels();
    IdleLink();
}
