#pragma once

#include "client/ui/BasePanel.h"

class InputField;

/// The player names his role. Then the tutorial goes on.
class PANEL(CreateRolePanel, "UI/MainPanel/CreateRolePanel") CreateRolePanel : public BasePanel {
public:
    CHILD Ref<InputField> txtUserName;
    CHILD Ref<Node> btnCreate;
    CHILD Ref<Node> btnRandom;
    CHILD Ref<Node> txtWarn;  // the server refused the name
    RefList<Tween> tw = NewList();

    void BtnClick(Ref<Node> clicked);
    void CreateRole(Value message);
    void PlayAnim();
    void ResetAnim();

    void SuperAwake() override;
    void RemovePanel() override;
    void Remove() override;

private:
    bool closed = false;  // not by a logout, after which the role is somebody else's
};
