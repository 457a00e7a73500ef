#pragma once

#include "engine/prelude.h"

/// A set of six wear slots, by equipment index; below 1 is an empty slot.
class EquipPage : public Object {
public:
    KEY("p1") int pos1EquipIndex = -1;
    KEY("p2") int pos2EquipIndex = -1;
    KEY("p3") int pos3EquipIndex = -1;
    KEY("p4") int pos4EquipIndex = -1;
    KEY("p5") int pos5EquipIndex = -1;
    KEY("p6") int pos6EquipIndex = -1;
    int attack = 0;
    int defence = 0;
    int hp = 0;
    int cri = 0;
    int bati = 0;
    bool taozhuang = false;

    READS_KEYS void Update(Ref<Json> message);
    /// Slots count from 1.
    int GetIndex(int slot);
    /// The first empty slot, or 0.
    int GetNullIndex();
    void Compute();
};
