// Prints each figure that matters for a phone beside its yardstick. With --message FILE and --tables DIR other data
// is measured than the made-up message and the sample tables. --tour NAME measures that tour and nothing else.

#include "bench/Bench.h"

#include <cstdio>
#include <map>

int main(int count, char** arguments) {
    std::map<std::string, std::string> given{{"--tour", ""}, {"--message", ""}, {"--tables", CONTENT_FOLDER "/Config"}};
    for (int i = 1; i < count; i += 2) {
        if (i + 1 == count || !given.contains(arguments[i])) {
            std::fputs("bench [--tour NAME] [--message FILE] [--tables DIR]\n", stderr);
            return 2;
        }
        given[arguments[i]] = arguments[i + 1];
    }
    Log::ShowOnConsole(false);
    Log::Listen([](Log::Level level, const std::string& line) {
        if (level != Log::Level::Info) std::fprintf(stderr, "%s\n", line.c_str());
    });
    Clock::DriveByHand();

    BenchTours(given["--tour"]);
    if (!given["--tour"].empty()) return 0;
    BenchStart();
    BenchWidgets();
    BenchEvents();
    BenchMessages(given["--message"]);
    BenchTraffic();
    BenchTables(given["--tables"]);
    BenchLists();
    BenchHome();
    BenchFigures();
    BenchLogin();
    BenchRedPoints();
    BenchMainScreen();
    BenchHeroPicker();
    BenchBattle();
    BenchHeroPanels();
    BenchCollection();
    BenchTasks();
    BenchEquipment();
    BenchStage();
    BenchExpedition();
    BenchSocial();
    BenchArena();
    BenchPlaneWar();
    BenchCampWar();
    BenchChallenges();
    BenchBag();
    BenchShop();
    BenchTeams();
    BenchTimedEvents();
    BenchRoad();
}
