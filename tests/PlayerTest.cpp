#include "tests/PlayerTest.h"

#include "engine/native/NativeHost.h"
#include "harness/StandIns.h"
#include "sandbox/Sandbox.h"
#include "tests/Thrown.h"

namespace {
std::string Written(const Value& value) { return value.As<Json>() ? value.As<Json>()->ToText() : value.ToText(); }
}

PlayerTest::PlayerTest(const std::string& situation, const HeadlessGame::Options& options) {
    game.Launch(situation, options);
    game.Enter(situation);
    Panels().ClearMainUpPanel(0);  // what greets a player
    Seconds(1);
    game.TakeRequests();
    game.TakeTips();
    NativeCalls();
    game.servers->game->silent = true;
}

void PlayerTest::TearDown() {
    if (!HasFailure()) screen_.Run();
    for (const std::string& piece : expected_) Thrown::Allow(piece);
    auto within = [](const std::string& piece, const std::string& line) { return line.find(piece) != line.npos; };
    for (const std::string& piece : expected_)
        if (std::ranges::none_of(problems, [&](const std::string& line) { return within(piece, line); }))
            ADD_FAILURE() << "not logged: " << piece;
    for (const std::string& line : std::exchange(problems, {}))
        if (!StandIns::Excuses(line) &&
            std::ranges::none_of(expected_, [&](const std::string& piece) { return within(piece, line); }))
            ADD_FAILURE() << "logged: " << line;
}

void PlayerTest::Receive(const std::string& message) {
    Data().AddServerData(message);
    Frames(2);
}

void PlayerTest::Receive(int id, const std::string& keys) {
    Receive("{\"pd\":" + std::to_string(id) + (keys.empty() ? "" : ",") + keys + "}");
}

std::string PlayerTest::Sent() {
    std::vector<std::string> lines;
    for (const Ref<Json>& request : game.TakeRequests()) {
        std::string& line = lines.emplace_back(std::to_string(request->Int("pktId")));
        for (int i = 0; i < request->Count(); ++i)
            if (std::string key = request->KeyAt(i), value = Written(request->Get(key));
                key != "pktId" && !value.empty())
                line += " " + key + "=" + value;
    }
    return Text::Join(lines, "; ");
}

std::string PlayerTest::Sent(std::initializer_list<const char*> keys) {
    std::vector<std::string> lines;
    for (const Ref<Json>& request : game.TakeRequests()) {
        std::vector<std::string> values;
        for (const char* key : keys) values.push_back(request->Has(key) ? Written(request->Get(key)) : "-");
        lines.push_back(Text::Join(values, " "));
    }
    return Text::Join(lines, "; ");
}

void PlayerTest::LetSandboxAnswer() { game.servers->game->silent = false; }

void PlayerTest::Tap(const Target& target) {
    ScriptDriver::Tap(target);
    Frames(2);
}

std::string PlayerTest::Question() {
    Ref<Node> text = Find("ConfirmPanel/txtDesc");
    return text ? NodeSearch::TextOf(text) : "";
}

std::string PlayerTest::NativeCalls() {
    std::vector<std::string> calls;
    for (const auto& all = NativeHost::Requests(); nativeCallsTaken_ < all.size(); ++nativeCallsTaken_) {
        const NativeHost::Request& call = all[nativeCallsTaken_];
        calls.push_back(call.type + (call.message.empty() ? "" : " " + call.message));
    }
    return Text::Join(calls, "; ");
}
