#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/SelfScrollBar.h"

class DropItem;
class SelfScrollView;

/// A row of box results. Its data is its entries and how many it will have in the end.
class TEMPLATE("UI/LuckyBoxPanel/LuckyBoxGetRewardBar") LuckyBoxGetRewardBar : public SelfScrollBar {
public:
    CHILD Ref<Node> container;
    CHILDREN(5) RefList<DropItem> dropItems = NewList();
    Ref<List<std::string>> dropStrs = NewList();
    int nowNum = 0;

    void Create(Value data) override;
    void Create(Ref<List<std::string>> entries);
    /// Lights up the newest entry.
    void ShowEft();
};

/// What the lucky boxes held, as the results arrive. It cannot be closed before `Finish`.
class PANEL(LuckyBoxGetRewardPanel, "UI/LuckyBoxPanel/LuckyBoxGetRewardPanel") LuckyBoxGetRewardPanel
    : public BasePanel {
public:
    CHILD Ref<Node> rect;
    CHILD Ref<SelfScrollView> scrollView;
    int maxNum = 0;
    RefList<List<std::string>> drops = NewList();  // by row

    void SuperAwake() override;
    /// How many results will come.
    void Init(int num);
    /// Lists the first entry of a box's reward.
    void AddReward(std::string reward);
    void Finish();
    void ClickCloseBg(Ref<Node> clicked) override;

private:
    void AddRow();
    /// None while the last entries are out of view.
    Ref<LuckyBoxGetRewardBar> LastRow();
};
