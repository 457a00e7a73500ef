#pragma once

#include "client/ui/BasePanel.h"

class InputField;

/// Gives the pet a name. The first is free.
class PANEL(JiaYuanPetRenamePanel, "UI/JiaYuanPanel/JiaYuanPetPanel/JiaYuanPetRenamePanel") JiaYuanPetRenamePanel
    : public BasePanel {
public:
    static constexpr int FIRST_NAME = 0;
    static constexpr int NEW_NAME = 1;

    int type = FIRST_NAME;
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<InputField> inputName;
    CHILD Ref<Node> btnOK;
    CHILD Ref<Node> btnCancel;

    void SuperAwake() override;
    /// Without a name the pet's panel closes too.
    void ClosePanel() override;
    void Create(int type);
    void Show() override;
    void BtnClick(Ref<Node> clicked);

private:
    void AskName(std::string name);
    void SendName(Value name);
};
