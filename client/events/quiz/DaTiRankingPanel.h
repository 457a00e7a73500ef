#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class RankVo;

/// A player in the quiz's ranking.
class TEMPLATE("UI/DaTiPanel/DaTiRankingBar") DaTiRankingBar : public EndlessScrollerBar {
public:
    CHILD Ref<Image> iconHead;
    CHILD Ref<Label> txtRank;
    CHILD Ref<Node> imgWeiShangBang;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Label> txtTime;
    Ref<RankVo> rankVo;
    // The words of the time.
    std::string strDay;
    std::string strHour;
    std::string strMin;
    std::string strSec;

    void OnCreate() override;
    void Create(Value data) override;
    void Create(Ref<RankVo> entry);
};

/// The quiz's ranking, with the player's own row below it.
class PANEL(DaTiRankingPanel, "UI/DaTiPanel/DaTiRankingPanel") DaTiRankingPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<DaTiRankingBar> rankingMe;
    int nowType = 7;

    void OnStart() override;
    void ChangeRank(int type);
    void ShowView(Value message);
    /// The answer may have been lost with the link.
    void OnRelink(Value);
};
