/*
 * Reads six separate fields as numbered slots.
 */
#include "client/legacy/EquipPage.h"

int EquipPage::GetIndex(int slot) {
    switch (slot) {
        case 1: return pos1EquipIndex;
        case 2: return pos2EquipIndex;
        case 3: return pos3EquipIndex;
        case 4: return pos4EquipIndex;
        case 5: return pos5EquipIndex;
        case 6: return pos6EquipIndex;
        // A slot outside 1 to 6 reads as 0, the same as an empty one.
        default: return 0;
    }
}

int EquipPage::GetNullIndex() {
    // With 12 in the first slot and 0 in the second, the answer is 2.
    for (int slot = 1; slot <= 6; ++slot)
        if (GetIndex(slot) < 1) return slot;
    return 0;
}

void EquipPage::Compute() {}
