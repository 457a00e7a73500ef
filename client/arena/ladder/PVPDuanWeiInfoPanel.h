#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/SelfScrollBar.h"

class DropItem;
class SelectBtn;
class SelectGroup;
class SelfScrollView;
class StaticJjcVo;

/// One tier with its scores and its season's rewards.
class TEMPLATE("UI/PVPPanel/DuanWeiCell") DuanWeiCell : public SelfScrollBar {
public:
    CHILD Ref<Node> groupYou;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Image> imgRank;
    CHILD Ref<Label> imgRankName;
    CHILDREN(3) RefList<DropItem> drops = NewList();
    Ref<StaticJjcVo> staticVo;

    void Create(Value data) override;
    void Show();
};

/// The arena's tiers, a tab for each group, the highest first.
class PANEL(PVPDuanWeiInfoPanel, "UI/PVPPanel/PVPDuanWeiInfoPanel") PVPDuanWeiInfoPanel : public BasePanel {
public:
    static constexpr int TopGroup = 6;

    CHILD Ref<SelectBtn> s0;
    CHILD Ref<SelectBtn> s1;
    CHILD Ref<SelectBtn> s2;
    CHILD Ref<SelectBtn> s3;
    CHILD Ref<SelectBtn> s4;
    CHILD Ref<SelectBtn> s5;
    CHILD Ref<Node> imgNow;  // at the tab of the player's group
    CHILD Ref<SelectGroup> radioGroup;
    CHILD Ref<SelfScrollView> myScroller;
    int nowType = TopGroup;

    void radioChangeHandler(int page);
    void ShowView();

    void OnStart() override;
};
