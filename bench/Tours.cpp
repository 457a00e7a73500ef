#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/prelude.h"
#include "engine/assets/Scenes.h"
#include "engine/scene/Frame.h"
#include "harness/Tour.h"

#include <cstdio>
#include <filesystem>

namespace {
using Steady = std::chrono::steady_clock;
constexpr int StageCount = static_cast<int>(Frame::Stage::Count);
constexpr const char* StageNames[StageCount] = {"touches",     "replies", "starts",  "fixed steps",
                                                "frame steps", "tasks",   "motion",  "late steps",
                                                "layout",      "drawing", "endings", "destruction"};

/// The slowest frame of the main scene. The stage of replies does not count: the sandbox runs in it.
struct Watch {
    const Tour* tour = nullptr;
    Steady::time_point mark;
    double stages[StageCount] = {};  // of this frame, in milliseconds
    int framesInScene = 0;
    double slowest = 0;
    std::string what;

    void EndStage(int stage) {
        Steady::time_point now = Steady::now();
        double spent = std::chrono::duration<double, std::milli>(now - std::exchange(mark, now)).count();
        stages[stage] = stage == static_cast<int>(Frame::Stage::Replies) ? 0 : spent;
        if (tour && stage == StageCount - 1) EndFrame();
    }

    void EndFrame() {
        constexpr int StillLoading = 2;  // the scene is built in these frames, behind the loading screen
        framesInScene = Scenes::Current() == "MainScene" ? framesInScene + 1 : 0;
        double total = 0;
        for (double spent : stages) total += spent;
        if (framesInScene <= StillLoading || total <= slowest) return;
        slowest = total;
        what = tour->Place();
        for (int stage = 0; stage < StageCount; ++stage)
            if (int share = static_cast<int>(stages[stage] * 100 / total); share >= 10)
                what += std::string(", ") + StageNames[stage] + " " + std::to_string(share) + " %";
        for (const std::string& message : *Data().serverDataClone)
            what += ", message " + std::to_string(Json::Parse(message)->Int("pd"));
        if (!Panels().goList->IsEmpty()) what += ", in " + Panels().goList->Last()->Name();
    }
} watch;
}

void BenchTours(const std::string& name) {
    // Before the engine's own work joins the frame, and then behind it.
    Frame::Join(Frame::Stage::Input, [] { watch.mark = Steady::now(); });
    Bench{Bench::With::Engine};
    for (int stage = 0; stage < StageCount; ++stage)
        Frame::Join(static_cast<Frame::Stage>(stage), [stage] {
            if (watch.tour) watch.EndStage(stage);
        });

    for (const std::string& file : Tour::FilesOf(name)) {
        // The first time loads what stays loaded, such as the fonts.
        std::vector<std::string> failures = Tour(file, {}).Play();
        int64_t objects = Object::LiveCount();
        Tour tour(file, {});
        watch = {.tour = &tour};
        tour.Play();
        watch.tour = nullptr;
        Yardstick::Tell("tour " + std::filesystem::path(file).stem().string() + ": the slowest frame, without drawing",
                        watch.slowest, "ms", 16);
        std::printf("    %s; %lld objects left over\n", watch.what.c_str(),
                    static_cast<long long>(Object::LiveCount() - objects));
        for (const std::string& failure : failures) std::printf("    FAILED %s\n", failure.c_str());
    }
}
