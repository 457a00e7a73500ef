/*
 * Declares the popup for a single piece, whose container follows the height of its cell.
 */
#pragma once

#include "client/ui/BasePanel.h"

class EquipInfoOneCell;
class EquipVo;

/// One piece of equipment in detail.
class PANEL(EquipInfoPanel, "UI/ChatPanel/EquipInfoPanel") EquipInfoPanel : public BasePanel {
public:
    CHILD Ref<EquipInfoOneCell> equipCell;
    CHILD Ref<Widget> container;
    // Null if Create got none.
    Ref<EquipVo> equipVo;
    bool itemShow = false;

    void Create(Ref<EquipVo> equip, bool itemShow);
};
