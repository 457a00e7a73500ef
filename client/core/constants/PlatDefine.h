#pragma once

/// Which build this is: it decides accounts, payment and the addresses of updates.
enum class PlatDefine {
    Plat_NONE = 0,
    Plat_360 = 1,
    Plat_IOS_Offical = 2,
    Plat_IOS_NoPublish = 3,
    Plat_Test = 4,
    Plat_OverSeaAndroid = 5,
    Plat_OverSeaIOS = 6
};
