#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/BasePanel.h"

/// A question with two answers. Each calls back once and closes the dialog.
class PANEL(ConfirmPanel, "UI/PublicPanel/ConfirmPanel") ConfirmPanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> btnOK;
    CHILD Ref<Node> btnCancel;
    CallBackFunctionWithObject OK;
    CallBackFunctionWithObject Cancel;
    Value paramOK;
    Value paramCancel;

    void SuperAwake() override;
    void Create(std::string desc, CallBackFunctionWithObject OK, Value paramOK, CallBackFunctionWithObject Cancel,
                Value paramCancel);
    void BtnClick(Ref<Node> clicked);
    /// Closing it, also with the back key, is a "no".
    void ClickCloseBg(Ref<Node> clicked) override;
};
