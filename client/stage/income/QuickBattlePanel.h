#pragma once

#include "client/stage/income/IncomePanel.h"

/// Runs a quick battle and shows what it brought.
class PANEL(QuickBattlePanel, "UI/GameLevelPanel/QuickBattlePanel") QuickBattlePanel : public IncomePanel {
public:
    bool ifJiaSuQuan = false;  // it is paid with a ticket

    void Create(bool ifJiaSuQuan);

    void OnStart() override;

protected:
    void ShowResult(std::string rewards) override;
};
