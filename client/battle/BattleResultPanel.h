#pragma once

#include "client/ui/BasePanel.h"

/// Victory or defeat, with the rewards. The tutorial and the tip bubbles wait for it to close.
// TODO: show the result, and call `GuideTipPanel::SettleRepeating` when it starts.
class TEMPLATE("UI/BattlePanel/ResultPanel/BattleResultPanel") BattleResultPanel : public BasePanel {
public:
    bool ifWin = false;
    int battleType = 0;

    void Remove() override;
};
