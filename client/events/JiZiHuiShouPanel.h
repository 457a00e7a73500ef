#pragma once

#include "client/ui/rewards/RewardListPanel.h"

/// After the collecting event: what was paid for the words that were taken back.
// TODO: its own layout and the words that were taken back.
class TEMPLATE("UI/JiZiPanel/JiZiHuiShouPanel") JiZiHuiShouPanel : public RewardListPanel {
public:
    void Create(std::string drops);
};
