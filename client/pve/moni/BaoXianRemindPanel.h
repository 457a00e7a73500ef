#pragma once

#include "client/ui/BasePanel.h"

class SelfCheckBox;

/// Offers the insurance once more before a simulated battle starts without it.
class PANEL(BaoXianRemindPanel, "UI/MoNiZhanPanel/BaoXianRemindPanel") BaoXianRemindPanel : public BasePanel {
public:
    CHILD Ref<SelfCheckBox> selfCheckBox;
    CHILD Ref<Node> btnCancel;
    CHILD Ref<Node> btnSure;
    Callback<void()> cb;

    void SuperAwake() override;
    /// `cb` runs after either answer.
    void Create(Callback<void()> cb);
    void CheckBoxCB(int value);
    void BtnClick(Ref<Node> clicked);
};
