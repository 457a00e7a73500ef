/*
 * Scans the formation rows in table order to relate levels and places.
 */
#include "client/config/StaticBuZhenPool.h"

Ref<StaticBuZhenVo> StaticBuZhenPool::getStaticDataVo(int level) {
    // Going backwards gives the closest row only if the levels rise through the table: with rows
    // for 1, 5 and 10, level 7 gets the row for 5.
    for (int i = datapool->Count() - 1; i >= 0; --i)
        if (datapool->At(i)->level <= level) return datapool->At(i);
    return nullptr;
}

int StaticBuZhenPool::getKaiFangLevel(int pos) {
    for (auto& row : *datapool)
        if (pos >= 0 && pos < row->pos->Count() && row->pos->At(pos) == 0) return row->level;
    return 99;
}
