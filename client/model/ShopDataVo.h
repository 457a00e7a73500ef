#pragma once

#include "engine/prelude.h"

/// What each shop offers now, by the rows of the shop table, and how often it was refreshed.
class ShopDataVo : public Object {
public:
    KEY("hadBuys") Ref<List<int>> hadBuys = NewList();  // an entry for each purchase
    KEY("jinbiShop") Ref<List<int>> jinbiShop = NewList();
    KEY("zuanshiShop") Ref<List<int>> zuanshiShop = NewList();
    KEY("wujingShop") Ref<List<int>> wujinShop = NewList();
    KEY("jjcShop") Ref<List<int>> jjcShop = NewList();
    KEY("tzShop") Ref<List<int>> tzShop = NewList();
    KEY("yzShop") Ref<List<int>> yzShop = NewList();
    KEY("zyShop") EMPTY_IF_ABSENT Ref<List<int>> zyShop = NewList();
    KEY("zyYouXianShop") EMPTY_IF_ABSENT Ref<List<int>> zyYouXianShop = NewList();
    KEY("jinbiShuaXin") int jinbiShuaXin = 0;
    KEY("zuanshiShuaXin") int zuanshiShuaXin = 0;
    KEY("wujingShuaXin") int wujinShuaXin = 0;
    KEY("jjShuaXin") int jjShuaXin = 0;
    KEY("tzShuaXin") int tzShuaXin = 0;
    KEY("yzShuaXin") int yzShuaXin = 0;
    KEY("zyShuaXin") OPTIONAL int zyShuaXin = 0;
    KEY("flashTime") int64_t flashTime = 0;

    /// Message 1052.
    READS_KEYS void Update(Ref<Json> message);
    int HadBuyNum(int recordId);
};
