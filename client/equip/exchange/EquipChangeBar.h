#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class EquipChangeCell;

/// A row of the selector. Each of its five entries is none, or a piece with the callback and the list.
class TEMPLATE("UI/EquipPanel/EquipChangeBar") EquipChangeBar : public EndlessScrollerBar {
public:
    static constexpr int Columns = 5;

    CHILD Ref<EquipChangeCell> equip1;
    CHILD Ref<EquipChangeCell> equip2;
    CHILD Ref<EquipChangeCell> equip3;
    CHILD Ref<EquipChangeCell> equip4;
    CHILD Ref<EquipChangeCell> equip5;

    void Create(Value row) override;
};
