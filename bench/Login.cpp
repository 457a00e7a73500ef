#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/core/GameMain.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "engine/Engine.h"
#include "engine/assets/Resources.h"
#include "engine/storage/Files.h"

#include <rapidjson/document.h>

namespace {
/// Puts the first entry of a list there `count` times, each with an index of its own.
void Multiply(const Ref<Json>& message, const char* list, const char* index, int count) {
    Ref<Json> entry = message->At(list)->At(0), entries = Json::MakeArray();
    for (int i = 1; i <= count; ++i) {
        Ref<Json> copy = Json::Parse(entry->ToText());
        copy->Set(index, i);
        entries->Add(copy);
    }
    message->Set(list, entries);
}

/// What the server sends to a player who has much of everything.
std::vector<std::string> LoginMessages() {
    std::vector<std::string> texts;
    Ref<Json> messages = Json::Parse(Files::Read(CONTENT_FOLDER "/server/2.json").value_or("[]"));
    for (int i = 0; i < messages->Count(); ++i) {
        Ref<Json> message = messages->At(i);
        if (message->Int("pd") == 1025) Multiply(message, "heros", "index", 300);
        if (message->Int("pd") == 1007) Multiply(message, "b", "a", 1000);
        texts.push_back(Text::Replace(message->ToText(), "\"$now\"", "1700000000000"));
    }
    return texts;
}
}

void BenchLogin() {
    Bench bench(Bench::With::Client);
    Ref<List<std::string>> files = NewList();
    RefList<Object> tables = NewList();
    StaticDataPool::instance->CreateData(files, tables);
    for (int i = 0; i < files->Count(); ++i)
        StaticDataPool::instance->LoadedAsset(Resources::Load("Config" + files->At(i)), tables->At(i));
    GameMain::instance->serverVo = New<StaticServerListVo>();
    std::vector<std::string> texts = LoginMessages();
    double parse = Yardstick::Best(20, [&] {
        for (const std::string& text : texts) {
            rapidjson::Document document;
            document.Parse(text.c_str(), text.size());
        }
    });
    double frame = Yardstick::Best(
        20, [] { Engine::RunFrames(1); },
        [&] {
            DataPool::instance->Init();
            DataPool::instance->staticServerListVo = GameMain::instance->serverVo;
            Engine::RunFrames(1);
            for (const std::string& text : texts) DataPool::instance->AddServerData(text);
        });
    if (DataPool::instance->equipModel->items->Count() != 1000) std::abort();
    Yardstick::Tell("a frame that takes in a whole login", frame / 1000, "ms", 16);
    Yardstick::Compare("the same", frame, "RapidJSON's parse", parse, 10);
}
