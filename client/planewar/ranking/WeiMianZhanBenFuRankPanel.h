#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class WeiMianZhanRankingBar;

/// The selection's scores on the player's own server, which decide the rewards. It shows the list of its last opening
/// until the new one is there.
class PANEL(WeiMianZhanBenFuRankPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanRankingPanel/WeiMianZhanBenFuRankPanel") WeiMianZhanBenFuRankPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> barScroller;
    CHILD Ref<WeiMianZhanRankingBar> rankingMe;
    CHILD Ref<Node> btnJiangLi;
    CHILD Ref<Node> btnJiangLiSelf;

    void ShowView(Value message);
    void ShowRank();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    /// Also after a new link, which has emptied the ranking.
    void Ask(Value);
    void ShowOwnReward();
};
