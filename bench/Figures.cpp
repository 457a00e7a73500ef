/*
 * Times twelve animated battle figures with no battle around them: their first appearance, their
 * later ones, and a frame in which all of them run. There is no headless game, so the Bench brings
 * the client up itself and the hero tables are loaded by hand before a figure is made.
 */
#include "bench/Bench.h"
#include "bench/NoCanvas.h"
#include "bench/Yardstick.h"
#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/prelude.h"
#include "engine/Engine.h"
#include "engine/assets/Resources.h"

/// A full battlefield: twelve different heroes, most of them with an effect on a bone, each at a depth of its own.
void BenchFigures() {
    Bench bench(Bench::With::Client);
    Ref<List<std::string>> files = New<List<std::string>>();
    RefList<Object> tables = NewList();
    Tables().CreateData(files, tables);
    // The two lists run in parallel: the table at an index belongs to the file at the same index.
    for (int i = 0; i < files->Count(); ++i)
        if (files->At(i).starts_with("/Hero"))
            Tables().LoadedAsset(Resources::Load("Config" + files->At(i)), tables->At(i));
    Ref<Node> stage = Node::Make("stage");
    stage->Add<ClipPanel>();
    NoCanvas canvas;
    auto frame = [&] {
        Engine::RunFrames(1);
        // Painted by hand onto a canvas, so that the cost of drawing is part of the frame.
        ClipPanel::PaintAll(canvas);
    };
    auto lineUp = [&] {
        for (int i = 0; i < 12; ++i) {
            // Spaced 50 apart around the middle, from -275 for the first to 11 * 50 - 275 = 275
            // for the last.
            Ref<SpineHeroView> view = Make<SpineHeroView>(stage, {static_cast<float>(i) * 50 - 275, 0, 0});
            view->Create(Tables().staticHeroPool->datapool->At(i), nullptr);
            view->ChangeRanderQ(3 + i * 5);
            view->ChangeAnimate("Run");
        }
    };
    auto clear = [&] { Tools::ClearTransFormChild(stage), frame(); };
    // Must come first and run once, since whatever the figures load is loaded here.
    Yardstick::Tell("twelve figures appear for the first time", Yardstick::Best(1, lineUp) / 1000, "ms", 8);
    Yardstick::TellTime("twelve figures appear again", 1, lineUp, clear);
    Engine::RunFrames(120);  // the sparks are all out
    Yardstick::Tell("a frame with twelve running figures", Yardstick::Best(200, frame) / 1000, "ms", 1);
}
