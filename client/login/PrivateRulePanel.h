#pragma once

#include "client/ui/BasePanel.h"

/// How the game treats what it knows of its players. The device remembers that it was read.
class PANEL(PrivateRulePanel, "UI/SystemGongGaoPanel/PrivateRulePanel") PrivateRulePanel : public BasePanel {
public:
    CHILD Ref<Node> objCommon;

    void Remove() override;
};
