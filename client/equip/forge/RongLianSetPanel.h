#pragma once

#include "client/ui/BasePanel.h"

class SelfCheckBox;

/// What a hundredfold appraisal smelts at once. Only OK stores the choice and switches that mode on.
class PANEL(RongLianSetPanel, "UI/EquipPanel/RongLianSetPanel") RongLianSetPanel : public BasePanel {
public:
    CHILDREN(6) RefList<SelfCheckBox> boxes = NewList();
    CHILD Ref<Node> btnOK;
    Callback<void()> cbOK;

    void Create(Callback<void()> cb);
    void BtnClick(Ref<Node> clicked);

    void SuperAwake() override;
};
