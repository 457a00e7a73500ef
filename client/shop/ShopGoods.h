#pragma once

#include "engine/prelude.h"

class Picture;
class StaticEquipVo;
class StaticShopVo;

/// Stock, prices and look of a shop's goods, as the cell and the popup share them.
class ShopGoods {
public:
    /// The camp shop's list whose goods are sold by the unit. All others are sold as a whole.
    static constexpr int ByTheUnit = 7;

    static int Left(Ref<StaticShopVo> goods);
    /// The player's VIP discount, in percent.
    static int Discount();
    /// None for goods that are no equipment.
    static Ref<StaticEquipVo> EquipOf(Ref<StaticShopVo> goods);

    // Of the whole offer, after the discount and the talents.
    static int64_t FirstPrice(Ref<StaticShopVo> goods);
    static int64_t SecondPrice(Ref<StaticShopVo> goods);
    static bool HasSecondPrice(Ref<StaticShopVo> goods);
    /// Of so many units, after the discount alone.
    static int64_t UnitsPrice(Ref<StaticShopVo> goods, int units);

    /// Asks the player, or tells why the goods cannot be bought.
    static void AskToBuy(Ref<StaticShopVo> goods, int64_t cost, int64_t cost0, Callback<void(Value)> ok);

    static std::string NameOf(Ref<StaticShopVo> goods);
    /// The quality, 1 to 7.
    static int ColorOf(Ref<StaticShopVo> goods);
    static Ref<Picture> PictureOf(Ref<StaticShopVo> goods);
    /// The small sign of a currency.
    static Ref<Picture> CoinOf(int type);
    static void ShowSale(Ref<Node> badge, RefList<Label> labels);
    /// Stars and grade; the group is hidden for goods that are no hero.
    static void ShowHero(Ref<StaticShopVo> goods, Ref<Node> group, RefList<Node> stars, Ref<Sprite> grade);
    /// "R.60"; the label is hidden for goods that are no equipment.
    static void ShowLevel(Ref<StaticShopVo> goods, Ref<Label> label);
};
