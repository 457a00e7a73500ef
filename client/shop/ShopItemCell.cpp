/*
 * Draws one of the goods with its stock, look and prices, and starts its purchase. CreateData
 * stores the goods, and Show redraws the cell from them through ShopGoods. ShowPrices keeps the
 * amounts in `cost` and `cost0`, which ClickBtn later hands to AskToBuy, so the player is asked
 * about the prices on display. Once the player agrees, BuyOk sends the order. The static functions
 * at the end look up currencies and use nothing of the cell.
 */
#include "client/shop/ShopItemCell.h"

#include "client/config/StaticShopPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/ShopGoods.h"
#include "client/shop/ShopItemInfo.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr float TwoPricesY = -74, OnePriceY = -90;
constexpr int QualityA = 3, QualitySSS = 6;
}

void ShopItemCell::OnStart() { OnClick(Bind(this, &ShopItemCell::ClickBtn), groupInfo, btnBuy); }

void ShopItemCell::CreateData(Ref<StaticShopVo> goods) {
    // ShopItemBar passes null for an empty place after hiding the cell. The old goods then stay in
    // `staticShopVo`, so Show is never run on null from here.
    if (!goods) return;
    staticShopVo = goods;
    Show();
}

void ShopItemCell::Show() {
    const int left = ShopGoods::Left(staticShopVo), color = ShopGoods::ColorOf(staticShopVo);
    staticEquip = ShopGoods::EquipOf(staticShopVo);
    ShopGoods::ShowSale(groupSale, txtJiuZhe);
    ShopGoods::ShowHero(staticShopVo, heroGroup, xx, colorImage);
    ShopGoods::ShowLevel(staticShopVo, txtRare);
    txtName->GetNode()->Active(false);
    txtName->SetText(ShopGoods::NameOf(staticShopVo));
    txtName->TextColor(AITool::GetRareColor(color));
    txtNum->SetText(std::to_string(left));
    icon->SetPicture(ShopGoods::PictureOf(staticShopVo));
    equipBg->SpriteName(AITool::GetColorBg(color));
    // Sold-out goods stay in the list in grey; clicks on them still reach ClickBtn.
    AITool::SetImgGrey(GetNode(), left < 1);
    ShowPrices();
}

void ShopItemCell::ShowPrices() {
    const bool byTheUnit = staticShopVo->shopId == ShopGoods::ByTheUnit;
    // Goods sold by the unit show the price of one, after the discount alone. For the others the
    // price covers the whole offer and includes the talents.
    cost = byTheUnit ? ShopGoods::UnitsPrice(staticShopVo, 1) : ShopGoods::FirstPrice(staticShopVo);
    cost0 = ShopGoods::SecondPrice(staticShopVo);
    txtCost->SetText(std::to_string(cost));
    txtCost0->SetText(std::to_string(cost0));
    imgCostIcon->SetPicture(ShopGoods::CoinOf(staticShopVo->costType));

    const bool twoPrices = ShopGoods::HasSecondPrice(staticShopVo);
    if (twoPrices) imgCostIcon0->SetPicture(ShopGoods::CoinOf(staticShopVo->costType2));
    txtCost0->GetNode()->Active(twoPrices);
    imgCostIcon0->GetNode()->Active(twoPrices);
    // The group's place depends on the second price: y is -74 with two prices and -90 with one. It
    // is set each time because the cell is filled again with other goods.
    groupOne->Position({groupOne->Position().x, twoPrices ? TwoPricesY : OnePriceY, 0});
}

void ShopItemCell::ClickBtn(Ref<Node> clicked) {
    if (!staticShopVo) return;
    // The cell shows the price of one unit of such goods, so their number is always picked in the popup.
    if (clicked == groupInfo || staticShopVo->shopId == ShopGoods::ByTheUnit) {
        if (auto popup = Panels().Open<ShopItemInfo>()) popup->Create(staticShopVo);
    } else if (clicked == btnBuy) {
        ShopGoods::AskToBuy(staticShopVo, cost, cost0, Bind(this, &ShopItemCell::BuyOk));
    }
}

void ShopItemCell::BuyOk(Value goods) {
    // An answer without goods means those the cell shows now.
    Ref<StaticShopVo> agreed = goods.IsNone() ? staticShopVo : goods.As<StaticShopVo>();
    const int color = ShopGoods::ColorOf(agreed);
    // Only heroes of quality 3 or more have a sound: quality 6 plays the SSS one, 3 to 5 the
    // other. It plays when the order is sent, without waiting for the server.
    if (agreed->itemType == ResourceType::DROP_HERO && color >= QualityA)
        AudioManager::instance->PlayYinXiao(color == QualitySSS ? "32_ObtainSSS" : "31_ObtainAorSorSS");
    Send<ShopPacket>(ShopPacket::BUY, agreed->recordId, agreed->maxNum);
}

// Owning exactly the price is enough. A new currency needs a case here, in GetResourceTxt and in
// GetTianFuCost; without them it always suffices, has no name and costs 0.
bool ShopItemCell::GetResourceEnough(int type, int64_t cost) {
    const RoleVo& role = *Data().roleVo;
    switch (type) {
        case ResourceType::DROP_YINGBI: return role.gold >= cost;
        case ResourceType::DROP_RMB: return role.rmb >= cost;
        case ResourceType::DROP_RONGYU: return role.rongyu >= cost;
        case ResourceType::DROP_XUEJING: return role.xuejing >= cost;
        case ResourceType::DROP_WUJINGBI: return role.wujingbi >= cost;
        case ResourceType::DROP_TAOZHUANGSUIPIAN: return role.tzSuiPian >= cost;
        case ResourceType::DROP_YUANZHENGBI: return role.yuanzhengBi >= cost;
        case ResourceType::DROP_ZHENYINGBI: return role.zhengying >= cost;
        default: return true;
    }
}

std::string ShopItemCell::GetResourceTxt(int type) {
    switch (type) {
        case ResourceType::DROP_YINGBI: return Tr("JB0001");
        case ResourceType::DROP_RMB: return Tr("xuezhan0038");
        case ResourceType::DROP_RONGYU: return Tr("xuezhan0036");
        case ResourceType::DROP_XUEJING: return Tr("xuejing0001");
        case ResourceType::DROP_WUJINGBI: return Tr("diwupi0006");
        case ResourceType::DROP_TAOZHUANGSUIPIAN: return Tr("diwupi0003");
        case ResourceType::DROP_YUANZHENGBI: return Tr("diwupi0001");
        case ResourceType::DROP_ZHENYINGBI: return Tr("dishipi0170");
        default: return "";
    }
}

// The talent takes a fixed amount off the price as a whole, not a percentage: 500 gold with a
// `jinbishop_price` of 30 becomes 470. Four currencies have no such talent and keep their price.
int64_t ShopItemCell::GetTianFuCost(int type, int64_t cost) {
    const TianFuModel& talents = *Data().tianfuModel;
    switch (type) {
        case ResourceType::DROP_YINGBI: return cost - talents.jinbishop_price;
        case ResourceType::DROP_RONGYU: return cost - talents.jjcshop_price;
        case ResourceType::DROP_WUJINGBI: return cost - talents.wujinshop_price;
        case ResourceType::DROP_TAOZHUANGSUIPIAN: return cost - talents.tzshop_tzsuipian_price;
        case ResourceType::DROP_RMB:
        case ResourceType::DROP_XUEJING:
        case ResourceType::DROP_YUANZHENGBI:
        case ResourceType::DROP_ZHENYINGBI: return cost;
        default: return 0;
    }
}
