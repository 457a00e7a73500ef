/*
 * Joins a host, a platform folder and a version folder into update addresses. GetSetFolder gives
 * only the part below the platform folder, so a language set needs GetPackageUrl in front of it.
 */
#include "client/core/update/UrlTool.h"

#include "client/net/PlatConfig.h"
#include "client/prelude.h"

std::string UrlTool::cdnUrl;
std::string UrlTool::overseaUrl;

std::string UrlTool::GetPackageUrl() {
    PlatDefine platform = GameMain::instance->platId;
    // Debug mode wins over the overseas setting: an overseas client under debug still uses cdnUrl.
    const std::string& base = PlatConfig::IsOversea() && !GameMain::instance->debugMode ? overseaUrl : cdnUrl;
    switch (platform) {
        case PlatDefine::Plat_IOS_Offical: return base + "playerIOSOffical/";
        case PlatDefine::Plat_IOS_NoPublish: return base + "playerIOSTest/";
        case PlatDefine::Plat_Test: return base + "playerTest/";
        case PlatDefine::Plat_OverSeaAndroid: return base + "playerOverseaAndroid/";
        case PlatDefine::Plat_OverSeaIOS: return base + "playerOverseaIOS/";
        default: return base + "playerAndroidTap/";
    }
}

std::string UrlTool::GetUpdateUrl() { return GetPackageUrl() + GetSetFolder(""); }

std::string UrlTool::GetSetFolder(std::string tag) {
    std::string version = Number::ToText(GameMain::instance->packageVersion) + "/";
    // For package version 12, no tag gives "12/" and the tag "en" gives "LanguageBundle/12/en/".
    return tag.empty() ? version : "LanguageBundle/" + version + tag + "/";
}
