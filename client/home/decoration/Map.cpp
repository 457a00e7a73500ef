/*
 * Stores cell states by row, then column. `AddPos` makes missing rows and overwrites known cells;
 * a cell never added is not free.
 */
#include "client/home/decoration/Map.h"

void Map::Init(int id) { this->id = id; }

void Map::AddPos(int x, int y, int state) {
    Ref<MyDictionary<int, int>> row = map->Get(y);
    if (!row) map->Set(y, row = New<MyDictionary<int, int>>());
    row->Set(x, state);
}

bool Map::Has(int x, int y) {
    Ref<MyDictionary<int, int>> row = map->Get(y);
    return row && row->Has(x);
}

bool Map::IsFree(int x, int y) { return Has(x, y) && map->Get(y)->Get(x) == FREE; }
