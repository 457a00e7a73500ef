/*
 * Answers what the build shows and where its server list lies, by comparing GameMain's platId with
 * fixed groups of platforms. The questions about QQ, WeiXin and sharing add a flag of GameMain to
 * the AtHome group. Nothing is stored here, so a change of platId or inReview counts at the next
 * question.
 */
#include "client/net/PlatConfig.h"

#include "client/core/update/UrlTool.h"
#include "client/prelude.h"

namespace {
bool On(std::initializer_list<PlatDefine> platforms) {
    PlatDefine own = GameMain::instance->platId;
    return std::find(platforms.begin(), platforms.end(), own) != platforms.end();
}
}

bool PlatConfig::IsOversea() { return On({PlatDefine::Plat_OverSeaAndroid, PlatDefine::Plat_OverSeaIOS}); }
bool PlatConfig::AtHome() { return On({PlatDefine::Plat_Test, PlatDefine::Plat_NONE, PlatDefine::Plat_IOS_Offical}); }

std::string PlatConfig::LoginMode() {
    const bool reviewed = On({PlatDefine::Plat_OverSeaIOS}) && GameMain::instance->inReview;
    return reviewed || On({PlatDefine::Plat_Test}) ? "ioslogin" : "login";
}

bool PlatConfig::ShowQQ() { return GameMain::instance->ifQQinstalled && AtHome(); }
bool PlatConfig::ShowWeiXin() { return GameMain::instance->ifWeiXinInstalled && AtHome(); }
bool PlatConfig::ShowShare() { return !GameMain::instance->inReview && AtHome(); }

std::string PlatConfig::LoadSetPanelIndex() {
    if (GameMain::instance->inReview) return "2";
    return IsOversea() || On({PlatDefine::Plat_Test}) ? "" : "3";
}

std::string PlatConfig::NameOf(PlatDefine platform) {
    // Looks the value up in the enum's reflection table; one without a constant there gives an
    // empty name.
    for (const Constant& constant : TypeOf<PlatDefine>().Table()->constants)
        if (constant.value == static_cast<int64_t>(platform)) return constant.name;
    return "";
}

std::string PlatConfig::ServerUrl() {
    Ref<GameMain> game = GameMain::instance;
    // For Plat_Test outside inReview the path is "ServerList/ServerList_Plat_Test_", then the
    // language's name and ".csv".
    return UrlTool::GetUpdateUrl() + (game->inReview ? "ServerListInReview/ServerList_" : "ServerList/ServerList_") +
           NameOf(game->platId) + "_" + ::NameOf(game->nowLanguage) + ".csv";
}
