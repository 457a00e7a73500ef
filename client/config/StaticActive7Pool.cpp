/*
 * Finds tasks of the seven-day event by id, day or type. Point chests are dropped from a day's
 * tasks but can be had through the search by type.
 */
#include "client/config/StaticActive7Pool.h"

namespace {
constexpr int PointChest = 21;
}

Ref<StaticActive7Vo> StaticActive7Pool::GetStaticDataVo(int id) { return First(&StaticActive7Vo::id, id); }

RefList<StaticActive7Vo> StaticActive7Pool::GetStaticDataArrayByDay(int day) {
    RefList<StaticActive7Vo> tasks = NewList();
    for (auto& row : *All(&StaticActive7Vo::openDay, day))
        if (row->activeType != PointChest) tasks->Add(row);
    return tasks;
}

RefList<StaticActive7Vo> StaticActive7Pool::GetStaticDataArrayByType(int type) {
    return All(&StaticActive7Vo::activeType, type);
}
