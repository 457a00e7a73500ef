#pragma once

#include "engine/prelude.h"

class DropItem;
class EndlessScrollView;
class StaticChongZhiVo;
class StaticHeroVo;

/// What the screens that sell something do alike.
class Offers {
public:
    /// A row of the recharge table; none when it lacks the product.
    static Ref<StaticChongZhiVo> Product(int id);
    static bool IsBought(int productId);
    static int TimesIn(Ref<List<int>> purchases, int productId);

    /// The store's price; empty without a product.
    static std::string PriceOf(Ref<StaticChongZhiVo> product);
    /// The price, and the VIP points that it brings.
    static void ShowPrice(Ref<StaticChongZhiVo> product, Ref<Label> price, Ref<Label> vipPoints);
    /// One entry of a reward text for each cell; the cells that are left over are cleared.
    static void ShowRewards(RefList<DropItem> cells, std::string rewards);
    /// Shows exactly one of the two nodes.
    static void ShowEither(bool first, Ref<Node> ifSo, Ref<Node> otherwise);
    /// "3/10", green when there is enough and red when not.
    static std::string CountAgainst(int owned, int needed);

    /// Fills a list anew with rows of one template and scrolls to its start.
    static void Fill(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> rows);
    /// The same, keeping the scroll position.
    static void Refill(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> rows);
    /// Makes a list reach from one anchor to the other; without both it stays as it is.
    static void Stretch(Ref<EndlessScrollView> list, Ref<Node> top, Ref<Node> bottom);

    // The cards of table rows. A missing row opens nothing.
    static void OpenHero(int templateId);
    static void OpenEquip(int templateId);
    static void OpenStory(Ref<StaticHeroVo> hero);
};
