#pragma once

#include "engine/prelude.h"

/// The player's titles, the one that is worn, and the levels of the plane war's.
class ChengHaoModel : public Object {
public:
    KEY("als", Append) Ref<List<int>> chIds = NewList();  // grows until the next login; ids may stand twice
    KEY("nowUseId") int nowUseId = 0;
    KEY("a") OPTIONAL int chWMZ_1 = 0;
    KEY("b") FOLLOWS("a") int chWMZ_2 = 0;
    KEY("c") FOLLOWS("a") int chWMZ_3 = 0;
    KEY("d") FOLLOWS("a") int chWMZ_4_16 = 0;
    KEY("e") FOLLOWS("a") int chWMZ_17_32 = 0;
    KEY("f") FOLLOWS("a") int chWMZ_JunTuan = 0;
    KEY("g") FOLLOWS("a") int chWMZ_TianXuan = 0;

    /// Message 1086.
    READS_KEYS void Update(Ref<Json> message);
    bool Owns(int titleId);
    /// For lists: the title that was gained last comes first, those that are still to be gained by their ids.
    int Compare(int first, int second);
    /// Of a plane-war title; 0 for any other.
    int GetLevel(int titleId);
};
