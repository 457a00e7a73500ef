#pragma once

#include "client/core/constants/PlatDefine.h"
#include "engine/reflect/Marks.h"

#include <string>

/// What this build shows on its platform, computed anew at every question.
class PlatConfig {
public:
    /// The publisher's platforms abroad, with accounts of their own.
    static bool IsOversea();
    /// The builds that keep accounts of their own.
    static bool AtHome();
    /// How such an account logs in.
    static std::string LoginMode();
    PROPERTY static bool ShowQQ();
    PROPERTY static bool ShowWeiXin();
    PROPERTY static bool ShowShare();
    /// Which template the settings panel has.
    PROPERTY static std::string LoadSetPanelIndex();
    /// The platform's name in the paths of server lists, "Plat_Test".
    static std::string NameOf(PlatDefine platform);
    /// The list of the game servers.
    PROPERTY static std::string ServerUrl();
};
