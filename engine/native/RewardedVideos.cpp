#include "engine/native/RewardedVideos.h"

#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/storage/Settings.h"

#include <optional>
#include <utility>

namespace RewardedVideos {
namespace {
struct State {
    std::vector<Events> subscribers;
    std::optional<std::string> playing;  // its placement
    bool available = true;               // as the subscribers know it
    bool paused = false;
} state;

std::string Outcome() { return Settings::Text("videoOutcome", "rewarded"); }

template <class... A, class... V>
void Tell(Callback<void(A...)> Events::*event, const V&... values) {
    for (const Events& subscriber : std::vector(state.subscribers))
        if (subscriber.*event)
            Guarded([&] { (subscriber.*event)(values...); }, [] { return std::string("a rewarded video"); });
}

void Play(const std::string& placement) {
    const std::string outcome = Outcome();
    if (outcome != "rewarded" && outcome != "closed") return Tell(&Events::showFailed, std::string("no video to show"));
    Tell(&Events::opened);
    Tell(&Events::started);
    if (outcome == "rewarded") {
        Tell(&Events::ended);
        Tell(&Events::rewarded, placement, std::string("view"), 1);
    }
    Tell(&Events::closed);
}
}

// The simulation has no network to sign in to or to watch.
void Init(const std::string& appKey, const std::vector<Unit>&) {
    if (!appKey.empty()) Log::Hide(appKey);
}
void TrackNetworkState(bool) {}

void ApplicationPaused(bool paused) { state.paused = paused; }

bool IsAvailable() { return Outcome() != "none"; }

void Show(const std::string& placement) { state.playing = placement.empty() ? "default" : placement; }

void Subscribe(const Events& events) { state.subscribers.push_back(events); }
void Unsubscribe(const Events& events) { std::erase(state.subscribers, events); }

void Start() { state = {}; }

void Deliver() {
    if (state.paused) return;
    if (!state.subscribers.empty() && state.available != IsAvailable()) {
        state.available = !state.available;
        Tell(&Events::availabilityChanged, state.available);
    }
    if (auto placement = std::exchange(state.playing, std::nullopt)) Play(*placement);
}
}
