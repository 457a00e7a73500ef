/*
 * Turns one press of a pay button into a request over one of three routes. StartPay makes its
 * checks, notes the product in ordered, builds the order's text and picks the route by button and
 * platform. The method panel and the phone's store get the order inside the notify address, while
 * the SDK takes it as an argument of its own.
 */
#include "client/shop/PayTool.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/login/FangChenMiHelper.h"
#include "client/mainhub/MainPanel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/MobileMessageTool.h"
#include "client/prelude.h"
#include "client/shop/ChongZhiMethodPanel.h"
#include "client/shop/giftpack/XianShiLiBaoPanel.h"

namespace {
/// The player picks a method, the phone's store sells it, or the publisher's SDK does.
enum Route { None, Choice, InApp, Sdk };

struct Routes {
    // Indexed by the numeric value of PlatDefine. Column 2, for example, is InApp in packs but
    // None in tiers, so a recharge bar starts no payment there.
    Route byPlatform[7];
    bool asksCap;             // of minors
    bool notesInApp = false;  // a purchase in the phone's store is noted on the device first
};
constexpr Routes tiers{{Choice, None, None, None, Choice, Sdk, Sdk}, true};
constexpr Routes cards{{Choice, Choice, Choice, Choice, Choice, Sdk, Sdk}, true};
constexpr Routes overseas{{None, None, None, None, None, Sdk, Sdk}, false};
constexpr Routes packs{{Choice, None, InApp, Choice, None, Sdk, Sdk}, false};
constexpr Routes skins{{Choice, None, InApp, Choice, Choice, Sdk, Sdk}, true, true};

/// The order's fields and the notify address are joined as plain text, so what they are made of must not add to them.
bool CanBeOrdered() {
    const StaticServerListVo& server = *Data().staticServerListVo;
    // The parameter is an unsigned char because isalnum is undefined for the negative values that
    // a plain char may have.
    auto inHostName = [](unsigned char letter) { return std::isalnum(letter) || letter == '.' || letter == '-'; };
    // Emptiness needs its own test, since all_of is true for an empty range. A colon or slash in
    // the address would change where the port or path begins; this also turns down IPv6 literals.
    if (server.ip.empty() || !std::all_of(server.ip.begin(), server.ip.end(), inHostName) || server.payport < 1 ||
        server.payport > 65535) {
        Log::Error("no purchase: the server's pay address is " + server.ip + ":" + std::to_string(server.payport));
        return false;
    }
    // A separator inside the id would make the order look as if it had one more field.
    if (Data().roleVo->GetPlatUserId().find(MainPanel::splitString) == std::string::npos) return true;
    Log::Error("no purchase: the platform's user id holds the separator of orders");
    return false;
}

const Routes& RoutesOf(PayButton button) {
    switch (button) {
        case PayButton::ChongZhiBar:
        case PayButton::ZhanLingPanel:
        case PayButton::ZhanLingBar: return tiers;
        case PayButton::YueKaPanel: return cards;
        case PayButton::HeroSkinCell: return skins;
        case PayButton::Active15LiBaoBar:
        case PayButton::Active15PanelMeiRi:
        case PayButton::TeHuiGiftBar:
        case PayButton::QiRiComponent: return overseas;
        // A button without a case sells as a pack, so a new PayButton gets those platforms and no
        // question about the cap until it is listed above.
        default: return packs;
    }
}
}

int PayTool::ordered = 0;

// The null test comes first, so an empty product counts as not ordered.
bool PayTool::IsOrdered(Ref<StaticChongZhiVo> product) { return product && product->id == ordered; }

void PayTool::StartPay(Ref<StaticChongZhiVo> product, PayButton button) {
    const bool oneAtATime = button == PayButton::XianShiLiBaoBar;
    // Other buttons ignore this flag. It is raised below on the SDK route alone, and StartPay
    // never lowers it.
    if (oneAtATime && XianShiLiBaoPanel::paying) return Tip(Tr("fenhang0343"));
    if (!product || Data().roleVo->GetPlatUserId().empty() || !CanBeOrdered()) return;
    const Routes& routes = RoutesOf(button);
    // A refusal ends here, before ordered changes, so the product noted earlier stays.
    if (routes.asksCap && FangChenMiHelper::instance && !FangChenMiHelper::instance->GetPayEnabe(product->rmb)) return;

    ordered = product->id;
    const std::string order = OrderText(product);
    const PlatDefine platform = GameMain::instance->platId;
    const size_t column = static_cast<size_t>(platform);
    // A platform outside the seven columns counts as None. A negative value becomes a huge size_t
    // and lands there too.
    switch (column < std::size(routes.byPlatform) ? routes.byPlatform[column] : None) {
        case Choice:
            if (auto panel = Panels().Open<ChongZhiMethodPanel>()) panel->Create(order);
            break;
        case InApp:
            if (routes.notesInApp) AnalyticsManager::instance->AddPayment(order, "IAP");
            MobileMessageTool::SendMessage(MobileMessageTool::Request_IAP, NotifyAddress("/ziji|" + order));
            break;
        case Sdk:
            if (oneAtATime) XianShiLiBaoPanel::paying = true;
            // Only Plat_OverSeaAndroid sends androidId; any other platform on this route sends
            // iosId.
            HarnothSDKManager::GetInstance()->Pay(
                product->currency, NotifyAddress("/haiwai"), GameMain::instance->loginName, order, product->desc,
                platform == PlatDefine::Plat_OverSeaAndroid ? product->androidId : product->iosId, product->id,
                product->localPrice, product->type);
            break;
        case None: break;
    }
}

std::string PayTool::OrderText(Ref<StaticChongZhiVo> product) {
    std::string order = Data().roleVo->GetPlatUserId();
    // The text carries no field names, so the order of the fields is its format: user u7, product
    // 12, rmb 6 and server 3 give u7, 12, 6, 3 with splitString between them.
    for (int field : {product->id, product->rmb, Data().staticServerListVo->serverId})
        order += MainPanel::splitString + std::to_string(field);
    return order;
}

std::string PayTool::NotifyAddress(std::string path) {
    const StaticServerListVo& server = *Data().staticServerListVo;
    return "http://" + server.ip + ":" + std::to_string(server.payport) + path;
}
