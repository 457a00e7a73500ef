#include "bench/Yardstick.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/core/GameMain.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "engine/Engine.h"
#include "engine/assets/Asset.h"
#include "engine/storage/Files.h"

#include <malloc.h>
#include <rapidjson/document.h>

namespace {
double HeapBytes() { return static_cast<double>(mallinfo2().uordblks); }

/// All tables as the loading screen reads them, one in a frame.
void Tables() {
    Ref<StaticDataPool> first = StaticDataPool::instance;
    // What the heap keeps at hand for itself is the same before and after the second time.
    for (const Ref<StaticDataPool>& tables : {first, New<StaticDataPool>()}) {
        Ref<List<std::string>> files = New<List<std::string>>();
        Ref<List<Ref<Object>>> pools = New<List<Ref<Object>>>();
        tables->CreateData(files, pools);
        double bytes = 0, slowest = 0, before = HeapBytes();
        for (int i = 0; i < files->Count(); ++i) {
            Ref<TextAsset> file = New<TextAsset>();
            file->text = Files::Read("content/Config" + files->At(i) + ".txt").value_or("");
            bytes += static_cast<double>(file->text.size());
            slowest = std::max(slowest, Yardstick::Best(1, [&] { tables->LoadedAsset(file, Value(pools->At(i))); }));
            file = nullptr;
            Object::FreeUnused();
        }
        if (tables == first) continue;
        Yardstick::Tell("the slowest table of the game", slowest / 1000, "ms", 16);
        Yardstick::Tell("memory of all rows, in sizes of their files", (HeapBytes() - before) / bytes, "x", 4);
    }
    StaticDataPool::instance = first;
}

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
    Ref<Json> messages = Json::Parse(Files::Read("content/server/2.json").value_or("[]"));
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
    Ref<Node> root = Node::Make("GameMain");
    root->Add<GameMain>();
    Tables();
    GameMain::instance->serverVo = New<StaticServerListVo>();
    std::vector<std::string> texts = LoginMessages();
    double parse = Yardstick::Best(20, [&] {
        for (const std::string& text : texts) {
            rapidjson::Document document;
            document.Parse(text.c_str(), text.size());
        }
    });
    double frame = Yardstick::Best(20, [] { Engine::RunFrames(1); }, [&] {
        DataPool::instance->Init();
        DataPool::instance->staticServerListVo = GameMain::instance->serverVo;
        Engine::RunFrames(1);
        for (const std::string& text : texts) DataPool::instance->AddServerData(text);
    });
    if (DataPool::instance->equipModel->items->Count() != 1000) std::abort();
    Yardstick::Tell("a frame that takes in a whole login", frame / 1000, "ms", 16);
    Yardstick::Compare("the same", frame, "RapidJSON's parse", parse, 10);
    root->Destroy();
    Engine::RunFrames(1);
}
