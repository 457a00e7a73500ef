#pragma once

#include "engine/prelude.h"

class StaticShopVo;

/// One of the goods in a shop's list, also in the camp shop.
class ShopItemCell : public Component {
public:
    void CreateData(Ref<StaticShopVo> goods);
};
