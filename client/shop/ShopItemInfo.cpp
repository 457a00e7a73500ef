/*
 * Shows one of the goods in a popup and buys it, in a chosen number if it is sold by the unit.
 * Create must follow the opening, as it supplies the goods; after that each shop answer from the
 * server runs Show again, which brings stock and prices up to date. Pick changes `num`, and
 * ShowCost turns it into `cost`, the amount that Buy asks the player about. BuyOk sends the order.
 */
#include "client/shop/ShopItemInfo.h"

#include "client/config/StaticShopPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/ShopGoods.h"
#include "client/shop/ShopPanel.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int LargeStep = 10;
constexpr int Qualities = 7;
}

void ShopItemInfo::OnStart() {
    OnClick(Bind(this, &ShopItemInfo::BtnClick), btnBuy, btnInfo, btnMinus, btnAdd, btnMax, btnMin);
    listening.Add(Opcodes::RESPONSE_SHOP, Bind(this, &ShopItemInfo::Show));
}

void ShopItemInfo::Create(Ref<StaticShopVo> goods) {
    shopVo = goods;
    Show({});
}

void ShopItemInfo::Show(Value) {
    // A shop answer can arrive before Create has set the goods.
    if (!shopVo) return;
    // Set before ShowGoods, which chooses the background and the info button by it.
    staticEquip = ShopGoods::EquipOf(shopVo);
    groupNum->Active(shopVo->shopId == ShopGoods::ByTheUnit);
    txtInfo->SetText(shopVo->desc);
    txtBuyTime->SetText(OutOf(ShopGoods::Left(shopVo), shopVo->maxNum));
    ShowGoods();
    ShowPrices();
}

void ShopItemInfo::ShowGoods() {
    const int color = std::clamp(ShopGoods::ColorOf(shopVo), 1, Qualities);
    ShopGoods::ShowHero(shopVo, heroGroup, xx, colorImage);
    ShopGoods::ShowLevel(shopVo, txtRare);
    // Reads the state that ShowHero has just given to `heroGroup`, so it must come after that
    // call. OpenDetails relies on this too: whatever is no hero there is opened as equipment.
    btnInfo->Active(staticEquip || heroGroup->Active());
    icon->SetPicture(ShopGoods::PictureOf(shopVo));
    itemBg->SpriteName(staticEquip ? AITool::GetEquipColorBg(staticEquip) : AITool::GetColorBg(color));
    txtName->SetText(ShopGoods::NameOf(shopVo));
    txtName->GradientTop(AITool::GetHeroNameColor(color));
    // The pictures count against the quality: quality 1 takes wupin_07 and quality 7 takes
    // wupin_01. The clamp above keeps the number within 1 to 7.
    colorImageBg->SpriteName("wupin_0" + std::to_string(Qualities + 1 - color));
}

void ShopItemInfo::ShowPrices() {
    ShopGoods::ShowSale(groupSale, txtJiuZhe);
    cost = ShopGoods::FirstPrice(shopVo);
    cost0 = ShopGoods::SecondPrice(shopVo);
    txtPrice->SetText(std::to_string(cost));
    txtPrice0->SetText(std::to_string(cost0));
    imgCostIcon->SetPicture(ShopGoods::CoinOf(shopVo->costType));
    imgCostIcon0->SetPicture(ShopGoods::CoinOf(shopVo->costType2));

    const bool twoPrices = ShopGoods::HasSecondPrice(shopVo);
    txtPrice0->GetNode()->Active(twoPrices);
    imgCostIcon0->GetNode()->Active(twoPrices);
    // Replaces the price of the whole offer, set above, with that of the picked units, so a redraw
    // keeps the player's choice.
    if (shopVo->shopId == ShopGoods::ByTheUnit) ShowCost(num);
}

void ShopItemInfo::ShowCost(int n) {
    cost = ShopGoods::UnitsPrice(shopVo, n);
    txtPrice->SetText(std::to_string(cost));
    txtNum->SetText(std::to_string(n));
}

void ShopItemInfo::BtnClick(Ref<Node> clicked) {
    if (!shopVo) return;
    if (clicked == btnBuy) Buy();
    else if (clicked == btnInfo) OpenDetails();
    else Pick(clicked);
}

void ShopItemInfo::Pick(Ref<Node> button) {
    const int left = ShopGoods::Left(shopVo);
    if (button == btnAdd && num < left) ++num;
    else if (button == btnMinus && num > 1) --num;
    else if (button == btnMax) num = std::min(left, num + LargeStep);
    else if (button == btnMin) num = std::max(1, num - LargeStep);
    else return;
    ShowCost(num);
}

void ShopItemInfo::OpenDetails() {
    if (shopVo->itemType == ResourceType::DROP_HERO) Shortcuts::OpenHero(shopVo->itemId);
    else Shortcuts::OpenEquip(shopVo->itemId);
}

void ShopItemInfo::Buy() {
    const bool unknownSuit = shopVo->shopId == ShopPanel::P_TAOZHUANG && !staticEquip;
    // A suit piece without equipment data is not offered while in stock; once sold out it goes on
    // to AskToBuy.
    if (unknownSuit && ShopGoods::Left(shopVo) > 0) return;
    ShopGoods::AskToBuy(shopVo, cost, cost0, Bind(this, &ShopItemInfo::BuyOk));
}

void ShopItemInfo::BuyOk(Value) {
    const bool byTheUnit = shopVo->shopId == ShopGoods::ByTheUnit;
    // `num` is 0 if `btnMax` was pressed with nothing left, and no order is sent for that.
    if (byTheUnit && num < 1) return;
    Send<ShopPacket>(ShopPacket::BUY, shopVo->recordId, byTheUnit ? num : shopVo->maxNum);
    if (shopVo->itemType == ResourceType::DROP_EQUIP) AudioManager::instance->PlayYinXiao("42_BuyEquipment");
    if (shopVo->costType == ResourceType::DROP_RMB)
        AnalyticsManager::instance->OnPurchase(Tr("dishiwupi0191") + txtName->GetText(), shopVo->maxNum,
                                               shopVo->costValue);
}
