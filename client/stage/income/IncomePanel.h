#pragma once

#include "client/ui/BasePanel.h"

class OffLineCell;

/// What the offline income and a quick battle share: they ask for idle rewards when they start, and show them as gold,
/// experience and three rows.
class IncomePanel : public BasePanel {
public:
    CHILD Ref<Node> obj;       // hidden until a result comes
    CHILD Ref<Node> awaiting;  // shown until then
    CHILD Ref<Node> rewardGroup;
    CHILD Ref<Label> txtExp;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Label> txtTime;
    // Where the rewards fly from.
    CHILD Ref<Node> tsGold;
    CHILD Ref<Node> tsExp;
    RefList<OffLineCell> offLineCells = NewList();

    void GetSuccess(Value);
    void CloseClick();

    void ClosePanel() override;

protected:
    /// Sends one operation of `FuBenPacket` and waits for the result that names the other.
    void Claim(int operate, int answeredAs);
    virtual void ShowResult(std::string rewards);
    /// The link was lost before the result came. Nobody knows whether it was paid for, so the panel goes.
    virtual void OnLost();
    /// Fills the sums and makes a row for each kind that came; gives the kinds that did not.
    Ref<List<int>> ShowRewards(std::string rewards);
    void AddRow(std::string rewards, int kind);

private:
    void OnLoggedIn(Value);

    int awaited = 0;
    bool received = false;
};
