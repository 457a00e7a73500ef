#pragma once

#include "engine/prelude.h"

/// The engine with the game's content and an empty device, for the length of one measurement.
class Bench {
public:
    enum class With { Engine, Client };

    explicit Bench(With with);
    ~Bench();

    /// The program ends and begins again; the device keeps its files.
    void Restart();
    /// The bytes of the heap that are in use.
    static double HeapBytes();
    /// Before objects are counted: sounds and pictures that come up by chance stay cached once they are loaded.
    static void EmptyAssetCaches();

    const std::string storage;

private:
    void Start();
    static void End();
};

// The measurements, in the order in which they run.
/// One tour, or all for an empty name. Comes before any other start of the engine.
void BenchTours(const std::string& name);
void BenchStart();
void BenchWidgets();
void BenchEvents();
/// A file with a message of the game server, or none for a made-up one.
void BenchMessages(const std::string& file);
void BenchTraffic();
/// A folder with the game's tables.
void BenchTables(const std::string& folder);
void BenchLists();
void BenchHeroPicker();
void BenchBattle();
void BenchHeroPanels();
void BenchCollection();
void BenchTasks();
void BenchEquipment();
void BenchStage();
void BenchExpedition();
void BenchHome();
void BenchFigures();
void BenchLogin();
void BenchRedPoints();
void BenchMainScreen();
void BenchBag();
void BenchShop();
void BenchTeams();
void BenchSocial();
void BenchArena();
void BenchPlaneWar();
void BenchCampWar();
void BenchChallenges();
void BenchTimedEvents();
void BenchRoad();
