#include "client/shop/ShopItemCell.h"

#include "client/config/StaticShopPool.h"

void ShopItemCell::CreateData(Ref<StaticShopVo>) {
    // TODO: show the goods, their stock and their prices, and sell them.
}
