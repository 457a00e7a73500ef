// Prints each figure that matters for a phone beside its yardstick. With --message FILE and --tables DIR other data
// is measured than the made-up message and the sample tables. --only GROUP and --tour NAME measure nothing else.

#include "bench/Bench.h"
#include "harness/Tour.h"

#include <cstdio>
#include <functional>
#include <map>

// Reads the options, checks them before anything is measured, then runs the chosen groups in the
// order of the table. The result is 0 once they have run, whether or not a figure missed its
// reach, and 2 for a bad option, an unknown tour or an unknown group.
int main(int count, char** arguments) {
    // The keys are also the list of accepted options, so a new option needs an entry here with its
    // default.
    std::map<std::string, std::string> given{
        {"--only", ""}, {"--tour", ""}, {"--message", ""}, {"--tables", CONTENT_FOLDER "/Config"}};
    for (int i = 1; i < count; i += 2) {
        // Options come in pairs. With "--only" alone, count is 2 and i + 1 equals it, so the usage
        // line is printed before a missing value could be read.
        if (i + 1 == count || !given.contains(arguments[i])) {
            std::fputs("bench [--only GROUP] [--tour NAME] [--message FILE] [--tables DIR]\n", stderr);
            return 2;
        }
        given[arguments[i]] = arguments[i + 1];
    }
    // Checked up front, since BenchTours would otherwise have no tour to play.
    if (Tour::FilesOf(given["--tour"]).empty()) {
        std::fprintf(stderr, "there is no content/tours/%s.lua\n", given["--tour"].c_str());
        return 2;
    }
    Log::ShowOnConsole(false);
    // Lines of any level but Info go to stderr, apart from the figures on stdout.
    Log::Listen([](Log::Level level, const std::string& line) {
        if (level != Log::Level::Info) std::fprintf(stderr, "%s\n", line.c_str());
    });
    Clock::DriveByHand();

    const std::pair<std::string, std::function<void()>> groups[] = {
        {"tours", [&] { BenchTours(given["--tour"]); }},
        {"start", BenchStart},
        {"widgets", BenchWidgets},
        {"events", BenchEvents},
        {"messages", [&] { BenchMessages(given["--message"]); }},
        {"traffic", BenchTraffic},
        {"tables", [&] { BenchTables(given["--tables"]); }},
        {"lists", BenchLists},
        {"home", BenchHome},
        {"figures", BenchFigures},
        {"login", BenchLogin},
        {"red-points", BenchRedPoints},
        {"main-screen", BenchMainScreen},
        {"hero-picker", BenchHeroPicker},
        {"battle", BenchBattle},
        {"hero-panels", BenchHeroPanels},
        {"collection", BenchCollection},
        {"tasks", BenchTasks},
        {"equipment", BenchEquipment},
        {"stage", BenchStage},
        {"expedition", BenchExpedition},
        {"social", BenchSocial},
        {"arena", BenchArena},
        {"plane-war", BenchPlaneWar},
        {"camp-war", BenchCampWar},
        {"challenges", BenchChallenges},
        {"bag", BenchBag},
        {"shop", BenchShop},
        {"teams", BenchTeams},
        {"timed-events", BenchTimedEvents},
        {"road", BenchRoad}};
    // A named tour wins over --only: just the group "tours" runs then.
    std::string only = given["--tour"].empty() ? given["--only"] : "tours";
    // Without a chosen group all of them run, so there is no name to look for.
    bool found = only.empty();
    for (const auto& [name, measure] : groups) {
        if (!only.empty() && name != only) continue;
        found = true;
        std::printf("-- %s\n", name.c_str());
        measure();
        // Output to a pipe or a file is usually buffered, so this shows a group's figures as soon
        // as it is done.
        std::fflush(stdout);
    }
    if (found) return 0;
    std::fprintf(stderr, "there is no group \"%s\", only these:", only.c_str());
    for (const auto& group : groups) std::fprintf(stderr, " %s", group.first.c_str());
    std::fputs("\n", stderr);
    return 2;
}
