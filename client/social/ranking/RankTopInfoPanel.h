/*
 * Declares a popup that holds one row of each design and displays a single ranking entry in the
 * one that fits the current ranking.
 */
#pragma once

#include "client/ui/BasePanel.h"

class RankVo;
class RankingBar;
class RankingBossBar;
class RankingXueZhanBar;

/// One entry of a ranking alone.
class PANEL(RankTopInfoPanel, "UI/RankingPanel/RankTopInfoPanel") RankTopInfoPanel : public BasePanel {
public:
    CHILD Ref<RankingBar> rankingMe;
    CHILD Ref<RankingBossBar> rankingBossMe;
    CHILD Ref<RankingXueZhanBar> rankingXueZhanMe;
    Ref<RankVo> rankVo;

    void Create(Ref<RankVo> entry);
    void Show() override;
};
