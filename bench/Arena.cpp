/*
 * Times two arena screens in one headless game: the overview of matches and the blood war's
 * formation. BenchArena brings up the engine, launches and enters a prepared state, and then runs
 * both measurements one after the other on that same game. The overview is driven by posting its
 * response event without a payload, the formation by calling the panel directly and then by moving
 * a simulated pointer.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/arena/bloodwar/XueZhanBuZhenPanel.h"
#include "client/arena/formation/XueZhanBuZhenCell.h"
#include "client/arena/knockout/XueZhanZongLanPanel.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Input.h"
#include "harness/HeadlessGame.h"

namespace {
void BenchOverview() {
    auto redraw = [] { Events().CallEvent(Opcodes::RESPONSE_XUEZHAN_BIWU, {}); };
    auto open = [&redraw] {
        Panels().Open<XueZhanZongLanPanel>()->nowXueZhanModel = Data().xueZhanModel;
        redraw();
    };
    auto close = [] {
        Panels().Destroy(PANEL_ID::XueZhanZongLanPanel);
        Engine::RunFrames(2);
    };
    Yardstick::TellFrame("the overview of 31 matches opens", 16, open, close);
    Yardstick::TellFrame("the overview redraws", 4, redraw);
    // The redraws need the panel open, so it is taken down only here, before the formation is
    // measured.
    close();
}

void BenchFormation() {
    Ref<XueZhanBuZhenPanel> panel = Panels().Open<XueZhanBuZhenPanel>();
    Engine::RunFrames(10);
    Ref<XueZhanBuZhenCellIcon> slot = panel->herosShouFa->At(0);
    Yardstick::TellFrame("a change of the blood war's formation", 4, [&] {
        // The first slot is sent to the home position of the third.
        slot->targetPoint = panel->herosShouFa->At(2)->initPos;
        panel->BuZhenMove(slot);
    });

    Vector2 finger = slot->GetNode()->WorldPosition().Flat();
    Input::MovePointer(Screen::ToPixel(finger));
    Input::PressPointer();
    Engine::RunFrames(1);
    // The finger is held by reference and sinks 20 units further with each call, so no two timed
    // frames see the pointer at the same place.
    auto move = [&finger] {
        finger.y -= 20;
        Input::MovePointer(Screen::ToPixel(finger));
    };
    // One move and one frame go untimed, so that the start of the drag is not part of the figure.
    move();
    Engine::RunFrames(1);
    Yardstick::TellFrame("a frame of dragging a slot", 1, move);
    Input::ReleasePointer();
}
}

void BenchArena() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded+blood-war-monday", {});
    game.Enter("crowded+blood-war-monday");
    BenchOverview();
    BenchFormation();
}
