/*
 * Plays the part of the game server inside the process. Sessions get a number in Open, and their
 * messages go through Take, which checks the envelope and hands the request on to the rules; these
 * also get a regular tick while somebody is connected. The server's clock is the local one plus an
 * offset, which is kept in a file and checked against the time in each request. While the server
 * is silent, requests are recorded and held back until AnswerLate plays them through Take again.
 */
#include "sandbox/GameServer.h"

#include "engine/base/Digest.h"
#include "engine/base/Log.h"
#include "engine/net/Loop.h"
#include "engine/scene/Clock.h"
#include "engine/storage/Files.h"

#include <algorithm>
#include <cstdlib>

namespace {
constexpr int LoginRequest = 0;
constexpr int KeyTimeTolerance = 3600;  // seconds
constexpr double TickSeconds = 0.25;
}

GameServer::GameServer(const std::string& content, const std::string& storage, std::string keySalt,
                       std::string situation)
    : situation(std::move(situation)),
      keySalt_(std::move(keySalt)),
      clockFile_(storage + "/clock.txt"),
      rules_(*this, content, storage) {
    // An offset stored by an earlier run becomes the latest one, by which Now reckons.
    if (auto offset = Files::Read(clockFile_)) clockOffsets_.push_back(std::strtoll(offset->c_str(), nullptr, 10));
}

// The rules have to give a result here, as value() throws without one. WebText instead passes a
// missing result on to its caller.
std::string GameServer::Run(const std::string& lua) { return rules_.Call("run", {lua}).value(); }

void GameServer::Rename(const std::string& account, const std::string& name) { rules_.Call("rename", {account, name}); }

std::string GameServer::Pay(const std::string& order) { return rules_.Call("pay", {order}).value(); }

std::optional<std::string> GameServer::WebText(const std::string& file) {
    return rules_.Call("web_text", {file, situation});
}

int64_t GameServer::Now() const { return Clock::UtcMillis() + clockOffsets_.back(); }

void GameServer::SetClock(int64_t utcMillis) {
    // With the local clock at 1000000 and a wanted time of 4600000 the offset is 3600000. It is
    // appended, not replaced, because IsNow still needs the older ones.
    clockOffsets_.push_back(utcMillis - Clock::UtcMillis());
    Files::Write(clockFile_, std::to_string(clockOffsets_.back()));
    for (auto& [id, player] : players_) player.knowsClock = false;
}

void GameServer::Report(const std::string& problem) {
    problems.push_back(problem);
    Log::Error("game server: " + problem);
}

void GameServer::Open(Ref<ServerSession> session) {
    // The number goes up with each session, so a late call under an old number does not hit a
    // newer player.
    const int id = ++connections;
    players_[id] = {session};
    session->onMessage = [this, id](std::string text) { Take(id, text); };
    session->onClose = [this, id](int, std::string) { Forget(id); };
    session->onError = [this, id](std::string) { Forget(id); };
    if (!ticking_) TickWhileConnected();
}

void GameServer::Forget(int id) {
    // A session can report both an error and a close. Only the first call finds the player to
    // erase, so the rules hear of it once.
    if (players_.erase(id)) rules_.Call("close", {std::to_string(id)});
}

void GameServer::TickWhileConnected() {
    // While a timer is pending this stays true even if the last player has left. A session that
    // opens meanwhile joins the running chain and does not start a second one.
    ticking_ = !players_.empty();
    if (!ticking_) return;
    // The weak reference keeps a pending timer from holding the server alive.
    Network::After(TickSeconds, [weak = Weak<GameServer>(this)] {
        Ref<GameServer> self = weak.Lock();
        if (!self) return;
        self->TickWhileConnected();
        if (!self->silent) self->rules_.Call("tick");
    });
}

void GameServer::Drop() {
    // Runs over a copy, because Forget erases from players_. The player is forgotten first, so a
    // close reported by Drop finds nothing more to do.
    for (auto& [id, player] : std::map(players_)) {
        Forget(id);
        player.session->Drop();
    }
}

void GameServer::Send(const std::string& text) {
    for (auto& [id, player] : players_) player.session->Send(text);
}

void GameServer::SendTo(int id, std::string text) {
    auto player = players_.find(id);
    if (player == players_.end()) return;
    // The delayed call holds the session itself, as the player may be gone from the map by then.
    Ref<ServerSession> session = player->second.session;
    if (delay <= 0) return session->Send(std::move(text));
    Network::After(delay, [session, text = std::move(text)] { session->Send(text); });
}

/// Requests that were on their way when the clock moved carry a time of before.
bool GameServer::IsNow(Player& player, int keyTime) const {
    auto fits = [&](int64_t offset) {
        return std::abs((Clock::UtcMillis() + offset) / 1000 - keyTime) <= KeyTimeTolerance;
    };
    // A time that fits only an older offset passes until the player has once sent one that fits
    // the latest; SetClock opens this way again.
    if (!fits(clockOffsets_.back())) return !player.knowsClock && std::ranges::any_of(clockOffsets_, fits);
    return player.knowsClock = true;
}

std::string GameServer::Fault(Player& player, const Ref<Json>& request) const {
    int time = request->Int("keyTime");
    // The key is the first 6 hex digits of the SHA-1 of the salt followed by the time in decimal.
    if (request->Text("key") != Digest::Sha1Hex(keySalt_ + std::to_string(time)).substr(0, 6)) return "wrong key";
    // Before its first login a client has no server time yet.
    if (request->Int("pktId") > LoginRequest && !IsNow(player, time))
        return "key time " + std::to_string(time) + " is not now";
    // Counters must rise but may skip: after 7, another 7 is refused and 9 passes. Take stores the
    // new one only when no fault is found.
    if (request->Int("pIn") <= player.lastCounter)
        return "counter " + std::to_string(request->Int("pIn")) + " came again";
    return "";
}

void GameServer::AnswerLate() {
    // Take records each held request a second time. With 5 recorded and 2 of them held, the list
    // grows to 7, and the last 2 are removed again.
    const int arrived = requests->Count();
    silent = false;
    for (const auto& [id, text] : std::exchange(unanswered_, {})) Take(id, text);
    silent = true;
    while (requests->Count() > arrived) requests->RemoveAt(arrived);
}

void GameServer::Take(int id, const std::string& text) {
    auto found = players_.find(id);
    if (found == players_.end()) return;
    Player& player = found->second;
    try {
        Ref<Json> request = Json::Parse(text);
        requests->Add(request);
        // Held back unchecked; key, time and counter are looked at when AnswerLate takes the
        // request again.
        if (silent) return void(unanswered_.emplace_back(id, text));
        const int number = request->Int("pktId");
        if (std::string fault = Fault(player, request); !fault.empty()) {
            Report("request " + std::to_string(number) + ": " + fault);
            // Closing may lead to Forget, which erases the player, so nothing here uses it
            // afterwards.
            return player.session->Close(4000, fault);
        }
        player.lastCounter = request->Int("pIn");
        if (number == LoginRequest && full) return SendTo(id, R"({"pd":1000,"a":false,"roleName":""})");
    } catch (const BadJson& error) {
        return Report(std::string("a request has no proper envelope: ") + error.what());
    }
    // Stands outside the try, so an error from within the rules is not reported as a bad envelope.
    rules_.Call("request", {std::to_string(id), text, situation});
}
