#pragma once

#include "client/model/HeroVo.h"
#include "client/ui/lists/GridRows.h"

/// Gives the cells of a hero list's row their heroes, from left to right.
template <class... Cell>
void FillCells(const Value& row, const Ref<Cell>&... cells) {
    int place = 0;
    (cells->Create(GridRows::At(row, place++).As<HeroVo>()), ...);
}
