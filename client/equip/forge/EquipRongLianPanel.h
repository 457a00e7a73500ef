#pragma once

#include "client/ui/BasePanel.h"

/// The forge, a page of the main screen. Its template holds a view for appraising and one for smelting.
class PANEL(EquipRongLianPanel, "UI/EquipPanel/EquipRongLianPanel") EquipRongLianPanel : public BasePanel {
public:
    CHILD Ref<Node> imgTip;  // an appraised piece waits
    CHILD Ref<Node> ShowRongLianGroup;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;

    void UpdateTip(Value message);
    /// For scripts: smelting begins.
    void ShowEft(Value);

    void SuperAwake() override;
};
