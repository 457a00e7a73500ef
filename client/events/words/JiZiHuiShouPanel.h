#pragma once

#include "client/ui/BasePanel.h"

/// After the word event: which words were taken back, and what was paid for them.
class PANEL(JiZiHuiShouPanel, "UI/JiZiPanel/JiZiHuiShouPanel") JiZiHuiShouPanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;

    /// For the main screen at its start: tells of a payment that came before it.
    static void ShowUntold();
    void Create(std::string drops);
};
