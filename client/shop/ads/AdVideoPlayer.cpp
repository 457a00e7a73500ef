/*
 * Links the ad network's events to the server's count of views. A reward event leads to Report,
 * which notes the count so far and sends the view; OnResult drops that note once the server has
 * answered, and OnLoggedIn uses it to decide whether to send again. Availability is cached from
 * queries and change events, and PlayVideo goes by the cached value.
 */
#include "client/shop/ads/AdVideoPlayer.h"

#include "client/model/DataPool.h"
#include "client/model/GuangGaoModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/Refusal.h"
#include "engine/native/RewardedVideos.h"

// Shared by all players; -1 matches no frame, so the first reward is reported.
int AdVideoPlayer::reportedInFrame = -1;

namespace {
// Builds the same bindings for Subscribe and Unsubscribe, so a handler added here is also removed.
RewardedVideos::Events HandlersOf(AdVideoPlayer* player) {
    return {Bind(player, &AdVideoPlayer::RewardedVideoAdOpenedEvent),
            Bind(player, &AdVideoPlayer::RewardedVideoAdClickedEvent),
            Bind(player, &AdVideoPlayer::RewardedVideoAdClosedEvent),
            Bind(player, &AdVideoPlayer::RewardedVideoAvailabilityChangedEvent),
            Bind(player, &AdVideoPlayer::RewardedVideoAdStartedEvent),
            Bind(player, &AdVideoPlayer::RewardedVideoAdEndedEvent),
            Bind(player, &AdVideoPlayer::RewardedVideoAdRewardedEvent),
            Bind(player, &AdVideoPlayer::RewardedVideoAdShowFailedEvent)};
}

std::string Word(bool flag) { return flag ? "True" : "False"; }
}

void AdVideoPlayer::OnCreate() {
    RewardedVideos::Subscribe(HandlersOf(this));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &AdVideoPlayer::OnResult));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &AdVideoPlayer::OnLoggedIn));
    // Without this first query PlayVideo would refuse until the network next announced a change.
    CheckAvailability();
}

void AdVideoPlayer::OnDestroy() {
    ListeningComponent::OnDestroy();
    RewardedVideos::Unsubscribe(HandlersOf(this));
}

// The assignment is intended: it refreshes the cached flag and returns it.
bool AdVideoPlayer::GetAvailability() { return rewardedVideoAvailability = RewardedVideos::IsAvailable(); }

void AdVideoPlayer::CheckAvailability() { Log::Info("检查广告可用状态:" + Word(GetAvailability())); }

void AdVideoPlayer::PlayVideo(std::string placementName) {
    if (!rewardedVideoAvailability) return Log::Info("广告不可用");
    RewardedVideos::Show(placementName);
    Log::Info(placementName.empty() ? "播放广告" : "播放广告:PlacementName" + placementName);
}

void AdVideoPlayer::RewardedVideoAvailabilityChangedEvent(bool available) {
    rewardedVideoAvailability = available;
    Log::Info("广告可用状态变更:" + Word(available));
}

void AdVideoPlayer::RewardedVideoAdRewardedEvent(std::string placementName, std::string rewardName, int rewardAmount) {
    Log::Info(FillMarks("发放奖励:PlacementName^1, RewardName:^2, RewardAmount^3",
                        {placementName, rewardName, rewardAmount}));
    // Two panels with a player may be open at once; a view counts once.
    if (std::exchange(reportedInFrame, Clock::Frames()) != Clock::Frames()) Report();
}

void AdVideoPlayer::Report() {
    // Must be read before sending, as it is the count without this view.
    viewsBefore = Data().guangGaoModel->totalSeeTimes;
    Send<GuangGaoPacket>(GuangGaoPacket::ZhengChang);
}

void AdVideoPlayer::OnResult(Value) {
    if (IsAnswerTo(Opcodes::REQUEST_GUANGGAO)) viewsBefore = NoView;
}

void AdVideoPlayer::OnLoggedIn(Value) {
    // If 12 was noted and the count is still 12, the view never arrived and is sent again; at 13
    // it did. With nothing pending the note is -1, which equals no count. The exchange clears the
    // note before Report sets it anew.
    if (std::exchange(viewsBefore, NoView) == Data().guangGaoModel->totalSeeTimes) Report();
}

void AdVideoPlayer::RewardedVideoAdClosedEvent() { Log::Info("广告播放关闭回调"); }

// The game does nothing at these; scripts may.
void AdVideoPlayer::RewardedVideoAdOpenedEvent() {}
void AdVideoPlayer::RewardedVideoAdClickedEvent(std::string) {}
void AdVideoPlayer::RewardedVideoAdStartedEvent() {}
void AdVideoPlayer::RewardedVideoAdEndedEvent() {}
void AdVideoPlayer::RewardedVideoAdShowFailedEvent(std::string) {}
