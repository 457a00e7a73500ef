/*
 * Times the bag and the ten pull of recruiting on a crowded account. The bag is opened, refreshed
 * and closed first. Recruiting then makes one paid pull and five repeats as a warm-up, counts the
 * live objects, makes fifty more pulls and counts again. The replay of the reply comes last,
 * because it takes its messages from the pulls made before it.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/bag/package/PackagePanel.h"
#include "client/bag/recruit/ZhaoMuPanel.h"
#include "client/bag/recruit/ZhaoMuRewardTenPanel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

namespace {
constexpr int EquipmentTab = 12;
constexpr int FramesOfShow = 720;  // the summoning, the cards, and their effects dying down

void MeasureBag() {
    auto open = [] {
        Ref<PackagePanel> bag = Panels().Open<PackagePanel>();
        // The tab is switched and a frame is run inside the timed part, so the figure covers
        // filling and drawing the equipment list as well as creating the panel.
        bag->radioChangeHandler0(EquipmentTab);
        Engine::RunFrames(1);
        return bag;
    };
    auto close = [] {
        Panels().Destroy(PANEL_ID::PackagePanel);
        Engine::RunFrames(60);
    };
    Yardstick::TellTime("the bag opens on 1,000 pieces", 16, open, close);
    Ref<PackagePanel> bag = open();
    auto refresh = [&] {
        bag->UpdatePackage({});
        Engine::RunFrames(1);
    };
    Yardstick::TellTime("the bag refreshes", 3, refresh);
    close();
}

/// Pulls ten by "again", and tells the microseconds of each frame of the show. It begins once the sandbox has answered.
std::vector<double> PullAgain() {
    Ref<ZhaoMuRewardTenPanel> cards = Panels().Open<ZhaoMuRewardTenPanel>();
    cards->BtnClick(cards->btnAgain);
    Engine::RunFrames(2);
    std::vector<double> frames(FramesOfShow);
    // Each frame is timed by a single run, because the show moves on and no frame of it can be
    // repeated.
    for (double& frame : frames) frame = Yardstick::Best(1, [] { Engine::RunFrames(1); });
    return frames;
}

/// The last pull's reply once more, so that the sandbox's own work is not counted.
void MeasureReply(HeadlessGame& game) {
    // The map is a copy taken once, so the same four messages are replayed in each sample. A pull
    // must have been answered before, as at() throws for an id that is absent.
    const std::map<int, std::string> messages = game.LatestMessages();
    auto reply = [&] {
        for (int id : {1025, 1001, 1035, 1004}) Data().AddServerData(messages.at(id));
        Engine::RunFrames(1);
    };
    // Lets the whole show play out before the panel goes, so that a sample does not start amid the
    // effects of the one before.
    auto rest = [] {
        Engine::RunFrames(FramesOfShow);
        Panels().Destroy(PANEL_ID::ZhaoMuRewardTenPanel);
        Engine::RunFrames(60);
    };
    Yardstick::TellTime("the frame of a ten pull's reply", 8, reply, rest);
}

/// What lives once the drawn heroes are sent away again.
double ObjectsWithoutDrawnHeroes(HeadlessGame& game, int heroes) {
    // Removes the last hero of the list until the given number is left; if there are no more than
    // that, the loop does nothing.
    game.RunInSandbox("while #heroes.all() > " + std::to_string(heroes) +
                      " do heroes.remove(heroes.all()[#heroes.all()].index) end");
    // The long wait comes before the caches are emptied and the objects counted, so that what is
    // still winding down is not taken for a leftover.
    Engine::RunFrames(600);
    game.ForgetRequests();
    Bench::EmptyAssetCaches();
    return static_cast<double>(Object::LiveCount());
}

void MeasureRecruiting(HeadlessGame& game) {
    // Noted before the first pull. Both later counts go back to this number of heroes, so their
    // difference holds none of the drawn ones.
    const int heroes = Data().heroModel->cells->Count();
    Ref<ZhaoMuPanel> recruit = Panels().Open<ZhaoMuPanel>();
    Engine::RunFrames(2);
    recruit->BtnClick(recruit->btnTenRmb);
    Engine::RunFrames(FramesOfShow);
    // Every hero of the pool comes once, which loads the portraits.
    game.RunInSandbox(R"(for _, odds in ipairs(rows("Boxshow")) do fix_draws(odds.hero) end)");
    for (int pull = 0; pull < 5; ++pull) PullAgain();
    const double before = ObjectsWithoutDrawnHeroes(game, heroes);

    // Each entry is the worst of the 720 frames of one pull. After sorting, index 50 / 2 = 25 is
    // the upper of the two middle values, and dividing by 1000 turns microseconds into
    // milliseconds.
    std::vector<double> slowest(50);
    for (double& frame : slowest) frame = std::ranges::max(PullAgain());
    std::ranges::sort(slowest);
    Yardstick::Tell("the slowest frame of a ten pull's show, median of 50", slowest[slowest.size() / 2] / 1000, "ms",
                    8);
    Yardstick::Tell("objects that 50 ten pulls leave beside their heroes",
                    ObjectsWithoutDrawnHeroes(game, heroes) - before, "", 0);
    MeasureReply(game);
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
