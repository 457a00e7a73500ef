#pragma once

#include "client/battle/results/BattleOutcomePanel.h"

class BattleHero;
class DropItem;

/// The result of an arena battle: the new score and tier, and what was won.
class PANEL(PVPResultPanel, "UI/PVPPanel/PVPResultPanel") PVPResultPanel : public BattleOutcomePanel {
public:
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Label> txtAdd;
    CHILD Ref<Label> txtCoinNum;
    CHILD Ref<Image> imgRank;
    CHILD Ref<Label> txtDuanWei;
    CHILD Ref<Node> groupWin;
    CHILD Ref<Node> groupFail;
    RefList<BattleHero> role = NewList();  // the player's fighters
    RefList<DropItem> drops = NewList();   // for scripts
    std::string dropReward;

    void ShowInfo(RefList<BattleHero> role);
    /// Who won shows in the score.
    void ShowScore(Value);
    void ClickBtn(Ref<Node> clicked);

    void OnStart() override;
    void ClosePanel() override;
};
