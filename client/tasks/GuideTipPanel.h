#pragma once

#include "engine/prelude.h"

/// A bubble beside a button that opened lately. It stays until the player touches the button.
class TEMPLATE("UI/GuidePanel/GuideTipPanel") GuideTipPanel : public Component {
public:
    int id = 0;  // of the tip; the number in its name, when the template sets none
    CHILD Ref<Label> txtDesc;
    bool active = false;

    /// Shows or hides it, as the player's progress asks for.
    bool CheckActive();
    /// The player followed it.
    void ClickTip();

    void OnCreate() override;

private:
    /// Whether the stage that it waits for was passed.
    bool Passed();
    bool Seen();
};
