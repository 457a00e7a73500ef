/*
 * Works out the prices, names and pictures of rows of the shop table, and asks before a purchase.
 * A price starts from the row's unit price, takes off the discount and is rounded down. AskToBuy
 * checks stock and purse, then leaves the buying to the caller's callback. Nothing is cached, so a
 * new level or discount counts from the next call.
 */
#include "client/shop/ShopGoods.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticShopPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/VipTool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ShopDataVo.h"
#include "client/prelude.h"
#include "client/shop/ShopItemCell.h"
#include "client/shop/ShopPanel.h"
#include "client/ui/rewards/Reward.h"
#include "engine/draw/PictureContent.h"

#include <cmath>

namespace {
struct CurrencyLook {
    int type;
    const char* nameKey;
    const char* picture;
};

/// Currencies as goods.
constexpr CurrencyLook currencyLooks[] = {
    {ResourceType::DROP_XUEJING, "xuejing0001", "xuejingshi"},
    {ResourceType::DROP_YUANZHENGBI, "dishiwupi0192", "migongbibi"},
    {ResourceType::DROP_JIBANZHI, "juese0013", "jiban"},
    {ResourceType::DROP_YINGBI, "JB0001", "jinbibi"},
    {ResourceType::DROP_HUNLI, "dishiwupi0193", "ronglianbi"},
    {ResourceType::DROP_RMB, "xuezhan0038", "zuanshibi"},
    {ResourceType::DROP_LAXIANGBI, "diwupi0007", "laxiangbi"},
    {ResourceType::DROP_ShenQiSuiPian, "diwupi0002", "shenqisuipian"},
};

/// Currencies as prices.
constexpr std::pair<int, const char*> coinSigns[] = {
    {ResourceType::DROP_YINGBI, "xiaojinbi"},         {ResourceType::DROP_RMB, "xiaozhuanshi"},
    {ResourceType::DROP_RONGYU, "xiaojingjibi"},      {ResourceType::DROP_XUEJING, "xiaoxuejing"},
    {ResourceType::DROP_WUJINGBI, "xiaowujinbi"},     {ResourceType::DROP_TAOZHUANGSUIPIAN, "xiaotaozhuangsuipian"},
    {ResourceType::DROP_YUANZHENGBI, "xiaomigongbi"}, {ResourceType::DROP_ZHENYINGBI, "zhenyingbi01"},
};

// The result points into the constant table and needs no owner; it is null for goods that the
// table lacks.
const CurrencyLook* CurrencyOf(const Ref<StaticShopVo>& goods) {
    auto look = std::ranges::find(currencyLooks, goods->itemType, &CurrencyLook::type);
    return look == std::end(currencyLooks) ? nullptr : look;
}

Reward AsReward(const Ref<StaticShopVo>& goods) { return {goods->itemType, goods->itemId, goods->maxNum}; }

/// A suit piece that the player can wear already has one price of its own.
bool IsWearableSuit(const Ref<StaticShopVo>& goods) {
    // A piece that is missing from the equip table, or whose zhuangdeng is above the player's
    // level, keeps the ordinary prices.
    Ref<StaticEquipVo> piece = ShopGoods::EquipOf(goods);
    return goods->shopId == ShopPanel::P_TAOZHUANG && piece && piece->zhuangdeng <= Data().roleVo->level;
}

/// The division is in single precision, as on the server.
int64_t OfferPrice(int currency, int unitPrice, int units) {
    // Multiplying as double keeps large prices from overflowing an int. One unit at 33 with 15
    // percent off gives 33 * 85 = 2805, and 28.05 is floored to 28.
    const double hundredfold = static_cast<double>(unitPrice) * units * (100 - ShopGoods::Discount());
    const float price = std::floor(static_cast<float>(hundredfold) / 100);
    // GetTianFuCost works on the price that is already discounted and floored; swapping the steps
    // could change the rounding.
    return ShopItemCell::GetTianFuCost(currency, static_cast<int64_t>(price));
}

/// Tells the player when it is not so.
bool CanPay(int currency, int64_t cost) {
    if (ShopItemCell::GetResourceEnough(currency, cost)) return true;
    Tip(ShopItemCell::GetResourceTxt(currency) + Text::Replace(Tr("diqipi0062"), "^", ""));
    return false;
}
}

int ShopGoods::Left(Ref<StaticShopVo> goods) { return goods->maxNum - Data().shopDataVo->HadBuyNum(goods->recordId); }

// In whole percent: 15 leaves 85 parts of 100 to pay.
int ShopGoods::Discount() { return VipTool::GetShopDiscount(Data().payModel->rmb); }

Ref<StaticEquipVo> ShopGoods::EquipOf(Ref<StaticShopVo> goods) {
    if (goods->itemType != ResourceType::DROP_EQUIP) return nullptr;
    return Tables().staticEquipPool->GetStaticDataVo(goods->itemId);
}

int64_t ShopGoods::FirstPrice(Ref<StaticShopVo> goods) {
    // This is the price of the whole lot of maxNum units, while UnitsPrice takes a chosen number.
    return OfferPrice(goods->costType, IsWearableSuit(goods) ? goods->costValue3 : goods->costValue, goods->maxNum);
}

int64_t ShopGoods::SecondPrice(Ref<StaticShopVo> goods) {
    // Meaningful only while HasSecondPrice holds, as it does not check that itself.
    return OfferPrice(goods->costType2, goods->costValue2, goods->maxNum);
}

// FirstPrice uses the same suit test to switch to costValue3. The two must agree, or a wearable
// piece would be charged its single price and a second one too.
bool ShopGoods::HasSecondPrice(Ref<StaticShopVo> goods) { return goods->costType2 != 0 && !IsWearableSuit(goods); }

int64_t ShopGoods::UnitsPrice(Ref<StaticShopVo> goods, int units) {
    const int64_t price = static_cast<int64_t>(units) * goods->costValue;
    // Without a discount the exact integer is returned, as a float cannot hold every whole number
    // above 16777216.
    if (Discount() < 1) return price;
    // Unlike OfferPrice, this turns the discount into a fraction first and leaves out
    // GetTianFuCost. A price of 200 with 25 percent off becomes 0.75 * 200 = 150.
    return static_cast<int64_t>(std::floor((1 - Discount() / 100.0f) * static_cast<float>(price)));
}

// The caller works out both prices: cost is in costType, and cost0 in costType2, where it counts
// only if HasSecondPrice holds.
void ShopGoods::AskToBuy(Ref<StaticShopVo> goods, int64_t cost, int64_t cost0, Callback<void(Value)> ok) {
    if (Left(goods) < 1) return Tip(Tr("diwupi0053"));
    const bool twoPrices = HasSecondPrice(goods);
    // The first shortfall ends the check, so the player is told of one currency at most.
    if (!CanPay(goods->costType, cost) || (twoPrices && !CanPay(goods->costType2, cost0))) return;

    std::string question = Tr("diqipi0061", cost, ShopItemCell::GetResourceTxt(goods->costType));
    const std::string secondName = ShopItemCell::GetResourceTxt(goods->costType2);
    // A second currency without a name is left out of the question, although its amount was
    // checked above.
    if (twoPrices && !secondName.empty()) question += Tr("shangpu0016", cost0, secondName);
    Confirm(question, ok, goods);
}

std::string ShopGoods::NameOf(Ref<StaticShopVo> goods) {
    // The currency table comes first; goods outside it take the name that Reward gives.
    const CurrencyLook* currency = CurrencyOf(goods);
    return currency ? Tr(currency->nameKey) : AsReward(goods).Name();
}

int ShopGoods::ColorOf(Ref<StaticShopVo> goods) { return AsReward(goods).Rarity(); }

Ref<Picture> ShopGoods::PictureOf(Ref<StaticShopVo> goods) {
    // Things bring their own icon. Other goods are looked up among the currencies, and kong is
    // used when the type is not there either.
    if (AsReward(goods).IsThing()) return AsReward(goods).Icon();
    const CurrencyLook* currency = CurrencyOf(goods);
    return ResourceManager::instance->GetPublicIcon(currency ? currency->picture : "kong");
}

Ref<Picture> ShopGoods::CoinOf(int type) {
    // These signs differ from the pictures of goods: DROP_RMB is xiaozhuanshi as a price, but
    // zuanshibi in currencyLooks.
    for (const auto& [currency, sign] : coinSigns)
        if (currency == type) return ResourceManager::instance->GetPublicIcon(sign);
    return ResourceManager::instance->GetPublicIcon("kong");
}

void ShopGoods::ShowSale(Ref<Node> badge, RefList<Label> labels) {
    const int discount = Discount();
    badge->Active(discount >= 1);
    // The labels are written even while the badge is hidden; a discount of 0 then gives "-0%".
    for (const Ref<Label>& label : *labels) label->SetText("-" + std::to_string(discount) + "%");
}

void ShopGoods::ShowHero(Ref<StaticShopVo> goods, Ref<Node> group, RefList<Node> stars, Ref<Sprite> grade) {
    // It stays empty for goods of another type and for an id that the table lacks. Both hide the
    // group and leave stars and grade as they were.
    Ref<StaticHeroVo> hero;
    if (goods->itemType == ResourceType::DROP_HERO) hero = Tables().staticHeroPool->GetStaticDataVo(goods->itemId);
    group->Active(static_cast<bool>(hero));
    if (!hero) return;
    HeroLook::ShowStars(stars, hero->star);
    HeroLook::ShowQuality(grade, hero->color);
}

void ShopGoods::ShowLevel(Ref<StaticShopVo> goods, Ref<Label> label) {
    Ref<StaticEquipVo> piece = EquipOf(goods);
    // Hidden for goods without an equip row; a zhuangdeng of 30 reads "R.30".
    label->GetNode()->Active(static_cast<bool>(piece));
    if (piece) label->SetText("R." + std::to_string(piece->zhuangdeng));
}
