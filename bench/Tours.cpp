#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "engine/assets/Scenes.h"
#include "engine/draw/DrawPlan.h"
#include "engine/draw/PictureContent.h"
#include "engine/draw/SharedSheet.h"
#include "engine/scene/Frame.h"
#include "harness/Folders.h"
#include "harness/HeadlessGame.h"
#include "harness/Tour.h"

#include <sys/resource.h>
#include <cstdio>
#include <ctime>
#include <filesystem>
#include <fstream>

namespace {
constexpr double FrameGoal = 16;  // milliseconds
constexpr int StageCount = static_cast<int>(Frame::Stage::Count);
constexpr const char* StageNames[StageCount] = {"touches",     "replies", "starts",  "fixed steps",
                                                "frame steps", "tasks",   "motion",  "late steps",
                                                "layout",      "drawing", "endings", "destruction"};

/// This thread's processor time. A frame is timed only once, so the wall clock would mostly show other programs.
double Milliseconds() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

/// The slowest frame of the main scene. The stage of replies does not count: the sandbox runs in it.
struct Watch {
    const Tour* tour = nullptr;
    double mark = 0;
    double stages[StageCount] = {};  // of this frame, in milliseconds
    int framesInScene = 0;
    double slowest = 0;
    std::string what;
    std::vector<double> frames;

    void EndStage(int stage) {
        double now = Milliseconds();
        double spent = now - std::exchange(mark, now);
        stages[stage] = stage == static_cast<int>(Frame::Stage::Replies) ? 0 : spent;
        if (tour && stage == StageCount - 1) EndFrame();
    }

    /// A page that curls away takes a picture of the screen. A window has one; here it is drawn within the frame, which
    /// does not count. `BenchCollection` measures the same in a window.
    void Paint(Canvas& canvas) {
        double start = Milliseconds();
        ClipPanel::PaintAll(canvas);
        mark += Milliseconds() - start;
    }

    void EndFrame() {
        constexpr int StillLoading = 2;  // the scene is built in these frames, behind the loading screen
        framesInScene = Scenes::Current() == "MainScene" ? framesInScene + 1 : 0;
        double total = 0;
        for (double spent : stages) total += spent;
        if (framesInScene <= StillLoading) return;
        frames.push_back(total);
        if (total <= slowest) return;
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

/// What a window would be given, in every tenth frame.
struct Drawing {
    SharedSheet sheet;
    DrawPlan plan{&sheet};
    int frame = 0;
    std::vector<double> calls, milliseconds;
    size_t mostBytes = 0;

    void EndFrame() {
        if (++frame % 10 != 0) return;
        double start = Milliseconds();
        plan.Begin(Color::Black());
        ClipPanel::PaintAll(plan);
        plan.End();
        milliseconds.push_back(Milliseconds() - start);
        calls.push_back(plan.CallCount());
        mostBytes = std::max(mostBytes, Picture::Content::EvictableBytes());
        Picture::Content::Trim();
    }
};
std::optional<Drawing> drawing;

/// The value that this share of all values does not exceed.
double Quantile(std::vector<double> values, double share) {
    if (values.empty()) return 0;
    std::ranges::sort(values);
    return values[static_cast<size_t>(share * static_cast<double>(values.size() - 1))];
}

/// All tours one after the other in one run of the game. One that needs another platform or a first start ends early.
void MeasureDrawing(const std::vector<std::string>& files) {
    std::string script, file = Folders::Scratch() + "-all.lua";
    for (const std::string& tour : files)
        script += "pcall(use, '../" + std::filesystem::path(tour).stem().string() + "') server_silent(false)\n";
    std::ofstream(file) << script;
    drawing.emplace();
    Tour(file, {}).Play();
    std::filesystem::remove(file);

    constexpr double Megabyte = 1 << 20;
    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    Yardstick::Tell("all tours: draw calls in the median frame", Quantile(drawing->calls, 0.5), "calls", 60);
    Yardstick::Tell("all tours: draw calls in 99 of 100 frames", Quantile(drawing->calls, 0.99), "calls", 60);
    Yardstick::Tell("all tours: draw calls in the fullest frame", Quantile(drawing->calls, 1), "calls", 60);
    Yardstick::Tell("all tours: meshes and draw calls of the median frame", Quantile(drawing->milliseconds, 0.5), "ms",
                    1);
    Yardstick::Tell("all tours: the most pictures in memory", drawing->mostBytes / Megabyte, "MB", 150);
    Yardstick::Tell("all tours: the largest process, with the sandbox", usage.ru_maxrss / 1024.0, "MB", 300);
    drawing.reset();
}

void MeasureFrames(const std::string& file, std::vector<double>& allFrames) {
    // The first time loads what stays loaded, such as the fonts.
    std::vector<std::string> failures = Tour(file, {}).Play();
    int64_t objects = Object::LiveCount();
    auto play = [&] {
        Tour tour(file, {});
        watch = {.tour = &tour};
        tour.Play();
        watch.tour = nullptr;
    };
    play();
    // Even processor time has outliers on a busy machine. What the game itself causes comes again.
    if (watch.slowest > FrameGoal) {
        Watch first = watch;
        play();
        if (first.slowest < watch.slowest) watch = first;
    }
    allFrames.insert(allFrames.end(), watch.frames.begin(), watch.frames.end());
    Yardstick::Tell("tour " + std::filesystem::path(file).stem().string() + ": the slowest frame, without drawing",
                    watch.slowest, "ms", FrameGoal);
    std::printf("    %s; %lld objects left over\n", watch.what.c_str(),
                static_cast<long long>(Object::LiveCount() - objects));
    for (const std::string& failure : failures) std::printf("    FAILED %s\n", failure.c_str());
}
}

void BenchTours(const std::string& name) {
    // Before the work of the engine and the sandbox joins the frame, and then behind it.
    Frame::Join(Frame::Stage::Input, [] {
        Screen::SetPainter([](Canvas& canvas) { watch.Paint(canvas); });
        watch.mark = Milliseconds();
    });
    {
        Bench bench(Bench::With::Engine);
        HeadlessGame game;  // the sandbox's turn joins with the first one
    }
    for (int stage = 0; stage < StageCount; ++stage)
        Frame::Join(static_cast<Frame::Stage>(stage), [stage] {
            if (watch.tour) watch.EndStage(stage);
        });
    Frame::Join(Frame::Stage::Draw, [] {
        if (drawing) drawing->EndFrame();
    });

    std::vector<std::string> files = Tour::FilesOf(name);
    MeasureDrawing(files);
    std::vector<double> frames;
    for (const std::string& file : files) MeasureFrames(file, frames);
    Yardstick::Tell("all tours: the median frame, without drawing", Quantile(frames, 0.5), "ms", 0.5);
}
