#pragma once

#include "engine/prelude.h"

class DropItem;

/// One row of reward icons.
class TEMPLATE("UI/BattlePanel/ResultPanel/BattleResultBar1") TEMPLATE("UI/BattlePanel/ResultPanel/BattleResultBar")
    TEMPLATE("UI/PublicPanel/GetRewardLightBar") BattleResultBar : public Component {
public:
    static constexpr int InRow = 5;

    CHILD Ref<Widget> container;
    RefList<DropItem> items = NewList();
    int width = 120;  // of one cell

    /// Shows the entries that are not empty.
    virtual void Create(Ref<List<std::string>> entries, bool sparkle);

    void OnCreate() override;

protected:
    /// Gives how many cells it filled.
    int Fill(Ref<List<std::string>> entries, bool sparkle);
};

/// A row of four.
class TEMPLATE("UI/BattlePanel/ResultPanel/BattleFourResultBar") BattleFourResultBar : public BattleResultBar {
public:
    void Create(Ref<List<std::string>> entries, bool sparkle) override;
};
