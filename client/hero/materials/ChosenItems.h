#pragma once

#include "client/model/PackageModel.h"

/// An entry of the chosen items that knows the stacks which its units came from.
class ChosenItemVo : public PackageVo {
public:
    RefList<PackageVo> shares = NewList();  // a bag slot and its units each, in the order in which they were begun
};

/// The items that the player set aside as growth material: `UIDataModel::shengjiSelectItems`, an entry for each item.
///
/// The bag's own stacks are never changed; a cell shows its stack less what is set aside of it. So emptying or
/// replacing the list gives everything back, and no bag report can make a count wrong.
class ChosenItems {
public:
    /// How many units of a stack of the bag are set aside, and how many are not.
    static int Reserved(Ref<PackageVo> stack);
    static int Left(Ref<PackageVo> stack);
    /// Sets so many units aside, or all that are left; tells how many.
    static int Take(Ref<PackageVo> stack, int count);
    /// One unit, to the stack that was begun last. With its last unit the entry goes. False when it is not chosen.
    static bool GiveBack(Ref<PackageVo> entry);
    /// After a bag report: lets go of the units that the bag no longer has.
    static void FitToBag();
};
