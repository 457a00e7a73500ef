#pragma once

#include "client/ui/BasePanel.h"

class DropItem;

/// The idle rewards of one kind, four in a line. It hangs from its upper edge and grows with them.
class TEMPLATE("UI/GameLevelPanel/OffLineCell") OffLineCell : public Component {
public:
    // The kinds.
    static constexpr int Heroes = 1;
    static constexpr int Equipment = 2;
    static constexpr int Others = 3;

    CHILD Ref<Node> groupFull;
    CHILD Ref<Node> groupEmpty;
    CHILD Ref<Label> title;
    CHILD Ref<Label> title1;
    CHILD Ref<Widget> rect;
    Ref<Widget> container;
    CHILD Ref<Node> rewardGroup;
    std::string drop;
    int id = 0;  // its kind
    RefList<DropItem> drops = NewList();
    Callback<void()> closecb;  // a touch on the row

    void Create(std::string drop, int id, Callback<void()> closecb);
    void Show();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};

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
