/*
 * Times the frame in which the client takes in all messages of a rich player's login, and compares
 * it with RapidJSON merely parsing the same texts. The texts come from the sandbox's rules, run in
 * this process with a host that records them. Tables have to be loaded before the messages are
 * added.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/core/GameMain.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/prelude.h"
#include "engine/Engine.h"
#include "engine/assets/Resources.h"
#include "engine/scene/Clock.h"
#include "sandbox/Rules.h"

#include <rapidjson/document.h>

namespace {
/// What the server sends to a player who has much of everything.
std::vector<std::string> LoginMessages(const std::string& storage) {
    struct Recorder : Rules::Host {
        std::vector<std::string> texts;
        void SendTo(int, std::string text) override { texts.push_back(std::move(text)); }
        void Report(const std::string& problem) override { Log::Error(problem); }
        int64_t Now() const override { return Clock::UtcMillis(); }
        void SetClock(int64_t) override {}
    } recorder;
    Rules rules(recorder, CONTENT_FOLDER, storage);
    rules.Call("request", {"1", R"({"pktId":0,"userName":"ann"})", "crowded"});
    // Drops the answers to the first request, so that only those to the second are measured.
    recorder.texts.clear();
    rules.Call("request", {"1", R"({"pktId":2})", "crowded"});
    return recorder.texts;
}
}

void BenchLogin() {
    Bench bench(Bench::With::Client);
    Ref<List<std::string>> files = NewList();
    RefList<Object> tables = NewList();
    Tables().CreateData(files, tables);
    for (int i = 0; i < files->Count(); ++i)
        Tables().LoadedAsset(Resources::Load("Config" + files->At(i)), tables->At(i));
    GameMain::instance->serverVo = New<StaticServerListVo>();
    std::vector<std::string> texts = LoginMessages(bench.storage + "/servers");
    double parse = Yardstick::Best(20, [&] {
        for (const std::string& text : texts) {
            rapidjson::Document document;
            document.Parse(text.c_str(), text.size());
        }
    });
    // Resetting the models and adding the texts is the step beside the job. The job itself is the
    // one frame that follows, in which the added texts are worked through.
    double frame = Yardstick::Best(
        20, [] { Engine::RunFrames(1); },
        [&] {
            Data().Init();
            Data().staticServerListVo = GameMain::instance->serverVo;
            Engine::RunFrames(1);
            for (const std::string& text : texts) Data().AddServerData(text);
        });
    // Guards against a good time for a login that was not taken in: the crowded player has to end
    // up with exactly 1000 items.
    if (Data().equipModel->items->Count() != 1000) std::abort();
    Yardstick::Tell("a frame that takes in a whole login", frame / 1000, "ms", 16);
    Yardstick::Compare("the same", frame, "RapidJSON's parse", parse, 10);
}
