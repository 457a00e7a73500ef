/*
 * Runs a job several times, keeps the fastest time and prints it beside its reach. TellFrame adds
 * a frame to the job and hands it to TellTime, which measures with Best and prints through Tell;
 * Compare prints a ratio instead. A missed reach only marks the printed line, and callers are not
 * told.
 */
#include "bench/Yardstick.h"

#include "engine/Engine.h"

#include <algorithm>
#include <cstdio>

double Yardstick::Best(int runs, const std::function<void()>& job, const std::function<void()>& prepare) {
    using Clock = std::chrono::steady_clock;
    double best = 1e300;
    for (int i = 0; i < runs; ++i) {
        // Before the clock starts, and before every run, so what the last run leaves behind stays.
        if (prepare) prepare();
        auto start = Clock::now();
        job();
        best = std::min(best, std::chrono::duration<double, std::micro>(Clock::now() - start).count());
    }
    return best;
}

// A job of 500 us beside a bare 200 us prints 2.50 x, which still meets a reach of 2.5. The bare
// time must not be zero.
void Yardstick::Compare(const std::string& name, double job, const std::string& yardstick, double bare, double reach) {
    std::printf("%-62s %9.0f us = %5.2f x %s (%.0f us), reach %.1f x%s\n", name.c_str(), job, job / bare,
                yardstick.c_str(), bare, reach, job / bare <= reach ? "" : "  MISSED");
}

void Yardstick::Tell(const std::string& name, double value, const std::string& unit, double reach) {
    std::printf("%-62s %9.2f %s, reach %.1f%s\n", name.c_str(), value, unit.c_str(), reach,
                value <= reach ? "" : "  MISSED");
}

void Yardstick::TellTime(const std::string& name, double reach, const std::function<void()>& job,
                         const std::function<void()>& prepare) {
    Tell(name, Best(10, job, prepare) / 1000, "ms", reach);
}

void Yardstick::TellFrame(const std::string& name, double reach, const std::function<void()>& job,
                          const std::function<void()>& prepare) {
    // A reference to the job is enough, as TellTime is done with it before this method returns.
    auto finished = [&job] {
        job();
        Engine::RunFrames(1);
    };
    TellTime(name, reach, finished, prepare);
}
