#pragma once

#include "engine/prelude.h"

class StaticChongZhiVo;

/// What the screens that sell something do alike.
class Offers {
public:
    /// A row of the recharge table; none when it lacks the product.
    static Ref<StaticChongZhiVo> Product(int id);
    static int TimesIn(Ref<List<int>> purchases, int productId);

    /// The store's price; empty without a product.
    static std::string PriceOf(Ref<StaticChongZhiVo> product);
    /// The price, and the VIP points that it brings.
    static void ShowPrice(Ref<StaticChongZhiVo> product, Ref<Label> price, Ref<Label> vipPoints);
    /// Shows exactly one of the two nodes.
    static void ShowEither(bool first, Ref<Node> ifSo, Ref<Node> otherwise);
    /// "3/10", green when there is enough and red when not.
    static std::string CountAgainst(int owned, int needed);
};
