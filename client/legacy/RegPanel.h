#pragma once

#include "client/ui/BasePanel.h"

class InputField;

/// The short form: a name and a password.
class RegPanel : public BasePanel {
public:
    CHILD Ref<InputField> txtUserName;
    CHILD Ref<InputField> txtPassword;
    CHILD Ref<InputField> txtPasswordConfirm;
    CHILD Ref<Node> btnOK;
    CHILD Ref<Node> btnClose;

    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
