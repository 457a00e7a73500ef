#include "bench/Bench.h"

#include "client/core/GameMain.h"
#include "client/core/resources/ResourceManager.h"
#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/storage/Files.h"

#include <malloc.h>
#include <unistd.h>
#include <filesystem>

Bench::Bench(With with) : storage(std::filesystem::temp_directory_path() / ("game-bench-" + std::to_string(getpid()))) {
    Start();
    if (with == With::Engine) return;
    Ref<Node> root = Node::Make("GameMain");
    root->Add<GameMain>();
    root->Add<ResourceManager>();
    Engine::RunFrames(1);
}

Bench::~Bench() {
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
    struct mallinfo2 heap = mallinfo2();
    return static_cast<double>(heap.uordblks + heap.hblkhd - Object::SpareBytes());
}
