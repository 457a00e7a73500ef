#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class PackageCell;

/// A row of the bag. Its data is that of `GridRows`: a piece, a stack or nothing for each cell.
class TEMPLATE("UI/PackagePanel/PackageBar") PackageBar : public EndlessScrollerBar {
public:
    CHILD Ref<PackageCell> cell1;
    CHILD Ref<PackageCell> cell2;
    CHILD Ref<PackageCell> cell3;
    CHILD Ref<PackageCell> cell4;
    CHILD Ref<PackageCell> cell5;
    CHILD Ref<PackageCell> cell6;

    void Create(Value data) override;
};
