#include "sandbox/GameServer.h"

#include "engine/base/Digest.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/net/Loop.h"
#include "engine/scene/Clock.h"
#include "engine/storage/Files.h"

#include <algorithm>
#include <cstdlib>

namespace {
constexpr int LoginRequest = 0, EnterWorldRequest = 2;
constexpr std::string_view Rest = "$rest";

/// Messages that tell of a moment and are not sent again: logins, results, the clock, chat, battles, the end of
/// loading.
bool IsMoment(int message) {
    static constexpr int moments[] = {1000, 1002, 1004, 1005, 1006, 1011, 1058, 1078, 1139};
    return std::find(std::begin(moments), std::end(moments), message) != std::end(moments);
}

/// The last of these messages that has the same number, with the keys of this one written over it.
Ref<Json> Completed(const Ref<Json>& message, const std::vector<std::string>& entry,
                    const std::vector<std::string>& later) {
    for (const std::vector<std::string>* sent : {&later, &entry})
        for (auto text = sent->rbegin(); text != sent->rend(); ++text) {
            Ref<Json> whole = Json::Parse(*text);
            if (whole->Int("pd") != message->Int("pd")) continue;
            for (int i = 0; i < message->Count(); ++i)
                if (std::string key = message->KeyAt(i); key != Rest) whole->Set(key, message->Get(key));
            return whole;
        }
    return nullptr;
}
}

GameServer::GameServer(std::string folder, std::string stateFile, std::string keySalt)
    : folder_(std::move(folder)), stateFile_(std::move(stateFile)), keySalt_(std::move(keySalt)) {
    Ref<Json> accounts = Json::Parse(Files::Read(stateFile_).value_or("{}"));
    for (int i = 0; i < accounts->Count(); ++i) {
        Ref<Json> messages = accounts->At(accounts->KeyAt(i));
        for (int m = 0; m < messages->Count(); ++m)
            states_[accounts->KeyAt(i)].later.push_back(messages->At(m)->ToText());
    }
}

void GameServer::Save() const {
    Ref<Json> accounts = Json::MakeObject();
    for (const auto& [account, state] : states_)
        accounts->Set(account, Json::Parse("[" + Text::Join(state.later, ",") + "]"));
    Files::Write(stateFile_, accounts->ToText());
}

void GameServer::Open(Ref<ServerSession> session) {
    ++connections;
    Object* key = session.Get();
    players_[key] = {session, "", 0};
    session->onMessage = [this, key](std::string text) {
        if (auto player = players_.find(key); player != players_.end()) Take(player->second, text);
    };
    session->onClose = [this, key](int, std::string) { players_.erase(key); };
    session->onError = [this, key](std::string) { players_.erase(key); };
}

void GameServer::Drop() {
    auto players = std::move(players_);
    players_.clear();
    for (auto& [key, player] : players) player.session->Drop();
}

void GameServer::Send(const std::string& text) {
    for (auto& [key, player] : players_) player.session->Send(text);
}

std::string GameServer::Fault(const Player& player, const Ref<Json>& request) const {
    int time = request->Int("keyTime");
    if (request->Text("key") != Digest::Sha1Hex(keySalt_ + std::to_string(time)).substr(0, 6)) return "wrong key";
    // Before its first login a client has no server time yet.
    if (request->Int("pktId") > LoginRequest && std::abs(Clock::UtcMillis() / 1000 - time) > 3600)
        return "key time " + std::to_string(time) + " is not now";
    if (request->Int("pIn") <= player.lastCounter)
        return "counter " + std::to_string(request->Int("pIn")) + " came again";
    return "";
}

void GameServer::Take(Player& player, const std::string& text) {
    Ref<Json> request = Json::Parse(text);
    requests->Add(request);
    if (silent) return;
    std::string fault = Fault(player, request);
    if (!fault.empty()) {
        Log::Error("game server: request " + std::to_string(request->Int("pktId")) + ": " + fault);
        return player.session->Close(4000, fault);
    }
    player.lastCounter = request->Int("pIn");
    if (request->Int("pktId") == LoginRequest) player.account = request->Text("userName");
    Answer(player, request);
}

std::string GameServer::Fill(std::string text, const Player& player, const Ref<Json>& request) const {
    text = Text::Replace(text, "\"$now\"", std::to_string(Clock::UtcMillis()));
    text = Text::Replace(text, "$account", player.account);
    for (int i = 0; i < request->Count(); ++i) {
        std::string key = request->KeyAt(i), mark = "\"$" + key + "\"";
        if (text.find(mark) == std::string::npos) continue;
        Ref<Json> value = Json::MakeArray();
        value->Add(request->Get(key));
        std::string written = value->ToText();
        text = Text::Replace(text, mark, written.substr(1, written.size() - 2));
    }
    return text;
}

/// What the files answer to a request. The state among it is added to `kept`.
std::vector<std::string> GameServer::Messages(const Player& player, const Ref<Json>& request,
                                              std::vector<std::string>& kept) {
    std::string id = std::to_string(request->Int("pktId"));
    std::string name = request->Has("operate") ? id + "-" + std::to_string(request->Int("operate")) : id;
    auto text = Files::Read(folder_ + "/" + name + ".json");
    if (!text) text = Files::Read(folder_ + "/" + id + ".json");
    if (!text) Log::Info("game server: nothing answers request " + name);

    const State& state = states_[player.account];
    std::vector<std::string> messages;
    Ref<Json> all = Json::Parse(Fill(text.value_or("[]"), player, request));
    for (int i = 0; i < all->Count(); ++i) {
        Ref<Json> message = all->At(i);
        if (message->Has(Rest)) message = Completed(message, state.entry, state.later);
        if (!message) continue;
        messages.push_back(message->ToText());
        if (!IsMoment(message->Int("pd"))) kept.push_back(messages.back());
    }
    return messages;
}

void GameServer::Answer(const Player& player, const Ref<Json>& request) {
    int id = request->Int("pktId");
    State& state = states_[player.account];
    std::vector<std::string> messages;
    if (id == LoginRequest && full) {
        messages = {R"({"pd":1000,"a":false,"roleName":""})"};
    } else if (id == EnterWorldRequest) {
        messages = state.entry.empty() ? Messages(player, request, state.entry) : state.entry;
        messages.insert(messages.end(), state.later.begin(), state.later.end());
    } else {
        size_t before = state.later.size();
        messages = Messages(player, request, state.later);
        if (state.later.size() != before) Save();
    }

    auto send = [this, session = player.session](std::string message) {
        if (delay <= 0) return session->Send(std::move(message));
        Network::After(delay, [session, message = std::move(message)] { session->Send(message); });
    };
    // The clock comes first at every entry, whatever was kept.
    if (id == EnterWorldRequest) send("{\"pd\":1006,\"a\":" + std::to_string(Clock::UtcMillis()) + ",\"b\":\"\"}");
    for (const std::string& message : messages) send(message);
}
