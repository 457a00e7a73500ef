/*
 * Starts the engine afresh for each test and takes it down again, so that no test sees the files,
 * statics or log lines of another. The clock is driven by hand and the random numbers have a fixed
 * seed, so game time moves with the frames that a test runs. Warnings and errors gather in
 * `problems` from before the engine starts until it has ended.
 */
#include "tests/GameTest.h"

#include "engine/native/NativeHost.h"
#include "engine/storage/Files.h"
#include "harness/Folders.h"
#include "harness/HeadlessGame.h"
#include "harness/ScriptDriver.h"

#include <chrono>
#include <thread>

GameTest::GameTest() {
    storage = Folders::Scratch();
    Files::RemoveTree(storage);
    Log::ShowOnConsole(false);
    Log::Listen([this](Log::Level level, const std::string& line) {
        if (level != Log::Level::Info) problems.push_back(line);
    });
    Clock::DriveByHand();
    Random::Seed(1);
    Engine::Options options;
    options.content = Folders::Content();
    options.settings = options.content + "/settings.json";
    options.storage = storage;
    options.silent = true;
    Engine::Start(options);
}

// The listener holds `this`, so it has to go before the object does, but only after the engine's
// end, whose warnings still count.
GameTest::~GameTest() {
    Engine::End();
    Type::ResetStatics();
    Object::FreeUnused();
    Log::Listen(nullptr);
    Log::ShowOnConsole(true);
    Files::RemoveTree(storage);
    if (HasFailure())
        for (const std::string& problem : problems) std::fprintf(stderr, "logged: %s\n", problem.c_str());
}

void GameTest::Frames(int count) { Engine::RunFrames(count); }

void GameTest::GiveTime() { std::this_thread::sleep_for(std::chrono::microseconds(50)); }

void GameTest::Click(const Ref<Node>& node) { ScriptDriver::Click(node); }
void GameTest::Drag(const Ref<Node>& node, Vector2 step, int frames) { ScriptDriver::Drag(node, step, frames); }

std::string GameTest::NativeCalls() {
    std::vector<std::string> calls;
    // The host's list is not emptied; the index remembers how far earlier calls have read.
    for (const auto& all = NativeHost::Requests(); nativeCallsTaken_ < all.size(); ++nativeCallsTaken_) {
        const NativeHost::Request& call = all[nativeCallsTaken_];
        calls.push_back(call.type + (call.message.empty() ? "" : " " + call.message));
    }
    return Text::Join(calls, "; ");
}
