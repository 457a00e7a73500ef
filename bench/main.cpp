// Prints each figure that matters for a phone beside its yardstick. With --message FILE and --tables DIR other data
// is measured than the made-up one.

#include "bench/Yardstick.h"
#include "client/core/EventCenter.h"
#include "engine/Engine.h"
#include "engine/engine.h"
#include "engine/reflect/Records.h"
#include "engine/storage/Files.h"

#include <rapidjson/document.h>

#include <cstring>
#include <filesystem>
#include <malloc.h>
#include <memory>

namespace {
double HeapBytes() { return static_cast<double>(mallinfo2().uordblks); }

/// A node with a label and two pictures, as lists and maps hold them by the thousand.
void Widgets() {
    Ref<Node> original = Node::Make("cell");
    original->Active(false);
    Node::Make("text", original)->Add<Label>()->SetText("12");
    Node::Make("icon", original)->Add<Image>();
    Node::Make("frame", original)->Add<Image>();
    Ref<Node> parent = Node::Make("parent");
    parent->Add<ClipPanel>();

    constexpr int Copies = 1600, Widgets = 4800, Size = 400;
    auto copyAll = [&] {
        for (int i = 0; i < Copies; ++i) Node::Copy(original, parent)->Active(true);
    };
    auto destroyAll = [&] {
        for (int i = 0; i < parent->ChildCount(); ++i) parent->Child(i)->Destroy();
        Engine::RunFrames(1);
    };
    std::vector<std::unique_ptr<char[]>> bare(Widgets);
    auto allocate = [&] {
        for (auto& object : bare) {
            object.reset(new char[Size]);
            std::memset(object.get(), 0, Size);
        }
    };
    auto release = [&] {
        for (auto& object : bare) object.reset();
    };
    copyAll();
    destroyAll();
    double bareMake = Yardstick::Best(20, allocate, release);
    double make = Yardstick::Best(20, copyAll, destroyAll);
    Yardstick::Compare("copy 1,600 nodes with a label and two pictures", make, "allocating 4,800 objects", bareMake, 10);
    double destroy = Yardstick::Best(20, destroyAll, [&] { destroyAll(), copyAll(), Engine::RunFrames(2); });
    Yardstick::Compare("destroy them", destroy, "the same", bareMake, 5);

    destroyAll();
    Engine::RunFrames(2);
    double before = HeapBytes();
    copyAll();
    Engine::RunFrames(2);
    Yardstick::Tell("memory of these 4,800 widgets", (HeapBytes() - before) / 1048576, "MB", 4);
    Yardstick::Tell("a frame in which none of them changes", Yardstick::Best(200, [] { Engine::RunFrames(1); }), "us", 5);
    parent->Destroy();
    original->Destroy();
    Engine::RunFrames(1);
}

class Ear : public Object {
public:
    void Hear(Value value) { sum += value.Get<int>(); }
    int64_t sum = 0;
};

void Events() {
    constexpr int Calls = 1000000;
    Ref<EventCenter> bus = New<EventCenter>();
    Ref<Ear> ear = New<Ear>();
    bus->AddListener(1, Bind(ear, &Ear::Hear));
    double events = Yardstick::Best(5, [&] {
        for (int i = 0; i < Calls; ++i) bus->CallEvent(1, i);
    });
    std::vector<std::function<void(Value)>> functions{[ear = ear.Get()](Value value) { ear->Hear(value); }};
    double bare = Yardstick::Best(5, [&] {
        for (int i = 0; i < Calls; ++i)
            for (auto& function : functions) function(Value(i));
    });
    Yardstick::Compare("a million listener calls", events, "std::function", bare, 2);
}

/// A record as the server sends them, with forty fields.
class Forty : public Object {
public:
    int a[38] = {};
    std::string name;
    bool open = false;
    void Update(Ref<Json> json) {
        static const std::vector<std::string> keys = [] {
            std::vector<std::string> made;
            for (int i = 0; i < 38; ++i) made.push_back("key" + std::to_string(i));
            return made;
        }();
        JsonReader reader(json);
        for (int i = 0; i < 38; ++i) reader.Read(keys[i], a[i]);
        reader.Read("name", name);
        reader.Read("open", open);
    }
};

void Messages(const std::string& file) {
    std::string text = "{\"pd\":1,\"heros\":[";
    for (int r = 0; r < 300; ++r) {
        text += r ? ",{" : "{";
        for (int i = 0; i < 38; ++i) text += "\"key" + std::to_string(i) + "\":" + std::to_string(1000000 + r * 100 + i) + ",";
        text += "\"name\":\"hero of the north " + std::to_string(r) + "\",\"open\":true}";
    }
    text += "]}";
    if (!file.empty()) text = Files::Read(file).value_or(text);
    double parse = Yardstick::Best(30, [&] {
        rapidjson::Document document;
        document.Parse(text.c_str(), text.size());
    });
    Ref<List<Ref<Forty>>> heroes = New<List<Ref<Forty>>>();
    double read = Yardstick::Best(30, [&] {
        Ref<Json> json = Json::Parse(text);
        if (file.empty()) JsonReader(json).Read("heros", heroes);
        json = nullptr;
        Object::FreeUnused();
    });
    Yardstick::Compare("a message of " + std::to_string(text.size() / 1024) + " KB into its records", read, "RapidJSON's parse", parse, 1.5);
}
}

void BenchTables(const std::string& folder);
void BenchTraffic();
void BenchLists();
void BenchHome();
void BenchLogin();

int main(int count, char** arguments) {
    std::string message, tables;
    for (int i = 1; i + 1 < count; i += 2) {
        if (std::string(arguments[i]) == "--message") message = arguments[i + 1];
        if (std::string(arguments[i]) == "--tables") tables = arguments[i + 1];
    }
    std::string storage = (std::filesystem::temp_directory_path() / "game-bench").string();
    Clock::DriveByHand();
    double start = Yardstick::Best(1, [&] {
        Engine::Options options;
        options.storage = storage;
        options.silent = true;
        Engine::Start(options);
        Engine::RunFrames(1);
    });
    Yardstick::Tell("start to the first frame", start / 1000, "ms", 100);
    Widgets();
    Events();
    Messages(message);
    BenchTables(tables);
    BenchTraffic();
    BenchLists();
    BenchHome();
    BenchLogin();
    Engine::End();
    Files::RemoveTree(storage);
}
