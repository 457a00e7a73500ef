#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/BasePanel.h"

class InputField;

/// The player's name and identity number, which tell his age.
class PANEL(ShiMingRenZhengPanel, "UI/SetPanel/ShiMingRenZhengPanel") ShiMingRenZhengPanel : public BasePanel {
public:
    CHILD Ref<InputField> inputName;
    CHILD Ref<InputField> inputsfz;
    CHILD Ref<Node> btnOK;
    CallBackFunctionWithObject cb;

    /// `cb` gets the form: "IdCard" and "RealName".
    void Create(CallBackFunctionWithObject cb);
    void BtnClick(Ref<Node> clicked);
    void CheckRealName();

    void OnStart() override;
};
