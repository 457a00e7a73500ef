/*
 * Finds event tasks by id, day or type. The search by day drops the point chests, while the search
 * by type still returns them when asked for type 21.
 */
#include "client/config/StaticActive15Pool.h"

namespace {
constexpr int PointChest = 21;
}

Ref<StaticActive15Vo> StaticActive15Pool::GetStaticDataVo(int id) { return First(&StaticActive15Vo::id, id); }

RefList<StaticActive15Vo> StaticActive15Pool::GetStaticDataArrayByDay(int day) {
    // The filtered rows go into a new list, so the search result itself is not altered.
    RefList<StaticActive15Vo> tasks = NewList();
    for (auto& row : *All(&StaticActive15Vo::openDay, day))
        if (row->activeType != PointChest) tasks->Add(row);
    return tasks;
}

RefList<StaticActive15Vo> StaticActive15Pool::GetStaticDataArrayByType(int type) {
    return All(&StaticActive15Vo::activeType, type);
}
