/*
 * Times the shop in a crowded game, from opening to closing and then its redraw alone. A redraw is
 * the shop's server event with an empty value, followed by one frame.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/ShopPanel.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

void BenchShop() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");

    auto redraw = [] {
        Events().CallEvent(Opcodes::RESPONSE_SHOP, {});
        Engine::RunFrames(1);
    };
    auto open = [&] {
        Panels().Open<ShopPanel>()->ChangeRadio(ShopPanel::P_WUJINBI);
        Engine::RunFrames(1);
        redraw();
    };
    auto openAndClose = [&] {
        open();
        Panels().Destroy(PANEL_ID::ShopPanel);
        Engine::RunFrames(1);
    };
    Yardstick::TellTime("the shop opens with its goods, and closes", 8, openAndClose);
    // The timed runs each destroyed the panel, so it has to be opened again for the redraw.
    open();
    Yardstick::TellTime("the shop redraws", 2, redraw);
}
