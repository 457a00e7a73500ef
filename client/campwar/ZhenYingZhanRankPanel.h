#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/SelfScrollBar.h"

class HeroIcon;
class HeroStarComponent;
class RankVo;
class SelfScrollView;

/// A player of the camp war's ranking with his first team. A tap lays his other two over the row.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanRankPanel/ZhenYingZhanRankBar") ZhenYingZhanRankBar
    : public SelfScrollBar {
public:
    CHILD Ref<Image> iconHead;
    CHILDREN(6) RefList<HeroIcon> heroIcons = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIcon1 = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIcon2 = NewList();
    CHILD Ref<Label> txtRank;
    CHILD Ref<Label> txtZhanLi;  // the points
    CHILD Ref<Node> txtWeiShangBang;
    CHILD Ref<Label> txtLv;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> btnInfo;  // the layer with the other teams
    CHILD Ref<HeroStarComponent> heroStar;
    Ref<RankVo> rankVo;

    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> obj) override;
    void ScrollerBarClick(Value row);

    void OnStart() override;
};

/// The players of the camp war by their points, and the player's own entry below.
class PANEL(ZhenYingZhanRankPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanRankPanel/ZhenYingZhanRankPanel") ZhenYingZhanRankPanel
    : public BasePanel {
public:
    CHILD Ref<SelfScrollView> barScroller;
    CHILD Ref<ZhenYingZhanRankBar> rankingZhenYingMe;

    void ShowView(Value);

    void OnStart() override;

private:
    /// Also after a new link, which has emptied the ranking.
    /// The answer may have been lost with the link.
    void OnRelink(Value);
};
