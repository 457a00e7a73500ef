#pragma once

#include "engine/prelude.h"

class EquipVo;
class Part;

/// Keeps a list of the bag's pieces in the order that the player already sees, while the bag changes.
class BagOrder {
public:
    // The places in the payload of `EquipPackageUpdate`.
    static constexpr int Added = 0;
    static constexpr int Removed = 1;

    /// One list of that payload; empty when there is none.
    static RefList<EquipVo> Part(Value update, int place);
    /// A new list without the pieces whose instance index is among the others.
    static RefList<EquipVo> Without(RefList<EquipVo> pieces, RefList<EquipVo> others);
    /// Puts each new piece before the first shown one that it beats, the rest at the end, best first.
    static void Merge(RefList<EquipVo> shown, RefList<EquipVo> added);
};
