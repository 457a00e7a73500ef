#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class ShopItemCell;
class StaticShopVo;

/// One shelf of the shop. Its data is the list of its goods. Only the first of a kind has a title.
class TEMPLATE("UI/ShopPanel/ShopItemBar") TEMPLATE("UI/ShopPanel/ShopItemBarMore") ShopItemBar
    : public EndlessScrollerBar {
public:
    static constexpr int Places = 4;

    CHILD_OR_NONE Ref<Label> txtTitle;
    CHILDREN(4) RefList<ShopItemCell> cells;
    RefList<StaticShopVo> data;

    void Create(Value data) override;
    void Show();
    static std::string TitleOf(RefList<StaticShopVo> shelf);
};
