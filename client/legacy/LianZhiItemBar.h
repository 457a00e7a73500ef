#pragma once

#include "client/ui/lists/SelfScrollBar.h"

class PackageItem;

/// A row of five materials for a list; its data is a list of stacks. Only scripts use it.
class LianZhiItemBar : public SelfScrollBar {
public:
    CHILD Ref<PackageItem> cell1;
    CHILD Ref<PackageItem> cell2;
    CHILD Ref<PackageItem> cell3;
    CHILD Ref<PackageItem> cell4;
    CHILD Ref<PackageItem> cell5;

    void Create(Value data) override;
};
