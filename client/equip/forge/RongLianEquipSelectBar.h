#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class RongLianEquipSelectCell;

/// A row of the smelting list. Its data holds five pieces, then the list.
class TEMPLATE("UI/EquipPanel/RongLianEquipSelectBar") RongLianEquipSelectBar : public EndlessScrollerBar {
public:
    static constexpr int Columns = 5;

    CHILD Ref<RongLianEquipSelectCell> equip1;
    CHILD Ref<RongLianEquipSelectCell> equip2;
    CHILD Ref<RongLianEquipSelectCell> equip3;
    CHILD Ref<RongLianEquipSelectCell> equip4;
    CHILD Ref<RongLianEquipSelectCell> equip5;

    void Create(Value row) override;
};
