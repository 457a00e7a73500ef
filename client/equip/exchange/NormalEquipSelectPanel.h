#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class EquipVo;

/// A grid of pieces, of which the player picks one.
class PANEL(NormalEquipSelectPanel, "UI/EquipPanel/NormalEquipSelectPanel") NormalEquipSelectPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scrollView;
    CHILD Ref<Node> objEmpty;
    RefList<EquipVo> cells = NewList();
    Callback<void(Value)> cb;

    /// The callback gets the chosen piece, and closes the panel.
    void Create(RefList<EquipVo> pieces, Callback<void(Value)> callback);
};
