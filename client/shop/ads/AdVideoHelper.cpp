/*
 * Starts the rewarded videos with the key for the running system, and passes each pause and resume
 * of the application on to them.
 */
#include "client/shop/ads/AdVideoHelper.h"

#include "client/prelude.h"
#include "engine/native/Device.h"
#include "engine/native/RewardedVideos.h"
#include "engine/storage/Settings.h"

void AdVideoHelper::OnCreate() {
    using enum RewardedVideos::Unit;
    APP_KEY = Settings::Text("adAppKey");
    APP_KEY_IOS = Settings::Text("adAppKeyIOS");
    const Device::System system = Device::GetSystem();
    // On Other nothing is initialised, though the keys are read and network tracking is still
    // switched on.
    if (system != Device::System::Other)
        RewardedVideos::Init(system == Device::System::IOS ? APP_KEY_IOS : APP_KEY,
                             {RewardedVideo, Interstitial, OfferWall, Banner});
    RewardedVideos::TrackNetworkState(true);
}

void AdVideoHelper::OnApplicationPause(bool paused) { RewardedVideos::ApplicationPaused(paused); }
