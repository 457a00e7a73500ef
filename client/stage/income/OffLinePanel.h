#pragma once

#include "client/stage/income/IncomePanel.h"

/// Claims what the heroes earned while the player was away, for twelve hours at most.
class PANEL(OffLinePanel, "UI/GameLevelPanel/OfflinePanel") OffLinePanel : public IncomePanel {
public:
    void OnStart() override;
    /// The main screen goes on with its greetings from here.
    void RemovePanel() override;

protected:
    void ShowResult(std::string rewards) override;
    void OnLost() override;
};
