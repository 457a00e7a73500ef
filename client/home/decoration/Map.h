#pragma once

#include "engine/prelude.h"

/// Which cells of a home's grid are taken, for one layer of furniture.
class Map : public Object {
public:
    // The states of a cell. Whatever else the table gives is not free either.
    static constexpr int BLOCKED = -1;
    static constexpr int FREE = 0;
    static constexpr int TAKEN = 1;
    static constexpr int PLACED = 2;  // taken since the home was opened

    int id = 0;  // the layer
    Ref<MyDictionary<int, Ref<MyDictionary<int, int>>>> map =
        New<MyDictionary<int, Ref<MyDictionary<int, int>>>>();  // by row, then by column

    void Init(int id);
    void AddPos(int x, int y, int state);
    bool Has(int x, int y);
    bool IsFree(int x, int y);
};
