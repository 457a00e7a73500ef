#include "bench/Bench.h"
#include "bench/NoCanvas.h"
#include "bench/Yardstick.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanMapPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/home/JiaYuanMovableCell.h"
#include "client/home/JiaYuanZhuangBanStage.h"
#include "client/model/JiaYuanModel.h"
#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/ui/ScrollView.h"

/// A home with all its tiles in sight costs next to nothing while nothing changes, also while it is moved.
void BenchHome() {
    Bench bench(Bench::With::Client);
    Ref<StaticDataPool> tables = StaticDataPool::instance;
    tables->staticJiaYuanMapPool = New<StaticJiaYuanMapPool>();
    for (int i = 0; i < 1600; ++i) {
        Ref<StaticJiaYuanMapVo> cell = New<StaticJiaYuanMapVo>();
        cell->x = i % 40;
        cell->y = i / 40;
        tables->staticJiaYuanMapPool->datapool->Add(cell);
    }
    Ref<StaticJiaYuanZhuangBanVo> table = New<StaticJiaYuanZhuangBanVo>();
    table->id = 1;
    table->layer = 1;
    table->width = table->height = 2;
    tables->staticJiaYuanZhuangBanPool = New<StaticJiaYuanZhuangBanPool>();
    tables->staticJiaYuanZhuangBanPool->datapool->Add(table);
    Ref<JiaYuanModel> home = New<JiaYuanModel>();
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
    Ref<Picture> white = Picture::FromPixels(1, 1, "\xff\xff\xff\xff", "white");
    for (const Ref<Image>& image : *stage->mapObj->Original()->GetBelow<Image>()) image->SetPicture(white);
    NoCanvas canvas;
    auto frame = [&] {
        Engine::RunFrames(1);
        ClipPanel::PaintAll(canvas);
    };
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
