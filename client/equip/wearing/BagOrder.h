#pragma once

#include "engine/prelude.h"

class EquipVo;
class Part;

/// Keeps a list of the bag's pieces in the order that the player already sees, while the bag changes.
class BagOrder {
public:
    /// What an `EquipPackageUpdate` says came into the bag.
    static RefList<EquipVo> Added(Value update);
    /// A new list without the pieces whose instance index is among the others.
    static RefList<EquipVo> Without(RefList<EquipVo> pieces, RefList<EquipVo> others);
    /// The shown pieces that the bag still holds, in their order. They are the bag's own records: a relink replaces
    /// all.
    static RefList<EquipVo> Kept(RefList<EquipVo> shown, RefList<EquipVo> bag);
    /// Puts each new piece before the first shown one that it beats, the rest at the end, best first.
    static void Merge(RefList<EquipVo> shown, RefList<EquipVo> added);
};
