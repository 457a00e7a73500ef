#pragma once

#include "client/ui/BasePanel.h"

/// All that this run has brought so far.
class PANEL(YuanZhengRewardPanel, "UI/YuanZhengPanel/YuanZhengRewardPanel") YuanZhengRewardPanel : public BasePanel {
public:
    CHILD Ref<Node> group;
    CHILD Ref<Node> objEmpty;

    void Show() override;
};

/// Marks the panel with the expedition's rules; they stand in its template.
class YuanZhengInfoPanel : public Component {};
