#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/SelfScrollBar.h"

class DropItem;
class SelfScrollView;
class StaticJiZiDuiHuanVo;

/// An exchange of words for a reward.
class TEMPLATE("UI/JiZiPanel/JiZiDuiHuanBar") JiZiDuiHuanBar : public SelfScrollBar {
public:
    CHILD Ref<DropItem> rewardDrop;
    CHILDREN(4) RefList<DropItem> drops = NewList();
    CHILD Ref<Label> txtCount;
    CHILD Ref<Node> ObjRedPoint;
    CHILD Ref<Node> btnDuiHuan;
    Ref<StaticJiZiDuiHuanVo> staticVo;
    // The words that the player holds.
    int guNum = 0;
    int daiNum = 0;
    int zhanNum = 0;
    int zhengNum = 0;
    int count = 0;  // uses left

    /// The player holds its words and has not used it up.
    static bool IsOnOffer(Ref<StaticJiZiDuiHuanVo> row);

    void OnStart() override;
    void Create(Value data) override;
    void Show();
    void ClickBtn(Ref<Node> clicked);

private:
    void ShowCosts();
};

/// The exchanges of the word event.
class PANEL(JiZiDuiHuanPanel, "UI/JiZiPanel/JiZiDuiHuanPanel") JiZiDuiHuanPanel : public BasePanel {
public:
    CHILD Ref<SelfScrollView> myScroller;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    bool ifScroll = false;  // a redraw starts at the top

    void OnStart() override;
    void ShowView(Value message);
    void Exchange(Value id);

private:
    void OnResult(Value);

    OpenRequests exchanging;  // by the row
};
