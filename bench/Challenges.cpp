#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/battle/BattlePanel.h"
#include "client/battle/BattlePanel2.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"
#include "sandbox/Sandbox.h"

namespace {
constexpr int BossAnswers[] = {Opcodes::RESPONSE_BOSS_DATA, Opcodes::RESPONSE_BOSS_HUODONG_DATA,
                               Opcodes::RESPONSE_BOSS_HUODONG_DATA2};

void CloseAll() {
    Panels().ClearMainUpPanel(0);
    Engine::RunFrames(5);
}

void TellFrame(const std::string& name) {
    Yardstick::Tell(name, Yardstick::Best(3, [] { Engine::RunFrames(60); }) / 60 / 1000, "ms", 4);
}

/// The sandbox runs in this process: it is silent while a panel opens, and the bosses are filled from the login's
/// state.
void MeasurePanels(HeadlessGame& game) {
    const std::pair<const char*, PANEL_ID> panels[] = {{"the daily dungeons", PANEL_ID::EverydayFuBenPanel},
                                                       {"the special dungeons", PANEL_ID::SpecialFuBenPanel},
                                                       {"the tower", PANEL_ID::WuJinPanel},
                                                       {"the world boss", PANEL_ID::BossBattlePanel},
                                                       {"the event boss", PANEL_ID::BossHuoDongPanel},
                                                       {"the two-faced boss", PANEL_ID::ShuangMianBossPanel},
                                                       {"the exploration", PANEL_ID::TanSuoPanel},
                                                       {"the simulated battle", PANEL_ID::MoNiZhanPanel}};
    for (const auto& panel : panels) {
        auto open = [&panel] {
            Panels().Create(panel.second);
            for (int answer : BossAnswers) Events().CallEvent(answer, {});
            Engine::RunFrames(1);
        };
        game.servers->game->silent = true;
        Yardstick::Tell(std::string("opening ") + panel.first, Yardstick::Best(5, open, CloseAll) / 1000, "ms", 16);
        game.servers->game->silent = false;
        Engine::RunFrames(30);
        TellFrame(std::string("a frame of ") + panel.first);
    }
}

/// Skips the next fight of a run and waits until its result has closed.
void SkipTowerFight() {
    int left = Data().uiData->wujinTiaoZhan10;
    Engine::RunFrames(10);
    Panels().GetPanelById(PANEL_ID::BattlePanel2)->Get<BattlePanel2>()->battlePanel->TiaoGuo();
    for (int frame = 0; frame < 3000 && Data().uiData->wujinTiaoZhan10 == left; ++frame) Engine::RunFrames(1);
}

/// Lets a run climb so many floors, and tells what lives when all has come to rest on the tower.
double ObjectsAfterRun(HeadlessGame& game, int fights) {
    Data().uiData->wujinTiaoZhan10 = fights;
    Events().CallEvent(GameEventTypeDefine::WuJinLianXu, true);
    for (int fight = 0; fight < fights; ++fight) SkipTowerFight();
    Engine::RunFrames(600);
    game.ForgetRequests();  // the sandbox keeps them
    Bench::EmptyAssetCaches();
    return static_cast<double>(Object::LiveCount());
}
}

void BenchChallenges() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded+exploring", {});
    game.Enter("crowded+exploring");
    MeasurePanels(game);

    game.RunInSandbox("send(battle.sample(BATTLE.simulated))");
    TellFrame("a frame of a simulated battle's replay");

    // Lost fights stay on one floor, so that no further figures are loaded.
    CloseAll();
    game.RunInSandbox(R"(battle.force("lose") state(1080).level = 20)");
    Panels().Create(PANEL_ID::WuJinPanel);
    ObjectsAfterRun(game, 20);  // loads what the fights need, and opens as many voices as their sounds take
    double afterFirst = ObjectsAfterRun(game, 1);
    Yardstick::Tell("objects that 29 more tower fights leave, caches aside", ObjectsAfterRun(game, 29) - afterFirst, "",
                    0);
}
