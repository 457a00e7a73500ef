#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

/// Plays rewarded videos for the panel that carries it, and tells the server of those that were watched to the end.
class AdVideoPlayer : public ListeningComponent {
public:
    bool rewardedVideoAvailability = false;  // the ad network's last answer

    bool GetAvailability();
    void CheckAvailability();
    /// An empty name stands for the default placement.
    void PlayVideo(std::string placementName);

    void RewardedVideoAdOpenedEvent();
    void RewardedVideoAdClickedEvent(std::string placementName);
    void RewardedVideoAdClosedEvent();
    void RewardedVideoAvailabilityChangedEvent(bool available);
    void RewardedVideoAdStartedEvent();
    void RewardedVideoAdEndedEvent();
    void RewardedVideoAdRewardedEvent(std::string placementName, std::string rewardName, int rewardAmount);
    void RewardedVideoAdShowFailedEvent(std::string error);

    void OnCreate() override;
    void OnDestroy() override;

    void OnResult(Value);
    /// A new link: a view that went down with the last one is reported again, since nobody can watch it twice.
    void OnLoggedIn(Value);

private:
    static int reportedInFrame;
    static constexpr int NoView = -1;

    void Report();

    int viewsBefore = NoView;  // all views before the one that the server has not confirmed yet
};
