#pragma once

#include <chrono>
#include <functional>
#include <string>

/// One job measured beside its own yardstick in the same run, on a warm heap: what counts is the ratio, which is
/// much the same on every machine.
class Yardstick {
public:
    /// The fastest of some runs, in microseconds. `prepare` is not measured.
    static double Best(int runs, const std::function<void()>& job, const std::function<void()>& prepare = {});

    /// Prints one line; `reach` is what the ratio should stay below.
    static void Compare(const std::string& name, double job, const std::string& yardstick, double bare, double reach);
    /// For figures without a yardstick.
    static void Tell(const std::string& name, double value, const std::string& unit, double reach);
    /// The fastest of ten runs, in milliseconds.
    static void TellTime(const std::string& name, double reach, const std::function<void()>& job,
                         const std::function<void()>& prepare = {});
    /// The same with the frame that finishes the job.
    static void TellFrame(const std::string& name, double reach, const std::function<void()>& job,
                          const std::function<void()>& prepare = {});
};
