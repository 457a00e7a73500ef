#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/bag/package/PackagePanel.h"
#include "client/bag/recruit/ZhaoMuPanel.h"
#include "client/bag/recruit/ZhaoMuRewardTenPanel.h"
#include "client/model/HeroModel.h"
#include "client/prelude.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

namespace {
constexpr int EquipmentTab = 12;
constexpr int FramesOfShow = 720;  // the summoning, the cards, and their effects dying down

void MeasureBag() {
    auto open = [] {
        Ref<PackagePanel> bag = Panels().Open<PackagePanel>(PANEL_ID::PackagePanel);
        bag->radioChangeHandler0(EquipmentTab);
        Engine::RunFrames(1);
        return bag;
    };
    auto close = [] {
        Panels().Destroy(PANEL_ID::PackagePanel);
        Engine::RunFrames(60);
    };
    Yardstick::Tell("the bag opens on 1,000 pieces", Yardstick::Best(20, open, close) / 1000, "ms", 16);
    Ref<PackagePanel> bag = open();
    auto refresh = [&] {
        bag->UpdatePackage({});
        Engine::RunFrames(1);
    };
    Yardstick::Tell("the bag refreshes", Yardstick::Best(20, refresh) / 1000, "ms", 3);
    close();
}

/// Pulls ten by "again" and watches the show. Tells its slowest frame in milliseconds. The sandbox answers within the
/// first two frames, so these count only in `withReply`.
struct Show {
    double slowest = 0;
    double withReply = 0;
};

Show PullAgain() {
    Ref<ZhaoMuRewardTenPanel> cards = Panels().Open<ZhaoMuRewardTenPanel>(PANEL_ID::ZhaoMuRewardTenPanel);
    cards->BtnClick(cards->btnAgain);
    Show show;
    for (int frame = 0; frame < FramesOfShow; ++frame) {
        double& slowest = frame < 2 ? show.withReply : show.slowest;
        slowest = std::max(slowest, Yardstick::Best(1, [] { Engine::RunFrames(1); }) / 1000);
    }
    return show;
}

/// What lives once the drawn heroes are sent away again.
double ObjectsWithoutDrawnHeroes(HeadlessGame& game, int heroes) {
    game.RunInSandbox("while #heroes.all() > " + std::to_string(heroes) +
                      " do heroes.remove(heroes.all()[#heroes.all()].index) end");
    Engine::RunFrames(600);
    game.ForgetRequests();
    Engine::RunFrames(1);
    return static_cast<double>(Object::LiveCount());
}

void MeasureRecruiting(HeadlessGame& game) {
    const int heroes = Data().heroModel->cells->Count();
    Ref<ZhaoMuPanel> recruit = Panels().Open<ZhaoMuPanel>(PANEL_ID::ZhaoMuPanel);
    Engine::RunFrames(2);
    recruit->BtnClick(recruit->btnTenRmb);
    Engine::RunFrames(FramesOfShow);
    for (int pull = 0; pull < 10; ++pull) PullAgain();  // loads the portraits
    const double before = ObjectsWithoutDrawnHeroes(game, heroes);

    std::vector<double> slowest, withReply;
    for (int pull = 0; pull < 50; ++pull) {
        Show show = PullAgain();
        slowest.push_back(show.slowest);
        withReply.push_back(show.withReply);
    }
    auto median = [](std::vector<double>& times) {
        std::ranges::sort(times);
        return times[times.size() / 2];
    };
    Yardstick::Tell("the slowest frame of a ten pull's show, median of 50", median(slowest), "ms", 8);
    Yardstick::Tell("the frame of its reply, with the sandbox's own work", median(withReply), "ms", 8);
    Yardstick::Tell("objects that 50 ten pulls leave beside their heroes",
                    ObjectsWithoutDrawnHeroes(game, heroes) - before, "", 0);
}
}

void BenchBag() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    MeasureBag();
    MeasureRecruiting(game);
}
