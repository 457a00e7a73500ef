/*
 * Times the expedition's screens: the figure hall, the feeding list and the advance across the
 * map. The sandbox first gives 1,000 of each item that the figures' table names, so the feeding
 * list is full. The hall and the feeding panel are cleared away before the map opens, so its
 * frames are measured without them.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/expedition/figures/LaXiangPerfectPanel.h"
#include "client/expedition/map/YuanZhengPanel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

namespace {
// The two frames let a panel finish appearing before it is measured. Without an id, the panel's
// type alone selects it.
template <class P, class... Id>
Ref<P> Open(Id... id) {
    Ref<P> panel = Panels().Open<P>(id...);
    Engine::RunFrames(2);
    return panel;
}
}

void BenchExpedition() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    game.RunInSandbox(
        R"(become("wandering") for _, kind in ipairs(rows("LaXiang")) do give(reward(REWARD.item, 1000, kind.item)) end)");
    Engine::RunFrames(300);

    Open<BasePanel>(PANEL_ID::LaXiangGuanPanel);
    Yardstick::TellFrame("the figure hall redraws", 2, [] { Events().CallEvent(Opcodes::RESPONSE_LAXIANG, {}); });
    Ref<LaXiangPerfectPanel> feeding = Open<LaXiangPerfectPanel>();
    Yardstick::TellFrame("feeding list of 22 stacks of 1,000, one-key pick", 16, [&] { feeding->YiJianXuanQu(); });
    Panels().ClearMainUpPanel(0);

    Ref<YuanZhengPanel> map = Open<YuanZhengPanel>();
    game.RunInSandbox("state(1106).a = 2");
    map->UpdateEventBar({});
    // Nothing is called here; the running advance is the work.
    Yardstick::TellFrame("a frame of the expedition's advance", 1, [] {});
}
