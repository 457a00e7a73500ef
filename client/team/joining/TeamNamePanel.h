#pragma once

#include "client/ui/BasePanel.h"

class InputField;

/// A popup that asks for a team's name, which costs crystals.
class TeamNamePanel : public BasePanel {
public:
    CHILD Ref<InputField> inputTeamName;
    CHILD Ref<Node> txtWarn;  // the name is too long
    CHILD Ref<Node> btnOK;

    void OnStart() override;
    void OnInputChange();
    virtual void BtnClick(Ref<Node> clicked);

protected:
    /// Sends the name with that operation and closes the popup. False, with a tip, when it is refused.
    bool Submit(int operate);
};

/// Founds a team.
class PANEL(ZuDuiCreateTeamPanel, "UI/ZuDuiZhanPanel/ZuDuiCreateTeamPanel") ZuDuiCreateTeamPanel
    : public TeamNamePanel {
public:
    void BtnClick(Ref<Node>) override;
};

/// Gives the player's team another name.
class PANEL(ZuDuiRenamePanel, "UI/ZuDuiZhanPanel/ZuDuiRenamePanel") ZuDuiRenamePanel : public TeamNamePanel {
public:
    void BtnClick(Ref<Node>) override;
};
