#pragma once

#include <string>

/// Starts all parts of the engine in order, runs the frames, and ends them.
class Engine {
public:
    struct Options {
        std::string content;   // the folder of what ships inside the app
        std::string storage;   // the folder of what the app keeps on the device
        std::string settings;  // the deployment's settings
        bool window = false;   // else nothing is shown; pictures can still be saved
        bool silent = false;   // no sound device
        int width = 720;
        int height = 1280;
    };

    static void Start(const Options& options);
    static const Options& GetOptions();

    /// Sixty frames a second until somebody quits. Returns the exit code.
    static int Run();
    /// Frames one after the other, each a sixtieth of a second by a clock that is driven by hand. Ends early
    /// when somebody quits; false then.
    static bool RunFrames(int count);
    /// Ends `Run` after this frame.
    static void Quit(int code = 0);
    static bool Quitting();
    static int ExitCode();

    /// Destroys all nodes, closes all files. Another `Start` may follow.
    static void End();
};
