// Plays tours side by side, each file in a process of its own. Ends with 0 when nothing went wrong.

#include "harness/Folders.h"
#include "harness/Tour.h"

#include <sys/wait.h>
#include <unistd.h>
#include <cstdio>
#include <filesystem>
#include <map>
#include <thread>

namespace {
constexpr const char* Usage =
    "tour [NAME ...] [--language en|zh|tw] [--size 720x1280] [--platform N] [--jobs N] [--only-failures] [--verbose]\n"
    "     [--notch 60]              the phone has a notch of so many pixels\n"
    "     [--actions N] [--seed N]  for random play\n"
    "     [--mishaps]               drops the link at each pictured panel and compares what it shows, and plays up\n"
    "                              to each again to damage messages and log out there\n"
    "     [--seen FILE]             notes there which panels were on the screen\n"
    "tour --unseen FILE             lists the panels that no tour has noted there\n";

struct Arguments {
    Tour::Options options{.pictures = Folders::Source() + "/build/pictures"};
    std::vector<std::string> names;
    bool mishaps = false;
    std::string unseen;
    // The standard allows 0 here when the number of cores is unknown; main raises that to 1.
    int jobs = static_cast<int>(std::thread::hardware_concurrency());

    /// False for what makes no sense.
    bool Read(int count, char** words) {
        // An option with a value also consumes the next word: for "--seed 7" the index moves on to
        // "7". If nothing follows, or Set refuses the value, the whole command line is refused.
        for (int i = 1; i < count; ++i) {
            std::string word = words[i];
            if (word == "--only-failures") options.onlyFailures = true;
            else if (word == "--mishaps") mishaps = options.onlyFailures = true;
            else if (word == "--verbose") options.verbose = true;
            else if (!word.starts_with("--")) names.push_back(word);
            else if (++i == count || !Set(word, words[i])) return false;
        }
        return true;
    }

    // Each branch tests the option together with its value. An unknown option or an unfit value
    // thus falls through to the last return, which accepts nothing but a proper size.
    bool Set(const std::string& option, const std::string& value) {
        static const std::map<std::string, LanguageDefine> languages{{"en", LanguageDefine::English},
                                                                     {"zh", LanguageDefine::SimplifiedChinese},
                                                                     {"tw", LanguageDefine::TraditionalChinese}};
        // "720x1280" gives two sides, while "720" gives one and is refused as a size. The split is
        // harmless for the other options, which do not look at it.
        std::vector<std::string> sides = Text::Split(value, "x");
        int number = 0;
        if (option == "--language" && languages.contains(value)) options.language = languages.at(value);
        else if (option == "--platform" && Number::TryInt(value, number)) options.platform = PlatDefine(number);
        else if (option == "--jobs" && Number::TryInt(value, number)) jobs = number;
        else if (option == "--actions" && Number::TryInt(value, number)) options.actions = number;
        else if (option == "--notch" && Number::TryInt(value, number)) options.notch = number;
        else if (option == "--seed" && Number::TryInt(value, number)) options.seed = number;
        else if (option == "--seen") options.seen = value;
        else if (option == "--unseen") unseen = value;
        else
            return option == "--size" && sides.size() == 2 && Number::TryInt(sides[0], options.width) &&
                   Number::TryInt(sides[1], options.height) && options.width > 0 && options.height > 0;
        return true;
    }
};

/// The report is written in one piece, so that those of several processes do not mix.
int Report(const std::string& file, const Tour::Options& options, const std::vector<std::string>& failures) {
    std::string report = (failures.empty() ? "ok     " : "FAILED ") + std::filesystem::path(file).filename().string();
    if (!options.onlyFailures) report += ", pictures in " + options.pictures + "/" + Tour::NameOf(file);
    for (const std::string& failure : failures) report += "\n    " + failure;
    std::puts(report.c_str());
    // Becomes the exit status of the process, from which main learns in wait whether a tour
    // failed.
    return failures.empty() ? 0 : 1;
}

/// Plays the tour with a new link at each of its panels, and up to each of them again to damage messages there.
std::vector<std::string> PlayMishaps(const std::string& file, Tour::Options options) {
    // Without a folder a tour makes neither an album nor a picture of a failure.
    options.pictures.clear();
    std::vector<std::string> failures;
    int panels = 0;
    // Each call plays a fresh Tour with the options as they stand at that moment. It leaves in
    // panels how far the tour got and returns whether the script reached its end. If the relink at
    // the third panel stops it, panels is 3 and the next play relinks only from the fourth on. The
    // loop ends when a play finishes or gets no further than the places left out, so mishapAt
    // grows with each round.
    auto play = [&](const std::string& mishap) {
        Tour tour(file, options);
        for (const std::string& failure : tour.Play()) failures.push_back(mishap + ", " + failure);
        panels = tour.PanelsPictured();
        return tour.Finished();
    };
    // Where a new link keeps the tour from going on, the next playing leaves it out, with those before it.
    options.mishap = Tour::Mishap::Relinks;
    while (!play("relink") && panels > options.mishapAt) options.mishapAt = panels;

    options.mishap = Tour::Mishap::DamagedMessages;
    // Copied, because each of the following plays overwrites panels.
    const int last = panels;
    // Each play stops at its mishap, so every place needs a play of its own: with last at 4,
    // mishapAt runs from 0 to 3 and strikes the first to the fourth panel.
    for (options.mishapAt = 0; options.mishapAt < last; ++options.mishapAt) play("damaged messages");
    return failures;
}

int Play(const std::string& file, const Arguments& arguments) {
    const Tour::Options& options = arguments.options;
    return Report(file, options, arguments.mishaps ? PlayMishaps(file, options) : Tour(file, options).Play());
}
}

// Ends with 2 for a wrong command line or an unknown tour, and with 1 when a tour fails, a panel
// is unseen or a process cannot be started.
int main(int count, char** words) {
    Arguments arguments;
    if (!arguments.Read(count, words)) return std::fputs(Usage, stderr), 2;
    // This only reads the notes of earlier plays; names given beside it are not played.
    if (!arguments.unseen.empty()) {
        std::vector<std::string> panels = Tour::Unseen(arguments.unseen);
        for (const std::string& panel : panels) std::printf("no tour shows panel %s\n", panel.c_str());
        return panels.empty() ? 0 : 1;
    }
    // FilesOf takes an empty name for all tours.
    if (arguments.names.empty()) arguments.names.push_back("");
    std::vector<std::string> files;
    for (const std::string& name : arguments.names) {
        std::vector<std::string> own = Tour::FilesOf(name);
        // All names are resolved before the first tour starts, so a mistyped one ends the program
        // before anything is played.
        if (own.empty()) return std::fprintf(stderr, "there is no content/tours/%s.lua\n", name.c_str()), 2;
        files.insert(files.end(), own.begin(), own.end());
    }
    if (files.size() == 1) return Play(files[0], arguments);  // where a debugger sees it

    std::map<pid_t, std::string> running;
    bool failed = false;
    // Blocks until one of the children has ended. A status other than 0 means a failed tour or a
    // signal. Only the signal is told here, since a child that ended by itself has written its own
    // report.
    auto awaitOne = [&] {
        int status = 0;
        pid_t ended = wait(&status);
        failed |= status != 0;
        if (WIFSIGNALED(status))
            std::fprintf(stderr, "FAILED %s: %s\n", running[ended].c_str(), strsignal(WTERMSIG(status)));
        running.erase(ended);
    };
    for (const std::string& file : files) {
        // With 4 jobs the fifth file waits until one of the first four has ended. Numbers below 1
        // count as 1, or no process could ever start.
        if (std::ssize(running) >= std::max(arguments.jobs, 1)) awaitOne();
        pid_t child = fork();
        if (child < 0) return std::perror("tour"), 1;
        // The child leaves main with the result of its tour and must not go on in this loop, where
        // it would start further tours itself.
        if (child == 0) return Play(file, arguments);
        running[child] = file;
    }
    while (!running.empty()) awaitOne();
    return failed ? 1 : 0;
}
