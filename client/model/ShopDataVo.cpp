/*
 * Counts a shop row's purchases by its repeats in `hadBuys`.
 */
#include "client/model/ShopDataVo.h"

int ShopDataVo::HadBuyNum(int recordId) {
    int count = 0;
    for (int bought : *hadBuys) count += bought == recordId;
    return count;
}
