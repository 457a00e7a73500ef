#pragma once

#include "engine/prelude.h"

/// Starts the ad network, once a run. It sits on the application's root, which outlives every scene.
class AdVideoHelper : public Component {
public:
    // From the settings "adAppKey" and "adAppKeyIOS".
    std::string APP_KEY;
    std::string APP_KEY_IOS;

    void OnApplicationPause(bool paused);

    void OnCreate() override;
};
