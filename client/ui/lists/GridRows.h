#pragma once

#include "engine/prelude.h"

class EndlessScrollView;

/// Lays things out as a grid in a list: each row's data is a list of its places, none for an empty one.
class GridRows {
public:
    /// Appends as many rows as the things need, at least `minRows`. Unless that is 0, empty rows also fill the window
    /// of a long screen. `extra` follows the places of every row.
    static void Add(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> things, int columns,
                    int minRows, Value extra = {});
    static int Needed(int things, int columns);
    /// What stands at a place of a row's data; none beyond its end, and for a row without data.
    static Value At(Value row, int place);
};

/// Gives each cell of a row the thing at its place, and what follows.
template <class Thing, class Cell, class... More>
void FillCells(const Value& row, std::initializer_list<Ref<Cell>> cells, const More&... more) {
    int place = 0;
    for (const Ref<Cell>& cell : cells) cell->Create(GridRows::At(row, place++).template As<Thing>(), more...);
}
