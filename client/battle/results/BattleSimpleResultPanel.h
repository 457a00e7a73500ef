#pragma once

#include "client/ui/BasePanel.h"

/// Tells in passing that a stage's boss fell while the player watches another battle.
class PANEL(BattleSimpleResultPanel, "UI/BattlePanel/ResultPanel/BattleSimpleResultPanel") BattleSimpleResultPanel
    : public BasePanel {
public:
    CHILD Ref<Node> ts;
    CHILD Ref<Label> txt1;  // the chapter
    CHILD Ref<Label> txt2;  // the stage
    float deleteTm = 1;
    std::string dropReward;

    void OnStart() override;

private:
    void Close(Value);
};
