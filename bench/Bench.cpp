/*
 * Starts and ends the engine around a measurement and offers the two counts' helpers, heap size
 * and cache emptying. The storage folder bears the process id, so benches in different processes
 * do not meet. It outlives a Restart and is removed by the destructor.
 */
#include "bench/Bench.h"

#include "client/core/GameMain.h"
#include "client/core/resources/ResourceManager.h"
#include "client/ui/audio/AudioManager.h"
#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/audio/AudioSource.h"
#include "engine/storage/Files.h"

#include <malloc.h>
#include <unistd.h>
#include <filesystem>

Bench::Bench(With with) : storage(std::filesystem::temp_directory_path() / ("game-bench-" + std::to_string(getpid()))) {
    Start();
    // With::Client goes on to build the root node that carries the client's main components, and
    // runs one frame for them.
    if (with == With::Engine) return;
    Ref<Node> root = Node::Make("GameMain");
    root->Add<GameMain>();
    root->Add<ResourceManager>();
    Engine::RunFrames(1);
}

Bench::~Bench() {
    // The engine ends first, as it works in the folder that is then removed.
    End();
    Files::RemoveTree(storage);
}

void Bench::Restart() {
    End();
    Start();
}

void Bench::Start() {
    Engine::Start(
        {.content = CONTENT_FOLDER, .storage = storage, .settings = CONTENT_FOLDER "/settings.json", .silent = true});
    Template::SetTextComponent("LanguageTool", "id");
}

void Bench::End() {
    Engine::End();
    Type::ResetStatics();
    Object::FreeUnused();
}

double Bench::HeapBytes() {
    // Large blocks are mapped outside the arenas and counted apart in hblkhd, so both fields are
    // needed.
    struct mallinfo2 heap = mallinfo2();
    return static_cast<double>(heap.uordblks + heap.hblkhd);
}

void Bench::EmptyAssetCaches() {
    // Needs a running client, since both managers are reached through their instances.
    AudioManager::instance->clipsAlone->Clear();
    for (const Ref<AudioSource>& source : *AudioManager::instance->yinxiaoSource) {  // each keeps its last clip
        source->Stop();
        source->clip = nullptr;
    }
    for (int pass = 0; pass < 3; ++pass) {  // a freed template lets go of its own assets
        ResourceManager::instance->ReleaseUnused();
        Engine::RunFrames(1);
    }
}
