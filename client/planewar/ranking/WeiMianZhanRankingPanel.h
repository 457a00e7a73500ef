#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class WeiMianZhanRankingBar;

/// The selection's scores over all servers.
class PANEL(WeiMianZhanRankingPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanRankingPanel/WeiMianZhanRankingPanel") WeiMianZhanRankingPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> barScroller;
    CHILD Ref<WeiMianZhanRankingBar> rankingMe;
    int nowType = 12;  // the id of the ranking

    void ChangeRank();
    void ShowView(Value);

    void OnStart() override;

private:
    /// Also after a new link, which has emptied the ranking.
    void Ask(Value);
};
