#pragma once

#include "engine/prelude.h"

class StaticGuideTipVo;

/// A bubble on a button that opened lately, placed in the template of the button's panel. It stays until the player
/// uses the button, which the server remembers.
class TEMPLATE("UI/GuidePanel/GuideTipPanel") GuideTipPanel : public Component {
public:
    int id = 1;  // of the tip; the template sets it
    CHILD_OR_NONE Ref<Label> txtDesc;
    CHILD_OR_NONE Ref<Node> bobbing;   // all that is seen of it
    CHILD_OR_NONE Ref<Node> fold;      // what soon folds away
    CHILD_OR_NONE Ref<Widget> bubble;  // the ground of the words
    bool active = false;               // shown, or waiting for its icon's flight
    Ref<StaticGuideTipVo> vo;

    /// For bubbles that code makes.
    void Create(int id);
    /// Shows or hides it, as the player's progress asks for, and gives `active`. A tip with a flight shows only when
    /// the next battle result closes.
    bool CheckActive();
    /// The player followed it.
    void ClickTip();
    /// After a battle: a repeating tip that was followed comes back with a defeat, until its stage is passed.
    static void SettleRepeating(bool won);

    void OnCreate() override;
    void OnLateFrame() override;
    void OnDestroy() override;

private:
    void LoadRow();
    /// Its stage was passed, and it was not followed yet.
    bool IsDue();
    void OnPnClose(Value panel);
    bool IsCovered();
    bool IsFolded();
    bool Touches(Ref<GuideTipPanel> other);

    bool awaitsFlight = false;
};
