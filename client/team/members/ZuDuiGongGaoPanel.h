#pragma once

#include "client/ui/BasePanel.h"

class InputField;

/// The team's notice. Everybody reads it here, and the leader writes it.
class PANEL(ZuDuiGongGaoPanel, "UI/ZuDuiZhanPanel/ZuDuiGongGaoPanel") ZuDuiGongGaoPanel : public BasePanel {
public:
    CHILD Ref<Label> txtGongGao;
    CHILD Ref<InputField> input;
    CHILD Ref<Node> btnEdit;
    CHILD Ref<Node> btnSave;

    void OnStart() override;
    /// Shows the notice, which counts as read from then on.
    void ShowView();
    void BtnClick(Ref<Node> clicked);

private:
    void ShowEditing(bool editing);
    void ShowDraft();
    void Save();
};
