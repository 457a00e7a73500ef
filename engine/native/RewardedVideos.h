#pragma once

#include "engine/base/Callback.h"

#include <string>
#include <vector>

/// The ad network's rewarded videos. Other machines than phones simulate them: a video takes one frame and ends as the
/// setting "videoOutcome" says: "rewarded" (the default), "closed" before its end, or "failed". With "none" there is no
/// video to show. Events come on the main thread, and never inside a call.
namespace RewardedVideos {
enum class Unit { RewardedVideo, Interstitial, OfferWall, Banner };

struct Events {
    Callback<void()> opened;
    Callback<void(std::string)> clicked;  // the placement
    Callback<void()> closed;
    Callback<void(bool)> availabilityChanged;
    Callback<void()> started;
    Callback<void()> ended;
    Callback<void(std::string, std::string, int)> rewarded;  // the placement, the reward's name and its amount
    Callback<void(std::string)> showFailed;                  // the error

    bool operator==(const Events&) const = default;
};

void Init(const std::string& appKey, const std::vector<Unit>& units);
void TrackNetworkState(bool track);
void ApplicationPaused(bool paused);

bool IsAvailable();
/// Without a name, for the default placement.
void Show(const std::string& placement = "");

void Subscribe(const Events& events);
void Unsubscribe(const Events& events);

/// Forgets everything. The engine calls it at its start.
void Start();
/// Once a frame.
void Deliver();
}
