/*
 * The panel for a new role name, which keeps one request open between sending and reply.
 */
#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class InputField;

/// Gives the role another name, for diamonds.
class PANEL(RenamePanel, "UI/SetPanel/RenamePanel") RenamePanel : public BasePanel {
public:
    CHILD Ref<InputField> inputName;
    CHILD Ref<Node> btnOK;

    void BtnClick(Ref<Node> clicked);
    void ChangeName(Value);
    void CreateRole(Value message);

    void OnStart() override;

private:
    // Opened in ChangeName and closed in CreateRole.
    OpenRequest renaming;
};
