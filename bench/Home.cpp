/*
 * Measures the home screens in two parts that share the helpers for a large yard and for
 * furniture. The first builds a stage from template text and tables made by hand, then times
 * opening, standing still, scrolling and dragging against an empty frame. The second enters a
 * whole game and times the house, the street and the yard through their panels and server events.
 * Both replace tables or model lists in place, so the data has to be set before the call or event
 * that draws it.
 */
#include "bench/Bench.h"
#include "bench/NoCanvas.h"
#include "bench/Yardstick.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanMapPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/home/JiaYuanPanel.h"
#include "client/home/decoration/JiaYuanMovableCell.h"
#include "client/home/decoration/JiaYuanZhuangBanStage.h"
#include "client/home/house/JiaYuanHeroWalkController.h"
#include "client/home/house/JiaYuanHousePanel.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JieQuModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/ui/ScrollView.h"
#include "harness/HeadlessGame.h"

namespace {
/// A yard of 40 by 40 cells.
void UseLargeMap() {
    // The new pool replaces the whole table, so a later Furnish finds its cells here. Cells run
    // row by row: number 41 becomes x 1, y 1, and the last, 1599, becomes x 39, y 39.
    Tables().staticJiaYuanMapPool = New<StaticJiaYuanMapPool>();
    for (int i = 0; i < 1600; ++i) {
        Ref<StaticJiaYuanMapVo> cell = New<StaticJiaYuanMapVo>();
        cell->x = i % 40;
        cell->y = i / 40;
        Tables().staticJiaYuanMapPool->datapool->Add(cell);
    }
}

/// A hundred pieces of all kinds that ship, on the first cells of the yard that have room for one.
void Furnish(const RefList<JiaJuVo>& pieces) {
    pieces->Clear();
    RefList<StaticJiaYuanMapVo> yard = Tables().staticJiaYuanMapPool->GetStaticDataVosByType(0);
    // A cell that isn't in the table and one whose kuojianLevel isn't 0 both count as no room.
    auto has = [&](int x, int y) {
        return static_cast<bool>(
            yard->Find([&](auto& cell) { return cell->x == x && cell->y == y && cell->kuojianLevel == 0; }));
    };
    // A piece needs its own cell, the one at x + 1, the one at y + 1 and the one diagonal to it,
    // so in a yard 40 wide x 39 is refused. Cells taken by earlier pieces are not ruled out, so
    // neighbours may overlap. The count is read before the piece is added: the first gets kind 1,
    // the eighteenth kind 18, the nineteenth kind 1 again. A small yard may yield fewer than a
    // hundred.
    for (const Ref<StaticJiaYuanMapVo>& cell : *yard->Copy())
        if (int x = cell->x, y = cell->y;
            pieces->Count() < 100 && has(x, y) && has(x + 1, y) && has(x, y + 1) && has(x + 1, y + 1))
            pieces->Add(New<JiaJuVo>(1 + pieces->Count() % 18, x, y, 0));
}

void CloseAll() {
    Panels().ClearMainUpPanel(0);
    Engine::RunFrames(60);
}

/// A home with all its tiles in sight costs next to nothing while nothing changes, also while it is moved.
void BenchGrid() {
    Bench bench(Bench::With::Client);
    Ref<StaticDataPool> tables = StaticDataPool::instance;
    UseLargeMap();
    Ref<StaticJiaYuanZhuangBanVo> table = New<StaticJiaYuanZhuangBanVo>();
    table->id = 1;
    table->layer = 1;
    table->width = table->height = 2;
    tables->staticJiaYuanZhuangBanPool = New<StaticJiaYuanZhuangBanPool>();
    tables->staticJiaYuanZhuangBanPool->datapool->Add(table);
    Ref<JiaYuanModel> home = New<JiaYuanModel>();
    // Pieces stand three cells apart and the only kind is two by two, so one cell stays free
    // between them. Piece 57 lands on x 21, y 15; the last on 27, 27, well inside the 40 by 40
    // yard.
    for (int i = 0; i < 100; ++i) home->useJiaJuList->Add(New<JiaJuVo>(1, i % 10 * 3, i / 10 * 3, 0));

    Ref<Node> scene = Template::Read(
                          "scene: ClipPanel ScrollView movement=Both\n"
                          "    home: JiaYuanZhuangBanStage blockWidth=68 blockHeigth=34 tan=2\n"
                          "        stage: ClipPanel depth=1\n"
                          "        tsJiaJu: ClipPanel depth=2\n",
                          "bench.ui")
                          ->Instantiate(nullptr);
    Ref<JiaYuanZhuangBanStage> stage = scene->GetFirstBelow<JiaYuanZhuangBanStage>();
    stage->mapObj = Template::Read(
        "tile: JiaYuanZhuangBanObj\n"
        "    objSel:\n"
        "        noSelect: Image size=64x31\n"
        "        select: Image size=64x31 active=no\n"
        "        text: Label fontSize=12\n",
        "tile.ui");
    // The tile template names no pictures, so one white pixel stands in for them on the original,
    // before Create first fills the stage.
    Ref<Picture> white = Picture::FromPixels(1, 1, "\xff\xff\xff\xff", "white");
    for (const Ref<Image>& image : *stage->mapObj->Original()->GetBelow<Image>()) image->SetPicture(white);
    NoCanvas canvas;
    // Painting belongs to the frame, because gathering the meshes is the processor's work even
    // when the canvas discards them.
    auto frame = [&] {
        Engine::RunFrames(1);
        ClipPanel::PaintAll(canvas);
    };
    // The hidden scene gives the cost of the engine and the painting alone. It is taken off the
    // still and the scrolling frame below, which are judged in microseconds; the results in
    // milliseconds keep it.
    scene->Active(false);
    double empty = Yardstick::Best(200, frame);
    scene->Active(true);
    double open = Yardstick::Best(
        5, [&] { stage->Create(home, 0); }, frame);
    Yardstick::Tell("a home of 1,600 tiles and 100 pieces opens", open / 1000, "ms", 16);
    Yardstick::Tell("its tiles appear",
                    Yardstick::Best(
                        5, [&] { stage->SetEnable(true), frame(); }, [&] { stage->SetEnable(false), frame(); }) /
                        1000,
                    "ms", 16);
    // One frame outside the measurement takes up what the last switching of the stage left to do,
    // so that the next figure is about frames without changes.
    frame();
    Yardstick::Tell("a frame in which nothing changes there, beyond an empty one", Yardstick::Best(200, frame) - empty,
                    "us", 5);
    Ref<ScrollView> view = scene->Get<ScrollView>();
    Yardstick::Tell("a frame in which the player moves it",
                    Yardstick::Best(200,
                                    [&] {
                                        view->MoveBy({3, -2}), frame();
                                    }) -
                        empty,
                    "us", 20);

    // The drag starts and ends outside the timing, so the figure holds only the moves and their
    // frames.
    Ref<JiaYuanMovableCell> piece = stage->cells->At(55);
    piece->OnDragStart();
    Yardstick::Tell("a frame in which he carries a piece",
                    Yardstick::Best(200,
                                    [&] {
                                        piece->OnDragMove({3, -2}), frame();
                                    }) /
                        1000,
                    "ms", 1);
    piece->OnDragRelease();
}

/// Each job counts with the frame that finishes it.
void BenchHomeScreens() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded+mansion", {});
    game.Enter("crowded+mansion");

    Ref<JiaYuanHousePanel> house = Panels().Open<JiaYuanHousePanel>();
    house->walkController->walkDelta = 0.3f;  // they never rest
    house->Create(0);
    Engine::RunFrames(120);
    // A run is 60 frames, so the result is divided by 60 for one frame and by 1000 for
    // milliseconds: 30,000 microseconds a run make 0.5 ms a frame.
    Yardstick::Tell("a frame of walking residents", Yardstick::Best(5, [] { Engine::RunFrames(60); }) / 60 / 1000, "ms",
                    1);
    CloseAll();

    Panels().Create(PANEL_ID::JiaYuanStreetPanel);
    Engine::RunFrames(60);
    // This is the model's own list, so what is added here is what the street draws. Missing homes
    // are filled up to six before each gets its place, 0 to 5, and its furniture.
    RefList<JieQuRoleVo> homes = Data().jieQuModel->roleVos;
    while (homes->Count() < 6) homes->Add(New<JieQuRoleVo>());
    for (int pos = 0; pos < 6; ++pos) {
        homes->At(pos)->pos = pos;
        Furnish(homes->At(pos)->useJiaJuList);
    }
    auto tell = [](int message) {
        return [message] {
            Events().CallEvent(message, {});
            Engine::RunFrames(1);
        };
    };
    Yardstick::TellTime("a street of six homes of 100 pieces", 16, tell(Opcodes::RESPONSE_JIEQU));

    // Comes after the street, whose homes were furnished by the game's own map. Furnish must
    // follow it to pick its cells from the large one.
    UseLargeMap();
    Furnish(Data().jiaYuanModel->useJiaJuList);
    auto open = [] {
        Panels().Open<JiaYuanPanel>()->Create(0);
        Engine::RunFrames(1);
    };
    Yardstick::TellTime("the whole yard with 1,600 tiles and 100 pieces opens", 16, open, CloseAll);
    // CloseAll took the yard away between the runs, so it is opened once more for the news to have
    // something to redraw.
    open();
    Yardstick::TellTime("news redraw it", 2, tell(Opcodes::RESPONSE_JIAYUAN));
}
}

void BenchHome() {
    BenchGrid();
    BenchHomeScreens();
}
