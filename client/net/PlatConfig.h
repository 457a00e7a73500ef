#pragma once

#include <string>

/// What this build shows on its platform, computed anew at every question.
class PlatConfig {
public:
    static bool ShowQQ();
    static bool ShowWeiXin();
    static bool ShowShare();
    /// Which template the settings panel has.
    static std::string LoadSetPanelIndex();
    /// The list of the game servers.
    static std::string ServerUrl();
};
