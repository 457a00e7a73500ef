#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class ShopItemCell;
class StaticShopVo;

/// One shelf of the shop. Its data is the list of its goods.
class TEMPLATE("UI/ShopPanel/ShopItemBar") ShopItemBar : public EndlessScrollerBar {
public:
    static constexpr int Places = 4;

    CHILD Ref<Label> txtTitle;
    CHILDREN(4) RefList<ShopItemCell> cells;
    RefList<StaticShopVo> data;

    void Create(Value data) override;
    void Show();

private:
    void ShowTitle();
};
