/*
 * Times messages from the server on their way into the client: the login's heroes, one large list
 * of records or a file, and a burst of small messages. The two large cases are set against
 * RapidJSON's bare parse of the same text, so the ratio shows what filling the records adds. The
 * burst is judged by its milliseconds alone.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/core/GameMain.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "engine/Engine.h"
#include "engine/storage/Files.h"
#include "harness/HeadlessGame.h"

#include <rapidjson/document.h>

namespace {
/// A record as the server sends them, with forty fields.
class Forty : public Object {
public:
    // Together with name and open these make the forty fields. The same 38 stands in Update and in
    // MakeMessage, and all must change together.
    int a[38] = {};
    std::string name;
    bool open = false;

    static std::string Key(int field) { return "attributeValue" + std::to_string(field); }
    void Update(Ref<Json> json) {
        // Built on the first call only, so that the timed reading does not join 38 names again for
        // each record.
        static const std::vector<std::string> keys = [] {
            std::vector<std::string> made;
            for (int i = 0; i < 38; ++i) made.push_back(Key(i));
            return made;
        }();
        JsonReader reader(json);
        for (int i = 0; i < 38; ++i) reader.Read(keys[i], a[i]);
        reader.Read("name", name);
        reader.Read("open", open);
    }
};

/// 300 such records in 300 KB.
std::string MakeMessage() {
    std::string text = R"({"pd":1,"heros":[)";
    for (int r = 0; r < 300; ++r) {
        text += r ? ",{" : "{";
        // Key is shared with Update, so writer and reader agree on the names. Each number has
        // seven digits: field 5 of record 2 is 1000205, and the last one is 1029937.
        for (int i = 0; i < 38; ++i) text += "\"" + Forty::Key(i) + "\":" + std::to_string(1000000 + r * 100 + i) + ",";
        text += R"("name":"hero of the north )" + std::to_string(r) + R"(","open":true})";
    }
    return text + "]}";
}

/// The login's hero message, into a model that knows none of them yet.
void MeasureHeroMessage() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    std::string text = game.LatestMessages().at(Opcodes::RESPONSE_ROLE_HERO_INFO);
    // Runs unmeasured before each reading. Without it, later runs would meet the heroes of the run
    // before, and the figure would no longer be that of a first login.
    auto forget = [] {
        Data().heroModel = New<HeroModel>();
        Object::FreeUnused();
    };
    double read = Yardstick::Best(
        100, [&] { Data().heroModel->UpdateHero(Json::Parse(text)); }, forget);
    double parse = Yardstick::Best(100, [&] { rapidjson::Document().Parse(text.c_str(), text.size()); });
    // The count comes from the last run, whose heroes are still there because forget runs before a
    // reading and not after it.
    Yardstick::Compare("a message of " + std::to_string(Data().heroModel->cells->Count()) + " heroes into the model",
                       read, "RapidJSON's parse", parse, 4);
}
}

/// A message from a file goes the whole way into its model.
void BenchMessages(const std::string& file) {
    MeasureHeroMessage();
    Bench bench(Bench::With::Client);
    std::string text = file.empty() ? MakeMessage() : Files::Read(file).value_or("");
    RefList<Forty> heroes;
    auto parse = [&] {
        rapidjson::Document document;
        document.Parse(text.c_str(), text.size());
    };
    auto read = [&] {
        if (file.empty()) {
            JsonReader(Json::Parse(text)).Read("heros", heroes);
        } else {
            // A file's message is handed over as server data and handled by Update, while the
            // made-up one is read straight into the list.
            Data().AddServerData(text);
            Data().Update();
        }
        Object::FreeUnused();
    };
    Yardstick::Compare("a message of " + std::to_string(text.size() / 1000) + " KB into its records",
                       Yardstick::Best(200, read), "RapidJSON's parse", Yardstick::Best(200, parse), 2.5);
}

/// As after a login: a burst of messages, most of them small.
void BenchTraffic() {
    Bench bench(Bench::With::Client);
    double frame = Yardstick::Best(
        20, [] { Engine::RunFrames(1); },
        [] {
            // Handing the messages over is preparation; only the frame that takes them in is
            // timed.
            for (int i = 0; i < 1000; ++i)
                Data().AddServerData(R"({"pd":1114,"a":)" + std::to_string(i) +
                                     R"(,"name":"a small message","list":[1,2,3]})");
        });
    // The division turns microseconds into milliseconds; it has nothing to do with the 1,000
    // messages.
    Yardstick::Tell("a frame that takes in 1,000 small messages", frame / 1000, "ms", 2);
}
